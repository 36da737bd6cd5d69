namespace Core.Client.Configs.Sheets;

/// <summary>A place that spreadsheets are read from. Every call blocks until the answer is there.</summary>
public interface ISheetsSource : IDisposable
{
    /// <summary>The titles of the tabs, in their order.</summary>
    IReadOnlyList<string> GetTabs(string spreadsheetId);

    List<List<string>> GetValues(string spreadsheetId, string tab);
}
