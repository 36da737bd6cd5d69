/*
 * Fires salvos of rockets at enemies found by the aim module, and handles their explosions.
 * SimulateUpdate counts the cooldowns, launches through Shoot and moves the flying rockets;
 * SimulateFixed lets them check for hits. A rocket that hits calls Explode here, which plays the
 * sound, shows the blast and does the damage. Rockets are pooled in a list that only grows, and
 * the visual relies on their index staying the same.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Rockets that fly to enemies on the road ahead. None is fired without a target.</summary>
public sealed class AbilityRocket : AttackAbility
{
    private readonly List<AbilityRocketItem> _rockets = new(8);
    [FromContext] private readonly AimModule _aimModule = null!;
    private Transform?[] _buffer = [];
    private AbilityRocketVisual _visual = null!;
    private int _counterShot;
    private float _timerGlobalCooldown, _timerShotCooldown;

    public AbilityRocketConfig Config { get; private set; } = new();

    public IReadOnlyList<AbilityRocketItem> Rockets => _rockets;

    public AbilitySounds Voices { get; private set; } = null!;

    public float MaxDistance => Modifiers.GetBulletRange(Config.MaxDistance);

    private float CooldownGlobal => Modifiers.GetRechargeTime(Config.CooldownGlobal);

    private float CooldownShot => Modifiers.GetRechargeTime(Config.CooldownShot);

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        Config = context.GetAbilityConfigStorage().GetRockerConfig(level, abilityId);
        Voices.IsEvolved = IsEvolved;
        EffectModule.Prepare(Explosions.Weapon, 6);
        EffectModule.Prepare(Explosions.Reach, 6);
        // The length of the buffer sets how many targets a search can return, so it is replaced
        // when the config asks for another number.
        if (_buffer.Length != Config.SearchMaxTargets)
            _buffer = new Transform?[Config.SearchMaxTargets];
        while (_rockets.Count < Config.ShotCount)
            _rockets.Add(new AbilityRocketItem(this));
    }

    public override void Reset()
    {
        foreach (AbilityRocketItem rocket in _rockets)
            rocket.Reset();
        _visual.Clear();
        (_timerGlobalCooldown, _timerShotCooldown, _counterShot) = (0, 0, 0);
    }

    public override void SimulateUpdate(float dt)
    {
        _timerGlobalCooldown += dt;
        // This timer counts down, unlike the global one, so after Reset it doesn't hold back the
        // first rocket.
        _timerShotCooldown -= dt;
        // Shoot comes last, so the search runs only when both cooldowns allow it. If it finds no
        // target, counter and timers stay as they are, and the next step tries again.
        if (_counterShot < Config.ShotCount && _timerGlobalCooldown >= CooldownGlobal && _timerShotCooldown <= 0 && Shoot())
        {
            _counterShot++;
            _timerShotCooldown = CooldownShot;
            // The long cooldown begins with the last launch of the salvo, not with its explosion.
            if (_counterShot >= Config.ShotCount)
                (_counterShot, _timerGlobalCooldown) = (0, 0);
        }
        foreach (AbilityRocketItem rocket in _rockets)
        {
            if (rocket.IsFlying)
                rocket.SimulateUpdate(dt);
        }
    }

    public override void SimulateFixed(float dt)
    {
        foreach (AbilityRocketItem rocket in _rockets)
        {
            if (rocket.IsFlying)
                rocket.SimulateFixed(dt);
        }
    }

    /// <param name="isLast">Whether it is the last rocket of its salvo.</param>
    public void Explode(Vector3 position, AbilityRocketConfig config, bool isLast)
    {
        Voices.Play(Chance.Show.Range(0, 2) == 0 ? AudioType.AbilityRocketExplosion01 : AudioType.AbilityRocketExplosion02);
        ShowBlast(position, config.DamageRadius);
        if (IsEvolved && isLast)
            _visual.ShowSkull(position);
        // The radius is the one the rocket was launched with, while the damage is read from the
        // present config.
        DamageAround(position, config.DamageRadius, Config.Damage);
    }

    protected override void Build(SceneObject stage)
    {
        Voices = stage.Add<AbilitySounds>();
        _visual = stage.Add<AbilityRocketVisual>(visual => visual.Rocket = this);
    }

    private bool Shoot()
    {
        // Clears the targets of the previous search, so that the buffer doesn't hold on to them.
        Array.Clear(_buffer);
        // Don't search further than a rocket flies.
        int reached = (int)((MaxDistance - Config.SearchInitOffset) / Config.SearchIterationOffset);
        int count = _aimModule.GetDistanceIterationTargets(Config.SearchInitOffset, Config.SearchIterationOffset, ref _buffer,
            Math.Min(reached, Config.SearchMaxIterations));
        // One of the targets found is picked at random. If it has been removed or is inactive, no
        // rocket is fired in this step.
        if (count <= 0 || _buffer[Chance.Range(0, count)] is not { Object.IsActiveInHierarchy: true } target)
            return false;
        Vector3 from = Transform.Position + Maths.Up * Config.TopOffset - Kart.Transform.Forward * Config.BackOffset;
        // The counter is raised only after Shoot returns, so in a salvo of three the last rocket
        // has the counter 2.
        TakeRocket().Launch(from, target, _counterShot == Config.ShotCount - 1);
        if (KartAbilities.Debug)
            Log.Info($"[ROCKET] global cooldown = {CooldownGlobal}; shot cooldown = {CooldownShot}; damage = {GetDamage(Config.Damage)}");
        return true;
    }

    /// <summary>
    /// Takes an idle rocket, or adds one if all are still flying, as may happen when a salvo starts
    /// before the last one has landed.
    /// </summary>
    private AbilityRocketItem TakeRocket()
    {
        if (_rockets.Find(static rocket => !rocket.IsFlying) is { } idle)
            return idle;
        _rockets.Add(new AbilityRocketItem(this));
        return _rockets[^1];
    }
}
