using Core.Client.Configs;

namespace Game.Client.Level;

/// <summary>The titles and looks of all levels.</summary>
public class LevelDescriptionConfigStorage : DictionaryConfigStorage<string, LevelDescriptionConfig>
{
    /// <summary>The level ids in the order of the campaign.</summary>
    public List<string> GetSortedLevels() => [.. Data.OrderBy(level => level.Value.SortIndex).Select(level => level.Key)];
}
