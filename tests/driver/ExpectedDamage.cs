using Game.Client.Ability;

namespace Driver;

/// <summary>Calculates from an ability's config the damage per second against one enemy that it always hits.</summary>
public static class ExpectedDamage
{
    private const float BladeShrinkTime = 0.3f;

    /// <param name="hit">Returns the damage of a hit with this factor.</param>
    /// <param name="guns">The number of guns on the kart.</param>
    public static float PerSecond(object config, Func<float, float> hit, int guns = 1) => config switch
    {
        AbilityAuraConfig c => (hit(c.DamageFirst)
            + MathF.Floor((c.CollisionLifeTime - c.DamageDelay) / c.DamageCooldown) * hit(c.DamagePeriodic)) / c.CollisionLifeTime,
        // Each blade hits twice: on its way out and on its way back.
        AbilityBoomerangConfig c => 2 * hit(c.Damage) * c.ShotCount
            / (c.CooldownShot * (c.ShotCount - 1) + c.ShotForwardTime + c.ShotBackwardTime + Math.Max(c.CooldownGlobal, c.CooldownShot)),
        AbilityLightningConfig c => hit(c.Damage) * c.ShotCount / (c.CooldownGlobal + c.CooldownShot * (c.ShotCount - 1)),
        AbilityRocketConfig c => hit(c.Damage) * c.ShotCount / (c.CooldownGlobal + c.CooldownShot * (c.ShotCount - 1)),
        AbilityGrenadeLauncherConfig c => hit(c.Damage) / c.Cooldown,
        // Each blade hits once in a turn.
        AbilityCircularSawConfig c => hit(c.Damage) * c.ShotCount / (c.SpanSpeed / 360 * c.SpanCount + BladeShrinkTime + c.Cooldown),
        AbilityAirStrikeConfig c => hit(c.Damage) * c.CountPlanes * GetBombs(c)
            / (c.CooldownGlobal + c.CooldownLaunch * (c.CountPlanes - 1) + c.LaunchPrepareTime + c.LaunchDelayTime + 2 * c.FlyTime),
        // For a ball that touches the enemy all the time.
        AbilityDiscoBallConfig c => hit(c.Damage) * c.ShotCount * c.FlyTime / c.CollisionLifeTime
            / (c.CooldownGlobal + c.CooldownShot * (c.ShotCount - 1) + c.FlyTime),
        AbilityShootingSuperConfig c => (c.SuperCooldown * GetShots(c, guns) * hit(c.Damage)
                + c.SuperTime * c.SuperRateFactor / c.GlobalCooldown * MathF.Floor(hit(c.Damage) * c.SuperDamageFactor))
            / (c.SuperCooldown + c.SuperTime),
        AbilityShootingConfig c => GetShots(c, guns) * hit(c.Damage),
        _ => throw new ArgumentOutOfRangeException(nameof(config)),
    };

    /// <summary>The number of bombs of one plane.</summary>
    public static int GetBombs(AbilityAirStrikeConfig config) => 1 + (int)(config.FlyDistance / config.ExplosionSpacing);

    /// <summary>Shots per second. As soon as one gun is empty, all of them reload.</summary>
    private static float GetShots(AbilityShootingConfig config, int guns) =>
        config.AmmoCount * guns / ((config.AmmoCount - 1) * guns * config.GlobalCooldown + config.ReloadTime);
}
