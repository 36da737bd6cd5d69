/*
 * Sections by which offers are grouped; the JSON holds the strings, so changing one breaks
 * existing data.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The sections of the shop.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum ShopSectionId
{
    /// <summary>
    /// As the zero value, it is what an offer without section_id gets.
    /// </summary>
    [EnumMember(Value = "undefined")] Undefined = 0,
    [EnumMember(Value = "gems")] Gems = 10,
    [EnumMember(Value = "coins")] Coins = 20,
    [EnumMember(Value = "progress")] Progress = 30,
    [EnumMember(Value = "special")] Special = 31,
    [EnumMember(Value = "chests")] Chests = 40,
    [EnumMember(Value = "seasons")] Season = 50,
}
