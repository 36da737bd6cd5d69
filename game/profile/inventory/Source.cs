/*
 * Labels a gain or payment with its cause: callers pass a value to InventoryModule, which hands it
 * on to the analytics events. Serializers that honour EnumMember write the string, so renaming a
 * member leaves that text unchanged.
 */
using System.Runtime.Serialization;

namespace Game.Client;

/// <summary>Why the player has gained or lost something.</summary>
public enum Source
{
    [EnumMember(Value = "undefined")] Undefined = 0,
    [EnumMember(Value = "initialization")] Initialization = 1,
    /// <summary>
    /// Also marks removals: RemoveAllDesigns passes it with a count of -9999, which is reported as
    /// spending.
    /// </summary>
    [EnumMember(Value = "cheats")] Cheats = 2,
    [EnumMember(Value = "patrol")] Patrol = 3,
    [EnumMember(Value = "round_reward")] RoundReward = 4,
    [EnumMember(Value = "round_result")] RoundResult = 5,
    [EnumMember(Value = "chest")] Chest = 6,
    [EnumMember(Value = "account_level")] AccountLevel = 7,
    [EnumMember(Value = "equipment_merge")] Merge = 8,
    [EnumMember(Value = "equipment_level_up")] LevelUp = 9,
    [EnumMember(Value = "round_play")] Play = 10,
    [EnumMember(Value = "shop")] Shop = 11,
    [EnumMember(Value = "energy")] Energy = 12,
    [EnumMember(Value = "recuperation")] Recuperation = 13,
    [EnumMember(Value = "vehicle_unlock")] VehicleUnlock = 14,
    [EnumMember(Value = "talents")] Talents = 15,
    [EnumMember(Value = "revival")] Revival = 16,
    [EnumMember(Value = "ads")] Ads = 17,
    [EnumMember(Value = "gems")] Gems = 18,
    /// <summary>
    /// Set when TransactionModule credits rewards still on its list at start, so their first cause
    /// isn't reported.
    /// </summary>
    [EnumMember(Value = "recovery")] Recovery = 19,
    [EnumMember(Value = "daily_rewards")] DailyRewards = 20,
    [EnumMember(Value = "quests")] Quests = 21,
    [EnumMember(Value = "season")] Season = 22,
    [EnumMember(Value = "carnival")] Carnival = 23,
}
