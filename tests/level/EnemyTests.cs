/*
 * Checks enemies inside a running ride: damage and death, explosions, spawning and reuse,
 * placement, movement and allocation. Nearly all tests that need a ride begin with Prepare, which
 * starts it, stops the kart, takes away its abilities and sends the first touch. They then place
 * enemies through OnFoot or the sector's own spawner, mostly with the fixed numbers of Preset, and
 * read the outcome from the enemy, the module or the kart. Module and Enemies are looked up again
 * at every access, so they follow the kart into another sector and work only while a ride is
 * loaded.
 */
using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.UI.Kit;
using Tests.Engine;
using Tests.Round;

namespace Tests.Level;

public class EnemyTests : RideTest
{
    private const string Straight = "sector_desert_straight";

    private static EnemyModule Module => Round.Get<EnemyModule>()!;

    private static SectorEnemies Enemies => Road.CurrentSector!.Enemies;

    /// <summary>
    /// The enemy has 100 health. The hit of 40 leaves 60, so the hit of 300 is reported as 60 taken
    /// and 300 dealt. A hit of 0 and a hit on a dead enemy both return false and raise no event,
    /// which is why four calls leave two entries.
    /// </summary>
    [Fact]
    public void A_hit_tells_what_it_did_and_kills_once()
    {
        Prepare();
        EnemyCharacterBehaviour enemy = OnFoot(30);
        var hits = new List<(int, int, int)>();
        Module.OnTargetDamage += (_, clamped, real, max) => hits.Add((clamped, real, max));
        int deaths = 0;
        Module.OnTargetDead += _ => deaths++;
        Assert.False(enemy.ApplyDamage(AbilityId.AbilityMachineGun, 0));
        Assert.True(enemy.ApplyDamage(AbilityId.AbilityMachineGun, 40));
        Assert.True(enemy.ApplyDamage(AbilityId.AbilityMachineGun, 300));
        Assert.False(enemy.ApplyDamage(AbilityId.AbilityMachineGun, 300));
        Assert.Equal([(40, 40, 100), (60, 300, 100)], hits);
        Assert.Equal((1, 1), (deaths, Module.ScoreKills));
        Assert.Equal(1, Round.Get<StatisticModule>()!.AbilityKills[AbilityId.AbilityMachineGun]);
    }

    /// <summary>
    /// The sector multiplies what the preset says: 100 health times 7 gives 700, and 5 damage times
    /// 2 takes 10 from the hero.
    /// </summary>
    [Fact]
    public void It_is_as_tough_and_hits_as_hard_as_its_sector_says()
    {
        Prepare(new LevelConfig { ModifierHealth = 7, ModifierDamage = 2 });
        int health = Kart.Hero.Health;
        Assert.Equal(700, OnFoot(60).Health);
        // Spawned right on the kart, the enemy reaches it at once. Ten frames are enough for one
        // blow, and a second one would break the exact count below.
        Enemies.Spawn(Preset(), Kart.Transform.Position);
        Frames(10);
        Assert.Equal(health - 10, Kart.Hero.Health);
    }

    /// <summary>Each explosion reaches both bombers.</summary>
    [Fact]
    public void Bombers_that_set_each_other_off_die_once_each()
    {
        Prepare();
        // The two stand about 2 m apart, inside the SpecialRadius of 5, and the SpecialDamage of
        // 200 exceeds their 100 health. So the first explosion kills the second bomber, whose own
        // explosion reaches the first again without adding a third kill.
        EnemyCharacterBehaviour first = OnFoot(60, EnemyType.EnemyBomber), second = OnFoot(62, EnemyType.EnemyBomber);
        first.Kill(AbilityId.Undefined, true, true);
        Assert.True(second.IsDead);
        Assert.Equal(2, Module.ScoreKills);
        // The explosions are shown one after another.
        IEnumerable<ObstacleExplosion> bombs = Scenes.Loaded.SelectMany(scene => scene.Roots)
            .Select(root => root.Get<ObstacleExplosion>())
            .OfType<ObstacleExplosion>();
        // Inactive explosion objects are left out, and sorting the delays makes the result
        // independent of the order of scenes and roots.
        Assert.Equal([0, 0.1f], bombs.Where(bomb => bomb.Object.IsActive).Select(bomb => bomb.Delay).Order());
        Seconds(3);
        Assert.False(first.Geometry.IsActiveInHierarchy);
        Assert.Empty(Exceptions);
    }

    /// <summary>A boss killed by an explosion would give no reward.</summary>
    [Fact]
    public void A_blast_harms_no_boss()
    {
        Prepare(new LevelConfig { MiniBossId = "boss_robber" });
        BossBehaviour boss = Scenes.Find<BossBehaviour>(includeInactive: true)!;
        // At 4 m from the boss the bomber is within its SpecialRadius of 5, so the unchanged
        // health shows that the boss is spared and not merely out of reach.
        EnemyBehaviour bomber = Enemies.Spawn(Preset(EnemyType.EnemyBomber), boss.Transform.Position + boss.Transform.Forward * 4)!;
        bomber.Kill(AbilityId.Undefined, true, true);
        Assert.Equal(boss.Gameplay.MaxHealth, boss.Gameplay.Health);
    }

    [Fact]
    public void An_area_kill_ends_exactly_at_its_radius()
    {
        Prepare();
        EnemyCharacterBehaviour near = OnFoot(20), far = OnFoot(30);
        EnemyBehaviour truck = Enemies.Spawn(Preset(EnemyType.EnemyVehicleLarge), Ahead(25))!;
        // The radius is measured from the real positions, because the distance along the road need
        // not equal the straight one. The area kill must therefore include an enemy whose distance
        // equals the radius.
        float radius = Vector3.Distance(near.Position, Kart.Transform.Position);
        // A radius of 100 covers all three enemies, yet only the truck may die, as this call is
        // limited to vehicles.
        Module.KillAllVehiclesAround(Kart.Transform.Position, false, false, 100);
        Assert.Equal((false, false, true), (near.IsDead, far.IsDead, truck.IsDead));
        Module.KillAllAround(Kart.Transform.Position, false, false, radius);
        Assert.Equal((true, false), (near.IsDead, far.IsDead));
        // With both flags false, neither area kill adds to the score, unlike the direct kills with
        // true in the tests above.
        Assert.Equal(0, Module.ScoreKills);
    }

    [Fact]
    public void Who_is_given_back_comes_again_in_that_order_and_unharmed()
    {
        Prepare();
        PresetEnemyConfig preset = Preset();
        EnemyBehaviour a = Enemies.Spawn(preset, Ahead(40))!, b = Enemies.Spawn(preset, Ahead(50))!;
        a.Kill(AbilityId.Undefined, true, true);
        Enemies.Despawn();
        Assert.Empty(Module.Enemies);
        // The same two objects must come back, the first one given back being the first one used.
        // The killed one has to shed its death on the way: full health, not dead, collider on.
        Assert.Equal([a, b], [Enemies.Spawn(preset, Ahead(40)), Enemies.Spawn(preset, Ahead(50))]);
        Assert.Equal((false, 100, true), (a.IsDead, a.Health, a.Collider.IsEnabled));
        // The wait lets anything still running from the earlier death show itself by hiding the
        // geometry of the reused enemy.
        Seconds(1);
        Assert.True(a.Geometry.IsActive);
    }

    /// <summary>The enemy waits for the first tap, then runs to the kart at its own speed, with its feet on the road.</summary>
    [Fact]
    public void A_walker_runs_for_the_kart_once_the_ride_has_begun()
    {
        // Prepare can't be used here, because it already sends the touch that the enemy is waiting
        // for.
        Ride((Straight, ""), ("sector_desert_hill", ""));
        EnemyCharacterBehaviour enemy = OnFoot(40);
        Vector3 start = enemy.Transform.Position;
        Seconds(2);
        Assert.Equal(0, Vector3.Distance(start, enemy.Transform.Position), 0.1f);
        // The kart has to be stopped before the touch, or it would drive towards the enemy and
        // shoot at it.
        StandUnarmed();
        Touch(frames: 90);
        // 90 frames are 1.5 s, so at speed 3 the enemy covers at most 4.5 m. The lower limit
        // leaves it time to get going. It stands within its ReactionDistance of 70 and runs
        // towards smaller Z.
        Assert.InRange(start.Z - enemy.Transform.Position.Z, 3, 4.6f);
        Assert.Equal(SectorRoadTool.GetRoadRaycast(enemy.Transform.Position).Y, enemy.Transform.Position.Y, 0.1f);
    }

    /// <summary>
    /// The sideways part of the result is opposite to the side on which the enemy stands: at x = 2
    /// it is -0.447, at x = -2 it is 0.447. Z stays negative, so the enemy still moves on in its
    /// direction.
    /// </summary>
    [Theory, InlineData(2, -0.447f), InlineData(-2, 0.447f)]
    public void Who_strays_is_bent_back_to_the_middle(float side, float bent)
    {
        Vector3 way = EnemyController.CalculateBounceDirection(new Vector3(side, 0, 5), -Maths.Forward, Vector3.Zero, Quaternion.Identity);
        Assert.Equal(bent, way.X, 0.001f);
        Assert.True(way.Z < 0);
    }

    /// <summary>Enemies on foot keep their distance, vehicles stand in free lanes and different rows, and all are on the road.</summary>
    [Fact]
    public void Everybody_finds_a_place()
    {
        Prepare(new LevelConfig
        {
            EnemyPresets = ["truck", "walker_desert"], EnemyCounts = [6, 30], ObstacleMasks = ["X--"], ObstaclePositions = [0.5f],
        });
        SectorBehaviour sector = Road.CurrentSector!;
        // Places are drawn by chance, so twenty seeds are tried; a fixed seed makes a failure
        // repeatable.
        for (int seed = 0; seed < 20; seed++)
        {
            Chance.Seed(seed);
            Enemies.Despawn();
            // With isLoading true the enemies exist when the call returns, so no frames are needed
            // before they are examined.
            Enemies.Spawn(isLoading: true);
            // For an enemy of another sector the closest point of this path is one of its ends, so
            // times near 0 and 1 are dropped.
            List<EnemyBehaviour> here = [.. Module.Enemies
                .Where(enemy => sector.Path.ClosestTime(enemy.SpawnPosition) is > 0.001f and < 0.999f)];
            List<EnemyBehaviour> trucks = [.. here.Where(enemy => enemy is EnemyVehicleBehaviour)], walkers = [.. here.Except(trucks)];
            // A walker that finds no place may be left out, hence 25 to 30 and not exactly 30.
            Assert.InRange(walkers.Count, 25, 30);
            Assert.All(walkers, enemy => Assert.InRange(
                Vector3.Distance(sector.Path.ClosestPoint(enemy.SpawnPosition), enemy.SpawnPosition), 0, sector.RoadFullWidth / 2 + 0.5f));
            Assert.All(Pairs(walkers), pair => Assert.True(Vector3.Distance(pair.A.SpawnPosition, pair.B.SpawnPosition) > 3.99f));
            Assert.InRange(trucks.Count, 1, 6);
            Assert.All(Pairs(trucks), pair => Assert.True(Vector3.Distance(pair.A.SpawnPosition, pair.B.SpawnPosition) > 15));
            // A row is about 45 m long, and the obstacle at 0.5 lies in row rows / 2. With a
            // length of 450 there are 10 rows: a truck at 0.57 would be in row 5 with the
            // obstacle, one at 0.62 is in row 6.
            int rows = (int)(sector.Length / 45);
            Assert.All(trucks, truck => Assert.NotEqual(rows / 2, (int)(sector.Path.ClosestTime(truck.SpawnPosition) * rows)));
            // Just before a truck at least one lane must count as taken.
            foreach (EnemyBehaviour truck in trucks)
                Assert.True(sector.GetFreeLines(sector.Path.ClosestTime(truck.SpawnPosition) - 0.05f).Count < sector.Lines);
        }
        Assert.Empty(Exceptions);
    }

    /// <summary>A cell without a name, as a table leaves it, stands for nobody.</summary>
    [Fact]
    public void A_gap_in_the_list_is_passed_over()
    {
        Prepare(new LevelConfig { EnemyPresets = [null!, "", "walker_desert"], EnemyCounts = [5, 5, 5] });
        Assert.All(Module.Enemies, enemy => Assert.Equal("walker_desert", enemy.PresetId));
        // Assert.All also passes on an empty list, so this line is needed to prove that the named
        // preset was still spawned.
        Assert.NotEmpty(Module.Enemies);
        Assert.DoesNotContain(Logged, text => text.Contains("no enemy"));
    }

    /// <summary>Also when the sector is removed before all its enemies have been created.</summary>
    [Fact]
    public void Nobody_stays_when_their_sector_goes()
    {
        Prepare(new LevelConfig { EnemyPresets = ["walker_desert"], EnemyCounts = [20] });
        Enemies.Despawn();
        // With isLoading false the creation is spread over frames. After two of them Despawn has
        // to cancel the rest too, and the next 20 frames would reveal any latecomer.
        Enemies.Spawn(isLoading: false);
        Frames(2);
        Enemies.Despawn();
        Frames(20);
        Assert.DoesNotContain(Module.Enemies, enemy => Road.CurrentSector!.IsInSector(enemy.SpawnPosition));
    }

    /// <summary>Sixty enemies hit in one frame may allocate 2 KB in all.</summary>
    [Fact]
    public void A_frame_full_of_hits_leaves_next_to_nothing()
    {
        Prepare(new LevelConfig { EnemyPresets = ["brute"], EnemyCounts = [60] });
        // Four rounds of hits come first, so that objects made at first use exist before anything
        // is measured.
        for (int i = 0; i < 4; i++)
        {
            Hit();
            Frames(70);
        }
        Assert.InRange(Allocation.Least(Hit), 0, 2048);

        void Hit()
        {
            // The cast requires that the level holds only enemies on foot; a vehicle preset would
            // make it throw.
            foreach (EnemyBehaviour enemy in Module.Enemies)
                ((EnemyCharacterBehaviour)enemy).ApplyDamage(AbilityId.AbilityMachineGun, 1);
            Frames();
        }
    }

    /// <summary>Measures a crowd of enemies that run and push each other.</summary>
    [Fact]
    public void A_crowd_that_runs_leaves_nothing()
    {
        Prepare(new LevelConfig { EnemyPresets = ["walker_desert", "bomber"], EnemyCounts = [55, 5] });
        // Spawning and the first steps allocate, so they are left to pass before the measurement.
        Seconds(4);
        Assert.Equal(0, Allocation.Least(() => Frames(6)));
    }

    /// <summary>
    /// The limits are 1.25 and 2.5 times the maximum health, 100 here, and a value right on a limit
    /// still has the lower grade: 125 is a plain hit, 126 a heavy one.
    /// </summary>
    [Theory, InlineData(125, 0), InlineData(126, 1), InlineData(250, 1), InlineData(251, 2)]
    public void The_hotter_the_number_the_better_the_hit(int damage, int grade) =>
        Assert.Equal(new[] { Letters.Hit, Letters.HeavyHit, Letters.ExtremeHit }[grade].Color, EnemyDamageWidget.GetColor(damage, 100));

    /// <summary>Begins a ride in which the kart stands still and has no weapon.</summary>
    private void Prepare(LevelConfig? sector = null)
    {
        // A given sector is followed by an empty one, so the road goes on behind it.
        if (sector == null)
            Ride((Straight, ""), (Straight, ""));
        else
            Ride(sector, new LevelConfig());
        // This must come before the touch, which would otherwise set the kart moving.
        StandUnarmed();
        Touch(frames: 10);
    }

    private static void StandUnarmed()
    {
        Kart.KartSettings.MaxSpeed = 0;
        AbilityModule abilities = Round.Get<AbilityModule>()!;
        // The loop runs over a copy, because RemoveAbility changes the set of active abilities.
        foreach (AbilityId id in abilities.ActiveAbilities.ToList())
            abilities.RemoveAbility(id);
    }

    /// <summary>
    /// Equal minimum and maximum values and zero move weights take chance out of the numbers, so
    /// tests can expect exact results. The id contains the type, which keeps presets of different
    /// types apart.
    /// </summary>
    private static PresetEnemyConfig Preset(EnemyType type = EnemyType.EnemyCommon) => new()
    {
        PresetId = $"test_{type}", EnemyType = type, HealthMin = 100, HealthMax = 100, DamageMin = 5, DamageMax = 5,
        SkinScale = 1, SpeedMin = 3, SpeedMax = 3, ReactionDistance = 70, MoveRuleForwardWeight = 0, MoveRuleRandomWeight = 0,
        SpecialRadius = 5, SpecialDamage = 200,
    };

    /// <summary>
    /// The cast fails for vehicle types, so trucks are spawned through Enemies directly.
    /// </summary>
    private static EnemyCharacterBehaviour OnFoot(float ahead, EnemyType type = EnemyType.EnemyCommon) =>
        (EnemyCharacterBehaviour)Enemies.Spawn(Preset(type), Ahead(ahead))!;

    private static Vector3 Ahead(float distance) => Road.GetNextPositionOffset(distance, isCast: true);

    /// <summary>
    /// Yields each pair once: a, b, c give (a, b), (a, c), (b, c). Fewer than two enemies give
    /// none.
    /// </summary>
    private static IEnumerable<(EnemyBehaviour A, EnemyBehaviour B)> Pairs(List<EnemyBehaviour> enemies) =>
        enemies.SelectMany((a, i) => enemies.Skip(i + 1).Select(b => (a, b)));
}
