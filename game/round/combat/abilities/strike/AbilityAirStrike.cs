/*
 * Runs an air strike as a wave of planes launched one by one, with a long cooldown between waves
 * and a short one between launches. SimulateUpdate starts a plane when both timers allow it, then
 * moves the planes; each plane calls Release when it has climbed away, and the last one restarts
 * the long cooldown. The planes read their config, modifiers and sounds from here. Setup must run
 * first, and a change in the number of planes also resets the strike.
 */
using Core.Client.Context;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>Planes that come from behind one after another and bomb one lane each.</summary>
public sealed class AbilityAirStrike : AttackAbility
{
    private readonly List<AbilityAirStrikeItem> _planes = [];
    /// <summary>
    /// True while the current wave may still launch planes; false from the last launch until
    /// Release sees the count at 0.
    /// </summary>
    private bool _isReady;
    private int _counterPlanes, _lastLine;
    private float _timerGlobalCooldown, _timerLaunchCooldown;

    public AbilityAirStrikeConfig Config { get; private set; } = new();

    public IReadOnlyList<AbilityAirStrikeItem> Planes => _planes;

    public AbilitySounds Voices { get; private set; } = null!;

    public float FlyTime => Modifiers.GetActivityTime(Config.FlyTime);

    public float FlyDistance => Modifiers.GetActivityTime(Config.FlyDistance);

    private float CooldownGlobal => Modifiers.GetRechargeTime(Config.CooldownGlobal);

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        Config = context.GetAbilityConfigStorage().GetAirStrikeConfig(level, abilityId);
        // Voices is only assigned in Build, so Build must have run by now.
        Voices.IsEvolved = IsEvolved;
        EffectModule.Prepare(Explosions.Barrage, 16);
        EffectModule.Prepare(Explosions.Reach, 16);
        int former = _planes.Count;
        while (_planes.Count < Config.CountPlanes)
            _planes.Add(new AbilityAirStrikeItem(this, Stage.Add<AudioSource>()));
        // A new level with the same number of planes leaves a running strike alone; the first
        // Setup that adds planes gets its starting state here.
        if (Config.CountPlanes != former)
            Reset();
    }

    public override void Reset()
    {
        foreach (AbilityAirStrikeItem plane in _planes)
            plane.Reset();
        _isReady = true;
        _counterPlanes = 0;
        // Makes any cooldown of up to 999 seconds count as elapsed, so the first wave waits only
        // for CooldownLaunch.
        _timerGlobalCooldown = 999;
        _timerLaunchCooldown = 0;
    }

    public override void SimulateUpdate(float dt)
    {
        _timerGlobalCooldown += dt;
        _timerLaunchCooldown += dt;
        // Launch comes last because it has side effects. If it returns false, the timers stay as
        // they are and the next step tries again. During a wave the global timer stays past its
        // cooldown, so only the launch timer spaces the planes.
        if (_isReady && _timerGlobalCooldown >= CooldownGlobal && _timerLaunchCooldown >= Config.CooldownLaunch && Launch())
        {
            _timerLaunchCooldown = 0;
            // With three planes the count goes 1, 2, 3 and the third launch ends the readiness;
            // the releases then count back to 0.
            _isReady = ++_counterPlanes < _planes.Count;
        }
        foreach (AbilityAirStrikeItem plane in _planes)
            plane.Simulate(dt);
    }

    /// <summary>A plane has left; after the last one, the wait for the next air strike begins.</summary>
    public void Release()
    {
        if (--_counterPlanes <= 0)
            (_isReady, _timerGlobalCooldown) = (true, 0);
    }

    protected override void Build(SceneObject stage)
    {
        Voices = stage.Add<AbilitySounds>();
        stage.Add<AbilityAirStrikeVisual>(visual => visual.Strike = this);
    }

    /// <summary>Silences the planes in pauses.</summary>
    protected override void OnUpdated()
    {
        foreach (AbilityAirStrikeItem plane in _planes)
            plane.IsMuted = Time.Scale == 0;
    }

    private bool Launch()
    {
        if (LevelModule.CurrentSector is not { } sector)
            return false;
        foreach (AbilityAirStrikeItem plane in _planes)
        {
            if (plane.IsFlying)
                continue;
            _lastLine = ChooseLine(sector.Lines);
            plane.Launch(_lastLine);
            if (KartAbilities.Debug)
            {
                Log.Info($"[AIR] global cooldown = {CooldownGlobal}; fly time = {FlyTime};"
                    + $" fly distance = {FlyDistance}; damage = {GetDamage(Config.Damage)}");
            }
            return true;
        }
        return false;
    }

    /// <summary>Chooses a lane, if possible not the one that was bombed last.</summary>
    private int ChooseLine(int count)
    {
        // With three lanes this gives 1, 2, 0, 1 from the initial 0. Reset keeps _lastLine, so the
        // sequence carries on; count must not be 0.
        if (Config.IsConsecutiveLines)
            return (_lastLine + 1) % count;
        int line = _lastLine;
        // The limit of 10 draws ends the loop when there is just one lane; then the same lane is
        // bombed again.
        for (int draws = 0; draws < 10 && line == _lastLine; draws++)
            line = Chance.Range(0, count);
        return line;
    }
}
