using Core.Client.Configs.Sheets;
using Engine;
using Game.Client.Ability;
using Game.Client.Presets;

namespace Game.Client;

/// <summary>Which design sheet each file of game data comes from.</summary>
public static class DesignSheets
{
    public const string SpreadsheetId = "scrapway";

    /// <summary>The spreadsheet with all texts, of which every tab is read.</summary>
    public const string TextsId = "scrapway_texts";

    /// <summary>The environment variable with the path of the online service's key file.</summary>
    private const string KeyVariable = "SCRAPWAY_SHEETS_KEY";

    /// <summary>The environment variable with the id of the online spreadsheet, if it differs from the folder's name.</summary>
    private const string SpreadsheetVariable = "SCRAPWAY_SHEETS_ID";

    /// <summary>The folder that the tools write sheets to. It isn't committed, because the data files are what counts.</summary>
    public static string Folder => Path.Combine(Path.GetDirectoryName(Resources.Root)!, "art", "sheets");

    private static string KeyFile => Environment.GetEnvironmentVariable(KeyVariable) ?? "";

    /// <summary>Throws an exception if there are no sheets.</summary>
    public static void Require()
    {
        if (KeyFile.Length == 0 && !Directory.Exists(Folder))
        {
            throw new InvalidOperationException(
                "There are no design sheets yet. Write them with: dotnet run --project tools -- sheets write");
        }
    }

    public static void Provide()
    {
        ConfigParser.UseRecords(typeof(DesignSheets).Assembly);
        ConfigParser.AddParser<PresetsConfigParser>();
        ConfigParser.AddParser<AbilityConfigParser>();
        GoogleSheetsSettings.Provide(static () => new GoogleSheetsSettings
        {
            Credentials = KeyFile,
            SheetsFolderPath = Folder,
            ConfigsFolderPath = Path.Combine(Resources.Root, ConfigPath.LocalPath),
            Configs =
            [
                Of("config_common", "common_config", ParserType.SingleItem),
                Of("config_abilities", "abilities_config", nameof(AbilityConfigParser)),
                Of("config_presets", "presets_config", nameof(PresetsConfigParser)),
                Of("config_levels", "level_config", ParserType.MultipleLists),
                Of("config_seasons", "season_item_config", ParserType.MultipleLists),
                Of("config_level_descriptions", "level_description_config"),
                Of("config_vehicles", "vehicle_config", ParserType.ReverseMultiple),
                Of("config_equipment", "equipment_config"),
                Of("config_equipment_bonus", "equipment_bonus_config"),
                Of("config_rewards", "rewards_config"),
                Of("config_talents", "talents_config"),
                Of("config_shop", "shop_config"),
                Of("config_daily_rewards", "daily_rewards_config"),
                Of("config_quest_tasks", "quest_task_config"),
                Of("config_leagues", "league_config"),
                Of("config_bosses", "boss_config"),
                Of("config_boss_abilities", "boss_ability_config"),
                Of("config_rate_windows", "rate_window_config"),
                Of("config_rate_schedules", "rate_schedule_config"),
                Of("config_carnival_rewards", "carnival_reward_config"),
                Of("config_localization_en", "en", ParserType.Localization) with { SheetName = "texts", DownloadSpreadsheetId = TextsId },
            ],
        });
    }

    private static GoogleSheetsSettings.ConfigDescription Of(string file, string type, ParserType parser = ParserType.MultipleItems) =>
        new()
        {
            ConfigFileName = file,
            TypeNameAttribute = type,
            SheetName = file["config_".Length..],
            DownloadSpreadsheetId = Environment.GetEnvironmentVariable(SpreadsheetVariable) ?? SpreadsheetId,
            ParserType = parser,
        };

    private static GoogleSheetsSettings.ConfigDescription Of(string file, string type, string parser) =>
        Of(file, type, ParserType.Custom) with { CustomParserName = parser };
}
