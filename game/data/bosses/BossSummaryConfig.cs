namespace Game.Client.Boss;

/// <summary>A boss together with the configs of its phases, in their order.</summary>
public class BossSummaryConfig(BossConfig config)
{
    private readonly List<BossAbilityConfig> _phases = [];

    public BossConfig Config { get; } = config;

    public IReadOnlyList<BossAbilityConfig> Phases => _phases;

    public void AddPhase(BossAbilityConfig config) => _phases.Add(config);
}
