using Core.Client.Context;
using Core.Util;
using Engine;

namespace Core.Client.Configs;

/// <summary>
/// Holds the game data, one storage for each config file. It can be used as soon as it exists, because texts are needed before
/// any module has loaded.
/// </summary>
public class ConfigModule : IClientContextModule
{
    private readonly Dictionary<string, IConfigStorage> _hash = [];
    private readonly List<IConfigStorage> _configStorages = [];

    public Task Load() => Wait.NextFrame();

    public Task Unload() => Wait.NextFrame();

    /// <summary>
    /// The first storage of this class; null before its file has been asked for. Called many times a second, so it allocates
    /// nothing.
    /// </summary>
    public T? GetConfigStorage<T>() where T : class
    {
        foreach (IConfigStorage storage in _configStorages)
        {
            if (storage is T found)
                return found;
        }
        return null;
    }

    public IConfigStorage? GetConfigStorage(Func<IConfigStorage, bool> isSuitable) => _configStorages.FirstOrDefault(isSuitable);

    /// <summary>Loads a file into its storage: the downloaded copy if that is allowed and readable, else the built-in one.</summary>
    public async Task LoadConfigAsync(ConfigStorageDescription description, bool isPersistent)
    {
        var storage = GetOrCreateStorage(description);

        if (isPersistent)
        {
            var (isFound, text) = await PersistentStorage.LoadTextAsync(description.LocalStoragePath);
            if (isFound && await storage.InitializeAsync(text, 0, description.Identifier))
                return;
        }

        string builtIn = Resources.ReadText(description.LocalStoragePath)
            ?? throw new FileNotFoundException($"no built-in config \"{description.LocalStoragePath}\"");
        await storage.InitializeAsync(builtIn, 0, description.Identifier);
    }

    private IConfigStorage GetOrCreateStorage(ConfigStorageDescription description)
    {
        if (_hash.TryGetValue(description.Identifier, out var storage))
            return storage;

        storage = description.Creator();
        _hash.Add(description.Identifier, storage);
        _configStorages.Add(storage);
        return storage;
    }
}
