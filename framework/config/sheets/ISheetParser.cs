namespace Core.Client.Configs.Sheets;

/// <summary>Turns a tab into the text of a config file.</summary>
public interface ISheetParser
{
    /// <summary>Converts tabs into the text of a config file.</summary>
    /// <param name="configTypeName">The type tag of the records.</param>
    /// <param name="previousConfig">The present text, for parsers that add to it.</param>
    string? SheetsToJsonString(IEnumerable<SheetItem> sheets, string configTypeName, string? sheetName, string? previousConfig);
}
