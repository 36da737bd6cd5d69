using Core.Client.Configs;

namespace Game.Client;

/// <summary>Holds the <see cref="CommonConfig"/>.</summary>
public class CommonConfigStorage : SingleConfigStorage<CommonConfig>
{
    /// <summary>The elements of a list as text, for the log.</summary>
    public static string DebugArray<T>(IEnumerable<T> list) => string.Concat(list.Select(element => $"{element}; "));
}
