namespace Core.Client.Services;

/// <summary>Texts by key that follow the signed-in player to every device.</summary>
public interface ICloudSave
{
    Task<IReadOnlyDictionary<string, string>> LoadAll();

    Task Save(string key, string value);
}
