/*
 * Builds the list of text keys that are known in advance out of short runs of names. Fixed spreads
 * the results of the helpers among plain literals: Each joins a prefix to names, Numbered appends
 * numbers, and Reminders makes a title and a description key for a notification. The spreads run
 * once, when the class is initialized, so readers get a finished list.
 */
namespace Tests.Data;

/// <summary>Lists the translation keys that the code uses.</summary>
public static class TextKeys
{
    /// <summary>
    /// Nothing removes duplicates, so a key that two entries yield is listed twice.
    /// </summary>
    public static IEnumerable<string> Fixed { get; } =
    [
        .. Numbered("tools_dow_", 7), .. Numbered("tools_month_", 12),
        .. Each("tools_short_", "second minute hour day distance"),
        "language_en", "hp_label", "attack_label",
        .. Reminders(""), .. Reminders("_24", "daily_reward_at_noon"), .. Reminders("_48", "daily"),
        .. Reminders("_72", "patrol", "shop"), .. Reminders("_48_before", "weekly", "season"),
        .. Each("notification_", "ads_not_ready need_higher_level no_items_to_merge player_id_copied"),
        .. Each("notification_", "report_email report_not_sent report_please_fill report_sent"),
        .. Each("notification_not_enough_", "coins common designs energy gems keys"),
        .. Each("", "carnival_day daily_rewards_day daily_rewards_day_today daily_rewards_next_reward"),
        .. Each("", "equipment_item_window_level experience_rewards_window_description league_top"),
        .. Each("", "patrol_rewind_window_description patrol_window_patrol_time patrol_window_profit"),
        .. Each("", "quests_current_round quests_max_round"),
        "document_privacy", "document_terms",
        .. Each("lobby_", "battle_widget_record hangar_unlock_window_desc levels_window_locked merge_window_required"),
        .. Each("lobby_round_rewards_window_",
            "level_short task_complete_short task_clear_top task_clear_bottom task_survive_top task_survive_bottom"),
        .. Each("round_", "boss_death_message boss_incoming_message enemies_incoming_message result_window_best"),
        .. Each("shop_", "bonus_value chest_free_timer chest_guaranteed_reward offer_profit"),
        .. Numbered("tutorial_chest_", 2), .. Numbered("tutorial_defeat_chest_", 2), .. Numbered("tutorial_defeat_rewards_", 2),
        .. Numbered("tutorial_defeat_talents_", 2), .. Numbered("tutorial_equipment_", 4), .. Numbered("tutorial_league_", 3),
        .. Numbered("tutorial_merge_", 3), "tutorial_merge_01_02", .. Numbered("tutorial_patrol_", 3), .. Numbered("tutorial_rewards_", 3),
        .. Numbered("tutorial_round_", 2), .. Numbered("tutorial_seasons_", 3), .. Numbered("tutorial_talents_", 3),
    ];

    /// <summary>
    /// Names are parted by exactly one space: a second one in a row would yield an empty name and
    /// so the bare prefix as a key. An empty prefix leaves the names as whole keys.
    /// </summary>
    private static IEnumerable<string> Each(string prefix, string names) => names.Split(' ').Select(name => prefix + name);

    /// <summary>
    /// Counts from 1 with two digits: "tools_dow_" and 7 give tools_dow_01 to tools_dow_07.
    /// </summary>
    private static IEnumerable<string> Numbered(string prefix, int count) => Enumerable.Range(1, count).Select(i => $"{prefix}{i:00}");

    private static IEnumerable<string> Reminders(string suffix, params string[] names)
    {
        // Without names the full set of 13 is taken, so Reminders("") gives 26 keys.
        if (names.Length == 0)
            names = "24 48 96 144 evening energy return daily patrol shop weekly season daily_reward_at_noon".Split(' ');
        // The suffix goes last: "_72" and shop give notification_shop_title_72 and
        // notification_shop_description_72.
        return names.SelectMany(name => new[] { $"notification_{name}_title{suffix}", $"notification_{name}_description{suffix}" });
    }
}
