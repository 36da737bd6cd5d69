/*
 * Plays random sessions on a moving clock and checks after each action that the inventory agrees
 * with an independent ledger. Begin starts the game and fills the ledger from the profile, Play
 * does one deed, OnItems books each announced change, and CheckState compares the two. Finish ends
 * the session normally, with the state of a killed program, or with the save of another device.
 * Across restarts, the amount of Token must equal the number of rewards the profile has recorded.
 */
using Core;
using Engine;
using Game.Client;
using Game.Client.Tutorial;
using Newtonsoft.Json.Linq;

namespace Tests.Profile;

/// <summary>
/// Plays several months at random: rides, merges, purchases and rewards, with restarts, crashes, a second device and changes of
/// the clock.
/// </summary>
public class LifeTests : EconomyTest
{
    // Only rewards that the profile records contain this item, so its amount can be checked at any time.
    private const InventoryItemId Token = InventoryItemId.CurrencyEvolution;

    /// <summary>
    /// The expected amount of each item in the running session: the profile's amounts at the start
    /// plus all changes announced since.
    /// </summary>
    private readonly Dictionary<InventoryItemId, int> _ledger = [];
    /// <summary>
    /// How often each deed was done, by the names in Deeds. The name "nothing" is counted too but
    /// not checked.
    /// </summary>
    private readonly Dictionary<string, int> _done = [];
    /// <summary>
    /// A readable save put aside by Finish, to come back later as the progress of a second device;
    /// null when none is waiting.
    /// </summary>
    private string? _otherDevice;
    /// <summary>
    /// Set when the cloud holds the other device's save, and used up by the next Begin.
    /// </summary>
    private bool _isOtherAhead;

    [Theory]
    [InlineData(1, 30)]
    public void Nothing_is_lost_and_nothing_doubled(int seed, int days)
    {
        Chance.Seed(seed);
        // Summer time makes some days longer or shorter, which tests the day ends. The carnival
        // opens after level 1 and lasts two thirds of the run: for 30 days, 1,728,000 seconds or
        // 20 days.
        Clock.Zone = QuestTests.ZoneWithSummerTime;
        (Common.Carnival.AvailableAfterCompletedLevel, Common.Carnival.LifeTime) = (1, days * 86400 * 2 / 3);
        using var observer = new EventObserver<InventoryItemsUpdatedEvent>(OnItems);
        DateTime end = Clock.UtcNow.AddDays(days);
        while (Clock.UtcNow < end)
        {
            Begin();
            SavedState? killed = null;
            // About one session in four is killed, at one of its first 60 frames. The frame count
            // starts at 0, so -1 is never reached.
            int killAt = Chance.Range(0, 4) == 0 ? Chance.Range(0, 60) : -1, frames = 0;
            for (int i = Chance.Range(3, 15); i > 0 && killed == null; i--)
            {
                Act();
                CheckState();
            }
            // Rewards still open are closed with Frame as well, so the kill may fall in the middle
            // of a payment. If killAt isn't reached by then, the session ends normally.
            Game.Lobby.Close(Frame);
            CheckState();
            Finish(killed);
            Clock.Shift(TimeSpan.FromHours(Chance.Range(1, 20)));

            void Frame()
            {
                // The copy is taken before the frame runs, and the session plays on until its
                // current action ends. What it does after the copy is dropped in Finish.
                if (frames++ == killAt)
                    killed = Keep();
                Frames();
                // Writes are flushed only now and then, so a killed state may lack the latest
                // ones.
                if (Chance.Range(0, 4) == 0)
                    Files.Flush();
            }

            void Act()
            {
                string name = Play(Frame);
                _done[name] = _done.GetValueOrDefault(name) + 1;
                for (int i = Chance.Range(1, 5); i > 0; i--)
                    Frame();
                // Mostly a few minutes pass, but one time in ten up to about five and a half
                // hours, enough to cross the end of a day in mid-session.
                Pass(Chance.Range(0, 10) == 0 ? Chance.Range(0, 20_000) : Chance.Range(0, 300));
            }
        }
        // Makes sure that every kind of action happened.
        Assert.All(Deeds, deed => Assert.True(_done.GetValueOrDefault(deed) >= 2, $"{deed}: {_done.GetValueOrDefault(deed)}"));
    }

    /// <summary>
    /// The order matters: Play draws from the first 13 names only, and Finish records the last two.
    /// A new deed for Play belongs before "killed", with the limit in Play raised to match.
    /// </summary>
    private static readonly string[] Deeds =
    [
        "ride", "round reward", "patrol", "rewind", "shop", "chest", "merge", "level up", "talent",
        "quests", "season", "present", "carnival", "killed", "other device",
    ];

    private void Begin()
    {
        // The cloud must be reachable while the other device is ahead: changes on both sides would look like a doubled reward.
        Cloud.IsReachable = _isOtherAhead || Chance.Range(0, 8) != 0;
        _isOtherAhead = false;
        // The lobby isn't ready until the ledger is filled and checked, so no reward can change
        // the amounts in between.
        Start(new TestLobby { IsReady = false, Extra = Token });
        // The ledger is filled only after Start. Owed rewards paid while starting are then part of
        // its opening amounts and aren't booked twice.
        _ledger.Clear();
        foreach (var (id, count) in Game.Profile.Inventory.Items)
            _ledger.Add(id, count);
        CheckState();
        // A reward that was lost leaves fewer tokens than records, and one paid twice leaves more.
        // The profile holds both numbers, so they go back together when an older save takes over.
        Assert.Equal(GetTraces(), Game.Inventory.GetItem(Token));
        Game.Lobby.IsReady = true;
    }

    private void Finish(SavedState? killed)
    {
        string profile = Game.Profile.GetReadableSaveData();
        // Only switch devices when no reward is still owed on this one.
        bool isSettled = Game.Lobby.Open.Count == 0;
        // The game ends before any files are swapped. A quit after Use(killed) would write the
        // finished session over the killed one.
        Until(Game.Quit());
        if (killed != null)
        {
            Use(killed);
            _done["killed"] = _done.GetValueOrDefault("killed") + 1;
        }
        else if (isSettled && _otherDevice != null && Chance.Range(0, 3) == 0)
        {
            // The other device's save continues from an earlier day and has been saved more often.
            JObject other = JObject.Parse(_otherDevice);
            // The higher save counter makes this older progress win over the newer save of this
            // device.
            other["user"]!["save_counter"] = Game.Profile.GetSaveCounter() + 500;
            Cloud.Values["profile"] = other.ToString();
            _done["other device"] = _done.GetValueOrDefault("other device") + 1;
            // The save is used once; a later session may put another aside.
            _otherDevice = null;
            _isOtherAhead = true;
        }
        else if (isSettled && Chance.Range(0, 3) == 0)
        {
            _otherDevice = profile;
        }
        // The loop moves the clock on by at least an hour afterwards, so together the time between
        // two sessions may still run backwards.
        if (Chance.Range(0, 10) == 0)
            Clock.Shift(-TimeSpan.FromHours(Chance.Range(1, 12)));
    }

    /// <summary>Does a random thing that is possible now, and returns its name.</summary>
    private string Play(Action frame)
    {
        EconomyGame game = Game;
        // The guards are part of the deed: where one calls Pay, the price is already gone when its
        // case is entered. Cases of the same name are tried from top to bottom, and if no guard
        // holds, only the music setting is changed.
        switch (Deeds[Chance.Range(0, 13)])
        {
            case "ride" when Pay(InventoryItemId.CurrencyEnergy, Common.Economy.EnergyRoundPrice, Source.Play):
                Ride(frame);
                return "ride";
            case "round reward"
                when Storage<RewardsConfigStorage>().RoundRewards.FirstOrDefault(game.Campaign.CanClaimReward) is { } reward:
                game.Campaign.ClaimReward(reward);
                game.Lobby.Close(frame);
                return "round reward";
            case "patrol" when game.Patrol.CanClaim():
                game.Patrol.Claim();
                game.Lobby.Close(frame);
                return "patrol";
            case "rewind" when Pay(InventoryItemId.CurrencyEnergy, Common.Patrol.RewindEnergyPrice, Source.Patrol):
                // The profile doesn't record this reward.
                game.Lobby.Extra = null;
                game.Patrol.Rewind();
                // The token is put back before the lobby closes, as the reward was already shown
                // without it and later ones need it again.
                game.Lobby.Extra = Token;
                game.Lobby.Close(frame);
                return "rewind";
            case "shop":
                ShopSectionId[] sections = [ShopSectionId.Gems, ShopSectionId.Coins, ShopSectionId.Progress, ShopSectionId.Special];
                List<ShopConfig> offers = game.Shop.GetItems(sections[Chance.Range(0, sections.Length)]);
                if (offers.Count == 0)
                    break;
                game.Shop.Purchase(offers[Chance.Range(0, offers.Count)], game.Hangar);
                game.Lobby.Close(frame);
                return "shop";
            // Find stops at the first chest that passes, so at most one is paid for. Stock is
            // tested first and ad chests skip Pay, so nothing is paid for a chest that can't be
            // had. ProcessComplete then delivers without going through a purchase.
            case "chest" when game.Shop.GetChestItems().Find(chest =>
                !game.Shop.IsOutOfStock(chest) && (chest.IsAds || Pay(chest.PriceType, chest.Price, Source.Chest))) is { } chest:
                game.Shop.ProcessComplete(chest, game.Hangar);
                game.Lobby.Close(frame);
                return "chest";
            case "merge" when game.Equipment.HasAnyMerge():
                // HasAnyMerge and MergeAll must agree: if a merge was promised, at least one has
                // to come out.
                Assert.NotEmpty(game.Equipment.MergeAll());
                return "merge";
            case "level up":
                // The list is completed before anything is fitted. A lazy query would compare
                // later items with slots that the loop has just changed.
                EquipmentItem[] better = [.. game.Inventory.EquipmentItems
                    .Where(item => game.Equipment.IsEquipmentBetter(game.Equipment.GetEquipmentTypeId(item.EquipmentId), item))];
                foreach (EquipmentItem item in better)
                    game.Equipment.GearOnEquipment(item);
                if (game.Equipment.GetAllEquipments().Values.FirstOrDefault(game.Equipment.CanLevelUp) is not { } fitted)
                    break;
                game.Equipment.LevelUp(fitted, Chance.Range(0, 2) == 0);
                return "level up";
            case "talent" when game.Talents.CanLeanAnyTalents():
                // If a talent is said to be available, its price must be affordable. The number of
                // talents learned so far selects the price of the next one.
                Assert.True(Pay(TalentsModule.PriceType, game.Talents.GetPrice(game.Talents.LearnedTalents), Source.Talents));
                game.Talents.LearnNextTalent();
                return "talent";
            case "quests":
                return DoQuests(frame) ? "quests" : "nothing";
            // A row counts if either of its two rewards is open. When both are, the one marked
            // true is claimed first and the other waits for a later visit.
            case "season" when game.Season.Config!.Items.FirstOrDefault(row =>
                game.Season.CanClaim(row, false) || game.Season.CanClaim(row, true)) is { } row:
                game.Season.Claim(row, game.Season.CanClaim(row, true));
                game.Lobby.Close(frame);
                return "season";
            // Reached only when no row of the season has anything left to claim.
            case "season" when game.Season.CanClaimConverter():
                game.Season.ClaimConverter();
                game.Lobby.Close(frame);
                return "season";
            case "present" when game.Daily.IsCalendarAvailable():
                // Days count from 1 and the calendar shows seven, so day 9 is the entry at index
                // 1.
                DailyRewardCalendarConfig today = game.Daily.GetCalendar(game.Daily.CurrentDay, 7)[(game.Daily.CurrentDay - 1) % 7];
                game.Daily.CollectCalendar(today, Chance.Range(0, 2) == 0);
                // A few frames let the collection get on before the lobby is closed.
                for (int i = 0; i < 8; i++)
                    frame();
                game.Lobby.Close(frame);
                return "present";
            // The chests get their turn only on visits when the calendar has nothing to give.
            case "present" when game.Daily.GetShownChests()!.Rewards
                .FirstOrDefault(chest => game.Daily.IsChestAvailable(chest.Day)) is { } chest:
                game.Daily.CollectChest(chest);
                game.Lobby.Close(frame);
                return "present";
            case "carnival" when game.Carnival.IsActive && game.Carnival.Rewards.FirstOrDefault(chest =>
                game.Carnival.IsChestAvailable(chest.Points) && !game.Carnival.IsChestCollected(chest.Points)) is { } chest:
                game.Carnival.CollectChest(chest);
                game.Lobby.Close(frame);
                return "carnival";
        }
        // Also reached by the cases that break off, when a shop section is empty or no fitted
        // piece can be levelled up.
        game.Profile.Settings.ToggleMusic();
        return "nothing";
    }

    /// <summary>
    /// Plays a ride of 100 seconds in five steps and reports it to each module that follows rides.
    /// The caller has already paid the energy.
    /// </summary>
    private void Ride(Action frame)
    {
        // Read once at the start, so attempt and progress go to the same level even if a win moves
        // the campaign on.
        string level = Game.Campaign.CurrentLevelId;
        Game.Tutorial.CommitRound();
        Game.Campaign.IncrementAttempts(level);
        int path = Chance.Range(50, 2500);
        for (int second = 1; second < 6; second++)
        {
            Game.Tutorial.SetCurrentRideTime(second * 20);
            // The path grows in fifths and ends at exactly its full length: a path of 1000 is
            // reported as 200, 400, 600, 800 and 1000.
            Game.Tutorial.SetCurrentRidePath(path * second / 5);
            Pass(20);
            frame();
        }
        bool isWon = Chance.Range(0, 3) == 0;
        Game.Campaign.SetProgress(level, isWon, path, 100);
        Game.Profile.User.IncrementTotalRidePath(path);
        Game.Tutorial.SetDefeatTrigger(!isWon);
        Game.Tutorial.CommitRound();
        // Relies on the order of the enum: all types from TaskRoundStartRound on are fed as round
        // tasks.
        foreach (QuestTaskType type in Enum.GetValues<QuestTaskType>().Where(type => type >= QuestTaskType.TaskRoundStartRound))
            Game.Quests.AddProgress(type, Chance.Range(0, 30));
        Game.League.AddPlayerPoints(Chance.Range(0, 60));
        // Whole division makes short rides poor: a path of 50 gives 10 coins, 5 experience and
        // zero of the rest, while 2499 gives 499 coins, 249 experience, 4 designs and 3 pieces of
        // equipment.
        Game.Lobby.ShowRewards(Source.RoundResult, [], new Dictionary<InventoryItemId, int>
        {
            [InventoryItemId.CurrencyCoins] = path / 5, [InventoryItemId.CurrencyExperience] = path / 10,
            [InventoryItemId.RandomDesign] = path / 500, [InventoryItemId.RandomEquipment] = path / 700,
        });
        Game.Lobby.Close(frame);
    }

    /// <summary>
    /// Claims finished quests if there are any and returns true only then. Otherwise it may change
    /// a task or start a new round, which gives no reward and so doesn't count as the deed.
    /// </summary>
    private bool DoQuests(Action frame)
    {
        QuestCategoryId[] lists =
            [QuestCategoryId.Daily, QuestCategoryId.Weakly, .. CarnivalModule.Categories.Where(Game.Carnival.IsCategoryActive)];
        // Shuffled so that a busy daily list doesn't keep the other categories from being claimed.
        Chance.Play.Shuffle(lists);
        // If no category has anything to claim, this falls back to Daily, and the change or reset
        // below is then done on the daily list.
        QuestCategoryId busy = lists.FirstOrDefault(id => Game.Quests.IsAnyNotification(id, false) > 0, QuestCategoryId.Daily);
        QuestCategory category = Game.Quests.GetCategory(busy);
        if (category.IsAnyNotification(false) > 0)
        {
            category.ClaimAll(1);
            Game.Lobby.Close(frame);
            return true;
        }
        // A task is swapped one time in three at most. A reset needs all tasks claimed and a
        // further round left for the day.
        if (category.Tasks.FirstOrDefault(category.CanChangeTask) is { } dull && Chance.Range(0, 3) == 0)
            category.ChangeTask(dull);
        else if (category.TasksRoundIndex + 1 < category.RoundMax && category.Tasks.All(category.IsTaskClaimed))
            category.ResetQuests(false);
        return false;
    }

    /// <summary>
    /// Takes the price and returns true only if the player has enough; an exact match is enough.
    /// Without this test the inventory would cut the payment off at what is there, and the ledger
    /// would no longer agree.
    /// </summary>
    private bool Pay(InventoryItemId id, int price, Source source)
    {
        if (Game.Inventory.GetItem(id) < price)
            return false;
        Game.Inventory.AddItem(id, -price, source);
        return true;
    }

    /// <summary>
    /// Books the announced change, not the resulting amount, so a change that was made without an
    /// event, or announced wrongly, shows up in CheckState.
    /// </summary>
    private void OnItems(InventoryItemsUpdatedEvent e) => _ledger[e.ItemId] = _ledger.GetValueOrDefault(e.ItemId) + e.Count;

    private void CheckState()
    {
        Assert.Empty(Exceptions);
        Assert.DoesNotContain(Logged, line => line.StartsWith("exception with", StringComparison.Ordinal));
        // The amounts match exactly. A payment without enough items, or a count that was too large, would have been cut off.
        Assert.All(Game.Profile.Inventory.Items, item => Assert.Equal((item.Key, _ledger[item.Key]), (item.Key, item.Value)));

        IReadOnlyList<EquipmentItem> owned = Game.Inventory.EquipmentItems;
        // Ids must be unique and positive. A piece still carrying the -1 of an item not yet owned
        // would fail here.
        Assert.Equal(owned.Count, owned.DistinctBy(item => item.ItemId).Count());
        Assert.All(owned, item => Assert.InRange(item.ItemId, 1, int.MaxValue));
        // An id of 0 marks an empty slot; any other must belong to an owned piece.
        Assert.All(Game.Profile.User.Equipments.Values, id => Assert.True(id == 0 || Game.Inventory.GetEquipment(id) != null));

        QuestCategory daily = Game.Quests.GetCategory(QuestCategoryId.Daily);
        // The day must end at the same local hour even after a change to or from summer time.
        Assert.Equal(QuestModule.DayEndHours, daily.CurrentDayEnd.Hour);
        Assert.True(daily.CurrentDayEnd - Clock.Now <= TimeSpan.FromHours(24));
        Assert.NotEmpty(daily.Tasks);
        Assert.InRange(Game.Patrol.TimePassed, 0, 86400);
        // The end of the day may lie a little in the past. Act lets up to 19,999 seconds pass,
        // about five and a half hours, and runs no frame of its own before this check, so six
        // hours are allowed.
        Assert.InRange(Game.Daily.CurrentDayEnd - Clock.Now, -TimeSpan.FromHours(6), TimeSpan.FromHours(24));
    }

    /// <summary>The number of rewards that the profile has recorded.</summary>
    private int GetTraces() =>
        Storage<ShopConfigStorage>().Data.Keys.Sum(Game.Profile.Shop.GetPurchaseTotalCount)
        + Game.Campaign.CollectedRewards.Count
        + Game.Profile.User.CollectedRewards.Count
        + Game.Tutorial.CounterPatrolClaimed
        + Game.Profile.Season.ClaimedFreeRewards.Count
        + Game.Profile.Season.ClaimedPremiumRewards.Count
        + Game.Profile.Season.ConverterClaimsCount
        + Game.Profile.Season.DailyRewardTotalCollected
        + Game.Profile.User.CarnivalCollectedChestPoints.Count;
}
