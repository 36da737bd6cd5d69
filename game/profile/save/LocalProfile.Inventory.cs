using Core.Client.Storage;
using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>What the player owns. Times in Unix seconds.</summary>
    public class Inventory
    {
        [JsonProperty("item_incrementer")] public int ItemIncrementer; // the id that was given last to a piece of equipment
        [JsonProperty("equipments"), JsonConverter(typeof(SavedText.LongList<EquipmentItem>))] public List<EquipmentItem> Equipments = [];
        // Equipment of kinds that the game data doesn't know.
        [JsonProperty("unknown_equipments")] public List<EquipmentItem> UnknownEquipments = [];
        [JsonProperty("items")] public Dictionary<InventoryItemId, int> Items = [];
        [JsonProperty("history")] public Dictionary<InventoryItemId, int> History = []; // how many of each item were opened or given out
        [JsonProperty("energy_changed_time")] public long EnergyChangedTime;
        [JsonProperty("patrol_initialized")] public bool PatrolInitialized;
        [JsonProperty("patrol_changed_time")] public long PatrolChangedTime;
        [JsonProperty("patrol_owed_rewinds")] public int OwedRewinds; // paid for, but not yet given
    }
}
