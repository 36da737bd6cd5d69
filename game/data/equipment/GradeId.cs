/*
 * Orders the grades from 0 to 14 so that they can be compared and used as list positions;
 * EquipmentConfig takes the last entry for grades beyond a list's end. With six icons, for
 * example, Mythic, 10, gets the one at position 5.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The grades of equipment, in six groups. A number in a name is a step within its group.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum GradeId : byte
{
    [EnumMember(Value = "common")] Common = 0,
    [EnumMember(Value = "uncommon")] Uncommon = 1,
    [EnumMember(Value = "rare")] Rare = 2,
    [EnumMember(Value = "epic")] Epic = 3,
    /// <summary>
    /// The steps take numbers of their own, so the group after epic begins at 6 and not at 4.
    /// </summary>
    [EnumMember(Value = "epic_01")] Epic01 = 4,
    [EnumMember(Value = "epic_02")] Epic02 = 5,
    [EnumMember(Value = "legendary")] Legendary = 6,
    [EnumMember(Value = "legendary_01")] Legendary01 = 7,
    [EnumMember(Value = "legendary_02")] Legendary02 = 8,
    [EnumMember(Value = "legendary_03")] Legendary03 = 9,
    [EnumMember(Value = "mythic")] Mythic = 10,
    [EnumMember(Value = "mythic_01")] Mythic01 = 11,
    [EnumMember(Value = "mythic_02")] Mythic02 = 12,
    [EnumMember(Value = "mythic_03")] Mythic03 = 13,
    [EnumMember(Value = "mythic_04")] Mythic04 = 14,
}
