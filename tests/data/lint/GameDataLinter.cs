/*
 * Loads all the game data and collects complaints about it in one list. Lint is the way in: it
 * first looks for broken JSON and returns at once if there is any, then the constructor parses
 * each file into records, and the Lint methods compare those records with each other. Parsing
 * already complains about unknown fields, negative numbers and ids that differ from their keys. At
 * ties a file and a record to the shared list, and the Must helpers build on it to check texts,
 * pictures and equipment.
 */
using System.Reflection;
using Core.Client.Configs;
using Core.Client.Json;
using Engine;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Boss;
using Game.Client.Items;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Rate;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tests.Data;

/// <summary>
/// Checks the game data: everything that is referred to exists, nothing necessary is missing, and numbers are in a sensible
/// range. Each complaint names the file, the record and the field.
/// </summary>
public sealed partial class GameDataLinter
{
    /// <summary>
    /// Names of JSON fields, compared with the last part of a number's path. They hold for all
    /// files, so a name added here is allowed to be negative everywhere.
    /// </summary>
    private static readonly string[] MayBeNegative =
        ["camera_position_z", "speed_offset_z", "design_profit_level_summation", "equipment_profit_level_summation", "offset", "aim_angle"];

    /// <summary>
    /// Shared with each RecordLocation that At makes. It has to exist before the constructor's body
    /// runs, because loading the records already adds complaints.
    /// </summary>
    private readonly List<string> _complaints = [];
    private readonly Func<string, string> _read;

    private readonly CommonConfig _common;
    private readonly AbilitiesConfig _abilities;
    private readonly PresetsConfig _presets;
    private readonly OrderedDictionary<VehicleId, VehicleConfig> _vehicles;
    private readonly OrderedDictionary<string, List<LevelConfig>> _levels;
    /// <summary>
    /// The order of the file is kept and matters: LintRoads expects sort_index to rise from one
    /// record to the next.
    /// </summary>
    private readonly OrderedDictionary<string, LevelDescriptionConfig> _descriptions;
    private readonly OrderedDictionary<string, EquipmentConfig> _equipment;
    private readonly OrderedDictionary<string, EquipmentBonusConfig> _bonuses;
    private readonly OrderedDictionary<string, RewardsConfig> _rewards;
    private readonly OrderedDictionary<string, TalentsConfig> _talents;
    private readonly OrderedDictionary<string, ShopConfig> _shop;
    private readonly OrderedDictionary<int, DailyRewardsConfig> _days;
    private readonly OrderedDictionary<string, QuestTaskConfig> _tasks;
    private readonly OrderedDictionary<string, List<SeasonItemConfig>> _seasons;
    private readonly OrderedDictionary<string, LeagueConfig> _leagues;
    private readonly OrderedDictionary<string, BossConfig> _bosses;
    /// <summary>
    /// The attacks, by the ids that a boss lists in his phases.
    /// </summary>
    private readonly OrderedDictionary<string, BossAbilityConfig> _phases;
    private readonly OrderedDictionary<string, RateWindowConfig> _rateWindows;
    private readonly OrderedDictionary<string, RateScheduleConfig> _rateSchedules;
    private readonly OrderedDictionary<string, CarnivalRewardConfig> _carnival;
    /// <summary>
    /// The keys include their square brackets, as MustHaveText expects.
    /// </summary>
    private readonly OrderedDictionary<string, string> _texts;
    private readonly HashSet<string> _pictures;

    /// <param name="read">Returns the text of a file by its id.</param>
    private GameDataLinter(Func<string, string> read)
    {
        // Must come first, since each load below reads its file through it.
        _read = read;
        _common = Single<CommonConfig>("config_common");
        _abilities = Single<AbilitiesConfig>("config_abilities");
        _presets = Single<PresetsConfig>("config_presets");
        _vehicles = Records<VehicleId, VehicleConfig>("config_vehicles", vehicle => vehicle.VehicleId);
        _levels = Records<string, List<LevelConfig>>("config_levels", sectors => sectors[0].LevelId);
        _descriptions = Records<string, LevelDescriptionConfig>("config_level_descriptions", level => level.LevelId);
        _equipment = Records<string, EquipmentConfig>("config_equipment", equipment => equipment.EquipmentId);
        _bonuses = Records<string, EquipmentBonusConfig>("config_equipment_bonus", bonus => bonus.BonusId);
        _rewards = Records<string, RewardsConfig>("config_rewards", reward => reward.RewardId);
        _talents = Records<string, TalentsConfig>("config_talents", talent => talent.TalentId);
        _shop = Records<string, ShopConfig>("config_shop", offer => offer.ShopItemId);
        _days = Records<int, DailyRewardsConfig>("config_daily_rewards", day => day.Index);
        _tasks = Records<string, QuestTaskConfig>("config_quest_tasks", task => task.QuestId);
        // A season without steps has no first step to ask for its id. The empty id makes it a
        // complaint in Records instead of an exception.
        _seasons = Records<string, List<SeasonItemConfig>>("config_seasons", steps => steps.FirstOrDefault()?.SeasonId ?? "");
        _leagues = Records<string, LeagueConfig>("config_leagues", league => league.LeagueId);
        _bosses = Records<string, BossConfig>("config_bosses", boss => boss.BossId);
        _phases = Records<string, BossAbilityConfig>("config_boss_abilities", phase => phase.BossAbilityId);
        _rateWindows = Records<string, RateWindowConfig>("config_rate_windows", window => window.RateWindowId);
        _rateSchedules = Records<string, RateScheduleConfig>("config_rate_schedules", schedule => schedule.RateId);
        _carnival = Records<string, CarnivalRewardConfig>("config_carnival_rewards", reward => reward.RewardId);
        // Texts are plain strings that carry no id of their own, so there is nothing to compare
        // with the key.
        _texts = Records<string, string>("config_localization_en", null);
        _pictures = ReadPictures();
    }

    public static List<string> Lint(Func<string, string> read)
    {
        // Looks at all files before giving up, so that slips in several of them are reported
        // together. Files in order yield null, which OfType drops.
        List<string> unreadable = [.. ConfigPath.Configs.Values.Append("config_localization_en")
            .Select(file => FindSlip(file, read(file)))
            .OfType<string>()];
        // The records can't be loaded from broken JSON, so nothing else is checked until the slips
        // are gone.
        if (unreadable.Count > 0)
            return unreadable;
        var linter = new GameDataLinter(read);
        linter.At("version", "").Must(int.TryParse(read("version"), out _), "", "no whole number");
        // An exception ends the remaining steps, and is swallowed only if there are complaints
        // that may explain it. Further complaints can therefore appear once the first ones are
        // dealt with. Without any complaint the exception goes on to the caller, so a failure is
        // never taken for sound data. The constructor stands outside and its exceptions are not
        // caught.
        try
        {
            linter.LintRide();
            linter.LintAbilities();
            linter.LintRoads();
            linter.LintBosses();
            linter.LintGear();
            linter.LintEconomy();
            linter.LintRewards();
            linter.LintShop();
            linter.LintLive();
            linter.LintTexts();
            linter.LintLooks();
        }
        catch (Exception) when (linter._complaints.Count > 0)
        {
            // A value that has been complained about can't be calculated with.
        }
        return linter._complaints;
    }

    /// <summary>Finds a comma or quote too many or too few, and a record that comes twice, of which the game would take the last.</summary>
    private static string? FindSlip(string file, string text)
    {
        try
        {
            // By default the parser would accept a repeated name, so it is told to treat one as an
            // error. That error arrives as the same exception as a misplaced comma and gets its
            // line number too.
            JObject.Parse(text, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error });
            return null;
        }
        catch (JsonReaderException slip)
        {
            return $"{file}, line {slip.LineNumber}: {slip.Message}";
        }
    }

    private RecordLocation At(string file, object record) => new(_complaints, file, $"{record}");

    /// <summary>
    /// A file without data gives a record with default values, so the checks can still run on it.
    /// </summary>
    private T Single<T>(string file) where T : new() => Parse<SingleModel<T>>(file).Data ?? new T();

    private OrderedDictionary<TKey, T> Records<TKey, T>(string file, Func<T, TKey>? id) where TKey : notnull
    {
        // Each record repeats its key in a field of its own, and the two must agree, or a lookup
        // by key would find a record that calls itself something else.
        var records = Parse<CollectionModel<TKey, T>>(file).Data;
        At(file, "data").Must(records.Count > 0, "", "no records");
        foreach (var (key, record) in records)
            if (id != null)
                At(file, key).Must(id(record).Equals(key), "id", $"the record calls itself \"{id(record)}\"");
        return records;
    }

    /// <summary>Parses a file. Complains about fields that its records don't have, because they are probably misspelled.</summary>
    private T Parse<T>(string file)
    {
        var settings = DefaultJsonSerializerSettings.CreateJsonSerializerSettings(TypeNameHandling.None);
        // Turns an unknown field into an error, which the handler below makes a complaint.
        settings.MissingMemberHandling = MissingMemberHandling.Error;
        settings.Error = (_, error) =>
        {
            // For the path "data.kart.speeed" the record is "kart" and the field "speeed". A path
            // without a dot gives an empty record name, since Math.Max keeps the length from being
            // -1.
            string record = error.ErrorContext.Path.Replace("data.", "");
            string parent = record[..Math.Max(0, record.LastIndexOf('.'))];
            At(file, parent).Must(false, $"{error.ErrorContext.Member}", error.ErrorContext.Error.Message);
            // Without this the parser would stop at the first error. So it skips the value and
            // goes on, and one run finds all of them.
            error.ErrorContext.Handled = true;
        };
        // Works on the raw text, where the path of each number is still known.
        LintSigns(file);
        return JsonConvert.DeserializeObject<T>(_read(file), settings)!;
    }

    /// <summary>Complains about negative numbers, except in the few fields that may have them.</summary>
    private void LintSigns(string file)
    {
        foreach (JValue number in JObject.Parse(_read(file)).Descendants().OfType<JValue>())
        {
            // The type is tested before the cast, because texts and nulls are values too and can't
            // all be turned into numbers.
            if (number.Type is not (JTokenType.Integer or JTokenType.Float) || (double)number >= 0)
                continue;
            // "data.kart.offset" becomes the record "kart" and the field "offset". A number in a
            // list ends in something like "offset[0]", which is not among the allowed names, so
            // negative numbers in lists are reported.
            string[] path = number.Path.Split('.');
            At(file, string.Join('.', path[1..^1])).Must(MayBeNegative.Contains(path[^1]), path[^1], $"{number} is below 0");
        }
    }

    /// <summary>Complains if a record leaves fields out whose default values would spoil the game.</summary>
    private void MustMentionAll<T>(string file, string record, string path, params string[] except)
    {
        // Looks into the JSON itself, because a loaded record can't tell a field that was left out
        // from one that was set to its default.
        if (JObject.Parse(_read(file)).SelectToken(path) is not JObject json)
        {
            At(file, record).Must(false, path, "missing");
            return;
        }
        // The public fields of the type are the list of what must be there, so a new field is
        // demanded without a change here. Those without a JSON name are skipped, and the
        // exceptions are given by JSON name as well.
        foreach (var field in typeof(T).GetFields().Select(field => field.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName))
            if (field != null && !except.Contains(field))
                At(file, record).Must(json.ContainsKey(field), field, "missing, and its default would do harm");
    }

    /// <summary>
    /// Takes the key without brackets and adds them: "level_1" is looked up as "[level_1]".
    /// </summary>
    private void MustHaveText(RecordLocation at, string field, string key) =>
        at.Must(_texts.ContainsKey($"[{key}]"), field, $"no text for [{key}]");

    private void MustHavePicture(RecordLocation at, string field, string name) =>
        at.Must(_pictures.Contains(name), field, $"no picture \"{name}\"");

    /// <summary>Checks a piece of equipment written as "id[grade]", as in chests, daily rewards and seasons.</summary>
    private void MustBeGear(RecordLocation at, string field, string gear)
    {
        // "boots[2]" splits into "boots", "2" and an empty rest. Plain "boots" gives a single part
        // and needs no grade, while "boots[]" has an empty grade and is refused.
        string[] parts = gear.Split('[', ']');
        at.MustExist(_equipment.ContainsKey(parts[0]), field, parts[0]);
        at.Must(parts.Length == 1 || (int.TryParse(parts[1], out int grade) && Enum.IsDefined((GradeId)grade)),
            field, $"\"{gear}\" has no such grade");
    }

    /// <summary>
    /// The names of the three groups go into one set, so a picture is accepted for any field,
    /// whichever group it belongs to.
    /// </summary>
    private static HashSet<string> ReadPictures()
    {
        var atlas = JObject.Parse(Resources.ReadText("Icons/atlas")!);
        string[] groups = ["icons", "surfaces", "slots"];
        return [.. groups.SelectMany(group => ((JObject)atlas[group]!).Properties()).Select(picture => picture.Name)];
    }
}
