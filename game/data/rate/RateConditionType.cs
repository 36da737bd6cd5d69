using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client.Rate;

/// <summary>Pleasant moments after which the player can be asked for a rating.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum RateConditionType
{
    [EnumMember(Value = "experience_level")] ExperienceLevel = 10,
    [EnumMember(Value = "equipment_merge")] EquipmentMerge = 20,
    [EnumMember(Value = "patrol_reward")] PatrolReward = 30,
    [EnumMember(Value = "talent_learned")] TalentLearned = 40,
}
