namespace Core.Client.Configs.Sheets;

/// <summary>Reads the tabs of one spreadsheet. Tabs whose title begins with * are notes and are left out.</summary>
public sealed class GoogleSheetsReader(string spreadsheetId, string credentials) : IDisposable
{
    private const char NotesMark = '*';

    public GoogleSheetsReader(string spreadsheetId) : this(spreadsheetId, GoogleSheetsSettings.Instance.Credentials)
    {
    }

    public static GoogleSheetsReader Create(string spreadsheetId) => new(spreadsheetId);

    /// <param name="credentials">
    /// The path of the key file for the online service. Without one, the local folder with sheets is read.
    /// </param>
    public static GoogleSheetsReader Create(string spreadsheetId, string credentials) => new(spreadsheetId, credentials);

    public List<List<string>>? LoadSheet(string sheetTitle)
    {
        using ISheetsSource source = SheetsSession.Open(Connect);
        return sheetTitle.StartsWith(NotesMark) || !source.GetTabs(spreadsheetId).Contains(sheetTitle)
            ? null
            : source.GetValues(spreadsheetId, sheetTitle);
    }

    /// <summary>Reads the tabs one by one while the result is being enumerated, and again each time.</summary>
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
        // Don't log the value: it could be the secret key itself, entered by mistake.
        if (!File.Exists(credentials))
            throw new FileNotFoundException(": the key file of the online sheets does not exist");
        return new SheetsService(File.ReadAllText(credentials), settings.ServiceAddress);
    }
}
