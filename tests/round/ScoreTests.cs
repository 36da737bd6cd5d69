/*
 * Checks what a ride earns: coins, gear, blueprints, league points, mission progress, experience
 * and healing. The tests start a ride, report events straight to its modules and compare the
 * result with the configuration, which some of them overwrite first to get round numbers. Rewards
 * are fetched by methods that also commit them, so a second call sees just what has come in since.
 * Profile, campaign and quests are global, while score, statistic and experience belong to the
 * ride.
 */
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Enemy;

namespace Tests.Round;

public class ScoreTests : RideTest
{
    private static ScoreModule Score => Round.Get<ScoreModule>()!;

    private static UserData User => Application.Instance!.GlobalContext.Get<ProfileModule>()!.User;

    [Theory]
    [InlineData("equipment")]
    [InlineData("designs")]
    public void Whole_intervals_are_paid_once_and_the_rest_is_kept(string reward)
    {
        Ride("level_01");
        bool isEquipment = reward == "equipment";
        int every = isEquipment ? Score.GetEquipmentEveryMeterCumulative() : Score.GetDesignEveryMeterCumulative();
        // Brings the total to exactly 2.4 intervals, whatever the profile held before.
        User.IncrementTotalRidePath(every * 2.4f - User.TotalRidePath);
        // The calls run from left to right: the first is paid for two whole intervals, the second
        // finds nothing new.
        Assert.Equal((2, 0), (Pay(), Pay()));
        User.IncrementTotalRidePath(every * 0.7f);
        // The 0.4 left over and the new 0.7 make 1.1 intervals, so one is paid. Had the rest been
        // dropped, 0.7 would bring nothing.
        Assert.Equal(1, Pay());

        // Commits what it counts, so each call changes the outcome of the next. Designs are picked
        // out because the same method returns other items as well.
        int Pay() => isEquipment
            ? Score.GetAndCommitRewardItemEquipment().Count
            : Score.GetAndCommitRewardItems().Where(item => item.Key.IsDesign()).Sum(item => item.Value);
    }

    [Fact]
    public void A_bonus_raises_the_coins()
    {
        Ride("level_01");
        Round.Get<SettingsModule>()!.Modifiers.AddCoins(0.5f, this);
        Score.AddCoins(100);
        Assert.Equal(150, Score.Coins);
    }

    [Fact]
    public void Coins_on_the_road_grow_with_the_campaign()
    {
        Ride("level_01");
        // The keys are copied to a list first, so that setting progress cannot disturb the loop
        // over them.
        foreach (string level in Global<CampaignModule>().Levels.Keys.Take(10).ToList())
            Global<CampaignModule>().SetProgress(level, true, 1, 1);
        CommonConfig.RoundConfig config = Round.GetCommonConfig().RoundCommon;
        Score.AddCoinsByBonusGrade(CollectableType.Coins03);
        // Each completed level adds the same share. With a multiplier of 0.1, ten levels would
        // double the coins; the product is then cut to a whole number.
        float profit = 1 + Global<CampaignModule>().CompletedLevelsCount * config.CoinsProfitLevelMultiplier;
        Assert.Equal((int)(config.CoinsAmount03 * profit), Score.Coins);
    }

    [Fact]
    public void The_further_the_campaign_the_sooner_gear_and_blueprints_come()
    {
        Ride("level_01");
        Global<CampaignModule>().SetProgress("level_01", true, 1, 1);
        CommonConfig.RoundConfig config = Round.GetCommonConfig().RoundCommon;
        (config.EquipmentEveryMeterCumulative, config.EquipmentProfitLevelSummation, config.EquipmentEveryMeterMin) = (3000, -30, 0);
        (config.DesignEveryMeterCumulative, config.DesignProfitLevelSummation, config.DesignEveryMeterMin) = (1000, -10, 0);
        // One completed level takes 30 off 3000 and 10 off 1000. The minimum of 0 keeps the lower
        // limit out of the result.
        Assert.Equal((2970, 990), (Score.GetEquipmentEveryMeterCumulative(), Score.GetDesignEveryMeterCumulative()));
    }

    [Fact]
    public void Each_kind_of_enemy_brings_its_own_league_points()
    {
        Ride("level_01");
        CommonConfig.LeagueConfig config = Round.GetCommonConfig().League;
        (config.LeaguePointsForEnemy, config.LeaguePointsForMiniBoss, config.LeaguePointsForBoss) = (1, 10, 100);
        Round.Config.DescriptionConfig.LeaguePointsModifier = 2;
        StatisticModule statistic = Round.Get<StatisticModule>()!;
        statistic.OnEnemyKill(EnemyType.EnemyVehicleLarge);
        statistic.OnBossKill(isMini: true);
        statistic.OnBossKill(isMini: true);
        statistic.OnBossKill(isMini: false);
        // One enemy, two mini bosses and one boss make 1 + 20 + 100 = 121, doubled by the level's
        // modifier. Unequal numbers of bosses reveal a mix-up: swapped, they would make 211.
        Assert.Equal(2 * 121, statistic.GetLeaguePoints());
    }

    [Fact]
    public void What_is_done_in_the_ride_counts_for_its_own_mission()
    {
        const string start = "daily_start_round";
        StartInLobby();
        QuestCategory daily = Global<QuestModule>().GetCategory(QuestCategoryId.Daily);
        // Added before the ride, because starting the ride is itself what this task counts.
        daily.AddTask(start);
        Ride("level_01");
        Assert.NotEqual(0, daily.GetTaskProgress(start));
        StatisticModule statistic = Round.Get<StatisticModule>()!;
        (QuestTaskType Type, int Progress, Action Act)[] missions =
        [
            (QuestTaskType.TaskRoundKillEnemy, 5, () => Kill(AbilityId.AbilityAura, 3)),
            (QuestTaskType.TaskRoundKillEnemyWithRocket, 2, () => Kill(AbilityId.AbilityRocket, 2)),
            (QuestTaskType.TaskRoundKillEnemyPusher, 2, () =>
                Array.ForEach([EnemyType.EnemyPusher, EnemyType.EnemyWet, EnemyType.EnemyPusher], statistic.OnEnemyKill)),
            (QuestTaskType.TaskRoundCreateEvoRocket, 1, () => Round.Get<AbilityModule>()!.AppendAbility(AbilityId.AbilityRocketEvolve)),
            (QuestTaskType.TaskRoundWinWithVehicle01, 1, () => Global<EquipmentModule>().SetCurrentVehicleId(VehicleId.Vehicle01)),
            (QuestTaskType.TaskRoundWinWithVehicle02, 0, () => { }),
            (QuestTaskType.TaskRoundHealAmount, 30, () => statistic.OnHeal(30)),
            (QuestTaskType.TaskRoundCollectHeal, 1, () => Collect(CollectableType.Health)),
            (QuestTaskType.TaskRoundCollectBomb, 2, () => Collect(CollectableType.Bomb, CollectableType.Bomb)),
            (QuestTaskType.TaskRoundCollectMagnet, 3, () =>
                Collect(CollectableType.Magnet, CollectableType.Magnet, CollectableType.Magnet)),
            (QuestTaskType.TaskRoundCollectCoins, 4, () =>
                Collect(CollectableType.Coins01, CollectableType.Coins01, CollectableType.Coins02, CollectableType.Coins03)),
        ];
        // Each task is added just before its own action, so earlier actions do not count for it
        // but later ones may. The first mission thus gets 3 kills with the aura and 2 with the
        // rocket, 5 in all. Coins count by pickup, not by worth, and the mission without an action
        // must stay at 0.
        foreach ((QuestTaskType type, _, Action act) in missions)
        {
            Category(type).AddTask(Mission(type).QuestId);
            act();
        }
        // Must come before the progress is read, as the missions are checked in their committed
        // state.
        Round.Get<RoundQuestsModule>()!.Commit(false);
        Assert.All(missions, mission => Assert.Equal(mission.Progress,
            Category(mission.Type).GetTaskProgress(Mission(mission.Type).QuestId)));

        void Kill(AbilityId weapon, int count)
        {
            for (int i = 0; i < count; i++)
                statistic.OnEnemyKill(weapon);
        }

        void Collect(params CollectableType[] pickups) => Array.ForEach(pickups, statistic.OnCollect);

        // Takes the first configured task of the type and throws if there is none, so each type
        // listed above needs one.
        static QuestTaskConfig Mission(QuestTaskType type) =>
            Round.GetQuestTaskConfigStorage().Data.Values.First(task => task.Type == type);

        static QuestCategory Category(QuestTaskType type) => Global<QuestModule>().GetCategory(Mission(type).Category);
    }

    [Fact]
    public void Collected_gear_is_paid_once()
    {
        Ride("level_01");
        Score.AddCollectable(CollectableType.ItemEquipment);
        Score.AddCollectable(CollectableType.ItemGem);
        Score.AddCollectable(CollectableType.ItemGem);
        Score.AddCollectable(CollectableType.ItemKeyEpic);
        // Less than one coin, which must be paid as 0 and not be rounded up.
        Score.AddCoins(0.9f);
        // Gear is fetched first and by its own method; it must not turn up again among the items
        // that follow.
        int gear = Score.GetAndCommitRewardItemEquipment().Count;
        Dictionary<InventoryItemId, int> items = Score.GetAndCommitRewardItems();
        Assert.Equal(1, gear);
        Assert.Equal((2, 1), (items[InventoryItemId.CurrencyGems], items[InventoryItemId.KeyEpic]));
        Assert.Equal(0, items[InventoryItemId.CurrencyCoins]);
        Assert.DoesNotContain(InventoryItemId.RandomEquipment, items.Keys);
        // Coins from the road are refused here; they are booked by grade through another method.
        Assert.Throws<ArgumentOutOfRangeException>(() => Score.AddCollectable(CollectableType.Coins01));
    }

    [Fact]
    public void Several_levels_at_once_are_one_choice_and_the_dead_learn_nothing()
    {
        Ride("level_01");
        Touch(frames: 30);
        var experience = Round.Get<ExperienceModule>()!;
        // Gathers several levels without choosing in between. The limit of 200 makes a ride that
        // never reaches level 4 fail instead of hang.
        for (int i = 0; i < 200 && experience.Level < 4; i++)
            experience.AddExperience(CollectableType.ExperienceEpic);
        Assert.True(experience.Level >= 4 && experience.IsPending);
        // One call settles the choice for all the levels gained.
        experience.Resolve();
        Assert.False(experience.IsPending);
        Kart.Hero.Kill();
        int gathered = experience.Experience;
        experience.AddExperience(CollectableType.ExperienceEpic);
        Assert.Equal(gathered, experience.Experience);
    }

    [Fact]
    public void Damage_and_kills_heal_as_the_gear_promises()
    {
        Ride("level_01");
        Touch(frames: 30);
        Driver.Spawning.Spawn("walker_desert", 30);
        // The enemy that was just spawned is expected at the end of the list.
        var enemy = (EnemyCharacterBehaviour)Round.Get<EnemyModule>()!.Enemies[^1];
        int half = Kart.Hero.HealthMax / 2;
        // Half of the health is taken first, so that the healing is not cut off at the maximum.
        Kart.Hero.ApplyDamage(half);
        Round.Get<SettingsModule>()!.Modifiers.AddVampirePerKill(0.05f, this);
        // Dividing by the enemy's health makes a hit of exactly that health give back 10, whatever
        // the enemy.
        Round.Get<SettingsModule>()!.Modifiers.AddVampireMultDamage(10f / enemy.Health, this);
        enemy.ApplyDamage(AbilityId.AbilityAura, enemy.Health);
        // One hit brings both kinds of healing: a twentieth of full health for the kill and 10 for
        // the damage. With a full health of 200 that is 200 - 100 + 10 + 10 = 120.
        Assert.Equal(Kart.Hero.HealthMax - half + Kart.Hero.HealthMax / 20 + 10, Kart.Hero.Health);
    }
}
