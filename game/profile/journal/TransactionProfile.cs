using Newtonsoft.Json;

namespace Game.Client;

/// <summary>Rewards that were promised and have not arrived yet.</summary>
public class TransactionProfile
{
    [JsonProperty("items")] public Dictionary<InventoryItemId, int> Items = [];
    [JsonProperty("equipment")] public Dictionary<string, List<EquipmentItem>> Equipment = []; // by equipment id
}
