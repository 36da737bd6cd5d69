using Newtonsoft.Json;

namespace Game.Client;

/// <summary>A piece of equipment, owned or offered. Two are the same only if they are the same object.</summary>
public class EquipmentItem : ICloneable
{
    [JsonProperty("item_id")] public int ItemId = -1; // 1 or more once the player owns it
    [JsonProperty("equipment_id")] public string EquipmentId = "";
    [JsonProperty("level")] public int Level = 1;
    [JsonProperty("grade")] public int Grade; // the value of a GradeId

    /// <summary>A copy with the same id, to keep the item's present state.</summary>
    public object Clone() => MemberwiseClone();
}
