/*
 * Checks what lies on the road: how masks become groups of obstacles, which lanes they block, how
 * they hurt or stop the kart, and how they are taken back. Prepare replaces the level "test" with
 * twelve equal, empty sectors and starts it, so that a test meets only what it lays down itself.
 * Obstacles are placed by a mask and a path time, the share of the sector's length from 0 to 1,
 * either through the current sector or through Module. Groups spawned through Module are given
 * back with Module.Release, after which they can be used again.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client;
using Game.Client.Level;
using Game.Client.Round;
using Game.Client.Round.Level;
using Tests.Engine;
using Tests.Round;

namespace Tests.Level;

public class ObstacleTests : RideTest
{
    private const string Straight = "sector_desert_straight";

    private static SectorObstacles Obstacles => Road.CurrentSector!.Obstacles;

    private static ObstacleModule Module => Round.Get<ObstacleModule>()!;

    [Fact]
    public void A_mask_is_read_either_way()
    {
        // The mask has four characters, so it needs a road with four lanes.
        Prepare("road_desert_4");
        var seen = new HashSet<int>();
        // The layout is drawn by chance, and forty spawns give both forms room to turn up.
        // Releasing every group at once keeps the place free and lets Groups end up empty.
        for (int i = 0; i < 40; i++)
        {
            ObstacleGroupBehaviour group = Module.Spawn(Road.CurrentSector!, "-XX-", 0.6f);
            Assert.Equal([1, 2], group.Lines);
            seen.Add(group.DestroyableBehaviours.Count);
            Module.Release(group);
        }
        Assert.Equal([1, 2], seen.Order()); // either one wide wall or two narrow ones
        Assert.Empty(Module.Groups);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void An_obstacle_blocks_its_lane_for_80_metres_ahead()
    {
        Prepare();
        // Converts metres into path time. In a sector of 400 m it would be 0.2, so the obstacle at
        // 0.5 would block its lane from 0.3 on.
        float ahead = 80 / Road.CurrentSector!.Length;
        Obstacles.Spawn("-x-", 0.5f);
        (float time, bool isFree)[] cases =
            [(0.5f - ahead - 0.001f, true), (0.5f - ahead + 0.001f, false), (0.519f, false), (0.521f, true)];
        // The cases lie just before and just after both ends of the blocked stretch, which reaches
        // 0.02 beyond the obstacle. Both queries have to agree, and lane 0 has to stay free
        // throughout.
        foreach ((float time, bool isFree) in cases)
        {
            Assert.Equal(isFree, Road.CurrentSector.IsLineFree(1, time));
            Assert.Equal(isFree, Road.CurrentSector.GetFreeLines(time).Contains(1));
            Assert.True(Road.CurrentSector.IsLineFree(0, time));
        }
    }

    /// <summary>
    /// However small the modifier, a hit still costs something: 0.05 gives 1 and not 0.
    /// </summary>
    [Theory, InlineData(0.05f, 1), InlineData(1.55f, 27)]
    public void It_hurts_by_the_measure_of_its_sector(float modifier, int damage)
    {
        Prepare(modifier: modifier);
        Obstacles.Spawn("X--", 0.6f);
        Assert.Equal(damage, Module.Groups[0].DestroyableBehaviours[0].Damage);
    }

    /// <summary>The kart must never be stuck for long, whatever obstacle it hits and wherever.</summary>
    [Theory]
    [InlineData("XXX"), InlineData("xxx"), InlineData("RRR"), InlineData("rrr"), InlineData("XRX"), InlineData("rXr"), InlineData("_O_")]
    public void Nothing_holds_the_kart(string mask)
    {
        Prepare();
        foreach (float offset in (float[])[-0.12f, -0.05f, 0, 0.05f, 0.12f])
        {
            // Healing before each run keeps the damage of earlier runs from killing the kart,
            // which would end its movement for another reason.
            Kart.Hero.Heal(10000, false);
            // One second of steering brings the kart to its sideways offset before the obstacle
            // appears 35 m ahead.
            Touch(offset, 60);
            (Vector3 from, Quaternion _) = Road.GetCurrentLinePositionDistance(1, 35, true);
            SectorBehaviour sector = Road.CurrentSector!;
            Module.Spawn(sector, mask, sector.Path.ClosestTime(from));
            // Counts the seconds in which the speed stays below 2 without a break; a faster frame
            // sets it back to 0. The limit of 1.5 is reached after 90 slow frames in a row.
            float still = 0;
            for (int i = 0; i < 200; i++)
            {
                Touch(offset);
                still = Kart.Dynamics.Speed < 2 ? still + 1 / 60f : 0;
                Assert.True(still < 1.5f, $"{mask} holds the kart at {offset}");
            }
            // Only the way along the kart's own direction counts, so sliding sideways in front of
            // the obstacle is not taken for passing it.
            Assert.True(Vector3.Dot(Kart.Transform.Position - from, Kart.Transform.Forward) > 10);
        }
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_mine_goes_off_once_and_a_puddle_hurts_again_and_again()
    {
        Prepare();
        int health = Kart.Hero.Health;
        // The kart remains on the spot for 60 frames, so a mine that went off twice would take 20
        // and not 10.
        Obstacles.SpawnMine(Kart.Transform.Position, 2, 10);
        Frames(60);
        Assert.Equal(health - 10, Kart.Hero.Health);

        // The puddle takes 5 at once and 5 more after each second: one hit after 30 frames, three
        // after 150, which makes 15 on top of the mine's 10.
        Obstacles.SpawnWetPuddleSimple(Kart.Transform.Position, 4, 5, 1);
        Frames(30);
        Assert.Equal(health - 15, Kart.Hero.Health);
        Frames(120);
        Assert.Equal(health - 25, Kart.Hero.Health);
        // Two paused seconds would cost another 10 if the puddle kept its own time.
        Live.Pause();
        Frames(120);
        Assert.Equal(health - 25, Kart.Hero.Health);
    }

    [Fact]
    public void A_hole_swallows_the_kart_and_the_road_holds_afterwards()
    {
        Prepare();
        Touch(frames: 60);
        Dig();
        // The loop stops at the moment of death, so the 30 frames after it measure the fall alone.
        for (int i = 0; i < 120 && Kart.Hero.IsAlive; i++)
            Touch();
        Assert.False(Kart.Hero.IsAlive);
        Frames(30);
        // The road is still found from below, so the difference tells how deep the kart has sunk.
        Assert.True(SectorRoadTool.GetRoadRaycast(Kart.Transform.Position).Y - Kart.Transform.Position.Y > 3);
        Live.ReviveHero();
        Live.Resume();
        Frames(60);
        Assert.Equal(0, Kart.Transform.Position.Y - SectorRoadTool.GetRoadRaycast(Kart.Transform.Position).Y, 0.1f);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_hole_ahead_of_a_repaired_kart_is_filled_up_until_its_next_use()
    {
        Prepare();
        Touch(frames: 60);
        Kart.Hero.Kill();
        // The holes are dug while the hero is dead, because it is the revival that has to close
        // those ahead.
        Release(60);
        ObstacleGroupBehaviour holes = Dig();
        Live.ReviveHero();
        Live.Resume();
        Touch(frames: 90);
        Assert.True(Kart.Hero.IsAlive);
        // Being filled must not outlast the use: once released and spawned again, the holes are
        // open and kill.
        Module.Release(holes);
        Dig();
        Touch(frames: 90);
        Assert.False(Kart.Hero.IsAlive);
    }

    [Fact]
    public void Nothing_harms_a_winner()
    {
        Prepare();
        Touch(frames: 60);
        Dig();
        // Victory is declared before the kart reaches the holes 30 m ahead. The 80 touches then
        // carry it across them, and the direct damage after that must not count either.
        Live.Victory();
        for (int i = 0; i < 80; i++)
            Touch();
        Kart.Hero.ApplyDamage(10_000);
        Assert.True(Kart.Hero.IsAlive);
        Assert.Equal(0, Kart.Transform.Position.Y - SectorRoadTool.GetRoadRaycast(Kart.Transform.Position).Y, 0.1f);
        Assert.Empty(Exceptions);
    }

    [Theory, InlineData("level_05", 1), InlineData("level_12", 2)]
    public void What_lies_behind_is_taken_back(string level, int seed)
    {
        Chance.Seed(seed);
        Ride(level);
        Tap();
        // At speed 200 the kart moves 3.3 m per frame, about 660 frames in all, and passes many
        // sectors, whose contents have to be given back.
        Drive(2200, 200);
        Frames(30);
        int groups = 0, pickups = 0, active = 0;
        foreach (SectorBehaviour sector in Road.Sectors)
        {
            groups += sector.Obstacles.Groups.Count;
            pickups += sector.Collectables.Count + sector.Collectables.CollectableExperiences.Count;
        }
        // All pickups share one parent, so a single one, even an inactive one, leads to the rest.
        foreach (SceneObject pickup in Scenes.Find<CollectableBehaviour>(includeInactive: true)!.Object.Parent!.Children)
            active += pickup.IsActive ? 1 : 0;
        // More active pickups than the sectors know of would mean that some were left behind. For
        // the same reason the module may hold no group that is missing from the sectors.
        Assert.InRange(active, 1, pickups);
        Assert.Equal(groups, Module.Groups.Count);
        Assert.Empty(Exceptions);
    }

    /// <summary>Measures frames with every kind of obstacle on the road.</summary>
    [Fact]
    public void Lying_there_costs_nothing()
    {
        Prepare();
        Vector3 ahead = Road.GetNextPositionOffset(60, true);
        foreach (string mask in (string[])["Xx-", "RrG", "_O_"])
            Obstacles.Spawn(mask, Road.CurrentSector!.Path.ClosestTime(ahead));
        Obstacles.SpawnMine(ahead, 2, 10);
        Obstacles.SpawnWetPuddleSimple(ahead, 2, 10, 1);
        Road.CurrentSector!.Collectables.SpawnCollectable(ahead, CollectableType.Health, null);
        var world = new World3D();
        var camera = Round.Get<CameraModule>()!.Camera.View;
        // The first 60 frames create what is made only once, so it does not enter the measurement.
        Look(60);
        // The clock on the screen still allocates its text.
        Assert.InRange(Allocation.Least(() => Look(100)), 0, 1000);

        void Look(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                GameLoop.Frame(1 / 60f);
                // Submitting the visuals is included, so that the cost of drawing these objects is
                // measured as well.
                world.Begin(camera);
                world.SubmitVisuals();
            }
        }
    }

    /// <summary>Makes a hole on each lane, 30 m ahead.</summary>
    private static ObstacleGroupBehaviour Dig()
    {
        // Module.Spawn wants a path time, so the point 30 m ahead is converted to the closest time
        // on the sector's path.
        SectorBehaviour sector = Road.CurrentSector!;
        return Module.Spawn(sector, "GGG", sector.Path.ClosestTime(Road.GetNextPositionOffset(30, true)));
    }

    /// <summary>Begins a ride on a road with nothing on it.</summary>
    private void Prepare(string road = "road_desert_3", float modifier = 1)
    {
        // The level storage belongs to the global context, so the lobby must be up first, and the
        // level must be replaced before Ride loads it. The Ride overload for sectors would
        // overwrite the road preset, hence the level is stored here by hand.
        StartInLobby();
        Game.GlobalContext.GetLevelConfigStorage().Replace("test", [.. Enumerable.Range(0, 12).Select(_ => new LevelConfig
        {
            LevelId = "test", SceneName = Straight, RoadPresetId = road, ModifierDamage = modifier,
        })]);
        Ride("test");
        Tap();
        Frames(20);
    }
}
