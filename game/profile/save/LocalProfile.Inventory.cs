using Core.Client.Storage;
using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>What the player owns. Times in Unix seconds.</summary>
    public class Inventory
    {
        [JsonProperty("item_incrementer")] public int ItemIncrementer; // the last item id given out
        [JsonProperty("equipments"), JsonConverter(typeof(SavedText.LongList<EquipmentItem>))] public List<EquipmentItem> Equipments = [];
        [JsonProperty("unknown_equipments")] public List<EquipmentItem> UnknownEquipments = []; // of kinds that the game's data does not have
        [JsonProperty("items")] public Dictionary<InventoryItemId, int> Items = [];
        [JsonProperty("history")] public Dictionary<InventoryItemId, int> History = []; // how many were opened or handed out
        [JsonProperty("energy_changed_time")] public long EnergyChangedTime;
        [JsonProperty("patrol_initialized")] public bool PatrolInitialized;
        [JsonProperty("patrol_changed_time")] public long PatrolChangedTime;
    }
}
