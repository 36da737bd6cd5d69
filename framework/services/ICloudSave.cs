namespace Core.Client.Services;

/// <summary>Stores texts by key online, so that a signed-in player has them on every device.</summary>
public interface ICloudSave
{
    Task<IReadOnlyDictionary<string, string>> LoadAll();

    Task Save(string key, string value);
}
