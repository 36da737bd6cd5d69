namespace Core.Client.Configs.Sheets;

/// <summary>
/// Until it is disposed, all sheets are read over one connection, with one token and one list of tabs: the online service
/// answers only sixty times a minute.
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

    /// <summary>Whoever has read from it leaves it open for the next.</summary>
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
