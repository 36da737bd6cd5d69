/*
 * Ties the parts of a boss together and passes the engine's events on to them. Setup injects and
 * prepares each part and registers the boss as a target; Place then sets its pose and resets the
 * parts. OnUpdated and OnFixedUpdated drive the parts until the round's context unloads. Damage
 * goes to Gameplay, which calls back OnDeath when the health is gone, and that starts the drop,
 * the look and the death sequence.
 */
using System.Numerics;
using Core;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;

namespace Game.Client.Round.Boss;

/// <summary>
/// A boss on the road. It waits until the kart comes near, then drives ahead of the kart and fights until it has no health left.
/// </summary>
public sealed class BossBehaviour : Component, ITarget
{
    [FromContext] private readonly TargetModule _targetModule = null!;
    private readonly List<BossElement> _elements = [];
    /// <summary>
    /// How far above its origin the boss is aimed at; used only when it is seen as an ITarget,
    /// while Position stays at the origin.
    /// </summary>
    private float _aimAltitude = 1;
    /// <summary>
    /// Holds the updates back until the parts have their references, and stops them again when the
    /// round unloads.
    /// </summary>
    private bool _isSetup;

    public BossMarkup Markup { get; set; } = null!;

    public IClientContext Context { get; private set; } = null!;

    public BossSummaryConfig SummaryConfig { get; private set; } = null!;

    /// <summary>The sector in which the boss waits.</summary>
    public SectorBehaviour StartSector { get; private set; } = null!;

    public bool IsMini { get; private set; }

    public bool IsAlive => Gameplay.IsAlive;

    public bool IsStopped => Movement.IsStopped;

    public bool IsHeroCollided => Gameplay.IsHeroCollided;

    public Vector3 Position => Transform.Position;

    public BossTrigger Trigger { get; } = new();

    public BossGameplay Gameplay { get; } = new();

    public BossMovement Movement { get; } = new();

    public BossPhase Phase { get; } = new();

    public BossShield Shield { get; } = new();

    public BossDrop Drop { get; } = new();

    public BossLook Look { get; } = new();

    public BossDeath End { get; } = new();

    Vector3 ITarget.Position => Transform.Position + Maths.Up * _aimAltitude;

    /// <summary>Sets all parts up. Their order matters: the drop reads the health that the gameplay sets.</summary>
    public void Setup(IClientContext context, bool isMini, BossSummaryConfig config, SectorBehaviour startSector)
    {
        // Must come first: it supplies _targetModule, which is needed below.
        context.Fill(this);
        Context = context;
        SummaryConfig = config;
        StartSector = startSector;
        IsMini = isMini;
        _aimAltitude = config.Config.AimAltitude;
        Markup.SetScale(config.Config.Scale);
        // Appends to the list, so Setup may run only once per boss; a second call would set up and
        // reset each part twice.
        _elements.AddRange([Trigger, Gameplay, Movement, Phase, Shield, Drop, Look, End]);
        foreach (BossElement element in _elements)
        {
            // Fill goes before Setup because parts use their injected modules there, as BossDeath
            // does with the score and level modules.
            context.Fill(element);
            element.Setup(context, this);
        }
        _targetModule.RegisterTarget(this);
        context.AddDisposable(new EventObserver<ContextUnloadingEvent>(OnContextUnloading));
        _isSetup = true;
    }

    /// <summary>
    /// Call it after Setup: before that the list is empty and no part would be reset.
    /// </summary>
    public void Place(Vector3 position, Quaternion rotation)
    {
        Transform.SetPose(position, rotation.XYO());
        foreach (BossElement element in _elements)
            element.Reset();
    }

    /// <summary>Shows the boss's own target mark; false, because the common one isn't needed then.</summary>
    public bool ShowTargetMarker()
    {
        Markup.Marker.IsActive = true;
        return false;
    }

    public void HideTargetMarker() => Markup.Marker.IsActive = false;

    /// <summary>
    /// Returns false for damage of 0 or less and for a dead boss. A raised shield takes the hit
    /// instead of the health.
    /// </summary>
    public bool ApplyDamage(AbilityId abilityId, int damage) => Gameplay.ApplyDamage(abilityId, damage);

    public void OnHeroCollided() => Gameplay.OnHeroCollided();

    /// <summary>
    /// Reached from Gameplay.Kill, with the health already at 0. An Undefined ability means that
    /// the boss only stayed behind: then there is no death pickup, explosion or coin.
    /// </summary>
    public void OnDeath(AbilityId abilityId)
    {
        Drop.OnDeath(abilityId);
        HideTargetMarker();
        Look.OnDeath();
        End.Begin(abilityId != AbilityId.Undefined);
        _targetModule!.DeregisteredTarget(this);
    }

    protected override void OnUpdated()
    {
        if (!_isSetup)
            return;
        // Stands before the check for a pause, which would otherwise return before the engine is
        // silenced.
        Markup.Engine.IsMuted = Time.Scale == 0;
        // In a pause nothing moves, and a speed can't be calculated.
        if (Time.Delta == 0)
            return;
        Phase.Simulate(Time.Delta);
        Movement.Simulate(Time.Delta);
        Shield.Simulate(Time.Delta);
        // Compares the health once per frame, so several hits within one frame release at most one
        // pickup.
        Drop.Simulate();
        Look.Simulate(Time.Delta);
        // Still runs after the death, since the explosions are timed here; it does nothing until
        // Begin has started the clock.
        End.Simulate(Time.Delta);
    }

    protected override void OnFixedUpdated()
    {
        if (_isSetup)
            Trigger.Simulate();
    }

    protected override void OnDestroyed()
    {
        End.Leave();
        // The module is null if the boss is destroyed before Setup. A boss that has died was
        // already deregistered in OnDeath.
        _targetModule?.DeregisteredTarget(this);
    }

    private void OnContextUnloading(ContextUnloadingEvent e)
    {
        // The observer belongs to the context, not to the boss, so it can be called when the boss
        // no longer exists. Contexts other than the round's are ignored.
        if (e.Context is not RoundContext || !this.Exists())
            return;
        _isSetup = false;
        Object.IsActive = false;
    }
}
