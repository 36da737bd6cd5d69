/*
 * Compares what the ride's interface shows with the state of the kart, the enemies and the bosses.
 * The tests change that state through damage, experience or events, wait for the widgets to
 * follow, and read the texts and bars back. ReadLayer and GetBar look into one named part of
 * RoundInterfaceWidget and pass over what is scaled almost to nothing. Many tests remove the
 * machine gun first, since its own shots would add hits and numbers.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Boss;
using Game.Client.Level;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;
using Tests.Combat;
using Tests.Engine;

namespace Tests.Round.UI;

public class DisplayTests : ScreenTest
{
    [Fact]
    public void Health_and_what_changes_it_are_shown_and_wait_with_the_ride()
    {
        Ride(("sector_desert_straight", ""));
        Touch(frames: 10);
        int max = Kart.Hero.HealthMax;
        Kart.Hero.ApplyDamage(9);
        Kart.Hero.Heal(5, false);
        new PlayerDamageEvent(0).Launch();
        // Ten frames later the next damage still joins the first: 9 and 3 are shown as 12, the
        // healing stays apart as 5, and the event with 0 adds no number. Health ends at max - 9 +
        // 5 - 3, which is max - 7.
        Frames(10);
        Kart.Hero.ApplyDamage(3);
        Frames();
        Assert.Equal([$"{max - 7}", Ammo(), "12", "5"], Numbers());
        Assert.Equal((max - 7) / (float)max, GetBar("player"), tolerance: 0.001f);
        Live.Pause();
        // Far longer than the 1.2 seconds that clear the numbers once the ride goes on, so they
        // can only remain if they wait with it.
        Seconds(5);
        Assert.Equal([$"{max - 7}", Ammo(), "12", "5"], Numbers());
        Live.Resume();
        Seconds(1.2f);
        Assert.Equal([$"{max - 7}", Ammo()], Numbers());
        CanvasGroup danger = Window<RoundInterfaceWidget>().Object.Find("danger")!.Get<CanvasGroup>()!;
        Assert.Equal(0, danger.Alpha);
        // Leaves 3 health, whatever the maximum is, which is low enough for the warning to appear.
        Kart.Hero.ApplyDamage(max - 10);
        Seconds(0.5f);
        Assert.True(danger.Alpha > 0.2f);

        static string[] Numbers() => ReadLayer("player");

        static string Ammo() => $"{Kart.Abilities.GetAbility<AbilityMachineGun>()!.AmmoCount}";
    }

    [Fact]
    public void Experience_and_a_weapon_that_evolves_change_what_is_shown()
    {
        Ride(("sector_desert_straight", ""));
        Touch(frames: 10);
        var experience = Round.Get<ExperienceModule>()!;
        experience.AddExperience(CollectableType.ExperienceCommon);
        Round.Get<AbilityModule>()!.AppendAbility(AbilityId.AbilityMachineGunEvolve);
        Seconds(1);
        Assert.Equal([$"{experience.Experience}/{experience.Model.LevelProgressRange.Max}", "1"], ReadLayer("experience"));
        Assert.Equal(experience.Model.LevelProgress, GetBar("experience"), tolerance: 0.001f);
        Assert.NotEqual(0, GetBar("level"));
        // The ammunition shown has to come from the evolved weapon, not from the gun that the ride
        // began with.
        var gun = (IShootingWeaponInfo)Kart.Abilities.GetAbility(AbilityId.AbilityMachineGunEvolve)!;
        Assert.Equal($"{gun.AmmoCount}", ReadLayer("player")[1]);
    }

    /// <summary>Twenty hits at one place are shown as one number; later or elsewhere there is a new one.</summary>
    [Fact]
    public void Hits_close_together_add_up()
    {
        Ride(("sector_desert_straight", ""));
        Touch(frames: 10);
        Round.Get<AbilityModule>()!.RemoveAbility(AbilityId.AbilityMachineGun);
        TestTarget target = Stand(60);
        for (int i = 0; i < 20; i++)
        {
            Round.Get<EnemyModule>()!.OnEnemyDamaged(target, 3, 3, 10);
            Frames();
        }
        Assert.Equal(["60"], Read<EnemiesInterfaceWidget>());
        // A hit of 4 at another place gets its own number. After 0.3 seconds a hit of 5 on the
        // first target no longer joins the 60, though that is still visible.
        Round.Get<ObstacleModule>()!.OnObstacleDamaged(Stand(15), 4, 4, 10);
        Seconds(0.3f);
        Round.Get<EnemyModule>()!.OnEnemyDamaged(target, 5, 5, 10);
        Frames();
        Assert.Equal(["4", "5", "60"], Read<EnemiesInterfaceWidget>().Order());
        // A rewind removes the numbers on screen and ends their adding up, so only the 6 that
        // follows is seen.
        new HeroRewindEvent().Launch();
        Round.Get<EnemyModule>()!.OnEnemyDamaged(target, 6, 6, 10);
        Frames();
        Assert.Equal(["6"], Read<EnemiesInterfaceWidget>());

        static TestTarget Stand(float ahead) =>
            new SceneObject("target").Add<TestTarget>(target => (target.Kart, target.Offset) = (Kart, new Vector3(0, 1, ahead)));
    }

    /// <summary>A frame with many hits may allocate 2 KB in all, a single hit hardly anything.</summary>
    [Fact]
    public void Hits_leave_no_garbage()
    {
        Ride(("sector_desert_straight", ""));
        Touch(frames: 10);
        Round.Get<AbilityModule>()!.RemoveAbility(AbilityId.AbilityMachineGun); // its shots would count too
        // the most numbers that can be visible at once
        Hits(40);
        // Lets the forty pairs of numbers disappear, so that measuring starts with none visible.
        Seconds(1.2f);
        // Frames without hits allocate as well. Subtracting them leaves the cost of one damage and
        // one healing.
        long idle = Measure(0), hit = Measure(1);
        Assert.True(hit - idle < 100, $"{hit - idle} bytes a hit");

        // Spreads the allocation over thirty frames, so the result is bytes per frame.
        long Measure(int hits) => Allocation.Least(() =>
        {
            for (int i = 0; i < 30; i++)
                Hits(hits);
        }) / 30;

        void Hits(int count)
        {
            for (int i = 0; i < count; i++)
            {
                // Damage and healing cancel out, so the hero survives any number of rounds.
                Kart.Hero.ApplyDamage(1);
                Kart.Hero.Heal(1, false);
            }
            Frames();
        }
    }

    /// <summary>The boss's health, its shield's health and seconds, and the text that the bar must show.</summary>
    [Theory]
    [InlineData(1840, 0, 0, "1840")]
    [InlineData(1840, 640, 0, "640")]
    [InlineData(1840, 0, 4, "3.3")]
    [InlineData(0, 0, 0, "0.0 km")]
    public void In_its_own_sector_the_boss_takes_the_place_of_the_way(int health, int shield, float seconds, string text)
    {
        Ride(("sector_desert_straight", "boss_buggy"), ("sector_desert_straight", ""));
        Touch(frames: 10);
        Round.Get<AbilityModule>()!.RemoveAbility(AbilityId.AbilityMachineGun);
        BossBehaviour boss = Round.Get<BossModule>()!.Boss!;
        // Damage is the difference to the wanted health: 0 in the table takes everything and
        // defeats the boss, after which the bar shows the way again.
        boss.ApplyDamage(AbilityId.AbilityShotGun, boss.Gameplay.MaxHealth - health);
        // The configuration takes shield health as a share of the boss's maximum, so the number
        // from the table is divided by it.
        boss.Shield.AddShield(new BossAbilityConfig { Health = shield / (float)boss.Gameplay.MaxHealth, Time = seconds });
        var score = Round.Get<ScoreModule>()!;
        score.AddCoins(7);
        Round.Get<EnemyModule>()!.IncrementKillScore();
        // This wait is part of the expected text: a shield of 4 seconds has 3.3 left.
        Seconds(0.7f);
        Assert.Equal([text, $"{score.Kills}", $"{score.Coins}"], ReadLayer("level").Take(3));
        // With a shield the bar does not stand for the boss's health, so it is compared only
        // without one.
        if (shield == 0 && seconds == 0)
            Assert.Equal(health / (float)boss.Gameplay.MaxHealth, GetBar("level"), tolerance: 0.05f);
    }

    [Fact]
    public void A_small_boss_carries_its_health_with_it()
    {
        Ride(new LevelConfig { MiniBossId = "boss_robber" }, new LevelConfig());
        Round.Get<AbilityModule>()!.RemoveAbility(AbilityId.AbilityMachineGun);
        Touch(frames: 10);
        BossBehaviour boss = Round.Get<BossModule>()!.MiniBoss!;
        // An unhurt small boss shows nothing; its health appears with the first damage.
        Assert.Empty(Read<EnemiesInterfaceWidget>());
        boss.ApplyDamage(AbilityId.AbilityShotGun, 10);
        // Waits until the boss's health is the only text left.
        Seconds(1.2f);
        Assert.Equal([$"{boss.Gameplay.Health}"], Read<EnemiesInterfaceWidget>());
    }

    /// <summary>The finger can still be on the screen when the kart no longer obeys it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_stick_goes_when_there_is_nothing_more_to_steer(bool isLost)
    {
        Ride("level_01");
        Touch(frames: 10);
        SceneObject stick = Window<RoundInterfaceWidget>().Object.Find("stick")!;
        Assert.True(stick.IsActive);
        // Either cause has to hide the stick, as the finger is not lifted in between.
        if (isLost)
            Live.KillHero();
        else
            Round.Get<InputModule>()!.Disable();
        Frames(2);
        Assert.False(stick.IsActive);
    }

    [Fact]
    public void What_is_behind_the_camera_leaves_its_mark_where_it_was()
    {
        Ride("level_01");
        Touch(frames: 10);
        var target = new SceneObject("target");
        target.Transform.Position = Kart.Transform.Position + Kart.Transform.Forward * 20;
        TrackerWidget tracker = new UIObject("mark", Window<RoundInterfaceWidget>().Object).Add<TrackerWidget>();
        tracker.SetupTrack(target.Transform);
        // Before its first frame the mark waits beyond the right edge, so the checks below prove
        // that it has been moved.
        Assert.True(tracker.Rect.ScreenPosition.X > Screen.Width);
        Frames(2);
        Assert.False(tracker.IsBehindScreen);
        Assert.InRange(tracker.Rect.ScreenPosition.X, 0, Screen.Width);
        // From 20 ahead the target goes to about 480 behind, yet its mark has to stay within the
        // width of the screen.
        target.Transform.Position -= Kart.Transform.Forward * 500;
        Frames(2);
        Assert.True(tracker.IsBehindScreen);
        Assert.InRange(tracker.Rect.ScreenPosition.X, 0, Screen.Width);
    }

    /// <summary>How full the first visible bar is.</summary>
    private static float GetBar(string layer)
    {
        List<Slider> bars = [];
        Window<RoundInterfaceWidget>().Object.Find(layer)!.GetInChildren(bars);
        // Hidden bars are recognised by their scale. First throws if none is visible, which fails
        // the test.
        return bars.First(bar => bar.Transform.WorldScale.X > 0.01f).Value;
    }

    private static string[] ReadLayer(string name)
    {
        List<Label> labels = [];
        Window<RoundInterfaceWidget>().Object.Find(name)!.GetInChildren(labels);
        // Keeps the order in which the labels are found, and callers rely on it: in the player
        // layer health comes first and ammunition second.
        return [.. labels.Where(label => label.Text.Length > 0 && label.Transform.WorldScale.X > 0.01f).Select(label => label.Text)];
    }
}
