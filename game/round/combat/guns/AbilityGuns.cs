/*
 * Binds four gun abilities to their configs, and the shotgun also to its own weapon class.
 * AbilityShootingWeapon.Setup calls FindConfig first: a config leads on to mounting and setting up
 * the guns, while null makes Setup log an error and stop. MakeWeapon comes later, once for each
 * mount that suits the ability.
 */
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round.Weapon;

public sealed class AbilityMachineGun : AbilityShootingWeapon
{
    protected override AbilityShootingConfig? FindConfig(AbilityConfigStorage configs, AbilityId abilityId, int level) =>
        abilityId is AbilityId.AbilityMachineGun or AbilityId.AbilityMachineGunEvolve
            ? configs.GetConfig<AbilityMachineGunConfig>(abilityId, level)
            : null;
}

public sealed class AbilityMachineGunSuper : AbilityShootingSuperWeapon
{
    /// <summary>
    /// The result has to be an AbilityShootingSuperConfig, because SetupWeapon in the base class
    /// casts it to that.
    /// </summary>
    protected override AbilityShootingConfig? FindConfig(AbilityConfigStorage configs, AbilityId abilityId, int level) =>
        abilityId is AbilityId.AbilityMachineGunSuper or AbilityId.AbilityMachineGunSuperEvolve
            ? configs.GetConfig<AbilityMachineGunSuperConfig>(abilityId, level)
            : null;
}

public sealed class AbilityRailGun : AbilityShootingWeapon
{
    protected override AbilityShootingConfig FindConfig(AbilityConfigStorage configs, AbilityId abilityId, int level) =>
        configs.GetRailGunConfig(level, abilityId);
}

public sealed class AbilityShotGun : AbilityShootingWeapon
{
    protected override AbilityShootingConfig FindConfig(AbilityConfigStorage configs, AbilityId abilityId, int level) =>
        configs.GetShotGunConfig(level, abilityId);

    protected override ShootingWeapon MakeWeapon(SceneObject gun, AbilityId abilityId) =>
        gun.Add<ShotGunWeapon>(weapon => weapon.AbilityId = abilityId);
}
