using Engine;

namespace Core.Client.Configs.Sheets;

/// <summary>
/// Reads fresh game data from the design spreadsheets while the game runs. If a sheet contains a mistake, nothing changes.
/// </summary>
public static class ConfigLifeUpdater
{
    /// <summary>
    /// Replaces a storage's records by those of its sheet. Never throws; returns false when something is wrong with the sheet,
    /// which the log explains.
    /// </summary>
    public static async Task<bool> UpdateStorage(string configFileName, IConfigStorage storage)
    {
        try
        {
            GoogleSheetsSettings settings = GoogleSheetsSettings.Instance;
            foreach (GoogleSheetsSettings.ConfigDescription config in settings.Configs)
            {
                if (config.ConfigFileName != configFileName)
                    continue;
                Log.Info($"updating: [{configFileName}]");
                string? json = await MainThread.Offload(() => Convert(config, settings.Credentials));
                await storage.InitializeAsync(json, 0, storage.Identifier);
            }
            return true;
        }
        catch (Exception error)
        {
            Log.Error("storage updating failed" + error.Message);
            return false;
        }
    }

    /// <summary>The text of a config file from its sheet.</summary>
    /// <param name="isStrict">
    /// Whether values under a name that no field has are a mistake too. The game itself takes them for notes.
    /// </param>
    public static string? Convert(GoogleSheetsSettings.ConfigDescription config, string credentials, bool isStrict = false)
    {
        IEnumerable<SheetItem> sheets = config.ParserType == ParserType.Localization
            ? GoogleSheetsLoader.Load(config.DownloadSpreadsheetId, credentials)
            : [new SheetItem(config.SheetName, GoogleSheetsLoader.LoadSheet(config.SheetName, config.DownloadSpreadsheetId, credentials))];
        SheetCursor.Begin(config.SheetName);
        IReadOnlyList<string> problems, unread;
        string? json;
        try
        {
            json = ConfigParser.Parse(sheets, config.SheetName, config.TypeNameAttribute,
                config.ParserType, config.ParseMode, config.CustomParserName);
        }
        finally
        {
            (problems, unread) = SheetCursor.End();
        }
        if (isStrict)
            problems = [.. problems, .. unread];
        else
            unread.ToList().ForEach(Log.Warning);
        return problems.Count == 0 ? json : throw new InvalidDataException($": {string.Join("; ", problems)}");
    }
}
