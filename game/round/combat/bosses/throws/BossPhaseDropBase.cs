/*
 * Runs the timing of a boss's throws and keeps a fixed set of items that carry them. Setup fills
 * the set, Enable restarts the counters, and Simulate first moves the items, then decides whether
 * a throw is due. Throw picks a landing place and starts an item, which calls OnGrounded when it
 * comes down; subclasses turn that into a lasting thing on the road. A burst has Count throws
 * spaced by Cooldown, and Repeats bursts are spaced by CooldownRepeat.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>The boss throws things onto the road behind it, in bursts. Subclasses decide what happens when they land.</summary>
public abstract class BossPhaseDropBase : BossPhaseBase
{
    private const int PoolSize = 10;

    /// <summary>Seconds from the last landing to the end of the phase.</summary>
    private const float TimeTolerance = 0.15f;

    private readonly List<BossPhaseDropItem> _items = [];

    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly AudioModule _audioModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;

    private BossBehaviour _behaviour = null!;
    private BossAbilityConfig _config = new();
    private int _shotIndex, _shotCount, _shotRepeats;
    private float _shotCooldown, _shotCooldownRepeat, _shotTime;
    private bool _isComplete;

    /// <summary>Creates one of the objects that the boss throws.</summary>
    public Func<SceneObject, BossPhaseDropItem> TemplateItem { get; set; } = null!;

    public override bool IsComplete => _isComplete && !_items.Exists(item => item.IsHandling);

    /// <summary>Seconds until the next throw; <see cref="float.MaxValue"/> if there is none.</summary>
    public float SecondsToThrow => _isComplete || _shotRepeats >= _config.Repeats ? float.MaxValue
        : _shotCount >= _config.Count ? _config.CooldownRepeat
        : Math.Max(0, Math.Max(_config.CooldownRepeat - _shotCooldownRepeat, _config.Cooldown - _shotCooldown));

    protected IClientContext Context { get; private set; } = null!;

    protected BossAbilityConfig Config => _config;

    /// <summary>The sector in which the kart is, and in which thrown things land.</summary>
    protected SectorBehaviour Sector => _levelModule.CurrentSector ?? _behaviour.StartSector;

    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        (Context, _behaviour) = (context, behaviour);
        // Filling up to the pool size lets a second Setup keep the items it already has.
        while (_items.Count < PoolSize)
        {
            BossPhaseDropItem item = Template.Make(() => TemplateItem(Object));
            item.Setup(this, context);
            item.Object.IsActive = false;
            _items.Add(item);
        }
    }

    public override void Enable(BossAbilityConfig config)
    {
        _config = config;
        _shotIndex = _shotCount = _shotRepeats = 0;
        // A large value makes both pauses count as over, so the first throw comes in the first
        // Simulate instead of after a full cooldown.
        _shotCooldown = _shotCooldownRepeat = 999;
        _shotTime = 0;
        _isComplete = false;
    }

    public override void Reset()
    {
        _isComplete = false;
        // Things still in the air are stopped without OnGrounded, so they leave nothing on the
        // road.
        foreach (BossPhaseDropItem item in _items)
            item.Reset();
    }

    public override void Simulate(float dt)
    {
        if (_isComplete)
            return;
        // Items move before a new throw, so a fresh one doesn't also get this step's time. Its
        // clock thus stays level with _shotTime, which the end of the phase relies on.
        foreach (BossPhaseDropItem item in _items)
            item.Simulate(dt);
        _shotCooldownRepeat += dt;
        _shotTime += dt;
        _shotCooldown += dt;
        if (_shotRepeats >= _config.Repeats)
        {
            // _shotTime counts from the last throw and a flight lasts Time. With a Time of 1 the
            // phase ends after 1.15 seconds, when the last item has landed.
            _isComplete = _shotTime > _config.Time + TimeTolerance;
            return;
        }
        if (_shotCount >= _config.Count)
        {
            (_shotCount, _shotCooldown, _shotCooldownRepeat) = (0, 999, 0);
            _shotRepeats++;
        }
        if (_shotCooldownRepeat < _config.CooldownRepeat || _shotCooldown < _config.Cooldown)
            return;
        // Starting from zero, not from the remainder, keeps at least a full Cooldown between two
        // throws of a burst.
        _shotCooldown = _shotTime = 0;
        _shotCount++;
        // A throw that isn't allowed still counts, so the burst keeps its rhythm and length.
        if (_behaviour.Phase.IsCanShot)
            Throw();
        _shotIndex++;
    }

    /// <summary>Called when the boss throws something.</summary>
    public virtual void OnCreated(BossPhaseDropItem item)
    {
    }

    public abstract void OnGrounded(BossPhaseDropItem item);

    /// <summary>The radius in metres that a thrown thing covers on the road.</summary>
    protected float GetRadius() => Sector.LineWidth * _config.Size * 0.5f;

    protected void ShowLanding(BossPhaseDropItem item)
    {
        _audioModule.SimplePlay(AudioType.BossObstacle);
        _effectModule.Play(KartEffects.Landing, item.Transform.Position, 1.1f);
    }

    private void Throw()
    {
        Vector3 place = BossPhaseDropTools.GetLocalDrop(Context, _behaviour, _config);
        // Items are used in turn: with ten of them, index 12 takes item 2. At most ten can
        // therefore be in flight at once.
        BossPhaseDropItem item = _items[_shotIndex % _items.Count];
        item.Object.IsActive = true;
        item.Shot(place, _config);
        // This follows Shot, so a subclass finds the item active and already placed at the start
        // of its flight.
        OnCreated(item);
    }
}
