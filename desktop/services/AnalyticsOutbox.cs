using Core.Client.Services;
using Engine;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>
/// Writes analytics events as lines of JSON into one file for all services. A thread of its own does this, because a single line
/// can take a tenth of a second while a save is being written.
/// </summary>
public sealed class AnalyticsOutbox(string service, ServiceConditions conditions) : IAnalyticsService
{
    private const int MaxLength = 4 << 20;

    private static Task _written = Task.CompletedTask;

    public string AppId => "scrapway-" + service;

    public static string FilePath => DataFolder.File("analytics.jsonl");

    public Task<string> CheckDependencies() => conditions.CheckDependencies();

    public void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) => Write(name, parameters);

    public void StartDataCollection() => Write("start_data_collection", []);

    public void StopDataCollection() => Write("stop_data_collection", []);

    /// <summary>Waits until all events are in the file.</summary>
    public static void Flush() => _written.Wait();

    private void Write(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
    {
        conditions.ThrowIfFailing();
        if (conditions.Refuses)
            return;
        string path = FilePath, line = JsonConvert.SerializeObject(new
        {
            time = Clock.UtcNow,
            service,
            name,
            parameters = new Dictionary<string, object>(parameters),
        });
        _written = _written.ContinueWith(_ => Append(path, line), TaskScheduler.Default);
    }

    private static void Append(string path, string line)
    {
        try
        {
            // Nothing else ever shortens this file, so it begins anew when it gets too long.
            if (new FileInfo(path) is { Exists: true, Length: > MaxLength })
                File.Move(path, path + ".old", overwrite: true);
            File.AppendAllText(path, line + "\n");
        }
        catch (Exception error)
        {
            Log.Error($"an event could not be noted: {error.Message}");
        }
    }
}
