/*
 * Opening a group or event starts a stopwatch under a new handle, and closing it turns the elapsed
 * time into a named entry. Flush sends the collected entries as one event and forgets them, while
 * stopwatches still open carry on.
 */
using Core.Client.Services;
using Engine;
using Game.Client;

namespace Desktop.Services;

/// <summary>Writes loading times into the file of analytics events.</summary>
public sealed class LoadingTimes(IAnalyticsService outbox) : ILoadingTelemetry
{
    private readonly Dictionary<ulong, (string Name, Stopwatch Watch)> _open = [];
    private readonly List<KeyValuePair<string, object>> _recorded = [];
    private ulong _lastHandle;

    public void Start()
    {
    }

    public ulong StartGroup() => Open("group");

    public ulong StartEvent(LoadingScene scene) => Open($"{scene}".ToLowerInvariant());

    public void StopEvent(ulong handle) => Close(handle);

    public void StopGroup(ulong handle) => Close(handle);

    public void Flush()
    {
        if (_recorded.Count > 0)
            outbox.LogEvent("loading", _recorded);
        _recorded.Clear();
    }

    private ulong Open(string name)
    {
        // Handles count up from 1, so 0 is never given out.
        _open.Add(++_lastHandle, (name, Stopwatch.StartNew()));
        return _lastHandle;
    }

    private void Close(ulong handle)
    {
        // An unknown or already closed handle is ignored.
        if (!_open.Remove(handle, out var record))
            return;
        // Names must stay unique, because the outbox copies the entries into a dictionary, which
        // throws on duplicate keys.
        _recorded.RemoveAll(time => time.Key == record.Name);
        _recorded.Add(new KeyValuePair<string, object>(record.Name, Math.Round(record.Watch.ElapsedSeconds, 3)));
    }
}
