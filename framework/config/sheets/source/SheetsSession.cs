namespace Core.Client.Configs.Sheets;

/// <summary>
/// Until this is disposed, all sheets share one connection, one access token and one list of tabs, because the online service
/// answers only sixty requests a minute.
/// </summary>
public sealed class SheetsSession : IDisposable
{
    private static SheetsSession? _current;

    private KeptSource? _source;

    public SheetsSession() => _current = this;

    internal static ISheetsSource Open(Func<ISheetsSource> connect) =>
        _current is { } session ? session._source ??= new KeptSource(connect()) : connect();

    public void Dispose()
    {
        _current = null;
        _source?.Close();
    }

    /// <summary>Ignores the request to close the connection, so that the next sheet can use it.</summary>
    private sealed class KeptSource(ISheetsSource source) : ISheetsSource
    {
        private readonly Dictionary<string, IReadOnlyList<string>> _tabs = [];

        public IReadOnlyList<string> GetTabs(string spreadsheetId) =>
            _tabs.TryGetValue(spreadsheetId, out IReadOnlyList<string>? tabs) ? tabs : _tabs[spreadsheetId] = source.GetTabs(spreadsheetId);

        public List<List<string>> GetValues(string spreadsheetId, string tab) => source.GetValues(spreadsheetId, tab);

        public void Close() => source.Dispose();

        public void Dispose()
        {
        }
    }
}
