/*
 * Adds up frame time in SimulateUpdate and tries to heal whenever the level's Time is reached. The
 * base's Setup calls Apply, which swaps the config but not the timer, so a new level keeps the
 * time already waited.
 */
using Engine;
using Engine.Drawing;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Repairs the kart a little every few seconds.</summary>
public sealed class AbilityPassiveRegeneration : AbilityPassiveBase
{
    private AbilityPassiveRegenerationConfig _config = new();
    private ParticlesVisual _particle = null!;
    private float _timer;

    public override void Reset() => _timer = 0;

    public override void SimulateUpdate(float dt)
    {
        _timer += dt;
        if (_timer < _config.Time)
            return;
        // Starts over even when Heal then finds the kart at full health, so damage taken just
        // afterwards waits a whole Time.
        _timer = 0;
        Heal();
    }

    protected override void Apply(AbilityConfigStorage configs, int level) => _config = configs.GetPassiveRegenerationConfig(level);

    protected override void OnCreated() => _particle = Object.Add<ParticlesVisual>(particle => particle.Effect = KartEffects.Gain);

    private void Heal()
    {
        if (Kart.Hero.IsMaxHealth)
            return;
        _particle.Play();
        Kart.Hero.HealFactor(_config.Factor, withModifiers: false, roundToInteger: true);
        if (KartAbilities.Debug)
            Log.Info($"[HEAL] factor = {_config.Factor * 100}%");
    }
}
