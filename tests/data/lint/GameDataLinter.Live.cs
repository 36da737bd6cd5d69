/*
 * Checks leagues, carnival, rate windows, quests and seasons, and the English texts. LintLive runs
 * LintQuests and LintSeasons and then covers the rest of the live data itself; LintSeasons passes
 * the two reward columns of a step to LintSeasonReward. LintTexts stands apart: it checks the text
 * table and then the keys that enums and TextKeys call for, going through LintAbilityTexts to
 * LintPlaceholders. The tables are only read, but the order of leagues, carnival chests and season
 * steps counts, because neighbours are compared.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Core.Util;
using Engine;
using Game.Client;
using Game.Client.Items;
using Game.Client.Round;
using Newtonsoft.Json;

namespace Tests.Data;

public sealed partial class GameDataLinter
{
    /// <summary>
    /// LintPlaceholders reports a modifier that is not listed here, so a new one in
    /// AbilityDescriptionTool has to be added before a text can use it.
    /// </summary>
    private static readonly string[] Modifiers =
    [
        "", AbilityDescriptionTool.Absolute, AbilityDescriptionTool.Relative, AbilityDescriptionTool.Percentage,
        AbilityDescriptionTool.Absolute100, AbilityDescriptionTool.Relative100,
    ];

    private void LintLive()
    {
        LintQuests();
        LintSeasons();

        // Holds MaxPoints of the tier before, 0 for the first, so _leagues must yield its tiers
        // from the lowest up.
        int points = 0;
        foreach (var (id, league) in _leagues)
        {
            var at = At("config_leagues", id);
            MustHaveText(at, "title", league.Title);
            at.Must(league.PercentileMin >= league.PercentileMax, "percentile_min", "below percentile_max");
            at.Must(league.MaxPoints > points, "max_points", "not above the tier below");
            at.Must(league.LocalPlayersStart >= 2, "local_players_start", "nobody to race");
            // For a tier from 100 to 150 points the limit is 2 * 50, so 99 players pass and 100 do
            // not.
            at.Must(league.LocalPlayersStart < 2 * (league.MaxPoints - points),
                "local_players_start", "the player would fall off the table");
            at.MustBePositive(("tick_every_minutes", league.TickEveryMinutes), ("max_one_time_ticks", league.MaxOneTimeTicks));
            points = league.MaxPoints;
        }

        foreach (var (id, chest) in _carnival)
        {
            var at = At("config_carnival_rewards", id);
            at.MustBePositive(("points", chest.Points));
            at.MustGive("items", chest.Items.Count, "count", chest.RewardCount);
            at.Must(chest.Items.Count + chest.Equipments.Count > 0, "items", "an empty chest");
            foreach (string gear in chest.Equipments)
                MustBeGear(at, "equipments", gear);
        }
        var chests = _carnival.Values.Select(chest => chest.Points).ToList();
        At("config_carnival_rewards", "data").Must(
            chests.Count >= 3 && chests.SequenceEqual(chests.Distinct().Order()), "points", "they rise from chest to chest");
        // Takes tasks from Carnival01 upwards, which relies on the carnival categories being the
        // highest values of the enum. LastOrDefault gives 0 if there are no chests; their number
        // is checked above.
        int tickets = _tasks.Values.Where(task => task.Category >= QuestCategoryId.Carnival01).Sum(task => task.Points);
        At("config_carnival_rewards", "data").Must(chests.LastOrDefault() <= tickets, "points", $"all tasks together give only {tickets}");
        // The difference of the two enum values plus 1 counts both ends: with seven consecutive
        // values it is 6 + 1 = 7 days, or 604,800 seconds.
        TimeSpan days = TimeSpan.FromDays(QuestCategoryId.Carnival07 - QuestCategoryId.Carnival01 + 1);
        At(Common, "carnival_config").Must(_common.Carnival.LifeTime >= days.TotalSeconds,
            "lifetime", $"{_common.Carnival.LifeTime} seconds, but there are tasks for {days.Days} days");

        foreach (var (id, schedule) in _rateSchedules)
        {
            string[] windows = [schedule.StartWindowConfigId, schedule.PositiveWindowConfigId, schedule.NegativeWindowConfigId];
            foreach (string window in windows)
                At("config_rate_schedules", id).MustExist(_rateWindows.ContainsKey(window), "window_id", window);
        }
        foreach (var (id, window) in _rateWindows)
            MustHaveText(At("config_rate_windows", id), "main_text", window.MainText.Trim('[', ']'));

        // A missing file reads as one empty name and fails the count. A line break at the end of
        // the file is reported as well, because Split then yields an empty last name.
        string[] rivals = (Resources.ReadText("Misc/bots") ?? "").Split('\n');
        At("Misc/bots", "names").Must(
            rivals.Length >= 300 && rivals.All(name => name.Trim().Length > 0) && rivals.Distinct().Count() == rivals.Length,
            "", "300 different names, none empty");
    }

    private void LintQuests()
    {
        const string file = "config_quest_tasks";
        foreach (var (id, task) in _tasks)
        {
            var at = At(file, id);
            bool isCarnival = task.Category >= QuestCategoryId.Carnival01;
            at.Must(task.ConditionMin >= 1 && task.ConditionMin < task.ConditionMax, "condition_max", "not above condition_min");
            at.Must(Enum.IsDefined(task.Category), "category", "missing");
            at.Must(Enum.IsDefined(task.Type), "task_type", "missing");
            at.MustBePositive(("points", task.Points));
            at.Must(task.Currency == (isCarnival ? InventoryItemId.CurrencyCarnival : InventoryItemId.CurrencySeason),
                "currency", "the wrong points");
            at.Must(task.RewardItem != task.Currency, "reward_item", "would replace the points");
            MustHaveText(at, "task_type", task.Type.GetMemberDescription());
        }

        var quests = _common.Quest;
        (QuestCategoryId, int Days, int Quests, int Rounds)[] lists =
        [
            (QuestCategoryId.Daily, quests.DailyTimerDays, quests.DailyMaxQuests, quests.DailyMaxRounds),
            (QuestCategoryId.Weakly, quests.WeeklyTimerDays, quests.WeeklyMaxQuests, quests.WeeklyMaxRounds),
            (QuestCategoryId.Season, quests.SeasonsTimerDays, quests.SeasonsMaxQuests, quests.SeasonsMaxRounds),
        ];
        foreach (var (category, days, count, rounds) in lists)
        {
            At(Common, "quest_config").Must(days >= 1 && count >= 1 && rounds >= 1, $"{category}", "a list without days, quests or rounds");
            for (int round = 1; round <= rounds; round++)
            {
                // Counts the task types open to a player of level 0 in this round; a task with
                // Round 0 fits every round. Types count, not tasks, so five tasks of one type are
                // one kind. With 3 quests at once, 3 kinds are reported and 4 pass.
                int kinds = _tasks.Values
                    .Where(task => task.Category == category && task.PlayerLevelMin == 0 && (task.Round == 0 || task.Round == round))
                    .Select(task => task.Type)
                    .Distinct()
                    .Count();
                At(file, category.GetMemberDescription()).Must(kinds > count,
                    "task_type", $"{kinds} kinds for a beginner in round {round}, but {count} quests at once");
            }
        }
        // Steps through the enum by adding 1, so the carnival days must keep consecutive values.
        for (var day = QuestCategoryId.Carnival01; day <= QuestCategoryId.Carnival07; day++)
            At(file, day.GetMemberDescription()).Must(_tasks.Values.Any(task => task.Category == day), "category", "an empty day");
    }

    private void LintSeasons()
    {
        const string file = "config_seasons";
        At(file, "season_01").MustExist(_seasons.ContainsKey("season_01"), "", "season_01");
        foreach (var (id, steps) in _seasons)
        {
            // Null for a season without steps. Both checks below are false for null, so an empty
            // season is reported instead of throwing.
            SeasonItemConfig? first = steps.FirstOrDefault();
            At(file, id).Must(first is { IsConverter: false }, "is_converter", "rewards come first");
            At(file, $"{id}[0]").Must(first?.FreeCount > 0, "free_item", "the lesson needs a first present");
            for (int i = 0; i < steps.Count; i++)
            {
                var (at, step) = (At(file, $"{id}[{i}]"), steps[i]);
                at.MustBePositive(("points", step.Points));
                // Once a converter stands, the rest must be converters: reward, converter,
                // converter passes, while reward, converter, reward is reported at index 2.
                at.Must(i == 0 || step.IsConverter || !steps[i - 1].IsConverter, "is_converter", "converters come last");
                if (step.IsConverter)
                {
                    at.MustBePositive(("convert_count", step.ConverterCount));
                    continue;
                }
                LintSeasonReward(at, "free", step.FreeItem, step.FreeCount, step.FreeVehicle, step.FreeEquipment);
                LintSeasonReward(at, "premium", step.PremiumItem, step.PremiumCount, step.PremiumVehicle, step.PremiumEquipment);
            }
        }
    }

    /// <summary>
    /// Called once for the free and once for the premium side of a step; column is the prefix that
    /// tells them apart in the findings.
    /// </summary>
    private void LintSeasonReward(RecordLocation at, string column, InventoryItemId item, int count, VehicleId vehicle, string gear)
    {
        // An item together with a vehicle gives 2 and nothing at all gives 0, and both are
        // reported.
        bool[] kinds = [item != InventoryItemId.Undefined, vehicle != VehicleId.Undefined, gear != ""];
        at.Must(kinds.Count(kind => kind) == 1, $"{column}_item", "a step has one kind of reward");
        at.Must(item == InventoryItemId.Undefined || count > 0, $"{column}_count", "gives nothing");
        at.MustExist(vehicle == VehicleId.Undefined || _vehicles.ContainsKey(vehicle), $"{column}_vehicle", vehicle);
        if (gear != "")
            MustBeGear(at, $"{column}_equipment", gear);
    }

    /// <summary>
    /// Works in two directions: first the entries that exist, then the keys that must exist because
    /// an enum value, TextKeys or an ability needs them. A new value in one of these enums thus
    /// needs its texts before the check passes.
    /// </summary>
    private void LintTexts()
    {
        const string file = "config_localization_en";
        foreach (var (key, text) in _texts)
        {
            At(file, key).Must(Regex.IsMatch(key, @"^\[\w+\]$"), "", "keys stand in brackets");
            At(file, key).Must(text.Trim().Length > 0 && !text.Contains('['), "", "no text");
            // Cuts out the colours that are opened and closed, so an opening tag that remains has
            // no end. The pattern takes capital hex digits only, so a colour such as #ff0000
            // remains and is reported too.
            string plain = Regex.Replace(text, "<color=#[0-9A-F]{6}>.*?</color>", "");
            At(file, key).Must(!plain.Contains("<color"), "", "a colour without an end");
        }

        var at = At(file, "data");
        foreach (string key in TextKeys.Fixed)
            MustHaveText(at, "", key);
        foreach (var item in Enum.GetValues<InventoryItemId>().Where(item => item != InventoryItemId.Undefined))
        {
            MustHaveText(at, "", item.GetMemberDescription());
            MustHaveText(at, "", $"{item.GetMemberDescription()}_description");
        }
        foreach (var talent in Enum.GetValues<TalentTypeId>())
            foreach (string part in new[] { "title", "short", "description" })
                MustHaveText(at, "", $"talent_{talent.GetMemberDescription()}_{part}");
        foreach (var grade in Enum.GetValues<GradeId>())
            MustHaveText(at, "", $"grade_{grade.GetMemberDescription()}");
        foreach (string task in Enum.GetValues<QuestTaskType>().Select(task => task.GetMemberDescription()))
        {
            MustHaveText(at, "", task);
            // A missing text gives no matches and passes here, since the line above already covers
            // it. A text without a number passes as well, while {count} is reported.
            MatchCollection numbers = Regex.Matches(_texts.GetValueOrDefault($"[{task}]") ?? "", @"\{.*?\}");
            At(file, task).Must(numbers.All(number => number.Value == "{0}"), "", "its number is called {0}");
        }
        // Bonuses of one type share one text, so a type is checked once; LintGear checks that the
        // text exists.
        foreach (string bonus in _bonuses.Values.Select(bonus => bonus.BonusType.GetMemberDescription()).Distinct())
            LintPlaceholders(bonus, typeof(EquipmentBonusConfig));
        foreach (var ability in Enum.GetValues<AbilityId>().Where(ability => ability != AbilityId.Undefined))
            LintAbilityTexts(at, ability);
    }

    private void LintAbilityTexts(RecordLocation at, AbilityId ability)
    {
        string name = ability.GetMemberDescription();
        MustHaveText(at, "", $"{name}_name");
        // The configs come as a generic collection whose first type argument is the record type,
        // and the fields of that type are what a placeholder may name.
        Type record = _abilities.GetConfigs(ability)!.GetType().GetGenericArguments()[0];
        for (int level = 1; level <= 3; level++)
        {
            MustHaveText(at, "", $"{name}_description_{level:00}");
            LintPlaceholders($"{name}_description_{level:00}", record);
        }
    }

    /// <summary>Checks the numbers that a text takes from a record, such as {damage|relative}.</summary>
    private void LintPlaceholders(string key, Type record)
    {
        // Placeholders use the JSON names of the fields, not the C# names, so changing a
        // JsonProperty also breaks the texts that mention it. Only public fields are seen.
        HashSet<string?> fields = [.. record.GetFields().Select(field => field.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName)];
        string text = _texts.GetValueOrDefault($"[{key}]") ?? "";
        foreach (var (placeholder, field, modifier) in AbilityDescriptionTool.GetDescriptionArguments(text))
            At("config_localization_en", key).MustExist(fields.Contains(field) && Modifiers.Contains(modifier), "", placeholder);
    }
}
