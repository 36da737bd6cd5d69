/*
 * Throws the kart's blades one after another and waits for them to come back. SimulateUpdate
 * starts a throw once both cooldowns have passed, then moves the blades. A blade that gets home
 * reports it through OnBladeReturn, which starts the long wait when none is left in the air.
 * SimulateFixed checks for hits at the positions that SimulateUpdate left. Setup has to come
 * first, since it loads the config and creates the blades.
 */
using Core.Client.Context;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Throws blades that fly straight ahead and come back. When all are back, the next throw is prepared.</summary>
public sealed class AbilityBoomerang : AttackAbility
{
    private readonly List<AbilityBoomerangItem> _blades = [];
    private int _flyingCounter, _shootCounter;
    private bool _isReady;
    private float _timerGlobalCooldown, _timerShotCooldown;

    public AbilityBoomerangConfig Config { get; private set; } = new();

    public IReadOnlyList<AbilityBoomerangItem> Blades => _blades;

    public float ShotDistance => Modifiers.GetBulletRange(Config.ShotDistance);

    private float CooldownGlobal => Modifiers.GetRechargeTime(Config.CooldownGlobal);

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        Config = context.GetAbilityConfigStorage().GetBoomerangConfig(level, abilityId);
        EffectModule.Prepare(WeaponEffects.Cut, 8);
        int former = _blades.Count;
        while (_blades.Count < Config.ShotCount)
            _blades.Add(new AbilityBoomerangItem(this, Stage.Add<AudioSource>()));
        // A new number of blades starts the throw afresh. With the same number, blades in the air
        // fly on with the config they were thrown with.
        if (Config.ShotCount != former)
            Reset();
    }

    public override void Reset()
    {
        foreach (AbilityBoomerangItem blade in _blades)
            blade.Reset();
        _isReady = true;
        _flyingCounter = 0;
        _shootCounter = 0;
        // Counts as a finished wait for a CooldownGlobal of up to 999, so the first throw only
        // waits for CooldownShot.
        _timerGlobalCooldown = 999;
        _timerShotCooldown = 0;
    }

    public override void SimulateUpdate(float dt)
    {
        _timerGlobalCooldown += dt;
        _timerShotCooldown += dt;
        if (_isReady && _shootCounter < _blades.Count
            && _timerGlobalCooldown >= CooldownGlobal && _timerShotCooldown >= Config.CooldownShot)
        {
            // With three blades, the third throw uses index 2 and leaves the counter at 3, which
            // clears _isReady. The index goes back to 0 only when no blade is flying, so the blade
            // taken here is idle.
            Shoot(_shootCounter++);
            _timerShotCooldown = 0;
            _isReady = _shootCounter < _blades.Count;
        }
        foreach (AbilityBoomerangItem blade in _blades)
            blade.Simulate(dt);
    }

    public override void SimulateFixed(float dt)
    {
        foreach (AbilityBoomerangItem blade in _blades)
            blade.SimulateFixed(dt);
    }

    /// <summary>
    /// Called by a blade after it has cleared its own IsFlying. Both waits count from the last
    /// return, not from the throw.
    /// </summary>
    public void OnBladeReturn()
    {
        if (--_flyingCounter <= 0)
        {
            _shootCounter = 0;
            _isReady = true;
            _timerGlobalCooldown = 0;
            _timerShotCooldown = 0;
        }
    }

    public override void ShowHit(System.Numerics.Vector3 place) =>
        EffectModule.Play(WeaponEffects.Cut, place, rotation: Maths.LookRotation(Kart.Movement.RoadDirection));

    protected override void Build(SceneObject stage) => stage.Add<AbilityBoomerangVisual>(visual => visual.Boomerang = this);

    private void Shoot(int index)
    {
        _blades[index].Shoot(Kart.Movement.RoadDirection);
        _flyingCounter++;
        if (KartAbilities.Debug)
        {
            Log.Info($"[BANANA] global cooldown = {CooldownGlobal}; shot distance time = {ShotDistance};"
                + $" damage = {GetDamage(Config.Damage)}");
        }
    }
}
