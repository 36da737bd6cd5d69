/*
 * Wraps each season's list of steps in a SeasonConfig at initialization, so lookups by season id
 * return prepared data, or null for an unknown id.
 */
using Core.Client.Configs;

namespace Game.Client;

/// <summary>The steps of all seasons.</summary>
public class SeasonsConfigStorage : DictionaryConfigStorage<string, List<SeasonItemConfig>>
{
    private readonly Dictionary<string, SeasonConfig> _seasons = [];

    public SeasonConfig? GetSeasonConfig(string seasonId) => _seasons.GetValueOrDefault(seasonId);

    protected override void OnConfigsInitialized(CollectionModel<string, List<SeasonItemConfig>> collection)
    {
        base.OnConfigsInitialized(collection);

        _seasons.Clear();
        // The constructor also writes Index into the step objects held by Data.
        foreach (var (seasonId, items) in Data)
            _seasons[seasonId] = new SeasonConfig(items);
    }
}
