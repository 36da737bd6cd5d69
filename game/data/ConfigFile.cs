using Core.Client.Configs;

namespace Game.Client;

/// <summary>One file of game data.</summary>
/// <param name="Storage">The class that holds its records.</param>
/// <param name="Progress">What the loading bar shows while the game waits for this file. All are read at the same time.</param>
public sealed record ConfigFile(Type Storage, ConfigStorageDescription Description, float Progress)
{
    public static ConfigFile Of<T>(string id, float progress) where T : IConfigStorage, new() =>
        new(typeof(T), new ConfigStorageDescription(() => new T(), id, ConfigPath.GetLocalConfigPath(id)), progress);
}
