using Core.Client.Services;
using Engine;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>A cloud save in a folder: one file of texts by key for each player. Share the folder to play elsewhere.</summary>
public sealed class CloudFolder(ServiceConditions conditions) : ICloudSave
{
    private readonly Lock _gate = new();

    /// <summary>Who is signed in; nobody has no cloud.</summary>
    public string? Player { get; set; }

    private string FilePath => DataFolder.File($"cloud/{Player}.json");

    public async Task<IReadOnlyDictionary<string, string>> LoadAll()
    {
        await Ask();
        string path = FilePath;
        return await MainThread.Run(() => Read(path));
    }

    public async Task Save(string key, string value)
    {
        await Ask();
        string path = FilePath;
        await MainThread.Run(() =>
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

    private static Dictionary<string, string> Read(string path) =>
        File.Exists(path) ? JsonConvert.DeserializeObject<Dictionary<string, string>>(File.ReadAllText(path)) ?? [] : [];

    private async Task Ask()
    {
        await conditions.Travel();
        if (conditions.Refuses || Player == null)
            throw new UnauthorizedAccessException("the cloud save does not know this player");
    }
}
