/*
 * Splits each day's record into a calendar entry and a chest entry when the configs are
 * initialized, so that readers get two ready lists. A day can land in both lists, in one or in
 * neither.
 */
using Core.Client.Configs;

namespace Game.Client;

/// <summary>The daily rewards by day.</summary>
public class DailyRewardsConfigStorage : DictionaryConfigStorage<int, DailyRewardsConfig>
{
    private readonly List<DailyRewardsChestConfig> _chestConfigs = [];
    private readonly List<DailyRewardCalendarConfig> _calendarConfig = [];

    /// <summary>The days that have a chest.</summary>
    public IReadOnlyList<DailyRewardsChestConfig> ChestConfigs => _chestConfigs;

    /// <summary>The days that have rewards in the calendar.</summary>
    public IReadOnlyList<DailyRewardCalendarConfig> CalendarConfig => _calendarConfig;

    /// <summary>
    /// Both lists are derived from Data, so they are built after the base call.
    /// </summary>
    protected override void OnConfigsInitialized(CollectionModel<int, DailyRewardsConfig> collection)
    {
        base.OnConfigsInitialized(collection);

        _chestConfigs.Clear();
        _calendarConfig.Clear();
        foreach (var (day, config) in Data)
        {
            // Items or equipment decide, not counts: a day with one piece of chest equipment and
            // no chest items still gets an entry.
            if (config.ChestItems.Count > 0 || config.ChestEquipment.Count > 0)
                _chestConfigs.Add(new(day, config.ChestItems, config.ChestCount, config.ChestEquipment));
            if (config.CalendarItems.Count > 0 || config.CalendarEquipment.Count > 0)
                _calendarConfig.Add(new(day, config.CalendarItems, config.CalendarCount, config.CalendarEquipment));
        }
    }
}
