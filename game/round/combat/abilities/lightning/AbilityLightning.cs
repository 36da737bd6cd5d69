/*
 * Fires salvos of lightning strikes and runs each strike until it has faded. SimulateUpdate keeps
 * two timers, one between salvos and one between strikes, and hands the next pooled item a target
 * from the aim module. The item then calls back: ShowLanding gives sound and picture, and the
 * inherited DamageAround does the harm. Build has to run before Setup or Reset touches the voices
 * and the visual.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Lightning that strikes the road ahead, on enemies if there are any.</summary>
public sealed class AbilityLightning : AttackAbility
{
    private readonly List<AbilityLightningItem> _shots = [];
    [FromContext] private readonly AimModule _aimModule = null!;
    private AbilityLightningVisual _visual = null!;
    private AbilitySounds _voices = null!;
    private int _counterShot;
    private float _timerGlobalCooldown, _timerShotCooldown;

    public AbilityLightningConfig Config { get; private set; } = new();

    public IReadOnlyList<AbilityLightningItem> Shots => _shots;

    private float CooldownGlobal => Modifiers.GetRechargeTime(Config.CooldownGlobal);

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        Config = context.GetAbilityConfigStorage().GetLightningConfig(level, abilityId);
        _voices.IsEvolved = IsEvolved;
        int former = _shots.Count;
        while (_shots.Count < Config.ShotCount)
            _shots.Add(new AbilityLightningItem(this));
        // A changed number of strikes starts the salvo afresh, because the counter is compared
        // with the size of the list. With an unchanged number, running strikes and timers carry
        // on.
        if (Config.ShotCount != former)
            Reset();
    }

    public override void Reset()
    {
        foreach (AbilityLightningItem shot in _shots)
            shot.Reset();
        _visual.Clear();
        (_timerGlobalCooldown, _timerShotCooldown, _counterShot) = (0, 0, 0);
    }

    public override void SimulateUpdate(float dt)
    {
        _timerGlobalCooldown += dt;
        _timerShotCooldown += dt;
        // The global timer isn't cleared between strikes, so within a salvo the short cooldown
        // alone sets the pace. With 5 s and 0.5 s and three strikes, they start at 5, 5.5 and 6 s,
        // and the next salvo at 11 s.
        if (_timerGlobalCooldown >= CooldownGlobal && _timerShotCooldown >= Config.CooldownShot && _counterShot < _shots.Count)
        {
            Shoot(_shots[_counterShot++]);
            _timerShotCooldown = 0;
            // The wait for the next lightning begins with the last strike's warning, not with its landing.
            if (_counterShot == _shots.Count)
                (_timerGlobalCooldown, _counterShot) = (0, 0);
        }
        foreach (AbilityLightningItem shot in _shots)
            shot.Simulate(dt);
    }

    public void ShowLanding(Vector3 place)
    {
        _voices.Play(AudioType.AbilityLightning);
        _visual.ShowLanding(place);
    }

    protected override void Build(SceneObject stage)
    {
        _voices = stage.Add<AbilitySounds>();
        _visual = stage.Add<AbilityLightningVisual>(visual => visual.Lightning = this);
    }

    /// <summary>
    /// The aim module supplies a position along with the target, so a strike can go ahead without
    /// an enemy.
    /// </summary>
    private void Shoot(AbilityLightningItem shot)
    {
        (Transform? target, Vector3 position) = _aimModule.GetBackwardTarget(Config.ShotDistanceMax, Config.ShotDistanceMin);
        shot.Shoot(target, position);
        if (KartAbilities.Debug)
            Log.Info($"[LIGHT] global cooldown = {CooldownGlobal}; damage = {GetDamage(Config.Damage)}");
    }
}
