/*
 * Plays rides against bosses and small bosses and checks their whole course: arrival, phases,
 * shots, shield, defeat and prize. Most tests start a ride, touch the screen and call Meet, which
 * runs frames until the boss is there and the kart is in its sector. They then change the boss's
 * phases, shield or health directly and run further frames. Banners arrive through an event
 * observer and gather in _banners in the order they were sent. Long tests heal the kart again and
 * again, because a lost ride would end them early.
 */
using System.Numerics;
using Core;
using Core.Client.UI;
using Engine;
using Game.Client;
using Game.Client.Boss;
using Game.Client.Level;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Tests.Engine;

namespace Tests.Round;

public class BossTests : RideTest
{
    /// <summary>
    /// Pairs of a sector and its boss. The plain sectors at the start let a ride begin without the
    /// boss, and those at the end are where the road goes on after its defeat.
    /// </summary>
    private static readonly (string, string)[] Level =
    [
        ("sector_desert_straight", ""), ("sector_desert_straight", "boss_buggy"), ("sector_desert_straight", "boss_buggy"),
        ("sector_desert_straight", ""), ("sector_desert_straight", ""),
    ];

    private readonly List<IncomingBossEvent.Type> _banners = [];
    private readonly EventObserver<IncomingBossEvent> _observer;

    public BossTests()
    {
        _observer = new EventObserver<IncomingBossEvent>(OnBanner);
        HasExperience = false;
    }

    /// <summary>
    /// Looked up at each use, because the module belongs to the current round.
    /// </summary>
    private static BossModule Bosses => Round.Get<BossModule>()!;

    [Fact]
    public void A_boss_waits_drives_ahead_and_opens_the_road_when_it_is_beaten()
    {
        Ride(Level);
        Touch();
        Meet();
        BossBehaviour boss = Bosses.Boss!;
        Assert.Equal([IncomingBossEvent.Type.Boss], _banners);
        UntilTrue(() => boss.Trigger.IsTriggered);
        // Twenty seconds are longer than the two boss sectors last, so the road has to repeat
        // them.
        for (int i = 0; i < 20; i++)
        {
            Seconds(1);
            Kart.Hero.Heal(1000, false);
        }
        // Its sectors repeat, and the boss stays ahead.
        Assert.Same(boss, Bosses.Boss);
        Assert.True(Road.CurrentSector!.IsBoss);
        float ahead = Vector3.Distance(boss.Position, Kart.Transform.Position);
        Assert.InRange(ahead, 12, 70);

        // Beats the boss just before a seam, so that the kart changes sectors while the boss's end
        // is still playing.
        UntilTrue(() => Road.PlayerData.SectorTime > 0.95f);
        // A shield would swallow the whole hit, however large, and the boss would live.
        boss.Shield.Reset();
        boss.ApplyDamage(AbilityId.AbilityMachineGun, 1_000_000);
        // A beaten boss refuses further hits; otherwise the banner and the kill could count twice.
        Assert.False(boss.ApplyDamage(AbilityId.AbilityMachineGun, 5));
        Assert.Equal([IncomingBossEvent.Type.Boss, IncomingBossEvent.Type.BossDefeat], _banners);
        Assert.Equal(1, Round.Get<StatisticModule>()!.GetKills(EnemyType.EnemyBoss));
        // The module lets go of the boss before its object disappears. The object has to outlast
        // this moment and goes only once the kart has reached a plain sector.
        UntilTrue(() => Bosses.Boss == null);
        Assert.True(boss.Exists(), "the next sector took its end away");
        UntilTrue(() => Road.CurrentSector is { IsBoss: false });
        UntilTrue(() => !boss.Exists());
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Pickups_fall_with_each_part_of_its_health()
    {
        Ride(Level);
        Touch();
        Meet();
        BossBehaviour boss = Bosses.Boss!;
        boss.SummaryConfig.Config.DropHpFactor = 0.25f;
        int full = boss.Gameplay.MaxHealth;
        // One hit gives at most one drop, and the steps lie at 75, 50 and 25 percent. The hit down
        // to 0.4 uses the first step and the one to 0.38 the second; 0.3 reaches none and 0.24 the
        // third.
        foreach ((float left, int drops) in ((float, int)[])[(0.4f, 1), (0.38f, 1), (0.3f, 0), (0.24f, 1)])
        {
            int before = Drops();
            // The damage is the difference between the present health and the wanted part of the
            // full health.
            boss.ApplyDamage(AbilityId.AbilityMachineGun, boss.Gameplay.Health - (int)(full * left));
            Frames(2);
            Assert.Equal(drops, Drops() - before);
        }

        // Counts what lies on the road in all sectors, as a drop may land in another sector than
        // the kart's.
        int Drops() => Road.Sectors.Sum(sector => sector.Collectables.CollectableExperiences.Count);
    }

    [Fact]
    public void Its_end_is_slow_and_its_prize_and_each_coin_count_once()
    {
        Ride(Level);
        Touch();
        Meet();
        UntilTrue(() => Bosses.Boss!.Trigger.IsTriggered);
        BossBehaviour boss = Bosses.Boss!;
        boss.Phase.SetLine(0, 0);
        Frames(2);
        boss.Shield.Reset();
        int coins = Round.Get<ScoreModule>()!.Coins;
        boss.ApplyDamage(AbilityId.AbilityMachineGun, 1_000_000);
        Frames(5);
        // In slow motion a pause still stops the time.
        Assert.InRange(Time.Scale, 0.1f, 0.9f);
        Live.Pause();
        Frames(5);
        // The pause wins over the slow motion, which must not set the scale back while the game is
        // stopped.
        Assert.Equal(0, Time.Scale);
        Live.Resume();
        Seconds(4);
        Assert.Equal(1, Time.Scale);
        // Every coin of the rain is paid exactly once, by the time the slow motion is over.
        Assert.Equal(CoinRain.Count, Round.Get<ScoreModule>()!.Coins - coins);
        Assert.Equal(1, Round.Get<ScoreModule>()!.GetAndCommitRewardItems()[InventoryItemId.CurrencyGems]);
    }

    /// <summary>
    /// A boss keeps far ahead of a slow kart, so its prize can fall onto the next sector. Right behind a seam there is no next one
    /// yet.
    /// </summary>
    [Theory, InlineData(-15, true), InlineData(1, false)]
    public void Its_prize_waits_for_the_kart_and_the_crowd_behind_it(float behindSeam, bool hasNext)
    {
        // The crowd stands in the boss's own sector, so the end of the fight must also deal with
        // enemies the kart has left behind.
        var crowded = new LevelConfig { BossId = "boss_buggy", EnemyPresets = ["walker_desert"], EnemyCounts = [20] };
        Ride(new LevelConfig(), crowded, new LevelConfig());
        Road.RewindPlayerData();
        Live.Resume();
        while (Road.CurrentSector is not { IsBoss: true })
            Drive(1);
        // Drives the rest of the sector plus the offset: -15 stops before the seam, where the next
        // sector exists, and 1 ends just behind it, where GetNextOrCurrent can only return the
        // sector itself.
        Drive(Road.CurrentSector.Length - Road.PlayerData.SectorDistance + behindSeam);
        SectorBehaviour sector = Road.CurrentSector;
        Assert.Equal(hasNext, sector.GetNextOrCurrent() != sector);
        BossBehaviour boss = Bosses.Boss!;
        boss.Phase.SetLine(1, 1);
        Frames();
        boss.Shield.Reset();
        boss.ApplyDamage(AbilityId.AbilityMachineGun, 1_000_000);
        Drive(100);
        Assert.Equal(1, Round.Get<ScoreModule>()!.GetAndCommitRewardItems()[InventoryItemId.CurrencyGems]);
        IReadOnlyList<EnemyBehaviour> crowd = Round.Get<EnemyModule>()!.Enemies;
        // The next check would also pass on an empty list, so some enemies have to exist
        // elsewhere.
        Assert.NotEmpty(crowd);
        Assert.DoesNotContain(crowd, enemy => sector.IsInSector(enemy.Position));
    }

    [Fact]
    public void Coins_still_in_the_air_are_paid_when_the_ride_ends()
    {
        Ride(Level);
        Touch();
        Meet();
        BossBehaviour boss = Bosses.Boss!;
        boss.Shield.Reset();
        ScoreModule score = Round.Get<ScoreModule>()!;
        int coins = score.Coins;
        // Starts the coin rain without beating the boss, so the coins are the only thing that can
        // change the score.
        boss.End.Spill(CoinRain.Count);
        Frames(5);
        // Five frames are too short for the coins to land, so the results have to pay for those in
        // the air.
        Live.Pause();
        Live.ProcessResults();
        UntilTrue(() => Round.Get<UIModule>()!.IsWindowOpened<RoundResultWindow>());
        Assert.Equal(CoinRain.Count, score.Coins - coins);
        // Coins that were paid by the results must not be paid again when they would have landed.
        Seconds(3);
        Assert.Equal(CoinRain.Count, score.Coins - coins);
    }

    [Fact]
    public void A_shield_takes_the_whole_hit_that_breaks_it()
    {
        Ride(Level);
        Touch();
        Meet();
        BossBehaviour boss = Bosses.Boss!;
        // The kart's own gun would change the shield and the health between the checks.
        Round.Get<AbilityModule>()!.RemoveAbility(AbilityId.AbilityMachineGun);
        boss.Shield.AddShield(new BossAbilityConfig { Health = 0.2f });
        Frames();
        int health = boss.Gameplay.Health;
        // The hit equals the boss's full health, yet only the shield is lost: what exceeds the
        // shield isn't passed on. The call still returns true, as the hit was taken.
        Assert.True(boss.ApplyDamage(AbilityId.AbilityMachineGun, boss.Gameplay.MaxHealth));
        Assert.Equal((false, health), (boss.Shield.IsShield, boss.Gameplay.Health));

        boss.Shield.AddShield(new BossAbilityConfig { Time = 2, Health = 0.5f });
        // The shield is set to 2 seconds: it still stands after 1.9 and is gone after 2.1, without
        // a hit.
        Seconds(1.9f);
        Assert.True(boss.Shield.IsShield);
        Seconds(0.2f);
        Assert.False(boss.Shield.IsShield);
    }

    [Fact]
    public void A_small_one_swerves_around_what_stands_on_the_road_and_has_a_bar()
    {
        // One plain sector, then eight with obstacles, the first of which brings the small boss.
        // Each mask leaves at least one of its three places open, so there is a way around every
        // row.
        Ride([new LevelConfig(), .. Enumerable.Range(0, 8).Select(i => new LevelConfig
        {
            MiniBossId = i == 0 ? "boss_robber" : "",
            ObstacleMasks = ["X--", "-X-", "--X", "XX-"], ObstaclePositions = [0.2f, 0.45f, 0.7f, 0.95f],
        })]);
        Round.Get<AbilityModule>()!.RemoveAbility(AbilityId.AbilityMachineGun);
        Touch();
        UntilTrue(() => Bosses.MiniBoss is { Trigger.IsTriggered: true });
        BossBehaviour boss = Bosses.MiniBoss!;
        Assert.NotNull(Round.Get<UIModule>()!.GetWindow<EnemiesInterfaceWidget>()!.Object.GetInChildren<TrackerWidget>());
        var found = new Collider[8];
        var passed = new HashSet<Collider>();
        var met = new HashSet<Collider>();
        for (int frame = 0; frame < 60 * 25 && !boss.IsStopped; frame++)
        {
            Kart.Hero.Heal(1000, false);
            Frames();
            // The wide box collects the obstacles the boss passes, the narrow one those it
            // touches.
            foreach ((float width, HashSet<Collider> seen) in ((float, HashSet<Collider>)[])[(20, passed), (1.5f, met)])
            {
                var size = new Vector3(width, 1, 2);
                int mask = 1 << LayersConfig.ObstacleDestroyable.Id;
                int count = Physics.OverlapBox(boss.Position + Maths.Up, size, boss.Transform.Rotation, mask, found);
                // The buffer is used again for each query and keeps old entries behind the count,
                // so only the first ones are taken. The sets count an obstacle once, though it is
                // seen in many frames.
                seen.UnionWith(found.Take(count));
            }
        }
        // At most one in ten may be touched, so 2 of 20 pass and 2 of 19 don't. More than ten must
        // have been passed, or the result would say little.
        Assert.True(met.Count * 10 <= passed.Count && passed.Count > 10, $"it drove through {met.Count} of {passed.Count}");
    }

    [Fact]
    public void A_small_one_gives_up_after_its_distance()
    {
        Ride([new LevelConfig { MiniBossId = "boss_robber" }, .. Enumerable.Range(0, 5).Select(_ => new LevelConfig())]);
        Round.Get<AbilityModule>()!.RemoveAbility(AbilityId.AbilityMachineGun);
        Touch();
        // Waits for a shooting phase, so that giving up has an attack to break off.
        UntilTrue(() => Bosses.MiniBoss is { Phase.Current.BossAbilityTypeId: BossAbilityTypeId.Shoot });
        BossBehaviour boss = Bosses.MiniBoss!;
        // Shortens the allowed distance in mid-ride, so the boss is past it at once.
        boss.SummaryConfig.Config.MaxDistance = 1;
        Seconds(1.5f);
        // It first stops without a phase while still alive, and dies only during the following
        // four seconds.
        Assert.Equal((true, true, null), (boss.IsAlive, boss.IsStopped, boss.Phase.Current));
        Assert.Null(Scenes.Find<BossPhaseShootItem>());
        Seconds(4);
        Assert.False(boss.IsAlive);
        Assert.Equal([IncomingBossEvent.Type.MiniBoss], _banners);
        // Giving up counts as a kill, though no defeat banner is sent.
        Assert.Equal(1, Round.Get<StatisticModule>()!.GetKills(EnemyType.EnemyMiniBoss));
    }

    /// <summary>
    /// The distance back is range × cos(angle): 10 × cos 30° = 8.66. Off the line, the side is
    /// range × sin(angle) × 4, held within the width: 1.5 × sin 20° × 4 = 2.05, while the first row
    /// would reach 20 and stops at 4. On the line the angle doesn't move it sideways, so it lands
    /// at 8 for the first of three lines and at 0 for a single one.
    /// </summary>
    [Theory]
    [InlineData(4, 3, 1, 10, 30, false, -4, -8.66f)]
    [InlineData(4, 3, 1, 1.5f, 20, false, -2.05f, -1.41f)]
    [InlineData(4, 3, 0, 10, 90, true, 8, 0)]
    [InlineData(4, 1, 0, 10, 20, true, 0, -9.4f)]
    public void What_it_throws_lands_on_the_road(
        float width, int lines, float line, float range, float angle, bool isOnLine, float x, float z)
    {
        Vector3 place = BossPhaseDropTools.Place(width, lines, line, range, angle, isOnLine, null);
        Assert.Equal((x, z), (MathF.Round(place.X, 2), MathF.Round(place.Z, 2)));
    }

    [Fact]
    public void Every_attack_is_announced_also_after_a_pause()
    {
        Ride(Level);
        Touch();
        Meet();
        BossPhase phase = Bosses.Boss!.Phase;
        // Seconds of running game time for which the coming attack has been announced.
        float announced = 0;
        int attacks = 0;
        BossAbilityConfig? last = null, coming = null;
        for (int frame = 0; frame < 60 * 30 && attacks < 4; frame++)
        {
            if (frame % 60 == 0)
                Kart.Hero.Heal(1000, false);
            // Pauses around the seventh frame of an announcement. The paused second isn't added,
            // so the warning must still last long enough after the game goes on.
            if (announced is > 0.1f and < 0.12f)
            {
                Live.Pause();
                Seconds(1);
                Live.Resume();
            }
            // Updated before the frame runs, so when an attack begins in that frame the value
            // still holds its full warning time. It falls back to 0 in the next round, once
            // nothing is announced.
            announced = phase.Announced != null ? announced + 1 / 60f : phase.Current == last ? 0 : announced;
            Frames();
            // Phases without damage, such as a shield, aren't attacks and need no warning.
            if (phase.Current != last && phase.Current is { Damage: > 0 })
            {
                Assert.True(announced > 0.5f, $"{phase.Current.BossAbilityId} came after {announced} s");
                attacks++;
            }
            // When an announcement ends or changes, the phase it named must be the one that now
            // runs.
            if (phase.Announced != coming && coming != null)
                Assert.Same(coming, phase.Current);
            (last, coming) = (phase.Current, phase.Announced);
        }
        Assert.Equal(4, attacks);
    }

    [Fact]
    public void It_raises_its_shield_and_throws_what_its_phases_say()
    {
        Ride(Level);
        Round.Get<SettingsModule>()!.Modifiers.AddArmorFactor(1, this);
        Touch();
        Meet();
        BossBehaviour boss = Bosses.Boss!;
        var phases = (List<BossAbilityConfig>)boss.SummaryConfig.Phases;
        // Copied before the list is cleared below, because the boss reads its phases from that
        // same list.
        BossAbilityConfig[] all = [.. phases];
        foreach ((string phase, Func<bool> isSeen) in ((string, Func<bool>)[])
            [
                ("shield", () => boss.Shield.IsShield),
                ("mines", () => Scenes.Find<ObstacleMine>() != null),
                ("puddles", () => Scenes.Find<ObstacleWetPuddle>() != null),
                ("barrels", () => Round.Get<ObstacleModule>()!.Groups.Count > 0),
            ])
        {
            // The effect must not be there before its phase is, or the check after the loop would
            // prove nothing.
            Assert.False(isSeen());
            // With a single phase left, the boss can choose no other, and twenty seconds are
            // enough for its turn to come.
            phases.Clear();
            phases.Add(all.First(config => config.BossAbilityId == phase));
            for (int i = 0; i < 20 * 60 && !isSeen(); i++)
                Frames();
            Assert.True(isSeen(), phase);
        }
    }

    [Fact]
    public void Shots_fly_along_the_lines_on_the_road_and_leave_room_for_the_kart()
    {
        // The widths of a shot and of the kart, which have to fit side by side between two lines.
        const float shot = 1.3f, kart = 3;
        Ride(Level);
        Touch();
        Meet();
        BossBehaviour boss = Bosses.Boss!;
        ((List<BossAbilityConfig>)boss.SummaryConfig.Phases).RemoveAll(phase => phase.BossAbilityId != "fan");
        var lines = boss.Object.GetInChildren<BossShotLines>()!;
        var road = new RoadAhead(Road);
        int seen = 0;
        for (int frame = 0; frame < 60 * 12; frame++)
        {
            if (frame % 60 == 0)
                Kart.Hero.Heal(1000, false);
            Frames();
            // Looks only at shots in the stretch ahead of the kart; those behind it or far away
            // are left out.
            if (Scenes.Find<BossPhaseShootItem>() is not { Ahead: > 0 and < 25 } item)
                continue;
            (Vector3 place, _) = road.At(item.Ahead, lines.SideOf(item.Line, item.Ahead));
            // Compares the places on the ground only, since a shot flies above the line drawn on
            // the road.
            Assert.True(Vector3.Distance(item.Transform.Position with { Y = 0 }, place with { Y = 0 }) < 0.5f);
            seen++;
        }
        // Without enough samples the loop could end without having compared anything.
        Assert.True(seen > 50);
        Assert.True(Math.Abs(lines.SideOf(1, 0) - lines.SideOf(2, 0)) > kart + shot);
    }

    [Fact]
    public void It_is_as_tough_and_hits_as_hard_as_its_sector_says()
    {
        Ride([new LevelConfig(), .. Enumerable.Range(0, 4).Select(_ => new LevelConfig
        {
            BossId = "boss_buggy", ModifierHealth = 7, ModifierDamage = 2,
        })]);
        Touch();
        Meet();
        BossBehaviour boss = Bosses.Boss!;
        // The sector's modifier multiplies the configured health, and the product is cut to a
        // whole number.
        Assert.Equal((int)(7 * boss.SummaryConfig.Config.Health), boss.Gameplay.MaxHealth);
        UntilTrue(() => boss.Phase.Current is { BossAbilityTypeId: BossAbilityTypeId.Shoot });
        Assert.Equal((int)(2 * boss.Phase.Current!.Damage), boss.Object.GetInChildren<BossPhaseShoot>()!.Damage);
    }

    [Fact]
    public void Shots_pass_where_they_were_announced_though_the_boss_swerves()
    {
        Ride(Level);
        Touch();
        Meet();
        BossBehaviour boss = Bosses.Boss!;
        var phases = (List<BossAbilityConfig>)boss.SummaryConfig.Phases;
        phases.RemoveAll(phase => phase.BossAbilityTypeId != BossAbilityTypeId.Shoot || phase.SpreadAdjusted > 1);
        Assert.NotEmpty(phases);
        var lines = boss.Object.GetInChildren<BossShotLines>()!;
        UntilTrue(() => lines is { Count: > 0 } && lines.IsUnderFire(0));
        // Remembers where the line was announced, then picks the far side of the road as the goal,
        // so that the boss swerves as widely as it can.
        float announced = lines.SideOf(0, 0), from = boss.Phase.RoadLine, to = from < 1 ? 2 : 0;
        int passed = 0;
        for (int frame = 1; frame <= 90; frame++)
        {
            // The boss reaches the goal after 42 frames, or 0.7 seconds, while the loop goes on to
            // 1.5 seconds so that shots can arrive.
            float line = Maths.Lerp(from, to, frame / 42f);
            boss.Phase.SetLine(line, to);
            Frames();
            Assert.InRange(lines.SideOf(0, 0), announced - 0.1f, announced + 0.1f);
            if (Scenes.Find<BossPhaseShootItem>() is not { Ahead: > -1 and < 2 } shot)
                continue;
            (Vector3 middle, Quaternion rotation) = new RoadAhead(Road).At(shot.Ahead, 0);
            // The part of the shot's offset that points to the right of the road, which is its
            // side position even in a bend.
            float side = Vector3.Dot(shot.Transform.Position - middle, rotation.Rotate(Maths.Right));
            Assert.InRange(side, announced - lines.HalfWidth, announced + lines.HalfWidth);
            passed++;
        }
        // Proves that at least one shot came past the kart and was measured.
        Assert.True(passed > 0);
    }

    [Fact]
    public void An_attack_allocates_nothing_in_a_steady_frame()
    {
        Ride(Level);
        Round.Get<AbilityModule>()!.RemoveAbility(AbilityId.AbilityMachineGun);
        Touch();
        Meet();
        BossPhase phase = Bosses.Boss!.Phase;
        var attacks = new HashSet<string>();
        for (int i = 0; i < 25 * 60; i++)
        {
            if (i % 60 == 0)
                Kart.Hero.Heal(1000, false);
            Frames();
            // Add returns false for an attack that was already measured, so each kind is measured
            // once.
            if (phase.Current is not { Damage: > 0 } attack || !attacks.Add(attack.BossAbilityId))
                continue;
            // The start of an attack may still allocate; only the frames after it are held to
            // zero.
            Frames(10);
            Assert.Equal(0, Allocation.Least(() => Frames()));
        }
        Assert.True(attacks.Count >= 3);
    }

    [Fact]
    public void A_pause_fires_nothing_and_an_exit_leaves_nothing()
    {
        Ride(Level);
        Touch();
        Meet();
        UntilTrue(() => Bosses.Boss!.Trigger.IsTriggered);
        Live.Pause();
        // Five paused seconds have to leave the boss exactly here, with its engine silent.
        Vector3 place = Bosses.Boss!.Position;
        Seconds(5);
        Assert.Equal(place, Bosses.Boss.Position);
        Assert.True(Bosses.Boss.Markup.Engine.IsMuted);
        Live.Resume();
        Seconds(3);
        Assert.False(Bosses.Boss.Markup.Engine.IsMuted);
        Until(Round.Unload());
        // Gives anything that outlived the round time to run and throw.
        Seconds(1);
        Assert.Empty(Exceptions);
    }

    public override void Dispose()
    {
        // The observer goes before the base class tears down the rest, so no banner event reaches
        // a finished test.
        _observer.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Both conditions are needed, as the boss can exist before the kart has entered its sector.
    /// </summary>
    private void Meet() => UntilTrue(() => Bosses.Boss != null && Road.CurrentSector is { IsBoss: true });

    private void OnBanner(IncomingBossEvent e) => _banners.Add(e.Message);
}
