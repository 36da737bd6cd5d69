namespace Core.Client.Configs.Sheets;

/// <summary>Reads the tabs of one spreadsheet. Those whose title begins with * are their authors' notes.</summary>
public sealed class GoogleSheetsReader(string spreadsheetId, string credentials) : IDisposable
{
    private const char NotesMark = '*';

    public GoogleSheetsReader(string spreadsheetId) : this(spreadsheetId, GoogleSheetsSettings.Instance.Credentials)
    {
    }

    public static GoogleSheetsReader Create(string spreadsheetId) => new(spreadsheetId);

    /// <param name="credentials">The path of the key file; without one the sheets of the local folder are read.</param>
    public static GoogleSheetsReader Create(string spreadsheetId, string credentials) => new(spreadsheetId, credentials);

    public List<List<string>>? LoadSheet(string sheetTitle)
    {
        using ISheetsSource source = Open();
        return sheetTitle.StartsWith(NotesMark) || !source.GetTabs(spreadsheetId).Contains(sheetTitle) ? null : source.GetValues(spreadsheetId, sheetTitle);
    }

    /// <summary>Each tab is asked for when its turn comes, and again with every pass.</summary>
    public IEnumerable<SheetItem> LoadAllSheets()
    {
        using ISheetsSource source = Open();
        foreach (string tab in source.GetTabs(spreadsheetId).Where(tab => !tab.StartsWith(NotesMark)))
            yield return new SheetItem(tab, source.GetValues(spreadsheetId, tab));
    }

    public void Dispose()
    {
    }

    private ISheetsSource Open()
    {
        GoogleSheetsSettings settings = GoogleSheetsSettings.Instance;
        return credentials.Length > 0 ? new SheetsService(File.ReadAllText(credentials), settings.ServiceAddress) : new SheetsFolder(settings.SheetsFolderPath);
    }
}
