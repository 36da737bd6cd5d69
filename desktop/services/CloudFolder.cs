using Core.Client.Services;
using Engine;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>A cloud save in a folder: one file for each player, with texts by key. Share the folder to play on another computer.</summary>
public sealed class CloudFolder(ServiceConditions conditions) : ICloudSave
{
    private readonly Lock _gate = new();

    /// <summary>The player who is signed in; without one there is no cloud save.</summary>
    public string? Player { get; set; }

    private string FilePath => DataFolder.File($"cloud/{Player}.json");

    public async Task<IReadOnlyDictionary<string, string>> LoadAll()
    {
        await Ask();
        string path = FilePath;
        return await MainThread.Offload(() =>
        {
            lock (_gate)
                return Read(path);
        });
    }

    public async Task Save(string key, string value)
    {
        await Ask();
        string path = FilePath;
        await MainThread.Offload(() =>
        {
            lock (_gate)
            {
                Dictionary<string, string> values = Read(path);
                values[key] = value;
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                Files.WriteNow(path, JsonConvert.SerializeObject(values));
            }
        });
    }

    /// <summary>A damaged file is renamed; otherwise no later save could replace it.</summary>
    private static Dictionary<string, string> Read(string path)
    {
        if (!File.Exists(path))
            return [];
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(path)) ?? [];
        }
        catch (JsonException error)
        {
            string aside = $"{path}.{Clock.UtcNow:yyyyMMddHHmmssfff}.damaged";
            File.Move(path, aside);
            Log.Error($"the cloud copy was damaged ({error.Message}) and now lies in {aside}");
            return [];
        }
    }

    private async Task Ask()
    {
        await conditions.Travel();
        if (conditions.Refuses || Player == null)
            throw new UnauthorizedAccessException("the cloud save does not know this player");
    }
}
