namespace Core.Client.Configs.Sheets;

/// <summary>Downloads spreadsheets.</summary>
public static class GoogleSheetsLoader
{
    public static IEnumerable<SheetItem> Load(string spreadsheetID, string credentials) =>
        GoogleSheetsReader.Create(spreadsheetID, credentials).LoadAllSheets();

    public static List<List<string>>? LoadSheet(string sheetTitle, string spreadsheetID, string credentials) =>
        GoogleSheetsReader.Create(spreadsheetID, credentials).LoadSheet(sheetTitle);
}
