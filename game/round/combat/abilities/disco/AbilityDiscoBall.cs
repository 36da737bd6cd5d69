/*
 * Launches balls one by one until ShotCount of them are rolling, then waits until all have
 * disappeared. SimulateUpdate launches and moves them, and SimulateFixed does their hit checks. A
 * ball decides itself when it ends and calls ReleaseShot, which counts it out and restarts the
 * cooldowns after the last one. Ended balls stay in the list and are launched again.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Large balls that roll along the road. They bounce off the road's edges, the kart, and an invisible wall far ahead.</summary>
public sealed class AbilityDiscoBall : AttackAbility
{
    private readonly List<AbilityDiscoBallItem> _balls = [];
    private bool _isReady;
    private int _flyingCounter;
    private float _timerGlobalCooldown, _timerShotCooldown;

    public AbilityDiscoBallConfig Config { get; private set; } = new();

    public IReadOnlyList<AbilityDiscoBallItem> Balls => _balls;

    public AbilitySounds Voices { get; private set; } = null!;

    public override void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart)
    {
        base.Setup(level, abilityId, context, kart);
        Config = context.GetAbilityConfigStorage().GetDiscoBallConfig(level, abilityId);
        // Build fills Voices, so it must have run by now.
        Voices.IsEvolved = IsEvolved;
        EffectModule.Prepare(WeaponEffects.DiscoHit, 8);
        while (_balls.Count < Config.ShotCount)
            _balls.Add(new AbilityDiscoBallItem(this));
        // Allows a launch only if nothing is rolling; otherwise the flag stays as it is. A level
        // gained while the last balls roll doesn't launch more of them.
        _isReady |= _flyingCounter == 0;
    }

    public override void Reset()
    {
        foreach (AbilityDiscoBallItem ball in _balls)
            ball.Reset();
        _isReady = true;
        // Resetting a ball doesn't call ReleaseShot, so the counter is cleared here.
        _flyingCounter = 0;
        // Starting from zero makes the first ball wait for the whole recharge time.
        _timerGlobalCooldown = 0;
        _timerShotCooldown = 0;
    }

    public override void SimulateUpdate(float dt)
    {
        _timerGlobalCooldown += dt;
        _timerShotCooldown += dt;
        if (_isReady
            && _timerGlobalCooldown >= Modifiers.GetRechargeTime(Config.CooldownGlobal) && _timerShotCooldown >= Config.CooldownShot)
        {
            Shoot();
            _timerShotCooldown = 0;
            // With a ShotCount of 3, the flag is cleared when the third ball is rolling. If one
            // disappears before that, another is launched in its place.
            _isReady = _flyingCounter < Config.ShotCount;
        }
        foreach (AbilityDiscoBallItem ball in _balls)
        {
            // The ball doesn't check this itself. An idle ball whose time is over would call
            // ReleaseShot again and spoil the counter.
            if (ball.IsFlying)
                ball.SimulateUpdate(dt);
        }
    }

    public override void SimulateFixed(float dt)
    {
        foreach (AbilityDiscoBallItem ball in _balls)
        {
            if (ball.IsFlying)
                ball.SimulateFixed(dt);
        }
    }

    /// <summary>A ball has disappeared; after the last one, the wait for the next balls begins.</summary>
    public void ReleaseShot()
    {
        if (--_flyingCounter <= 0)
            (_isReady, _timerGlobalCooldown, _timerShotCooldown) = (true, 0, 0);
    }

    public override void ShowHit(Vector3 place) => EffectModule.Play(WeaponEffects.DiscoHit, place);

    protected override void Build(SceneObject stage)
    {
        Voices = stage.Add<AbilitySounds>();
        stage.Add<AbilityDiscoBallVisual>(visual => visual.Disco = this);
    }

    private void Shoot()
    {
        // Balls can end in any order, so the first idle one is searched for instead of keeping an
        // index.
        foreach (AbilityDiscoBallItem ball in _balls)
        {
            if (ball.IsFlying)
                continue;
            ball.Launch();
            _flyingCounter++;
            break;
        }
        if (KartAbilities.Debug)
        {
            Log.Info($"[DISCO] global cooldown = {Modifiers.GetRechargeTime(Config.CooldownGlobal)};"
                + $" fly time = {Modifiers.GetActivityTime(Config.FlyTime)}");
        }
    }
}
