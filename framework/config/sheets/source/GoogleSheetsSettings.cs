using Core.Util;

namespace Core.Client.Configs.Sheets;

/// <summary>Where the design spreadsheets are, and which tab each config file comes from.</summary>
[AssetSettings("settings_google_sheets", "Resources/Settings")]
public sealed class GoogleSheetsSettings : AssetSettings<GoogleSheetsSettings>
{
    public List<ConfigDescription> Configs { get; init; } = [];

    /// <summary>
    /// The path of the online service's key file, which must not be among the game's files. If empty, the local folder is read.
    /// </summary>
    public string Credentials { get; init; } = "";

    /// <summary>
    /// The local folder with the sheets. It contains a folder for each spreadsheet and in that a tab-separated file for each tab.
    /// </summary>
    public string SheetsFolderPath { get; init; } = "";

    public string ServiceAddress { get; init; } = "https://sheets.googleapis.com";

    /// <summary>The folder that converted config files are written to.</summary>
    public string ConfigsFolderPath { get; init; } = "";

    /// <summary>Which sheet becomes which config file, and how it is read.</summary>
    public sealed record ConfigDescription
    {
        /// <summary>
        /// The name of the record's type, see <see cref="Core.Client.Json.JsonTypeAttribute"/>; for texts, the language's code.
        /// </summary>
        public string TypeNameAttribute { get; init; } = "";

        public string ConfigFileName { get; init; } = "";

        public string SheetName { get; init; } = "";

        public string DownloadSpreadsheetId { get; init; } = "";

        public ParserType ParserType { get; init; }

        public ParseMode ParseMode { get; init; }

        public string CustomParserName { get; init; } = "";
    }
}
