/*
 * Identifies the quest list that a task belongs to, and is the key by which QuestTaskConfigStorage
 * groups tasks. In JSON a member appears as its EnumMember text, so "weakly" is part of the data
 * format and can't be respelled here alone.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The quest lists. A carnival has one for each of its seven days.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum QuestCategoryId
{
    [EnumMember(Value = "quest_category_daily")] Daily = 10,
    [EnumMember(Value = "quest_category_weakly")] Weakly = 30,
    [EnumMember(Value = "quest_category_season")] Season = 50,
    /// <summary>
    /// The days are numbered without gaps: day n is 99 + n, so day 7 is 106.
    /// </summary>
    [EnumMember(Value = "quest_category_carnival_01")] Carnival01 = 100,
    [EnumMember(Value = "quest_category_carnival_02")] Carnival02 = 101,
    [EnumMember(Value = "quest_category_carnival_03")] Carnival03 = 102,
    [EnumMember(Value = "quest_category_carnival_04")] Carnival04 = 103,
    [EnumMember(Value = "quest_category_carnival_05")] Carnival05 = 104,
    [EnumMember(Value = "quest_category_carnival_06")] Carnival06 = 105,
    [EnumMember(Value = "quest_category_carnival_07")] Carnival07 = 106,
}
