using Core.Client.Configs;

namespace Game.Client;

/// <summary>Holds the <see cref="CommonConfig"/>.</summary>
public class CommonConfigStorage : SingleConfigStorage<CommonConfig>
{
    /// <summary>A list in one line of a log.</summary>
    public static string DebugArray<T>(IEnumerable<T> list) => string.Concat(list.Select(element => $"{element}; "));
}
