using Core.Client.Context;
using Core.Client.Haptic;

namespace Game.Client.Round;

/// <summary>The kart's health.</summary>
public sealed class KartHero : KartElement
{
    [FromContext] private readonly SettingsModule _settingsModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;
    private KartBehaviour _kart = null!;
    private bool _isDead;
    private float _health;
    private int _maxHealth;

    public int Health => (int)_health;

    public int HealthMax => _maxHealth;

    public bool IsMaxHealth => Health >= _maxHealth;

    public bool IsAlive => Health > 0 && !_isDead;

    /// <summary>A kart that has reached the finish can't be destroyed any more.</summary>
    public bool IsSafe => _liveModule.IsCompleted;

    public override void Setup(IClientContext context, KartBehaviour behaviour)
    {
        _kart = behaviour;
        _health = _maxHealth = _settingsModule.MaxHealth;
    }

    public void ApplyDamage(int damage, DamageSource source = DamageSource.Other)
    {
        if (_isDead || IsSafe)
            return;
        int taken = Math.Min(_settingsModule.Modifiers.GetDamageToHero(damage), Health);
        if (taken >= 0)
        {
            _health = Math.Max(0, _health - taken);
            new PlayerDamageEvent(taken).Launch();
            _statisticModule.OnDamageTaken(source, taken);
        }
        _kart.Animation.OnDamage();
        HapticManager.VibrateWeak();
        if (Health > 0)
            return;
        AudioEvent.Play(AudioType.VehicleExplosion);
        Kill();
    }

    /// <summary>Wrecks the kart, regardless of its health and armour.</summary>
    public void Kill()
    {
        if (!_isDead && !IsSafe)
            _kart.Markup.SetDeath();
        Fall();
    }

    /// <summary>The kart falls into a hole: it is dead, but isn't shown as a wreck.</summary>
    public void Fall()
    {
        if (_isDead || IsSafe)
            return;
        HapticManager.VibrateStrong();
        _isDead = true;
        _health = 0;
        _liveModule.KillHero();
        _kart.Abilities.Reset();
    }

    /// <summary>Wrecks the kart by a normal hit, for testing.</summary>
    public void Suicide()
    {
        if (_isDead)
            return;
        _health = 1.002f;
        ApplyDamage(1);
        // Armour can take away the whole hit, so make sure.
        Kill();
    }

    public void Heal(float heal, bool withModifiers)
    {
        if (!_isDead)
            Restore(withModifiers ? _settingsModule.Modifiers.GetHealToHero(heal) : heal);
    }

    /// <param name="factor">The part of the full health to restore.</param>
    public void HealFactor(float factor, bool withModifiers, bool roundToInteger)
    {
        if (_isDead)
            return;
        float heal = _maxHealth * factor;
        if (withModifiers)
            heal = _settingsModule.Modifiers.GetHealToHero(heal);
        Restore(roundToInteger ? Math.Max(1, (int)heal) : heal);
    }

    /// <summary>Reads the full health anew. A kart with half of its health has half of the new one.</summary>
    public void UpdateMaxHealth()
    {
        int max = _settingsModule.MaxHealth;
        _health = _maxHealth > 0 ? (int)(_health / _maxHealth * max) : max;
        _maxHealth = max;
    }

    public void Revive()
    {
        _isDead = false;
        _kart.Markup.SetAlive();
        UpdateMaxHealth();
        Heal(_maxHealth, true);
    }

    private void Restore(float heal)
    {
        float before = _health;
        _health = Math.Min(_health + heal, _maxHealth);
        int gained = (int)(_health - before);
        if (gained > 0)
            new PlayerHealEvent(gained).Launch();
        _statisticModule.OnHeal(_health - before);
    }
}
