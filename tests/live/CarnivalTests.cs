/*
 * Tests when the carnival begins, opens its daily lists and ends, and what it still owes the
 * player afterwards. The tests shift the clock and then call Step, which gives the module a second
 * to notice the change. Begin completes a level to unlock the event, and must follow Start.
 */
using Engine;
using Game.Client;
using Newtonsoft.Json;
using Tests.Profile;

namespace Tests.Live;

public class CarnivalTests : EconomyTest
{
    /// <summary>
    /// Runs before each test, so one completed level is enough for Begin.
    /// </summary>
    public CarnivalTests() => Common.Carnival.AvailableAfterCompletedLevel = 1;

    private CarnivalModule Carnival => Game.Carnival;

    [Fact]
    public void It_comes_once_with_fresh_tasks_and_opens_a_list_each_morning()
    {
        Pass(11 * 3600); // 23:00
        Start();
        // Progress made before the carnival exists must not count for its tasks: there is no
        // notification once it begins.
        Game.Quests.CheatProgressAnyQuests(1000);
        Step();
        Assert.False(Carnival.IsActive);

        Begin();
        Assert.Equal((true, false), (Carnival.IsActive, Carnival.HasAnyNotification()));
        Assert.Equal(1, CountOpen());
        // From 23:00 this leads to 05:54, and the next 0.1 hours to just past 06:00, where the
        // second list opens.
        Clock.Shift(TimeSpan.FromHours(6.9));
        Assert.Equal(1, CountOpen());
        Clock.Shift(TimeSpan.FromHours(0.1));
        Assert.Equal(2, CountOpen());
        // Now 6 days and 7 hours after the beginning. All seven lists are open and the carnival
        // still runs. One more day puts it past its week.
        Clock.Shift(TimeSpan.FromDays(6));
        Assert.Equal(7, CountOpen());
        Step();
        Assert.True(Carnival.IsActive);
        Clock.Shift(TimeSpan.FromDays(1));
        Step();
        Assert.False(Carnival.IsActive);
        Assert.Equal("00m 00s", Carnival.GetTimerString());
        Restart();
        Step();
        Assert.False(Carnival.IsActive);
    }

    [Fact]
    public void What_was_left_behind_comes_after_its_end_exactly_once()
    {
        // With 300 points the first two chests are within reach and the third is not. The first is
        // taken by hand, so only the second, with its 300 keys and one weapon, is owed at the end.
        UseChests(100, 300, 500);
        Start();
        Begin();
        SetItem(CarnivalModule.Currency, 300);
        Carnival.CollectChest(Carnival.Rewards[0]);
        Game.Lobby.Close();
        Assert.Equal((100, 1), (Game.Inventory.GetItem(InventoryItemId.KeyEpic), Game.Inventory.EquipmentCount));
        // While the lobby isn't ready the reward has to wait, even over several checks, and it
        // must not be lost.
        Game.Lobby.IsReady = false;
        Clock.Shift(TimeSpan.FromDays(8));
        Step();
        Step();
        Assert.Empty(Game.Lobby.Open);
        Game.Lobby.IsReady = true;
        Step();
        TestLobby.OpenReward refund = Assert.Single(Game.Lobby.Open);
        Assert.Equal((300, 1), (refund.Items[InventoryItemId.KeyEpic], refund.Equipment.Count));

        // The reward has been saved as owed and taken.
        UntilWritten();
        // The state is kept before the proper quit and used for the next start, as if the game had
        // been killed right after writing. A total of 400 keys, 100 and 300, shows that nothing
        // was given twice.
        SavedState killed = Keep();
        Until(Game.Quit());
        Use(killed);
        Start();
        Step();
        Assert.Empty(Game.Lobby.Open);
        Assert.Equal(400, Game.Inventory.GetItem(InventoryItemId.KeyEpic));
    }

    [Fact]
    public void A_clock_set_back_leaves_a_week_at_most()
    {
        Start();
        Clock.Shift(TimeSpan.FromDays(50));
        Begin();
        // Taken literally, the end would now be 57 days away. The remaining time must be cut to a
        // week, so that 7 days later the carnival is over.
        Clock.Shift(TimeSpan.FromDays(-50));
        Step();
        Assert.Equal(1, CountOpen());
        Clock.Shift(TimeSpan.FromDays(7));
        Step();
        Assert.False(Carnival.IsActive);
    }

    private void Begin()
    {
        Game.Campaign.SetProgress(Game.Campaign.CurrentLevelId, true, 1, 1);
        Step();
    }

    private int CountOpen() => CarnivalModule.Categories.Count(Carnival.IsCategoryActive);

    private void Step()
    {
        Pass(1);
        Frames(2);
    }

    /// <summary>
    /// Replaces the chests. Each number serves as the key, the points needed and the count of keys
    /// given, so a total tells which chests were opened. Equal numbers would throw in ToDictionary.
    /// The starting keys are set to 0 to keep that total exact, so call it before Start.
    /// </summary>
    private void UseChests(params int[] points)
    {
        string text = JsonConvert.SerializeObject(new
        {
            data = points.ToDictionary(value => $"{value}", value => new
            {
                points = value, items = new[] { "key_epic" }, count = new[] { value }, equipments = new[] { "equipment_weapon_shotgun" },
            }),
        });
        Until(Storage<CarnivalRewardsConfigStorage>().InitializeAsync(text, 0, ""));
        Storage<CommonConfigStorage>().GetConfig()!.DefaultInventoryItems[InventoryItemId.KeyEpic] = 0;
    }
}
