/*
 * Names the boss models, which BossRegistry uses as keys for its templates; JSON refers to them by
 * the EnumMember strings, so renaming a string breaks existing data.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The models that bosses can have.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum BossSkinId
{
    [EnumMember(Value = "undefined")] Undefined = 0,
    [EnumMember(Value = "boss_skin_buggy")] BossSkinBuggy = 10,
    [EnumMember(Value = "boss_skin_hot_road")] BossSkinHotRoad = 11,
    [EnumMember(Value = "boss_mini_robber")] BossMiniRobber = 30,
    [EnumMember(Value = "boss_mini_mechanic")] BossMiniMechanic = 40,
}
