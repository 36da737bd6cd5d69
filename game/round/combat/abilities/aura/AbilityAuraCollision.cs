using System.Numerics;
using Core.Util;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>The time that one enemy spends in the aura.</summary>
public sealed class AbilityAuraCollision : IObjectPoolItem
{
    private AbilityAura _aura = null!;
    private Collider? _auraCollider;
    private ITarget? _target;
    private bool _isIgnoring, _hasHit;

    public Collider? EnemyCollider { get; private set; }

    /// <summary>Seconds since they met.</summary>
    public float Timer { get; set; }

    /// <summary>Seconds until it can be hurt again.</summary>
    public float Cooldown { get; set; }

    public void Setup(AbilityAura aura, Collider auraCollider, Hit hit)
    {
        (_aura, _auraCollider, EnemyCollider) = (aura, auraCollider, hit.Collider);
        _target = hit.Body.Get<ITarget>();
    }

    /// <summary>Lets it through.</summary>
    public void IgnoreCollision()
    {
        if (_isIgnoring)
            return;
        _isIgnoring = true;
        if (EnemyCollider.Exists() && _auraCollider.Exists())
            Physics.Ignore(EnemyCollider, _auraCollider);
    }

    /// <summary>The first hit is another than those that follow.</summary>
    public void Damage(AbilityAuraConfig config)
    {
        if (Cooldown > 0 || _target == null)
            return;
        Cooldown = config.DamageCooldown;
        float factor = _hasHit ? config.DamagePeriodic : config.DamageFirst;
        _hasHit = true;
        // The hit can end this meeting, and the target may be dead already.
        Vector3 place = _target.Position;
        if (_aura.Damage(_target, factor))
            _aura.ShowHit(place);
    }

    public void Reset()
    {
        if (_isIgnoring && EnemyCollider.Exists() && _auraCollider.Exists())
            Physics.Ignore(EnemyCollider, _auraCollider, false);
        (EnemyCollider, _auraCollider, _target, Timer, Cooldown, _isIgnoring, _hasHit) = (null, null, null, 0, 0, false, false);
    }
}
