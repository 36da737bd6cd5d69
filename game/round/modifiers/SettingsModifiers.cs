/*
 * Keeps the running totals of a ride's bonuses and applies them to base numbers. The Add methods
 * pass a contribution to a Modifier, which stores it under its origin; the Get methods combine the
 * current totals with the number or ability they are given. Attack and critical chance have a
 * general total and separate ones for single abilities, added together when read. Origins are
 * compared by reference, so the same object must be passed to replace a contribution or, with 0,
 * to remove it.
 */
using Engine;

namespace Game.Client.Round;

/// <summary>All bonuses of talents, equipment and abilities that change the player's numbers during a ride.</summary>
public sealed class SettingsModifiers
{
    private const float CriticalFactor = 2;

    /// <summary>
    /// A base of 1 makes a factor that changes nothing until something is added; a base of 0 makes
    /// an amount or share that starts empty. Contributions are summed, not multiplied: 0.2 and 0.3
    /// from two origins give a factor of 1.5, not 1.56.
    /// </summary>
    private readonly Modifier _modifierActivityTime = new(1);
    private readonly Modifier _modifierArmorFactor = new(0);
    private readonly Modifier _modifierArmorConst = new(0);
    private readonly Modifier _modifierBulletRange = new(1);
    private readonly Modifier _modifierBulletSpeed = new(1);
    private readonly Modifier _modifierCoins = new(1);
    private readonly Modifier _modifierHealth = new(1);
    private readonly Modifier _modifierHealthAbsolute = new(0);
    private readonly Modifier _modifierHealConst = new(0);
    private readonly Modifier _modifierExtraRevives = new(0);
    private readonly Modifier _modifierMagnet = new(1);
    private readonly Modifier _modifierRechargeTime = new(1);
    private readonly Modifier _modifierAttackAbsolute = new(0);
    private readonly Modifier _modifierExperience = new(1);
    private readonly Modifier _modifierExtraBulletCollision = new(0);
    private readonly Modifier _modifierVampirePerKill = new(0);
    private readonly Modifier _modifierVampireMultDamage = new(0);
    private readonly Modifier _modifierAttack = new(1);
    private readonly Modifier _modifierCriticalChance = new(0);
    private readonly Dictionary<AbilityId, Modifier> _modifierAttackForAbility = [];
    private readonly Dictionary<AbilityId, Modifier> _modifierCriticalForAbility = [];

    public void AddActivityTime(float factor, object origin) => _modifierActivityTime.Add(factor, origin);

    public void AddArmorFactor(float factor, object origin) => _modifierArmorFactor.Add(factor, origin);

    public void AddArmorConst(int value, object origin) => _modifierArmorConst.Add(value, origin);

    public void AddHealConst(int value, object origin) => _modifierHealConst.Add(value, origin);

    public void AddBulletRange(float factor, object origin) => _modifierBulletRange.Add(factor, origin);

    public void AddBulletSpeed(float factor, object origin) => _modifierBulletSpeed.Add(factor, origin);

    public void AddCoins(float factor, object origin) => _modifierCoins.Add(factor, origin);

    public void AddHealth(float factor, object origin) => _modifierHealth.Add(factor, origin);

    public void AddHealthAbsolute(float factor, object origin) => _modifierHealthAbsolute.Add(factor, origin);

    public void AddMagnet(float factor, object origin) => _modifierMagnet.Add(factor, origin);

    public void AddAttackAbsolute(float factor, object origin) => _modifierAttackAbsolute.Add(factor, origin);

    public void AddExperience(float factor, object origin) => _modifierExperience.Add(factor, origin);

    /// <summary>Shortens all waiting times: with 0.2, 80 % of them remain.</summary>
    public void AddRechargeTime(float factor, object origin) => _modifierRechargeTime.Add(-factor, origin);

    public void AddVampirePerKill(float factor, object origin) => _modifierVampirePerKill.Add(factor, origin);

    public void AddVampireMultDamage(float factor, object origin) => _modifierVampireMultDamage.Add(factor, origin);

    public void AddExtraBulletCollision(float factor, object origin) => _modifierExtraBulletCollision.Add(factor, origin);

    public void AddExtraRevive(int count, object origin) => _modifierExtraRevives.Add(count, origin);

    public void AddAttack(float factor, object origin) => _modifierAttack.Add(factor, origin);

    public void AddCriticalChance(float factor, object origin) => _modifierCriticalChance.Add(factor, origin);

    /// <summary>
    /// Raises the attack of the listed abilities on top of the general bonus, even when both come
    /// from the same origin. A later call changes only the abilities it lists, so removing the
    /// bonus takes a 0 for the same abilities.
    /// </summary>
    public void AddAttack(float factor, object origin, params ReadOnlySpan<AbilityId> abilities) =>
        Add(_modifierAttackForAbility, factor, origin, abilities);

    public void AddCriticalChance(float factor, object origin, params ReadOnlySpan<AbilityId> abilities) =>
        Add(_modifierCriticalForAbility, factor, origin, abilities);

    public float GetActivityTime(float time) => _modifierActivityTime.Value * time;

    public float GetBulletRange(float range) => _modifierBulletRange.Value * range;

    public float GetBulletSpeed(float speed) => _modifierBulletSpeed.Value * speed;

    public float GetCoins(float coins) => _modifierCoins.Value * coins;

    public float GetExperience(float experience) => _modifierExperience.Value * experience;

    public float GetMagnetRadius(float radius) => _modifierMagnet.Value * radius;

    public float GetRechargeTime(float time) => _modifierRechargeTime.Value * time;

    /// <summary>
    /// The factor scales the given health but not the absolute bonus, and the cast drops any
    /// fraction: 100 health with bonuses of 0.25 and 15 gives 1.25 * 100 + 15 = 140.
    /// </summary>
    public int GetMaxHealth(int health) => (int)(_modifierHealth.Value * health + _modifierHealthAbsolute.Value);

    public int GetHealToHero(float heal) => (int)(_modifierHealConst.Value + heal);

    public int GetDamageToHero(float damage)
    {
        // Constant armour is subtracted first, but it cannot push the damage below damage *
        // DamageSoftLockFactor.
        float left = Math.Max(damage - _modifierArmorConst.Value, damage * Constants.DamageSoftLockFactor);
        // The armour factor takes its share of what is left: 80 with a factor of 0.25 becomes 60.
        // Contributions can add up to more than 1, and the lower bound of 0 keeps the damage from
        // turning negative then.
        return (int)Math.Max(0, left - left * _modifierArmorFactor.Value);
    }

    public int GetExtraRevives() => (int)_modifierExtraRevives.Value;

    public int GetExtraBulletCollision() => (int)_modifierExtraBulletCollision.Value;

    public float GetVampirePerKill() => _modifierVampirePerKill.Value;

    public float GetVampireMultDamage() => _modifierVampireMultDamage.Value;

    /// <summary>
    /// The general total starts at 1 and the ability's at 0, so a bonus of 0.25 in each gives 1.5.
    /// </summary>
    public float GetAttackModifier(AbilityId abilityId) => _modifierAttack.Value + Get(_modifierAttackForAbility, abilityId);

    public float GetCriticalChance(AbilityId abilityId) => _modifierCriticalChance.Value + Get(_modifierCriticalForAbility, abilityId);

    /// <summary>The damage of one hit. Each call decides anew whether the hit is critical, so call it once for each hit.</summary>
    public int GetAttack(float attack, AbilityId abilityId)
    {
        float chance = GetCriticalChance(abilityId);
        // A chance of 0 is ruled out first, because a Chance.Value of 0 would otherwise pass the
        // comparison. With an attack modifier of 1.5, an attack of 10 gives 15, or 30 when
        // critical.
        float multiplier = chance > 0 && Chance.Value <= chance ? CriticalFactor : 1;
        return (int)(GetAttackModifier(abilityId) * attack * multiplier);
    }

    private static float Get(Dictionary<AbilityId, Modifier> modifiers, AbilityId abilityId) =>
        modifiers.TryGetValue(abilityId, out Modifier? modifier) ? modifier.Value : 0;

    /// <summary>
    /// Gives each listed ability its own Modifier on first use, so their totals stay independent;
    /// an empty list changes nothing.
    /// </summary>
    private static void Add(Dictionary<AbilityId, Modifier> modifiers, float factor, object origin, ReadOnlySpan<AbilityId> abilities)
    {
        foreach (AbilityId ability in abilities)
        {
            if (!modifiers.TryGetValue(ability, out Modifier? modifier))
                modifiers.Add(ability, modifier = new Modifier(0));
            modifier.Add(factor, origin);
        }
    }
}
