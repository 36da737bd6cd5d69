using System.Numerics;
using Core;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>The bosses of the ride: one big one at most, and one small one. Each waits in the sector that it was made with.</summary>
public sealed class BossModule : IClientContextModule
{
    private const int CheatDamage = 9_999_999;

    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;
    [FromContext] private readonly RoundInterfaceModule _interfaceModule = null!;

    private RoundContext _context = null!;
    private BossConfigStorage _bossConfigStorage = null!;
    private bool _isCalled;
    private SectorBehaviour? _bossSectorEntered, _miniBossSectorEntered;

    /// <summary>The level's own boss, alive or dead, until its road is over.</summary>
    public BossBehaviour? Boss { get; private set; }

    public BossBehaviour? MiniBoss { get; private set; }

    /// <summary>While it lives, its road repeats.</summary>
    public bool IsBossAlive => Boss.Exists() && Boss.IsAlive;

    public void Setup(IClientContext context)
    {
        _context = (RoundContext)context;
        _bossConfigStorage = context.GetBossConfigStorage();
    }

    /// <summary>Reads the figures of all who will come, before anybody drives.</summary>
    public Task Load()
    {
        _context.AddDisposable(new EventObserver<SectorBehaviourChangedEvent>(OnSectorChanged));
        return ModelLibrary.Prepare(GetComing().SelectMany(config => BossTemplates.GetModelNames(config.BossSkinId)).Distinct());
    }

    /// <summary>Each comes and goes once behind the curtain: the first ever made would hold up a frame of the ride.</summary>
    public void Rehearse()
    {
        foreach (BossConfig config in GetComing())
        {
            if (Create(config.BossId, _levelModule.CurrentSector!, false) is { } boss)
                Remove(boss).Forget();
        }
    }

    /// <summary>A boss's road may be several sectors long, and repeats: it has one boss all the same.</summary>
    public void OnBossSectorCreated(SectorBehaviour sector)
    {
        if (Boss.Exists())
            return;
        ClearMiniBoss();
        if (Create(sector.Boss.BossId, sector, false) is not { } boss)
        {
            Log.Error("no boss config for " + sector.Boss.BossId);
            return;
        }
        Boss = boss;
        _isCalled = false;
        _bossSectorEntered = sector;
    }

    public void OnMiniBossSectorCreated(SectorBehaviour sector)
    {
        if (MiniBoss.Exists() && MiniBoss.IsAlive)
            return;
        ClearMiniBoss();
        if (Create(sector.Boss.MiniBossId, sector, true) is not { } boss)
        {
            Log.Error("no mini boss config for " + sector.Boss.MiniBossId);
            return;
        }
        MiniBoss = boss;
        _miniBossSectorEntered = sector;
        _interfaceModule.ShowTrackHud(boss);
    }

    /// <summary>A small boss may follow the kart further.</summary>
    public void OnNormalSectorCreated(SectorBehaviour sector)
    {
        if (!_isCalled || !IsBossAlive)
            ClearBoss();
        if (MiniBoss is { IsAlive: false })
            ClearMiniBoss();
    }

    /// <param name="isHero">It was the player's doing.</param>
    public void OnBossKilled(BossBehaviour boss, bool isHero)
    {
        _interfaceModule.StopTrackHud(boss);
        if (boss.IsMini)
        {
            if (isHero)
                new IncomingBossEvent(IncomingBossEvent.Type.MiniBossDefeat).Launch();
            return;
        }
        new IncomingBossEvent(IncomingBossEvent.Type.BossDefeat).Launch();
        _levelModule.Progress.SkipBoss();
        // The road ahead was kept empty for the boss.
        if (_levelModule.CurrentSector?.GetNextOrCurrent() is not { } next)
            return;
        next.RespawnEnemies();
        next.RespawnObstacles();
        next.RespawnCollectables();
    }

    /// <summary>For trying things out. A shield holds it off like anything else.</summary>
    public void KillBoss()
    {
        if (Boss.Exists())
            Boss.Gameplay.ApplyDamage(AbilityId.AbilityShotGun, CheatDamage);
    }

    /// <summary>Brings a boss here and now, for trying things out. It stays until it is beaten, whatever the road.</summary>
    public bool Call(string bossId)
    {
        if (_levelModule.CurrentSector is not { } sector)
            return false;
        ClearBoss();
        Boss = Create(bossId, sector, false);
        if (Boss == null)
            return false;
        _isCalled = true;
        Boss.Trigger.IsTriggered = true;
        return true;
    }

    private IEnumerable<BossConfig> GetComing() => _context.Config.Sectors.SelectMany(sector => new[] { sector.BossId, sector.MiniBossId })
        .Where(id => !string.IsNullOrEmpty(id)).Distinct().Select(_bossConfigStorage.GetConfig).OfType<BossConfig>();

    private BossBehaviour? Create(string bossId, SectorBehaviour sector, bool isMini)
    {
        if (_bossConfigStorage.GetSummaryConfig(bossId, _context) is not { } summary || BossRegistry.Instance.GetBoss(summary.Config.BossSkinId) is not { } template)
            return null;
        BossBehaviour boss = Template.Make(() => template(null)).Get<BossBehaviour>()!;
        (Vector3 position, Quaternion rotation) = _levelModule.GetLinePosition(
            summary.Config.StartLine, summary.Config.GetStartDistance() / sector.Length, sector, true);
        boss.Markup.Shield.Effects = _effectModule;
        boss.Setup(_context, isMini, summary, sector);
        boss.Place(position, rotation);
        return boss;
    }

    private void ClearBoss()
    {
        if (Boss.Exists())
            Remove(Boss).Forget();
        Boss = null;
    }

    private void ClearMiniBoss()
    {
        if (MiniBoss.Exists())
        {
            _interfaceModule.StopTrackHud(MiniBoss);
            Remove(MiniBoss).Forget();
        }
        MiniBoss = null;
    }

    /// <summary>A beaten one goes when its end has been seen. What it still carries belongs to the road.</summary>
    private static async Task Remove(BossBehaviour boss)
    {
        await Wait.Until(() => !boss.Exists() || boss.End.IsOver);
        if (!boss.Exists())
            return;
        var items = new List<BossPhaseObstacleItem>();
        boss.Object.GetInChildren(items, includeInactive: true);
        foreach (BossPhaseObstacleItem item in items)
            item.Detach();
        boss.Object.Destroy();
    }

    private void OnSectorChanged(SectorBehaviourChangedEvent e)
    {
        if (e.Behaviour == _bossSectorEntered)
        {
            _bossSectorEntered = null;
            new IncomingBossEvent(IncomingBossEvent.Type.Boss).Launch();
        }
        if (e.Behaviour == _miniBossSectorEntered)
        {
            _miniBossSectorEntered = null;
            new IncomingBossEvent(IncomingBossEvent.Type.MiniBoss).Launch();
        }
    }
}
