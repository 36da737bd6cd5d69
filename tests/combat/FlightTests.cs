/*
 * Runs single weapons with hand-picked numbers and compares their hit times and positions with
 * values worked out from those numbers. Give starts a fight, pauses it, edits the config of level
 * 0 and then learns the ability; Watch steps that ability alone and returns the times of its new
 * hits. Successive calls of Watch continue the same flight, so their durations add up. Tests with
 * a spawned enemy, a target that moves or a thrown grenade run the whole game through Seconds
 * instead.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;
using Game.Client.Round.Enemy;
using Game.Client.Round.Weapon;

namespace Tests.Combat;

/// <summary>Checks where the weapons of abilities are and when they hit. The config has round numbers, and the kart stands still.</summary>
public class FlightTests : CombatTest
{
    private const int Rate = 100;

    [Fact]
    public void The_aura_strikes_at_once_then_evenly_and_anew_for_who_stays()
    {
        AbilityAura aura = Give<AbilityAura, AbilityAuraConfig>(AbilityId.AbilityAura, c =>
        {
            c.DamageDelay = 0.2f;
            c.DamageCooldown = 0.5f;
            c.CollisionLifeTime = 1.5f;
            c.Radius = 5;
            c.Offset = 0;
        });
        Place(ahead: 4);
        // The first hit comes after the delay of 0.2 s and the others 0.5 s apart. The last, at
        // 1.7 s, lies beyond the collision life of 1.5 s, so a target that never left must still
        // be struck.
        Assert.Equal([0.2f, 0.7f, 1.2f, 1.7f], Watch(aura, 1.9f), Near);
    }

    [Fact]
    public void The_aura_flares_for_the_living_alone()
    {
        AbilityAura aura = Give<AbilityAura, AbilityAuraConfig>(AbilityId.AbilityAura, c =>
        {
            c.DamageDelay = 0.2f;
            c.DamageCooldown = 0.5f;
            c.CollisionLifeTime = 1.5f;
            c.Radius = 5;
            c.Offset = 0;
        });
        TestTarget target = Place(ahead: 4);
        int calm = CountQuads();
        Watch(aura, 0.3f);
        int flaring = CountQuads();
        Assert.True(flaring > calm);
        target.IsDead = true;
        // Another 0.5 s brings the time to 0.8 s, past the strike due at 0.7 s. A dead target must
        // add no flare, so the count stays as it was.
        Watch(aura, 0.5f);
        Assert.Equal(flaring, CountQuads());

        int CountQuads()
        {
            using var world = new World3D();
            world.Begin(new ViewCamera(Kart.Transform.Position + Maths.Up * 20, Maths.Euler(90, 0, 0)));
            ((WorldVisual)aura.Stage.Get<AbilityAuraVisual>()!).Draw(world);
            return world.Soft.Count;
        }
    }

    [Fact]
    public void The_aura_pushes_enemies_away()
    {
        StartFight();
        // The damage is set to 0 before the aura is learnt, so that the walker survives and its
        // distance shows the push alone.
        AbilityAuraConfig config = Round.GetAbilityConfigStorage().GetAuraConfig(0, AbilityId.AbilityAura);
        (config.DamageFirst, config.DamagePeriodic) = (0, 0);
        Abilities.AppendAbility(AbilityId.AbilityAura);
        Driver.Spawning.Spawn("walker_desert", 4);
        EnemyBehaviour enemy = Round.Get<EnemyModule>()!.Enemies[^1];
        Seconds(0.4f, 60);
        Assert.True(Vector3.Distance(enemy.Transform.Position, Kart.Transform.Position) > config.Radius - 0.5f);
    }

    [Fact]
    public void Lightning_warns_and_waits_for_its_next_salvo_from_the_last_warning()
    {
        AbilityLightning lightning = Give<AbilityLightning, AbilityLightningConfig>(AbilityId.AbilityLightning, c =>
        {
            c.ShotCount = 2;
            c.CooldownGlobal = 1;
            c.CooldownShot = 0.2f;
            c.VisualDelay = 0.6f;
            c.VisualLifeTime = 0.2f;
        });
        Place(ahead: 60);
        // The first warning comes at 1 s and strikes 0.6 s later; the second warning follows at
        // 1.2 s. The next salvo counts its 1 s from there, which gives 1.2 + 1 + 0.6 = 2.8 s, and
        // then 3 s.
        Assert.Equal([1.6f, 1.8f, 2.8f, 3], Watch(lightning, 3.1f), Near);
    }

    [Theory]
    [InlineData(AbilityId.AbilityRocket)]
    [InlineData(AbilityId.AbilityLightning)]
    [InlineData(AbilityId.AbilityGrenadeLauncher)]
    public void What_is_aimed_follows_a_target_that_drives_aside(AbilityId id)
    {
        StartFight(id);
        AbilityConfigStorage data = Round.GetAbilityConfigStorage();
        // With a radius of 1 m, a strike at the target's old place misses once the target has
        // moved away.
        data.GetRockerConfig(0, AbilityId.AbilityRocket).DamageRadius = data.GetGrenadeLauncherConfig(0).DamageRadius = 1;
        data.GetLightningConfig(0, AbilityId.AbilityLightning).ShotRadius = 1;
        TestTarget target = Place(ahead: 60);
        // The target moves only after the launch or the warning, so the aim must be corrected on
        // the way. At 0.2 m a frame it gets up to 12 m aside in 60 frames.
        UntilTrue(() => Abilities.GetAbility(id) switch
        {
            AbilityRocket rocket => rocket.Rockets[0].IsFlying,
            AbilityLightning lightning => lightning.Shots[0].IsActive,
            var launcher => ((AbilityGrenadeLauncher)launcher!).Grenades.Count > 0,
        });
        for (int i = 0; i < 60 && target.Hits.Count == 0; i++)
        {
            target.Offset += new Vector3(0.2f, 0, 0);
            Seconds(1 / 60f, 60);
        }
        Assert.NotEmpty(target.Hits);
    }

    [Fact]
    public void A_boomerang_flies_its_distance_and_returns()
    {
        AbilityBoomerang boomerang = Give<AbilityBoomerang, AbilityBoomerangConfig>(AbilityId.AbilityBoomerang, c =>
        {
            c.ShotCount = 1;
            c.CooldownShot = 0;
            c.ShotDistance = 40;
            c.ShotOffset = 3;
            c.ShotForwardTime = 1;
            c.ShotBackwardTime = 0.5f;
            c.ShotAltitude = 1;
        });
        Vector3 start = Kart.Transform.Position;
        Watch(boomerang, 0.99f);
        Vector3 way = boomerang.Blades[0].Position - start;
        // After 0.99 s of the 1 s way out, the blade is 3 + 40 × 0.99 = 42.6 m ahead. The later
        // checks fall at 1.39 s, during the return of 0.5 s, and at 1.59 s, after it.
        Assert.Equal(42.6f, way.Z, 0.5f);
        Assert.Equal(1, way.Y, 0.1f);
        Watch(boomerang, 0.4f);
        Assert.True(boomerang.Blades[0].IsReturning);
        Watch(boomerang, 0.2f);
        Assert.False(boomerang.Blades[0].IsFlying);
    }

    [Fact]
    public void A_plane_comes_from_behind_bombs_its_lane_and_is_gone()
    {
        AbilityAirStrike strike = Give<AbilityAirStrike, AbilityAirStrikeConfig>(AbilityId.AbilityAirStrike, c =>
        {
            c.CountPlanes = 1;
            c.CooldownLaunch = 0;
            c.CooldownGlobal = 1;
            c.FlyTime = 1;
            c.FlyDistance = 100;
            c.LaunchPrepareTime = 0.3f;
            c.LaunchDelayTime = 0.5f;
            c.LaunchOffset = 30;
            c.ExplosionSpacing = 10;
        });
        Vector3 start = Kart.Transform.Position;
        var craters = new HashSet<Vector3>();
        for (int i = 0; i < 2.7f * Rate; i++)
        {
            Watch(strike, 1f / Rate);
            // A bomb can be active in several frames, so a set keeps its crater once. A flight of
            // 100 m with a spacing of 10 m gives about ten.
            craters.UnionWith(strike.Planes[0].Bombs.Where(bomb => bomb.IsActive).Select(bomb => bomb.Crater));
        }
        // Cooldown, preparation, delay and flight add up to 1 + 0.3 + 0.5 + 1 = 2.8 s, so the
        // plane is still there at 2.7 s and gone at 2.9 s.
        Assert.True(strike.Planes[0].IsFlying);
        Watch(strike, 0.2f);
        Assert.False(strike.Planes[0].IsFlying);
        Assert.InRange(craters.Count, 8, 11);
        Assert.All(craters, crater => Assert.InRange(crater.Z - start.Z, 5, 120));
    }

    [Fact]
    public void Balls_stay_on_the_road_between_the_kart_and_their_limit()
    {
        AbilityDiscoBall disco = Give<AbilityDiscoBall, AbilityDiscoBallConfig>(AbilityId.AbilityDiscoBall, c =>
        {
            c.ShotCount = 3;
            c.CooldownGlobal = 0.5f;
            c.CooldownShot = 0.2f;
            c.FlyTime = 3;
            c.MaxDistance = 40;
            c.RelativeSpeed = 20;
        });
        // A ball can pass a border by the way it flies in one frame, 20 / 100 = 0.2 m, and 0.1 m
        // is added as a margin.
        float step = 20f / Rate + 0.1f, edge = Road.PlayerData.Width / 2 + step;
        int volleys = 0;
        bool wasFlying = false;
        for (int i = 0; i < 20 * Rate; i++)
        {
            Watch(disco, 1f / Rate);
            foreach (AbilityDiscoBallItem ball in disco.Balls.Where(ball => ball.IsFlying))
            {
                Vector3 way = ball.Position - Kart.Transform.Position;
                Assert.InRange(way.Z, -step - 1, 40 + step + 1);
                Assert.InRange(way.X, -edge - 1, edge + 1);
            }
            bool isFlying = disco.Balls.Any(ball => ball.IsFlying);
            // A volley counts when a ball flies after a frame in which none did. A cycle has 0.5 s
            // of waiting, 2 × 0.2 s between shots and 3 s of flight, 3.9 s in all, so 20 s hold
            // five and perhaps the start of a sixth.
            volleys += isFlying && !wasFlying ? 1 : 0;
            wasFlying = isFlying;
        }
        Assert.InRange(volleys, 5, 6);
    }

    [Fact]
    public void A_thrown_grenade_flies_its_arc_to_the_target_and_is_gone()
    {
        StartFight();
        TestTarget target = Place(ahead: 20);
        var weapon = new SceneObject("thrower").Add<GrenadeWeapon>(weapon => weapon.Ejector = Kart.Transform);
        weapon.Fire();
        Assert.Null(Scenes.Find<GrenadeProjectile>());

        weapon.Target = target.Transform;
        weapon.Fire();
        GrenadeProjectile grenade = Scenes.Find<GrenadeProjectile>()!;
        Vector3 from = Kart.Transform.Position, to = target.Position;
        Assert.Equal(from, grenade.Transform.Position);
        Seconds(0.5f, Rate);
        Vector3 middle = (from + to) / 2;
        // Halfway through a flight of about 1 s, the grenade is above the midpoint by 10 m plus
        // the midpoint's own height. With the kart at height 0 and the target at 1.3, that is 0.65
        // + 10.65 = 11.3.
        Assert.Equal(0, Vector3.Distance(middle + Maths.Up * (10 + middle.Y), grenade.Transform.Position), 0.01f);
        Seconds(0.48f, Rate);
        Assert.InRange(Vector3.Distance(to, grenade.Transform.Position), 0.01f, 2);
        Seconds(0.04f, Rate);
        Assert.True(grenade.Object.IsDestroyed);
        Assert.Empty(target.Hits);
    }

    /// <summary>Times can differ by one physics step.</summary>
    private static bool Near(float expected, float actual) => Math.Abs(expected - actual) < 0.035f;

    /// <summary>
    /// StartFight comes first because it begins the ride and takes away the starting gun. The
    /// config is edited before the ability is learnt, so that the ability starts with the new
    /// numbers.
    /// </summary>
    private T Give<T, TConfig>(AbilityId id, Action<TConfig> change) where T : BaseAbility where TConfig : class, new()
    {
        StartFight();
        Live.Pause();
        change(Game.GlobalContext.GetAbilityConfigStorage().GetConfig<TConfig>(id, 0));
        Abilities.AppendAbility(id);
        return (T)Abilities.GetAbility(id)!;
    }

    /// <summary>Updates only the ability.</summary>
    /// <returns>The times at which it has hit.</returns>
    private static List<float> Watch(BaseAbility ability, float seconds)
    {
        var hits = new List<float>();
        TestTarget? target = Scenes.Find<TestTarget>();
        // Hits from earlier calls are left out, and the times count from the start of this call.
        int known = target?.Hits.Count ?? 0;
        for (int i = 1; i <= MathF.Round(seconds * Rate); i++)
        {
            // At 100 frames a second, a physics step belongs to every second frame. The count
            // begins anew with each call, so a call for a single frame runs the update alone.
            if (i % 2 == 0)
                ability.SimulateFixed(Time.FixedDelta);
            ability.SimulateUpdate(1f / Rate);
            // Without a target this compares with null, which is false, so the list stays empty.
            // Several hits in one frame give the same time several times.
            for (; known < target?.Hits.Count; known++)
                hits.Add((float)i / Rate);
        }
        return hits;
    }
}
