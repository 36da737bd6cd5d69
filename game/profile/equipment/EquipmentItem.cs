using Newtonsoft.Json;

namespace Game.Client;

/// <summary>One piece of equipment, owned or offered. Two of them are the same only if they are the same object.</summary>
public class EquipmentItem : ICloneable
{
    [JsonProperty("item_id")] public int ItemId = -1; // from 1 on once it is owned
    [JsonProperty("equipment_id")] public string EquipmentId = "";
    [JsonProperty("level")] public int Level = 1;
    [JsonProperty("grade")] public int Grade; // a GradeId

    /// <summary>With its id: the same piece at this moment.</summary>
    public object Clone() => MemberwiseClone();
}
