using Core.Client.Configs;

namespace Game.Client.Level;

/// <summary>How the levels present themselves.</summary>
public class LevelDescriptionConfigStorage : DictionaryConfigStorage<string, LevelDescriptionConfig>
{
    /// <summary>The level ids in the order of the campaign.</summary>
    public List<string> GetSortedLevels() => [.. Data.OrderBy(level => level.Value.SortIndex).Select(level => level.Key)];
}
