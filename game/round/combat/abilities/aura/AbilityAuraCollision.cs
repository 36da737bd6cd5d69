using System.Numerics;
using Core.Util;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>One enemy's stay in the aura.</summary>
public sealed class AbilityAuraCollision : IObjectPoolItem
{
    private AbilityAura _aura = null!;
    private Collider? _auraCollider;
    private ITarget? _target;
    private bool _isIgnoring, _hasHit;

    public Collider? EnemyCollider { get; private set; }

    /// <summary>Seconds since the enemy touched the aura.</summary>
    public float Timer { get; set; }

    /// <summary>Seconds until the enemy can be hurt again.</summary>
    public float Cooldown { get; set; }

    public void Setup(AbilityAura aura, Collider auraCollider, Hit hit)
    {
        (_aura, _auraCollider, EnemyCollider) = (aura, auraCollider, hit.Collider);
        _target = hit.Body.Get<ITarget>();
    }

    /// <summary>Stops pushing the enemy, so that it can walk through the aura.</summary>
    public void IgnoreCollision()
    {
        if (_isIgnoring)
            return;
        _isIgnoring = true;
        if (EnemyCollider.Exists() && _auraCollider.Exists())
            Physics.Ignore(EnemyCollider, _auraCollider);
    }

    /// <summary>Hurts the enemy if it is time for that. The first hit has a damage of its own.</summary>
    public void Damage(AbilityAuraConfig config)
    {
        if (Cooldown > 0 || _target == null)
            return;
        Cooldown = config.DamageCooldown;
        float factor = _hasHit ? config.DamagePeriodic : config.DamageFirst;
        _hasHit = true;
        // Read the position first: the hit can kill the target and reset this object.
        Vector3 place = _target.Position;
        if (_aura.Damage(_target, factor))
            _aura.ShowHit(place);
    }

    public void Reset()
    {
        if (_isIgnoring && EnemyCollider.Exists() && _auraCollider.Exists())
            Physics.Ignore(EnemyCollider, _auraCollider, false);
        EnemyCollider = null;
        _auraCollider = null;
        _target = null;
        Timer = 0;
        Cooldown = 0;
        _isIgnoring = false;
        _hasHit = false;
    }
}
