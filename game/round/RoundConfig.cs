using Core.Client.Context;
using Game.Client.Level;

namespace Game.Client.Round;

/// <summary>Which level is ridden, and whether it is the tutorial ride.</summary>
public sealed class RoundConfig
{
    public readonly string LevelId;
    public readonly bool IsTutorial;

    private readonly List<LevelConfig> _sectors;
    private readonly LevelDescriptionConfig _descriptionConfig;

    public RoundConfig(IClientContext context, string levelId, bool isTutorial)
    {
        LevelId = levelId;
        IsTutorial = isTutorial;
        // A copy, because the tutorial adds a sector at the front.
        _sectors = [.. context.GetLevelConfigStorage().GetSectors(levelId)
            ?? throw new ArgumentException($"there is no level \"{levelId}\"")];
        _descriptionConfig = context.GetLevelDescriptionConfigStorage().GetConfig(levelId)
            ?? new LevelDescriptionConfig { LevelId = levelId };
    }

    /// <summary>The level's sectors in the order in which they are driven.</summary>
    public IReadOnlyList<LevelConfig> Sectors => _sectors;

    public LevelDescriptionConfig DescriptionConfig => _descriptionConfig;

    public bool IsNoLottery => _descriptionConfig.IsNoLottery;

    public void PushTopChunk(LevelConfig levelConfig) => _sectors.Insert(0, levelConfig);
}
