/*
 * Alternates between a ring of blades around the kart and a break. When the recharge time is over,
 * SimulateUpdate clears _isReady and launches the blades; they count down their own time and call
 * ReleaseShot at the end, which sets _isReady and starts the break. Blades move in SimulateUpdate
 * and hit enemies in SimulateFixed. They are kept in a list and reused.
 */
using Core.Client.Context;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>A ring of saw blades that circles the kart for a while; then there is a break.</summary>
public sealed class AbilityCircularSaw : AttackAbility
{
    private readonly List<AbilityCircularSawItem> _blades = new(8);
    private AbilitySounds _voices = null!;
    /// <summary>
    /// False while the blades are out, so that the running timer can't launch a second ring.
    /// </summary>
    private bool _isReady;
    private float _timer;

    public AbilityCircularSawConfig Config { get; private set; } = new();

    public IReadOnlyList<AbilityCircularSawItem> Blades => _blades;

    /// <summary>Seconds for which the blades circle the kart.</summary>
    public float LifeTime => Config.SpanSpeed / 360 * Modifiers.GetActivityTime(Config.SpanCount);

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        Config = context.GetAbilityConfigStorage().GetCircularSawConfig(level, abilityId);
        _voices.IsEvolved = IsEvolved;
        EffectModule.Prepare(WeaponEffects.Cut, 8);
        Reset();
        // Has to follow Reset, which sets the timer to 0. The high value lets the first ring start
        // without a wait, also after a new level.
        _timer = 999;
    }

    public override void Reset()
    {
        foreach (AbilityCircularSawItem blade in _blades)
            blade.Reset();
        (_isReady, _timer) = (true, 0);
    }

    public override void SimulateUpdate(float dt)
    {
        _timer += dt;
        if (_isReady && _timer >= Modifiers.GetRechargeTime(Config.Cooldown))
        {
            _isReady = false;
            Shoot();
        }
        foreach (AbilityCircularSawItem blade in _blades)
        {
            if (blade.IsShown)
                blade.SimulateUpdate(dt);
        }
    }

    /// <summary>
    /// Each blade sweeps from its place at the last fixed step to its present one, so movement
    /// between two fixed steps is covered.
    /// </summary>
    public override void SimulateFixed(float dt)
    {
        foreach (AbilityCircularSawItem blade in _blades)
        {
            if (blade.IsShown)
                blade.SimulateCollisions();
        }
    }

    /// <summary>A blade has disappeared. All of them do so at once, so the break begins.</summary>
    public void ReleaseShot() => (_isReady, _timer) = (true, 0);

    protected override void Build(SceneObject stage)
    {
        _voices = stage.Add<AbilitySounds>();
        stage.Add<AbilityCircularSawVisual>(visual => visual.Saw = this);
    }

    private void Shoot()
    {
        int count = Config.ShotCount;
        if (count <= 0)
            return;
        // The list never shrinks. Blades beyond the present count aren't launched, stay hidden and
        // are passed over by both simulation loops.
        while (_blades.Count < count)
            _blades.Add(new AbilityCircularSawItem(this));
        _voices.Play(AudioType.AbilitySawLaunch);
        // Spreads the blades around the circle: four of them start at 0, 90, 180 and 270 degrees.
        // They share speed and lifetime, so the spacing lasts.
        for (int i = 0; i < count; i++)
            _blades[i].Launch(i * (360 / count));
        if (KartAbilities.Debug)
        {
            Log.Info($"[SAW] span count = {Modifiers.GetActivityTime(Config.SpanCount)};"
                + $" reload time = {Modifiers.GetRechargeTime(Config.Cooldown)}");
        }
    }
}
