using Core.Client.Context;
using Game.Client.Boss;

namespace Game.Client.Round.Level;

/// <summary>Which boss or small boss a sector belongs to, and on which lane it starts.</summary>
public sealed class SectorBoss : SectorElement
{
    private IClientContext _context = null!;
    private SectorBehaviour _behaviour = null!;

    public string BossId { get; private set; } = "";

    public string MiniBossId { get; private set; } = "";

    public bool IsBoss => BossConfig != null;

    public bool IsMiniBoss => MiniBossConfig != null;

    public BossSummaryConfig? BossConfig { get; private set; }

    public BossSummaryConfig? MiniBossConfig { get; private set; }

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        _context = context;
        _behaviour = behaviour;
    }

    /// <summary>Reads the boss and its lane from the sector's present config.</summary>
    public void ReadConfig()
    {
        BossId = _behaviour.Config.BossId;
        MiniBossId = _behaviour.Config.MiniBossId;
        BossConfig = Find(BossId);
        MiniBossConfig = Find(MiniBossId);
    }

    public override Task Enable(bool isLoading)
    {
        ReadConfig();
        return Task.CompletedTask;
    }

    /// <summary>Whether the boss takes this lane. It needs all of it, so the place along the road makes no difference.</summary>
    public bool IsOccupy(int line, float time) =>
        (MiniBossConfig ?? BossConfig) is { } summary && IsOccupy(line, time, summary.Config);

    public bool IsOccupy(int line, float time, BossConfig config) => Math.Abs(config.StartLine - line) < 0.1f;

    private BossSummaryConfig? Find(string bossId) =>
        string.IsNullOrEmpty(bossId) ? null : _context.GetBossConfigStorage().GetSummaryConfig(bossId, _context);
}
