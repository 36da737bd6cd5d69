using Core.Util;

namespace Core.Client.Configs.Sheets;

/// <summary>Which tab of which spreadsheet each config file comes from, and where the spreadsheets are.</summary>
[AssetSettings("settings_google_sheets", "Resources/Settings")]
public sealed class GoogleSheetsSettings : AssetSettings<GoogleSheetsSettings>
{
    public List<ConfigDescription> Configs { get; init; } = [];

    /// <summary>The key file of the online service, which never lies among the game's files. Without one the folder is read.</summary>
    public string Credentials { get; init; } = "";

    /// <summary>Holds a folder for each spreadsheet, and in it a file of tab-separated cells for each tab.</summary>
    public string SheetsFolderPath { get; init; } = "";

    public string ServiceAddress { get; init; } = "https://sheets.googleapis.com";

    /// <summary>Where the conversion to files puts them.</summary>
    public string ConfigsFolderPath { get; init; } = "";

    public sealed record ConfigDescription
    {
        /// <summary>The type tag of the records; for texts the code of the language.</summary>
        public string TypeNameAttribute { get; init; } = "";

        public string ConfigFileName { get; init; } = "";

        public string SheetName { get; init; } = "";

        public string DownloadSpreadsheetId { get; init; } = "";

        public ParserType ParserType { get; init; }

        public ParseMode ParseMode { get; init; }

        public string CustomParserName { get; init; } = "";
    }
}
