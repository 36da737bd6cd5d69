using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>What a rung of the talent ladder adds to.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum TalentTypeId : byte
{
    [EnumMember(Value = "armor")] Armor = 10,
    [EnumMember(Value = "health")] Health = 20,
    [EnumMember(Value = "attack")] Attack = 30,
    [EnumMember(Value = "heal")] Heal = 40,
}
