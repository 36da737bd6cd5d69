/*
 * Checks what the end of a ride shows, pays and saves. Some tests open the result window through
 * Show with rewards of their own choice, others end a real ride by victory, death, leaving or
 * quitting. Rewards are compared in the inventory or profile after the ride was left or the game
 * restarted, because an open window has not handed them over yet. The last tests cover the advice
 * given after a defeat, one of them by calling the rule directly without a ride.
 */
using Engine;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.Round.Enemy;
using Game.Client.Round.Level;
using Game.Client.Tutorial;
using Game.Client.UI;

namespace Tests.Round.UI;

public class ResultTests : ScreenTest
{
    private static InventoryModule Inventory => Global<InventoryModule>();

    [Fact]
    public void A_ride_is_paid_once_when_the_player_leaves()
    {
        Ride("level_01");
        int gear = Inventory.EquipmentCount;
        // So many kinds of blueprints share a card.
        Dictionary<InventoryItemId, int> items = InventoryGroups.Designs.ToDictionary(id => id, _ => 1);
        items.Add(InventoryItemId.KeyEpic, 2);
        int designs = CountDesigns();
        Show(items, equipment: 5);
        // The window already shows the keys, but the inventory gets them only when the player
        // leaves.
        Assert.Equal(0, Inventory.GetItem(InventoryItemId.KeyEpic));
        Assert.Contains("VICTORY!", Read<RoundResultWindow>());
        List<AudioSource> sounds = [];
        Global<AudioModule>().Audio.Object.GetInChildren(sounds);
        Assert.Contains(sounds, sound => sound.Clip?.Name == "round_level_win");
        // The second press comes while the first is still taking effect; the exact counts below
        // would be too high if it paid again.
        Press<RoundResultWindow>("continue");
        Press<RoundResultWindow>("continue");
        Until(Wait.Until(() => Application.Instance!.LocalContext is not RoundContext));
        Seconds(3);
        Assert.Equal(2, Inventory.GetItem(InventoryItemId.KeyEpic));
        Assert.Equal(designs + InventoryGroups.Designs.Count, CountDesigns());
        Assert.Equal(gear + 5, Inventory.EquipmentCount);
        Assert.Empty(Exceptions);

        // RandomDesign is added to the concrete kinds, so the total doesn't depend on which of
        // these ids holds a design.
        static int CountDesigns() => InventoryGroups.Designs.Append(InventoryItemId.RandomDesign).Sum(Inventory.GetItem);
    }

    /// <summary>A ride that isn't driven to its end brings progress on missions, but no rewards.</summary>
    [Theory]
    [InlineData("won", true, true)]
    [InlineData("won and closed", true, true)]
    [InlineData("lost", false, true)]
    [InlineData("wrecked and closed", false, true)]
    [InlineData("declined and closed", false, true)]
    [InlineData("left", false, false)]
    [InlineData("quit", false, false)]
    public void However_a_ride_ends_it_counts_once(string end, bool isCompleted, bool isPaid)
    {
        // The first task counts during the ride, whatever its end. The other two also need a
        // victory, with the ability at its highest level.
        const string collect = "daily_collect_magnet", win = "weekly_win_with_max_rocket", master = "season_win_with_evo_lightning";
        Ride("level_01");
        Global<QuestModule>().GetCategory(QuestCategoryId.Daily).AddTask(collect);
        Global<QuestModule>().GetCategory(QuestCategoryId.Weakly).AddTask(win);
        Global<QuestModule>().GetCategory(QuestCategoryId.Season).AddTask(master);
        AbilityModule abilities = Round.Get<AbilityModule>()!;
        // The inclusive bound makes one call more than GetMaxLevel returns, for example six for a
        // result of 5.
        for (int level = 0; level <= abilities.GetMaxLevel(AbilityId.AbilityRocket); level++)
            abilities.AppendAbility(AbilityId.AbilityRocket);
        for (int level = 0; level <= abilities.GetMaxLevel(AbilityId.AbilityLightningEvolve); level++)
            abilities.AppendAbility(AbilityId.AbilityLightningEvolve);
        StatisticModule statistic = Round.Get<StatisticModule>()!;
        statistic.OnCollect(CollectableType.Magnet);
        statistic.OnBossKill(isMini: false);
        // The kart has to cover some distance, or a paid ride and an unpaid one would both leave
        // TotalRidePath near 0.
        Touch(frames: 120);
        Release();
        if (isCompleted)
        {
            Live.Victory();
            Press<RoundInterfaceWidget>("pause");
            Assert.False(UI.IsWindowOpened<RoundPauseWindow>(), "nothing is left to pause");
        }
        if (end is "lost" or "declined and closed")
            Live.ProcessResults();
        if (end == "wrecked and closed")
            Kart.Hero.Kill();
        if (end is "won" or "lost")
        {
            Seconds(8);
            // For "lost" this is the second call, and the progress of exactly 1 below shows that
            // it counts nothing twice.
            Live.ProcessResults();
            Assert.Equal(end == "lost", Global<TutorialModule>().IsTriggerDefeat);
            Press<RoundResultWindow>("continue");
        }
        // Read now, since the round and its modules are gone after leaving.
        float path = Round.Get<ScoreModule>()!.Path;
        if (end is "won" or "lost" or "left")
            Leave();
        // The restart makes the checks read what outlasts the game. The cases with "closed" and
        // "quit" come here straight from the ride, without leaving it first.
        QuitGame();
        StartGame();
        UntilTrue(() => Game.LocalContext is LobbyContext { IsLoaded: true });

        ProfileModule profile = Global<ProfileModule>();
        Assert.Equal(isCompleted, profile.Campaign.IsLevelCompleted("level_01"));
        Assert.Equal(1, profile.Quests[QuestCategoryId.Daily].TasksProgress[collect]);
        // A task without progress may have no entry, so its default of 0 is taken. The daily task
        // is expected in each case and is read directly.
        Assert.Equal(isCompleted ? 1 : 0, profile.Quests[QuestCategoryId.Weakly].TasksProgress.GetValueOrDefault(win));
        Assert.Equal(isCompleted ? 1 : 0, profile.Quests[QuestCategoryId.Season].TasksProgress.GetValueOrDefault(master));
        Assert.Equal(isPaid ? path : 0, profile.User.TotalRidePath, tolerance: 3f);
        Assert.Equal((isPaid, isPaid), (profile.League.Points > 0, Inventory.GetItem(InventoryItemId.CurrencyExperience) > 0));
    }

    [Fact]
    public void What_the_player_has_not_taken_yet_is_owed()
    {
        Ride("level_01");
        Show(new() { [InventoryItemId.KeyEpic] = 2 }, equipment: 1);
        // Counted while the window is open: its piece isn't in the inventory yet, so the restart
        // has to add exactly one.
        int gear = Inventory.EquipmentCount;
        QuitGame();
        StartGame();
        UntilTrue(() => Game.LocalContext is LobbyContext { IsLoaded: true });
        Assert.Equal(2, Inventory.GetItem(InventoryItemId.KeyEpic));
        Assert.Equal(gear + 1, Inventory.EquipmentCount);
    }

    /// <summary>The numbers of design kinds, other items and pieces of equipment, and the amounts on the visible cards.</summary>
    [Theory]
    [InlineData(3, 5, 0, "x1 x2 x3 x1 x1 x1 x1 x1")]
    [InlineData(3, 5, 1, "x1 x1 x1 x1 x1 Lvl 1 x6")]
    [InlineData(0, 5, 4, "x1 x1 x1 x1 x1 Lvl 1 Lvl 1 Lvl 1")]
    [InlineData(3, 2, 9, "x1 x1 Lvl 1 Lvl 1 Lvl 1 Lvl 1 Lvl 1 Lvl 1")]
    [InlineData(6, 2, 6, "x1 x1 Lvl 1 Lvl 1 Lvl 1 Lvl 1 x21 x2")]
    [InlineData(0, 0, 0, "")]
    public void There_is_room_for_eight_cards(int designs, int others, int equipment, string cards)
    {
        Ride("level_01");
        InventoryItemId[] other =
        [
            InventoryItemId.CurrencyCoins, InventoryItemId.CurrencyExperience, InventoryItemId.CurrencyGems,
            InventoryItemId.KeyCommon, InventoryItemId.KeyEpic,
        ];
        Dictionary<InventoryItemId, int> items = [];
        // Kind i gets i + 1 pieces, so the amounts tell how cards were joined: three kinds give x1
        // x2 x3 on their own cards but x6 on a shared one, and six kinds give x21.
        for (int i = 0; i < designs; i++)
            items.Add(InventoryGroups.Designs[i], i + 1);
        foreach (InventoryItemId id in other.Take(others))
            items.Add(id, 1);
        Show(items, equipment);
        // Amounts start with "x" and equipment with "Lvl"; titles and buttons are left out. The
        // order of the cards is part of the check.
        IEnumerable<string> shown = Read<RoundResultWindow>()
            .Where(text => text.StartsWith('x') || text.StartsWith("Lvl", StringComparison.Ordinal));
        Assert.Equal(cards, string.Join(' ', shown));
        Press<RoundResultWindow>("continue");
        // Leaving has to work in each case, also with no reward at all.
        UntilTrue(() => Application.Instance!.LocalContext is LobbyContext);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(101, false)]
    [InlineData(5000, false)]
    public void A_defeat_tells_of_a_record_only_when_it_looks_like_one(float best, bool isRecord)
    {
        StartInLobby();
        CampaignModule campaign = Global<CampaignModule>();
        // Stores the best distance before the ride. The ride ends a little beyond 105, so it beats
        // 101 by value, but both read "0.1 km" and no record is announced. Against 0 it is a
        // record, and against 5000 the old best is shown.
        campaign.SetProgress("level_01", false, best, 1);
        // A talisman that is owned but not put on makes the advice about the empty slot the
        // expected one.
        Inventory.AddEquipment(Inventory.CreateEquipment("equipment_talisman_dice"), Source.Cheats);
        Ride("level_01");
        // This counter isn't reset for the ride, so only its growth is compared with the score.
        int ridden = Global<TutorialModule>().RoundTraveledPath;
        Touch();
        ScoreModule score = Round.Get<ScoreModule>()!;
        UntilTrue(() => score.Path > 105);
        Release();
        Assert.InRange(Global<TutorialModule>().RoundTraveledPath - ridden, 50, score.Path);
        Assert.Contains("0.1 km", Read<RoundInterfaceWidget>());
        Round.Get<EnemyModule>()!.IncrementKillScore();
        // Read after the added kill, so the window has to show the number that includes it.
        int kills = score.Kills;
        Show([], 0, isVictory: false);
        string[] texts = Read<RoundResultWindow>();
        Assert.Equal(isRecord, texts.Contains("NEW RECORD"));
        Assert.Equal(best == 5000, texts.Contains("Best: 5.0 km"));
        foreach (string text in (string[])["0.1 km", "WRECKED!", $"{kills}", Translate("[level_01]"), Translate("[round_advice_slot]")])
            Assert.Contains(text, texts);
        LocalProfile.CampaignItem progress = campaign.GetProgress("level_01");
        // The defeat keeps the distance but must not mark the level as completed.
        Assert.Equal((true, false), (progress.MaxDistance > 105, progress.IsCompleted));
    }

    /// <summary>The horde has done nearly all the damage, but not the last.</summary>
    [Theory]
    [InlineData("", DamageSource.Enemy, "[round_advice_enemy]")]
    [InlineData("", DamageSource.Mine, "[round_advice_enemy]")]
    [InlineData("", DamageSource.Boss, "[round_advice_boss]")]
    [InlineData("boss_buggy", DamageSource.Mine, "[round_advice_boss]")]
    public void Whoever_is_beaten_by_a_boss_is_told_to_beware_of_it(string boss, DamageSource last, string advice)
    {
        Ride(("sector_desert_straight", boss), ("sector_desert_straight", ""));
        Touch();
        // Leaves one point of health, so nearly all damage comes from the horde and only the last
        // hit differs. The same mine is blamed on the boss when the sector has one, and on the
        // horde when it has none.
        Kart.Hero.ApplyDamage(Kart.Hero.Health - 1, DamageSource.Enemy);
        Kart.Hero.ApplyDamage(1000, last);
        Seconds(3);
        Live.ProcessResults(); // without a repair
        Seconds(8);
        Assert.Contains(Translate(advice), Read<RoundResultWindow>());
    }

    [Theory]
    [InlineData(true, true, true, "[round_advice_slot]")]
    [InlineData(false, true, true, "[round_advice_better]")]
    [InlineData(false, false, true, "[round_advice_boss]")]
    [InlineData(false, false, false, "[round_advice_obstacle]")]
    public void What_the_player_owns_already_helps_him_most(bool hasEmptySlot, bool hasBetterPart, bool isBossToBlame, string advice)
    {
        // Obstacles did the most damage with 9, yet they decide only the last row. The rows switch
        // off one flag after another and so fix the order: empty slot, better part, boss, then
        // damage.
        Dictionary<DamageSource, int> taken = new() { [DamageSource.Enemy] = 5, [DamageSource.Obstacle] = 9, [DamageSource.Mine] = 2 };
        Assert.Equal(advice, RoundAdvice.GetKey(hasEmptySlot, hasBetterPart, isBossToBlame, taken));
    }

    /// <summary>
    /// Opens the result window directly, without ending the ride, and gives it five seconds to show
    /// its cards. The equipment is only created here, not added to the inventory, so tests can
    /// count what the window hands over.
    /// </summary>
    private void Show(Dictionary<InventoryItemId, int> items, int equipment, bool isVictory = true)
    {
        List<EquipmentItem> gear = [.. Enumerable.Range(0, equipment).Select(_ => Inventory.CreateRandomEquipment())];
        UI.Show<RoundResultWindow>(new RoundResultWindowArgs(isVictory, gear, items));
        Seconds(5);
    }
}
