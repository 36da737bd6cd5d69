/*
 * Follows a ride through its states: waiting for the first touch, driving, paused, dead, revived,
 * won, lost and left for the lobby. The tests force a state through the live module or the kart's
 * health, let frames pass and check the flags and the time scale. A revival takes two calls in
 * order, one to revive the hero and one to resume the ride.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.Round.Level;

namespace Tests.Round;

public class LifecycleTests : RideTest
{
    [Fact]
    public void The_kart_stands_on_the_road_while_it_waits_for_the_first_touch()
    {
        Ride("level_01");
        Assert.Equal(0, Time.Scale);
        // Time is stopped here, so the kart cannot settle by falling; it must have been placed at
        // the right height.
        Assert.InRange(Kart.Transform.Position.Y - SectorRoadTool.GetRoadRaycast(Kart.Transform.Position).Y, -0.05f, 0.05f);
    }

    /// <summary>One repair a ride, and one more with gear that promises it.</summary>
    [Theory]
    [InlineData(null, 1)]
    [InlineData("equipment_talisman_sci_fi_S", 2)]
    public void Each_death_offers_a_revival_until_they_are_used_up(string? gear, int revivals)
    {
        // Gear is fitted in the lobby, before the ride that has to take it into account.
        StartInLobby();
        if (gear != null)
            Fit(gear);
        Ride("level_01");
        Touch(frames: 60);
        for (int i = 0; i < revivals; i++)
        {
            Kart.Hero.ApplyDamage(100_000);
            // Hits a kart that is already dead. This must not count as another death, or a revival
            // would be lost; the counter at the end would show it.
            Kart.Hero.ApplyDamage(100_000);
            Assert.False(Live.IsAlive);
            Release(120);
            // Time has stopped but the ride is not over, since a revival can still be used.
            Assert.False(Live.IsFinished);
            Assert.Equal(0, Time.Scale);
            Live.ReviveHero();
            Assert.True(Live.IsAlive && Kart.Hero.IsMaxHealth);
            Live.Resume();
            Frames(30);
        }
        // No revival is left now, so the same damage ends the ride.
        Kart.Hero.ApplyDamage(100_000);
        Frames(120);
        Assert.True(Live.IsFinished);
        Assert.Equal(revivals, Live.ReviveCounter);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Whoever_is_repaired_drives_on_unharmed_and_in_the_picture()
    {
        Ride(("sector_desert_straight", ""), ("sector_desert_straight", ""));
        Touch(frames: 120);
        Kart.Hero.Kill();
        Release(120);
        // Put close ahead while the kart is dead, so that it would run into them at once after the
        // revival unless that deals with them.
        Driver.Spawning.Spawn("walker_desert", 6);
        Driver.Spawning.Spawn("walker_desert", 10);
        Driver.Spawning.Spawn("XXX", 14);
        Live.ReviveHero();
        Live.Resume();
        Touch(frames: 90);
        Assert.True(Kart.Hero.IsMaxHealth);
        Assert.InRange(Round.Get<CameraModule>()!.Camera.View.WorldToViewport(Kart.Transform.Position).Y, 0.12f, 0.4f);
    }

    [Fact]
    public void No_mark_on_the_road_leads_from_a_death_to_the_revival()
    {
        Ride("level_01");
        Touch(frames: 120);
        Kart.Hero.ApplyDamage(100_000);
        // The finger stays down through the death, so the trails have every chance to go on until
        // time stops.
        Touch(frames: 150);
        Assert.Equal(0, Time.Scale);
        Release();
        Live.ReviveHero();
        Live.Resume();
        Touch(frames: 10);
        var trails = new List<TrailVisual>();
        Kart.Object.GetInChildren(trails);
        using var world = new World3D();
        // Looks straight down from 20 above the kart, so that the trails lie flat in the view when
        // they are drawn.
        world.Begin(new ViewCamera(Kart.Transform.Position + Maths.Up * 20, Maths.Euler(90, 0, 0)));
        trails.ForEach(trail => trail.Draw(world));
        // Without vertices the loop below would check nothing and still pass.
        Assert.NotEqual(0, world.Soft.Count);
        // Goes through the vertices in groups of four and compares the first with the last of
        // each. A trail drawn from the place of death to that of the revival would give a group
        // far longer than 5.
        for (int i = 0; i < world.Soft.Vertices.Length; i += 4)
            Assert.InRange(Vector3.Distance(world.Soft.Vertices[i].Place, world.Soft.Vertices[i + 3].Place), 0, 5);
    }

    [Fact]
    public void A_kart_that_dies_before_the_finish_has_lost_even_if_it_rolls_across()
    {
        Ride(("sector_desert_straight", ""), ("sector_desert_straight", "")); // without a boss, which would delay the kart
        StartBeforeFinish(60);
        Frames(30);
        while (Road.LevelTotalLength - Road.Progress.PathTraveled > 8)
            Frames();
        // Dies with at most 8 left to go, near enough to roll over the finish.
        Kart.Hero.Kill();
        Frames(150);
        Assert.True(Live.IsLevelPathFullyTraveled());
        // The whole path is behind the kart, but crossing the line while dead neither wins nor
        // closes the ride.
        Assert.False(Live.IsCompleted || Live.IsFinished);
        Live.ProcessResults();
        // Asking for the results twice must leave the same outcome as asking once.
        Live.ProcessResults();
        Frames(60);
        Assert.True(Live.IsFinished);
        Assert.False(Live.IsCompleted);
    }

    [Fact]
    public void Near_the_finish_the_kart_drives_by_itself_and_wins()
    {
        Ride(("sector_desert_straight", ""), ("sector_desert_straight", "")); // without a boss, which would delay the kart
        StartBeforeFinish(50);
        Frames(30);
        while (!Live.IsLevelPathAlmostTraveled())
            Frames();
        // Lets go and slows the kart once the finish is near, so the last stretch has to be
        // covered without the player.
        Release();
        Kart.Movement.SlowDown(100);
        for (int i = 0; i < 300 && !Live.IsCompleted; i++)
            Frames();
        Assert.True(Live.IsCompleted);
        // Winning and the end of the ride are separate states, with frames between them.
        Frames(120);
        Assert.True(Live.IsFinished);
        Assert.Equal(0, Time.Scale);
    }

    /// <summary>Whatever happens while the player is leaving, the lobby must open and its time must run.</summary>
    [Theory]
    [InlineData("waiting")]
    [InlineData("paused")]
    [InlineData("dying")]
    [InlineData("dead")]
    [InlineData("won")]
    public void Leaving_always_ends_in_a_running_lobby(string when)
    {
        Ride("level_01");
        if (when != "waiting")
            Touch(frames: 60);
        switch (when)
        {
            case "paused":
                Live.Pause();
                break;
            case "dying" or "dead":
                Kart.Hero.Kill();
                // After 10 frames the death is still under way; after 120 the ride has come to its
                // stop.
                Frames(when == "dead" ? 120 : 10);
                break;
            case "won":
                Live.Victory();
                Frames(20);
                break;
        }
        Leave();
        Frames(200);
        Assert.IsType<LobbyContext>(Application.Instance!.LocalContext);
        // Several of the cases leave the ride while its time is stopped, and that must not carry
        // over to the lobby.
        Assert.Equal(1, Time.Scale);
        Assert.Empty(Exceptions);
    }
}
