/*
 * Lets callers read game data without depending on the storage class behind it.
 */
namespace Core.Client.Configs;

/// <summary>Something that provides game data.</summary>
public interface IConfigProvider;

public interface IConfigProvider<out T>
{
    T? GetConfig();
}

public interface IConfigProvider<in TKey, out TValue>
{
    TValue? GetConfig(TKey key);
}
