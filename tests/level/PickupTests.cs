/*
 * Checks pickups from being laid out to being paid: lanes, drawn experience gems, collection by
 * touch or magnet, and reuse of objects. Prepare sets the kart onto an empty straight road, and
 * pickups are spawned either on the kart, to be taken at once, or at Far, out of its reach. A
 * touched pickup first flies to the kart and is counted later, so many tests look at what happens
 * in between. Experience gems that go with their sector are kept in Road.Buffer, from which a
 * magnet can bring them back.
 */
using System.Numerics;
using Core.Client.UI;
using Engine;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Tests.Round;

namespace Tests.Level;

public class PickupTests : RideTest
{
    private const string Straight = "sector_desert_straight";

    private static SectorCollectables Pickups => Road.CurrentSector!.Collectables;

    /// <summary>
    /// A type that has not been collected yet has no entry and counts as 0.
    /// </summary>
    private static int Taken(CollectableType type) => Round.Get<StatisticModule>()!.Collects.GetValueOrDefault(type);

    [Fact]
    public void Pickups_of_one_place_take_lanes_of_their_own()
    {
        Prepare();
        // These four times count as one place. Three pickups take the three lanes, and the fourth
        // finds none free and is left out.
        foreach (float time in (float[])[0.31f, 0.32f, 0.33f, 0.34f])
            Pickups.ProcessSpawn(CollectableType.Health, time);
        Assert.Equal([0, 1, 2], Pickups.Positions.Select(place => place.line).Order());
        Assert.Equal(3, Pickups.Count);

        Pickups.ProcessSpawn(CollectableType.None, 0.5f); // a mistake in the data must not affect the others
        Pickups.ProcessSpawn(CollectableType.Coins01, 0.5f);
        // One call lays a whole row of coins, whose number depends on the type. Skipping the three
        // earlier places leaves the row, which must keep to a single lane.
        int row = Pickups.GetCollectableCount(CollectableType.Coins01);
        Assert.Equal(3 + row, Pickups.Count);
        Assert.Single(Pickups.Positions.Skip(3).Select(place => place.line).Distinct());
    }

    /// <summary>
    /// A chance of 1 must produce its gem in all twenty draws, and three zeros must produce none.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, CollectableType.None)]
    [InlineData(1, 0, 0, CollectableType.ExperienceCommon)]
    [InlineData(0, 0, 1, CollectableType.ExperienceEpic)]
    public void Chances_are_thresholds(float common, float rare, float epic, CollectableType expected)
    {
        Prepare();
        for (int i = 0; i < 20; i++)
            Pickups.SpawnExperience(Far(), null, [common, rare, epic]);
        Assert.Equal(expected == CollectableType.None ? 0 : 20, Pickups.CollectableExperiences.Count(gem => gem.Type == expected));
    }

    /// <summary>The pickup reaches the kart by itself, or its sector is removed this many frames after the kart has touched it.</summary>
    [Theory, InlineData(-1), InlineData(0), InlineData(5), InlineData(20)]
    public void What_the_kart_touches_counts_exactly_once(int frames)
    {
        Prepare();
        CollectableType[] types = [CollectableType.Coins01, CollectableType.ItemGem, CollectableType.ExperienceRare];
        foreach (CollectableType type in types)
            Pickups.SpawnCollectable(Kart.Transform.Position, type, null);
        // Two frames are enough for the kart to touch the pickups, but not for them to arrive.
        Frames(2);
        // The buffer may already hold gems, so only the increase is counted.
        int gems = Road.Buffer.SavedCollectables[CollectableType.ExperienceRare];
        if (frames >= 0)
        {
            Frames(frames);
            // Takes the pickups away while they may still be on their way; -1 skips this step.
            Road.CurrentSector!.RespawnCollectables();
        }
        Frames(90);
        Assert.Equal(1, Taken(CollectableType.Coins01));
        Assert.Equal(1, Taken(CollectableType.ItemGem));
        // A gem caught by the removal may end up either collected or in the buffer, so the two
        // together have to make one. Coins and items have no such second place and must be
        // collected.
        Assert.Equal(1, Taken(CollectableType.ExperienceRare) + Road.Buffer.SavedCollectables[CollectableType.ExperienceRare] - gems);
        Dictionary<InventoryItemId, int> rewards = Round.Get<ScoreModule>()!.GetAndCommitRewardItems();
        Assert.Equal((1, 1), (rewards[InventoryItemId.CurrencyCoins], rewards[InventoryItemId.CurrencyGems]));
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_magnet_brings_back_the_gems_left_behind()
    {
        Prepare();
        CommonConfig.RoundExperienceConfig worth = Round.GetCommonConfig().RoundExperience;
        worth.ExperienceProgression[0] = 1000; // a new level would stop the ride
        for (int i = 0; i < 25; i++)
            Pickups.SpawnCollectable(Far(), CollectableType.ExperienceCommon, null);
        Frames(30);
        // Removing the gems uncollected puts them into the buffer, from which the magnet takes
        // them.
        Road.CurrentSector!.RespawnCollectables();
        Pickups.SpawnCollectable(Kart.Transform.Position, CollectableType.Magnet, null);
        Seconds(3);
        AbilityBonusMagnetConfig magnet = Round.GetAbilityConfigStorage().GetMagnetConfig(0);
        // The magnet adds gems of its own. With a bonus of 5 common and 2 rare ones, worth 1 and
        // 10, the sum would be 30 * 1 + 2 * 10 = 50.
        Assert.Equal((25 + magnet.BonusCommon) * worth.ExperienceForCommonItem + magnet.BonusRare * worth.ExperienceForRareItem,
            Round.Get<ExperienceModule>()!.Experience);
    }

    [Fact]
    public void A_bomb_kills_whoever_is_near()
    {
        Prepare();
        Driver.Spawning.Spawn("walker_desert", 30);
        Pickups.SpawnCollectable(Kart.Transform.Position, CollectableType.Bomb, null);
        Seconds(1);
        // Single also demands that the dead enemy is still listed and that no other one has
        // appeared.
        Assert.True(Round.Get<EnemyModule>()!.Enemies.Single().IsDead);
    }

    [Fact]
    public void A_card_draws_what_lies_farther_away()
    {
        Prepare();
        // At 1.3 times the radius the gem is out of normal reach, yet near enough for the wider
        // reach that the ability gives.
        Vector3 aside = Kart.Transform.Right * (Kart.KartSettings.InteractionRadius * 1.3f);
        Pickups.SpawnCollectable(Kart.Transform.Position + aside, CollectableType.ItemGem, null);
        Seconds(1);
        Assert.Equal(0, Taken(CollectableType.ItemGem));
        Round.Get<AbilityModule>()!.AppendAbility(AbilityId.AbilityPassiveMagnet);
        Seconds(1);
        Assert.Equal(1, Taken(CollectableType.ItemGem));
    }

    [Fact]
    public void What_still_flies_to_the_kart_at_the_end_is_paid()
    {
        Prepare();
        Pickups.SpawnCollectable(Kart.Transform.Position, CollectableType.ItemKeyEpic, null);
        // The key has been touched but has not arrived when the ride is paused. ProcessResults
        // therefore has to count it before the result window opens.
        Frames(2);
        Live.Pause();
        Live.ProcessResults();
        UntilTrue(() => Round.Get<UIModule>()!.IsWindowOpened<RoundResultWindow>());
        Assert.Equal(1, Taken(CollectableType.ItemKeyEpic));
        // Gives a flight that is still running time to end, which must not throw after the
        // results.
        Frames(90);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void What_a_boss_drops_lands_even_when_the_boss_is_gone()
    {
        Prepare();
        // A bare object stands in for the boss; the spawner needs only its transform as the
        // starting point.
        SceneObject boss = new("boss") { Transform = { Position = Kart.Transform.Position + Kart.Transform.Forward * 3 } };
        Pickups.SpawnCollectable(Kart.Transform.Position, CollectableType.ItemKeyEpic, boss.Transform);
        // After six frames the key is still in the air, so destroying the boss now takes away the
        // transform while the drop is under way.
        Frames(6);
        Assert.Equal(0, Taken(CollectableType.ItemKeyEpic));
        boss.Destroy();
        Frames(90);
        Assert.Equal(1, Taken(CollectableType.ItemKeyEpic));
    }

    [Fact]
    public void A_place_used_again_makes_nothing_new()
    {
        Prepare();
        // The first round may create objects. The count is taken after it, so the three later
        // rounds have to manage with those given back by Despawn.
        Lay();
        int objects = SceneObject.Count;
        for (int i = 0; i < 3; i++)
            Lay();
        Assert.Equal(objects, SceneObject.Count);

        static void Lay()
        {
            for (int i = 0; i < 40; i++)
                Pickups.SpawnCollectable(Far(), CollectableType.Coins01, null);
            Pickups.Despawn();
            Assert.Equal(0, Pickups.Count);
        }
    }

    /// <summary>
    /// 100 m ahead is beyond the kart's reach, so pickups stay there untouched.
    /// </summary>
    private static Vector3 Far() => Road.GetNextPositionOffset(100, true);

    /// <summary>Puts the kart onto a road with nothing on it.</summary>
    private void Prepare()
    {
        Ride((Straight, ""), (Straight, ""));
        Tap();
        Frames(10);
    }
}
