using Newtonsoft.Json;

namespace Game.Client;

/// <summary>Rewards that were shown but not yet credited.</summary>
public class TransactionProfile
{
    [JsonProperty("items")] public Dictionary<InventoryItemId, int> Items = [];
    [JsonProperty("equipment")] public Dictionary<string, List<EquipmentItem>> Equipment = []; // by the id of their kind
}
