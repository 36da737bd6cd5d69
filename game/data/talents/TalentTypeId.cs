using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The numbers of the kart that talents can improve.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum TalentTypeId : byte
{
    [EnumMember(Value = "armor")] Armor = 10,
    [EnumMember(Value = "health")] Health = 20,
    [EnumMember(Value = "attack")] Attack = 30,
    [EnumMember(Value = "heal")] Heal = 40,
}
