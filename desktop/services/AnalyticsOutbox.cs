using Core.Client.Services;
using Engine;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>Notes events as lines of JSON in one file for all services, where whoever wants to know can read them.</summary>
public sealed class AnalyticsOutbox(string service, ServiceConditions conditions) : IAnalyticsService
{
    private const int MaxLength = 4 << 20;

    public string AppId => "scrapway-" + service;

    public static string FilePath => DataFolder.File("analytics.jsonl");

    public Task<string> CheckDependencies() => conditions.CheckDependencies();

    public void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) => Write(name, parameters);

    public void StartDataCollection() => Write("start_data_collection", []);

    public void StopDataCollection() => Write("stop_data_collection", []);

    private void Write(string name, IReadOnlyList<KeyValuePair<string, object>> parameters)
    {
        conditions.ThrowIfFailing();
        if (conditions.Refuses)
            return;
        // Nobody empties the file but the player.
        if (new FileInfo(FilePath) is { Exists: true, Length: > MaxLength })
            File.Move(FilePath, FilePath + ".old", overwrite: true);
        string line = JsonConvert.SerializeObject(new
        {
            time = Clock.UtcNow,
            service,
            name,
            parameters = new Dictionary<string, object>(parameters),
        });
        File.AppendAllText(FilePath, line + "\n");
    }
}
