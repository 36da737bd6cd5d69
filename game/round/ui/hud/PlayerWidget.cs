/*
 * Mirrors the hero's state into the bars each late update and passes damage and heal events on to
 * the number widgets. The main gun is looked up again only when the ability module's change
 * counter differs from the last one seen. Events are observed only while the component is enabled.
 */
using Core;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>Follows the kart on the screen: its health, the ammunition of its main gun, and numbers for damage and repairs.</summary>
public sealed partial class PlayerWidget : Component
{
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly AbilityModule _abilityModule = null!;
    private readonly EventObserver<PlayerDamageEvent> _damageEventObserver = new();
    private readonly EventObserver<PlayerHealEvent> _healEventObserver = new();
    private TrackerWidget _trackerWidget = null!;
    private FillWidget _fillHealth = null!;
    private FillWidget _fillAmmo = null!;
    private FillWidget _fillAmmoAlternative = null!;
    private PlayerDamageWidget _damageWidget = null!;
    private PlayerHealWidget _healWidget = null!;
    private IClientContext _context = null!;
    private IShootingWeaponInfo? _weapon;
    /// <summary>
    /// Starts at -1, so a counter that begins at 0 already triggers the first lookup.
    /// </summary>
    private int _lastAbilities = -1;

    protected override void OnEnabled()
    {
        _damageEventObserver.Subscribe(OnDamage);
        _healEventObserver.Subscribe(OnHeal);
    }

    protected override void OnDisabled()
    {
        _damageEventObserver.Unsubscribe();
        _healEventObserver.Unsubscribe();
    }

    protected override void OnLateUpdated()
    {
        KartHero hero = _heroModule.Kart.Hero;
        // Hidden for a wreck, which may fall into a hole, and for a winner.
        _trackerWidget.Object.IsActive = hero.IsAlive && !_liveModule.IsCompleted;
        _fillHealth.Set(hero.Health, hero.HealthMax);
        if (_lastAbilities != _abilityModule.IndexChanges)
        {
            _lastAbilities = _abilityModule.IndexChanges;
            _weapon = FindWeapon();
        }
        // At most one ammunition bar is visible; without a gun both are hidden.
        _fillAmmo.Object.IsActive = _weapon is { IsAlternative: false };
        _fillAmmoAlternative.Object.IsActive = _weapon is { IsAlternative: true };
        // The order matters: an alternative gun uses its own bar even while it reloads, and a
        // reloading gun shows its reload progress in place of its rounds.
        if (_weapon is { IsAlternative: true })
            _fillAmmoAlternative.Set(_weapon.AlternativeFactor);
        else if (_weapon is { IsReloading: true })
            _fillAmmo.Set(_weapon.ReloadingFactor);
        else if (_weapon != null)
            _fillAmmo.Set(_weapon.AmmoCount, _weapon.MaxAmmoCount);
    }

    /// <summary>The main gun: the first one that the kart had at the start, or its evolved form.</summary>
    private IShootingWeaponInfo? FindWeapon()
    {
        KartAbilities abilities = _heroModule.Kart.Abilities;
        Dictionary<AbilityId, AbilityId> evolved = _context.GetCommonConfig().AbilityEvolveProgression;
        foreach (AbilityId ability in _abilityModule.DefaultsAbilities)
        {
            // The ability itself is tried before its evolved form. An ability that is missing in
            // both forms, or is no shooting weapon, fails the type test and the search goes on;
            // the order of the defaults decides which gun wins.
            if ((abilities.GetAbility(ability) ?? abilities.GetAbility(evolved.GetValueOrDefault(ability))) is IShootingWeaponInfo weapon)
                return weapon;
        }
        return null;
    }

    private void OnDamage(PlayerDamageEvent e)
    {
        // Zero and negative amounts show no number.
        if (e.Damage > 0)
            _damageWidget.Damage(e.Damage);
    }

    private void OnHeal(PlayerHealEvent e)
    {
        if (e.Heal > 0)
            _healWidget.Heal(e.Heal);
    }
}
