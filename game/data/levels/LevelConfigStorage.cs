using Core.Client.Configs;
using Core.Client.Context;

namespace Game.Client.Level;

/// <summary>The sectors of all levels, and the campaign made of them.</summary>
public class LevelConfigStorage : DictionaryConfigStorage<string, List<LevelConfig>>
{
    private readonly OrderedDictionary<string, LevelCampaignConfig> _campaign = [];

    /// <summary>The levels in playing order. Empty until <see cref="InitializeCampaign"/>.</summary>
    public IReadOnlyDictionary<string, LevelCampaignConfig> Campaign => _campaign;

    public IReadOnlyList<LevelConfig>? GetSectors(string levelId) => GetConfig(levelId);

    /// <summary>Numbers all levels that have both sectors and a description.</summary>
    public void InitializeCampaign(IClientContext context)
    {
        var descriptions = context.GetLevelDescriptionConfigStorage();

        _campaign.Clear();
        int index = 0;
        foreach (string levelId in descriptions.GetSortedLevels())
        {
            if (!Data.ContainsKey(levelId) || descriptions.GetConfig(levelId) is not { } description)
                continue;

            _campaign.Add(levelId, new LevelCampaignConfig(levelId, index, description));
            if (!description.IsDemo)
                index++;
        }
    }

    /// <summary>Does nothing: the game data is checked by the project's tests.</summary>
    public void Validate(IClientContext context)
    {
    }
}
