using System.Numerics;
using Core;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>The bosses of the ride: at most one big and one small at a time. Each waits in the sector for which it was created.</summary>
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

    /// <summary>The level's big boss, alive or dead; null once its part of the road is over.</summary>
    public BossBehaviour? Boss { get; private set; }

    public BossBehaviour? MiniBoss { get; private set; }

    /// <summary>While the big boss lives, its sectors repeat.</summary>
    public bool IsBossAlive => Boss.Exists() && Boss.IsAlive;

    public void Setup(IClientContext context)
    {
        _context = (RoundContext)context;
        _bossConfigStorage = context.GetBossConfigStorage();
    }

    /// <summary>Loads the models of all bosses of this level before the ride begins.</summary>
    public Task Load()
    {
        _context.AddDisposable(new EventObserver<SectorBehaviourChangedEvent>(OnSectorChanged));
        return ModelLibrary.Prepare(GetComing().SelectMany(config => BossTemplates.GetModelNames(config.BossSkinId)).Distinct());
    }

    /// <summary>
    /// Creates and removes each boss once behind the loading screen: creating the first of a kind takes too long for a frame of
    /// the ride.
    /// </summary>
    public void Rehearse()
    {
        foreach (BossConfig config in GetComing())
        {
            if (Create(config.BossId, _levelModule.CurrentSector!, false) is { } boss)
                Remove(boss).Forget();
        }
    }

    /// <summary>Creates the boss for a new boss sector. The boss's part of the road can have several sectors, but only one boss.</summary>
    public void OnBossSectorCreated(SectorBehaviour sector)
    {
        if (Boss.Exists())
        {
            // It was beaten while this sector was being made for it.
            if (!Boss.IsAlive)
                Fill(sector);
            return;
        }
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

    /// <summary>Creates the small boss of a new sector, unless the last one still fights: it can drive on beyond its own sector.</summary>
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

    /// <summary>Removes the last bosses when the road goes on without one. A small boss that still fights drives on.</summary>
    public void OnNormalSectorCreated(SectorBehaviour sector)
    {
        if (!_isCalled || !IsBossAlive)
            ClearBoss();
        if (MiniBoss is { IsAlive: false })
            ClearMiniBoss();
    }

    /// <param name="isHero">Whether the player has beaten it.</param>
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
        // The next sector was kept free of enemies for the boss: fill it now. If it is still being made, it is filled when it is there.
        if (_levelModule.CurrentSector is { } sector && sector.GetNextOrCurrent() is var next && next != sector)
            Fill(next);
    }

    /// <summary>Beats the present boss, for testing. A shield still protects it.</summary>
    public void KillBoss()
    {
        if (Boss.Exists())
            Boss.Gameplay.ApplyDamage(AbilityId.AbilityShotGun, CheatDamage);
    }

    /// <summary>Creates a boss on the spot, for testing. It fights until it is beaten, on any road.</summary>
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
        if (_bossConfigStorage.GetSummaryConfig(bossId, _context) is not { } summary
            || BossRegistry.Instance.GetBoss(summary.Config.BossSkinId) is not { } template)
        {
            return null;
        }
        BossBehaviour boss = Template.Make(() => template(null)).Get<BossBehaviour>()!;
        (Vector3 position, Quaternion rotation) = _levelModule.GetLinePosition(
            summary.Config.StartLine, summary.Config.GetStartDistance() / sector.Length, sector, true);
        boss.Markup.Shield.Effects = _effectModule;
        boss.Setup(_context, isMini, summary, sector);
        boss.Place(position, rotation);
        return boss;
    }

    private static void Fill(SectorBehaviour sector)
    {
        sector.RespawnEnemies();
        sector.RespawnObstacles();
        sector.RespawnCollectables();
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

    /// <summary>Removes a boss, a beaten one only after its death has been shown. Obstacles that it has dropped stay on the road.</summary>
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
