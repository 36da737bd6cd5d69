/*
 * Follows the road while sectors are joined, recycled and left during a ride. Most tests begin
 * with Ride, which takes a level name or a list of scene and boss pairs, then RewindPlayerData,
 * and then move the kart with Drive. The boss test works differently: it makes a LevelProgress of
 * its own from the config of the round and asks it for sectors directly. Progress is measured from
 * the moment Progress.Start is called, so the tests of length and seams call it before the
 * distance that they check.
 */
using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Level;
using Game.Client.Round;
using Game.Client.Round.Level;
using Tests.Engine;

namespace Tests.Level;

public class StreamingTests : RoadTest
{
    private const string Straight = "sector_desert_straight", Left = "sector_desert_left", Boss = "sector_desert_boss";

    [Fact]
    public void The_road_goes_on_without_a_gap()
    {
        Ride("level_01");
        Road.RewindPlayerData();
        Road.Progress.Start();
        int loaded = Scenes.Loaded.Count;
        float progress = 0;
        // Forty rounds of 310 units are a limit that ends the loop if progress gets stuck. The
        // check after the loop then fails instead of the test hanging.
        for (int i = 0; i < 40 && progress < 1; i++)
        {
            for (int j = 1; j < Road.Sectors.Count; j++)
            {
                SectorBehaviour before = Road.Sectors[j - 1], after = Road.Sectors[j];
                Assert.True(Vector3.Distance(before.AnchorExit.Position, after.AnchorEnter.Position) < 0.001f);
                Assert.True(Maths.Angle(before.AnchorExit.Rotation, after.AnchorEnter.Rotation) < 0.01f);
                Vector3 seam = after.AnchorEnter.Position, ahead = after.AnchorEnter.Forward;
                // Looks for the road half a unit before and half a unit behind the seam. A zero
                // vector means that nothing was hit, so matching anchors alone are not enough:
                // there must be a surface on both sides.
                Assert.NotEqual(Vector3.Zero, SectorRoadTool.GetRoadRaycast(seam - ahead * 0.5f));
                Assert.NotEqual(Vector3.Zero, SectorRoadTool.GetRoadRaycast(seam + ahead * 0.5f));
            }
            Drive(310);
            // The lower bound is the progress of the round before, so progress may stand still but
            // not fall, and it may not exceed 1.
            Assert.InRange(Road.Progress.Progress, progress, 1);
            progress = Road.Progress.Progress;
        }
        Assert.Equal(1, progress);
        Assert.Equal(loaded, Scenes.Loaded.Count); // nothing was loaded while driving
        Assert.InRange(Road.Sectors.Count, 2, 3);
        Assert.Empty(Exceptions);
    }

    /// <summary>Path times are shown for those who build levels, not for players.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Signs_tell_the_times_of_the_road(bool isShown)
    {
        StartInLobby();
        // Has to be set before the ride is made, because the signs are looked up right after it.
        // This is why the test starts in the lobby first.
        Game.GlobalContext.GetCommonConfig().RoundDebug.IsDebugDisabled = !isShown;
        Ride((Straight, ""), (Left, ""));
        List<SectorDebugMeterBehaviour> meters = [.. Road.Sectors[1].Roots[0].Object.Children
            .Select(sign => sign.Get<SectorDebugMeterBehaviour>())
            .OfType<SectorDebugMeterBehaviour>()];
        Assert.Equal(isShown ? 10 : 0, meters.Count);
        // Each label must show the path time closest to its own place, rounded to one decimal.
        // With no meters this passes on an empty list, so the count above carries the hidden case.
        Assert.All(meters, meter => Assert.Equal(
            $"[{MathF.Round(Road.Sectors[1].Path.ClosestTime(meter.Transform.Position), 1)}]", meter.Label.Text));
        Assert.Equal(isShown ? "sector 00" : null, Scenes.Find<SectorDebugMarkerBehaviour>(includeInactive: true)?.LabelTitle.Text);
    }

    [Fact]
    public void The_ride_is_as_long_as_its_sectors_and_a_little_more()
    {
        Ride((Straight, ""), (Left, ""));
        Road.RewindPlayerData();
        // Driven before the progress starts, so that the kart stands inside the first sector. The
        // total length must then leave out the part that already lies behind it.
        Drive(10);
        Road.Progress.Start();
        float first = Road.Sectors[0].Length, last = Road.Sectors[1].Length, start = Road.PlayerData.SectorDistance;
        Assert.Equal(first + last - start + LevelProgress.AdditionalLevelLength, Road.LevelTotalLength, 0);

        // Drives to the end of the last sector and a little further.
        Drive(first - start + last + LevelProgress.AdditionalLevelLength - 2);
        Assert.InRange(Road.Progress.PathTraveled, Road.LevelTotalLength - 5, Road.LevelTotalLength);
        Drive(6);
        Assert.True(Road.Progress.PathTraveled >= Road.LevelTotalLength);
        Assert.True(Road.CurrentSector!.Config.IsLast);
    }

    [Fact]
    public void The_road_of_a_boss_starts_over_until_it_is_beaten()
    {
        Ride((Straight, ""), (Boss, "boss_buggy"), (Boss, "boss_buggy"), (Left, ""));
        var progress = new LevelProgress(Round, Round.Config);
        IReadOnlyList<LevelConfig> sectors = Round.Config.Sectors;
        // The boss scene has two entries in a row, yet the longest sequence is 3.
        Assert.Equal(3, progress.GetScenesMaxSequence()[Boss]);
        // A boss's sector doesn't count.
        progress.CalculateTotalLength(new Dictionary<string, float> { [Straight] = 100, [Boss] = 1000, [Left] = 50 });
        // Only the 100 and the 50 of the ordinary sectors are added up. The 1000 of the boss scene
        // is left out, as its road can repeat any number of times.
        Assert.Equal(150 + LevelProgress.AdditionalLevelLength, progress.TotalLength);

        for (int i = 0; i < 3; i++)
            Assert.Same(sectors[i], progress.GetNextSectorConfig(true));
        // Both boss sectors have been handed out by now, and the roll back returns to the first of
        // them, at index 1. The counter then stands at 2, one past it. A boss that isn't in this
        // ride gives null.
        Assert.Same(sectors[1], progress.GetRollBackBossSectorConfig("boss_buggy"));
        Assert.Equal(2, progress.SpawnCounter);
        Assert.Null(progress.GetRollBackBossSectorConfig("boss_hot_rod"));

        // After the roll back sector 2 would be due, but skipping the boss goes straight to sector
        // 3. Asking once more past the end still gives a sector that is marked as last.
        progress.SkipBoss();
        Assert.Same(sectors[3], progress.GetNextSectorConfig(true));
        Assert.True(progress.GetNextSectorConfig(true).IsLast);
    }

    [Fact]
    public void A_road_that_does_not_exist_is_passed_over()
    {
        // One bad entry lies between good ones and one at the very end, so both skipping in the
        // middle and going on after the last entry are covered.
        Ride((Straight, ""), ("../Configs/config_common", ""), (Left, ""), ("nowhere", ""));
        Road.RewindPlayerData();
        Drive(2000);
        // After 2000 units only the one good scene that follows is in use, repeated to fill the
        // road.
        Assert.All(Road.Sectors, sector => Assert.Equal(Left, sector.SceneName));
        Assert.True(Road.CurrentSector!.Config.IsLast);
        Assert.Empty(Exceptions);
    }

    [Theory, InlineData(1), InlineData(4), InlineData(9)]
    public void Nothing_is_left_behind_when_the_ride_ends_while_the_road_is_made(int frames)
    {
        Ride("level_01");
        Road.RewindPlayerData();
        int sector = Road.Sectors[2].Index;
        // Goes one unit at a time to stop right where the third sector becomes the current one.
        // The frames after it let the ride end at different stages of the work that this change
        // sets off.
        while (Road.CurrentSector!.Index != sector)
            Drive(1);
        Frames(frames);
        Leave();
        Assert.Equal("scene_lobby", Assert.Single(Scenes.Loaded).Name);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Driving_allocates_nothing()
    {
        Ride("level_01");
        Road.RewindPlayerData();
        Drive(50);
        // Twenty steps are run outside the measurement, so that work done only on first use
        // doesn't count as an allocation of driving.
        Step(20);
        Assert.Equal(0, Allocation.Least(() => Step(100)));

        // One step puts the kart one unit further along the road, updates the sector it is in and
        // runs one frame of a sixtieth of a second.
        static void Step(int count)
        {
            for (int i = 0; i < count; i++)
            {
                Kart.Transform.Position = Road.GetNextPositionOffset(1, isCast: true);
                Road.UpdatePlayersSector();
                GameLoop.Frame(1 / 60f);
            }
        }
    }
}
