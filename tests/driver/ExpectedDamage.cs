using Game.Client.Ability;

namespace Driver;

/// <summary>The damage a second that an ability's data promises against one enemy that it always reaches.</summary>
public static class ExpectedDamage
{
    private const float BladeShrinkTime = 0.3f;

    /// <param name="hit">The damage of a hit with that factor.</param>
    /// <param name="guns">On the kart.</param>
    public static float PerSecond(object config, Func<float, float> hit, int guns = 1) => config switch
    {
        AbilityAuraConfig c => (hit(c.DamageFirst) + MathF.Floor((c.CollisionLifeTime - c.DamageDelay) / c.DamageCooldown) * hit(c.DamagePeriodic)) / c.CollisionLifeTime,
        // On its way out and back.
        AbilityBoomerangConfig c => 2 * hit(c.Damage) * c.ShotCount
            / (c.CooldownShot * (c.ShotCount - 1) + c.ShotForwardTime + c.ShotBackwardTime + Math.Max(c.CooldownGlobal, c.CooldownShot)),
        AbilityLightningConfig c => hit(c.Damage) * c.ShotCount / (c.CooldownGlobal + c.CooldownShot * (c.ShotCount - 1)),
        AbilityRocketConfig c => hit(c.Damage) * c.ShotCount / (c.CooldownGlobal + c.CooldownShot * (c.ShotCount - 1)),
        AbilityGrenadeLauncherConfig c => hit(c.Damage) / c.Cooldown,
        // Each blade cuts it once.
        AbilityCircularSawConfig c => hit(c.Damage) * c.ShotCount / (c.SpanSpeed / 360 * c.SpanCount + BladeShrinkTime + c.Cooldown),
        AbilityAirStrikeConfig c => hit(c.Damage) * c.CountPlanes * GetBombs(c)
            / (c.CooldownGlobal + c.CooldownLaunch * (c.CountPlanes - 1) + c.LaunchPrepareTime + c.LaunchDelayTime + 2 * c.FlyTime),
        // A ball that is always in touch.
        AbilityDiscoBallConfig c => hit(c.Damage) * c.ShotCount * c.FlyTime / c.CollisionLifeTime / (c.CooldownGlobal + c.CooldownShot * (c.ShotCount - 1) + c.FlyTime),
        AbilityShootingSuperConfig c => (c.SuperCooldown * GetShots(c, guns) * hit(c.Damage)
            + c.SuperTime * c.SuperRateFactor / c.GlobalCooldown * MathF.Floor(hit(c.Damage) * c.SuperDamageFactor)) / (c.SuperCooldown + c.SuperTime),
        AbilityShootingConfig c => GetShots(c, guns) * hit(c.Damage),
        _ => throw new ArgumentOutOfRangeException(nameof(config)),
    };

    /// <summary>Of one plane.</summary>
    public static int GetBombs(AbilityAirStrikeConfig config) => 1 + (int)(config.FlyDistance / config.ExplosionSpacing);

    /// <summary>A second. The first gun that is empty makes them all reload.</summary>
    private static float GetShots(AbilityShootingConfig config, int guns) =>
        config.AmmoCount * guns / ((config.AmmoCount - 1) * guns * config.GlobalCooldown + config.ReloadTime);
}
