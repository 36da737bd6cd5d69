/*
 * Turns the Factor of an ability's level into an entry in the settings module's Modifiers, with
 * one class for each number. AbilityPassiveBase.Setup calls Apply when the ability is gained and
 * again for each new level. Each class passes itself along with the factor, and as one object
 * serves all levels, the source stays the same from level to level. None of them overrides Reset,
 * so resetting the ability leaves its factor alone.
 */
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>Makes the effects of abilities last longer.</summary>
public sealed class AbilityPassiveActivityTime : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddActivityTime(configs.GetPassiveActivityTimeConfig(level).Factor, this);
}

public sealed class AbilityPassiveArmor : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddArmorFactor(configs.GetAbilityPassiveArmorConfig(level).Factor, this);
}

public sealed class AbilityPassiveAttack : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddAttack(configs.GetPassiveAttackConfig(level).Factor, this);
}

public sealed class AbilityPassiveBulletRange : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddBulletRange(configs.GetPassiveBulletRangeConfig(level).Factor, this);
}

/// <summary>
/// Its row in AbilityKind doesn't set IsOffered, so it isn't marked for level-ups.
/// </summary>
public sealed class AbilityPassiveBulletSpeed : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddBulletSpeed(configs.GetPassiveBulletSpeedConfig(level).Factor, this);
}

/// <summary>
/// Like bullet speed, it isn't marked as offered in AbilityKind, where it is also the only ability
/// in the group Passive.
/// </summary>
public sealed class AbilityPassiveCoins : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddCoins(configs.GetPassiveCoinsConfig(level).Factor, this);
}

public sealed class AbilityPassiveExperience : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddExperience(configs.GetPassiveExperienceConfig(level).Factor, this);
}

public sealed class AbilityPassiveHealth : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level)
    {
        Modifiers.AddHealth(configs.GetPassiveHealthConfig(level).Factor, this);
        // Has to come after AddHealth, so that the maximum is updated with this level's factor.
        Kart.Hero.UpdateMaxHealth();
    }
}

public sealed class AbilityPassiveMagnet : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddMagnet(configs.GetPassiveMagnetConfig(level).Factor, this);
}

/// <summary>Shortens the time until abilities can be used again.</summary>
public sealed class AbilityPassiveRechargeTime : AbilityPassiveBase
{
    protected override void Apply(AbilityConfigStorage configs, int level) =>
        Modifiers.AddRechargeTime(configs.GetPassiveRechargeTimeConfig(level).Factor, this);
}
