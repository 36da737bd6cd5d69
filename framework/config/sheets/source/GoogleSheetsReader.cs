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
        using ISheetsSource source = SheetsSession.Open(Connect);
        return sheetTitle.StartsWith(NotesMark) || !source.GetTabs(spreadsheetId).Contains(sheetTitle) ? null : source.GetValues(spreadsheetId, sheetTitle);
    }

    /// <summary>Each tab is asked for when its turn comes, and again with every pass.</summary>
    public IEnumerable<SheetItem> LoadAllSheets()
    {
        using ISheetsSource source = SheetsSession.Open(Connect);
        foreach (string tab in source.GetTabs(spreadsheetId).Where(tab => !tab.StartsWith(NotesMark)))
            yield return new SheetItem(tab, source.GetValues(spreadsheetId, tab));
    }

    public void Dispose()
    {
    }

    private ISheetsSource Connect()
    {
        GoogleSheetsSettings settings = GoogleSheetsSettings.Instance;
        if (credentials.Length == 0)
            return new SheetsFolder(settings.SheetsFolderPath);
        // Its value may be the key itself, put there by mistake, and the log is no place for that.
        if (!File.Exists(credentials))
            throw new FileNotFoundException(": the key file of the online sheets does not exist");
        return new SheetsService(File.ReadAllText(credentials), settings.ServiceAddress);
    }
}
