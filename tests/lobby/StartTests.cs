/*
 * Tests the ways into a round and into the lobby: what a start costs, what happens without energy,
 * and what a restart brings back. Most tests set an amount, press real buttons and compare the
 * account before and after. Some quit the game and start it again, which replaces its modules, so
 * modules fetched earlier shouldn't be used after that.
 */
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Level;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.Season;
using Game.Client.UI;

namespace Tests.Lobby;

public class StartTests : LobbyTest
{
    private const string Start = "[lobby_battle_widget_start]";

    /// <summary>
    /// Two quick presses must count as one start. A start costs 5, so 12 becomes 7 and not 2.
    /// </summary>
    [Fact]
    public void A_round_costs_energy_once()
    {
        var campaign = Global<CampaignModule>();
        campaign.SetProgress(campaign.CurrentLevelId, true, 1, 1);
        // Read after the progress is set, as this is the level that the ride has to load.
        string level = campaign.CurrentLevelId;
        UI.GetWindow<LobbyBattleWidget>()!.Setup();
        Give(InventoryItemId.CurrencyEnergy, 12);
        Press<LobbyBattleWidget>(Start);
        Press<LobbyBattleWidget>(Start);
        Assert.Equal(7, Count(InventoryItemId.CurrencyEnergy));
        ReachRound();
        RoundConfig ride = ((RoundContext)Game.LocalContext).Config;
        Assert.Equal(level, ride.LevelId);
        Assert.False(ride.IsTutorial, "the lesson begins again");
    }

    /// <summary>
    /// The energy is taken at the start and must be given back when loading fails: 12, then 7, then
    /// 12 again.
    /// </summary>
    [Fact]
    public void A_ride_that_cannot_be_loaded_costs_nothing()
    {
        Give(InventoryItemId.CurrencyEnergy, 12);
        // The cast opens the storage for changes, so that the level can be taken out and its
        // loading fails.
        var levels = (IDictionary<string, List<LevelConfig>>)Game.GlobalContext.GetLevelConfigStorage().Data;
        levels.Remove(Global<CampaignModule>().CurrentLevelId);
        Press<LobbyBattleWidget>(Start);
        Assert.Equal(7, Count(InventoryItemId.CurrencyEnergy));
        UntilTrue(() => Exceptions.Count > 0);
        ReachLobby();
        Assert.Equal(12, Count(InventoryItemId.CurrencyEnergy));
    }

    [Fact]
    public void Without_enough_energy_there_is_a_way_to_more()
    {
        // One less than a start costs, so the press opens the energy window and takes nothing.
        Give(InventoryItemId.CurrencyEnergy, 4);
        Press<LobbyBattleWidget>(Start);
        Assert.Equal(4, Count(InventoryItemId.CurrencyEnergy));
        Assert.IsType<LobbyContext>(Game.LocalContext);
        Assert.True(UI.IsWindowOpened<LobbyEnergyWindow>());
        // Without gems the refill can't be bought, and the button leads to the gems in the shop
        // instead.
        Give(InventoryItemId.CurrencyGems, 0);
        Seconds(0.5f);
        Press<LobbyEnergyWindow>("buy");
        AssertShopShows(ShopSectionId.Gems);
        Assert.False(UI.IsWindowOpened<LobbyEnergyWindow>());
    }

    /// <summary>
    /// The gems go at once, but the energy is added only when its icons land. Either way the player
    /// must end with exactly one refill.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_refill_is_owed_until_it_lands(bool isCutShort)
    {
        Give(InventoryItemId.CurrencyEnergy, 50);
        Give(InventoryItemId.CurrencyGems, 100);
        UI.Show<LobbyEnergyWindow>();
        CommonConfig.EconomyConfig economy = Game.GlobalContext.GetCommonConfig().Economy;
        Assert.Equal($"+{economy.EnergyForGems}", Text<LobbyEnergyWindow>("amount"));
        Press<LobbyEnergyWindow>("buy");
        Assert.Equal(100 - economy.EnergyPriceGems, Count(InventoryItemId.CurrencyGems));
        Assert.False(UI.IsWindowOpened<LobbyEnergyWindow>());

        if (isCutShort)
            // Does what the next start would do if the program had ended while the icons were flying.
            Global<TransactionModule>().Recovery();
        else
            Seconds(3);
        Assert.Equal(50 + economy.EnergyForGems, Count(InventoryItemId.CurrencyEnergy));
    }

    [Fact]
    public void Progress_lost_on_this_computer_comes_back_from_the_cloud()
    {
        Give(InventoryItemId.CurrencyGems, 77);
        QuitGame();
        // Deleted only after the game has quit. The reload then makes the program forget what it
        // still holds in memory, so the gems can't come from there.
        File.Delete(DataFolder.File("preferences.json"));
        Preferences.Reload();
        StartInLobby();
        Assert.Equal(77, Count(InventoryItemId.CurrencyGems));
    }

    [Fact]
    public void Who_knows_the_daily_presents_is_shown_the_next_ones()
    {
        var days = Global<DailyRewardsModule>();
        // Collects the first present directly, so the restart on the same day has nothing to show.
        days.CollectCalendar(days.GetCalendar(1, 7)[0], withDelay: false);
        Restart();
        Assert.True(UI.IsWindowOpened<LobbyBattleWidget>(), "there is none today");
        Clock.Shift(TimeSpan.FromDays(1));
        Restart();
        // A day later the presents open by themselves.
        Assert.True(Find<SeasonWindow>("presents").IsActiveInHierarchy);
        // Tries to leave for another tab. The present is handed out instead, and the lobby is free
        // again once its window is closed.
        Tap(Find<LobbyInterfaceWidget>("flag"));
        Seconds(1);
        Assert.True(UI.IsWindowOpened<LobbyItemsRewardsWindow>(), "he can't leave");
        Press<LobbyItemsRewardsWindow>("close");
        Seconds(1);
        Assert.True(Lobby.IsLobbyInterfaceReadyForShowing());

        // Unlike StartInLobby, it also waits, so that windows which open by themselves have time
        // to appear.
        void Restart()
        {
            QuitGame();
            StartGame();
            ReachLobby();
            Seconds(2.5f);
        }
    }

    [Fact]
    public void A_chosen_level_is_shown_at_once_and_a_locked_one_cannot_be_chosen()
    {
        var campaign = Global<CampaignModule>();
        string first = campaign.Levels.Keys.First(id => !campaign.GetConfig(id).IsDemo);
        // Completing the first level opens the second and leaves the third locked. The campaign
        // needs at least three levels in a row for this.
        string second = campaign.GetLinkedConfig(first).Next!.LevelId;
        campaign.SetProgress(first, true, 1234, 60);
        campaign.SetSelectedLevelId(first);
        UI.GetWindow<LobbyBattleWidget>()!.Setup();
        // Chosen after Setup, so the card still shows the first level until the window below
        // changes it.
        campaign.SetSelectedLevelId(second);

        UI.Show<LobbyLevelsWindow>();
        Seconds(1);
        LobbyLevelsWindow window = UI.GetWindow<LobbyLevelsWindow>()!;
        var select = (UIObject)window.Object.Find("select")!;
        string third = campaign.GetLinkedConfig(second).Next!.LevelId;
        Press<LobbyLevelsWindow>(third);
        Seconds(1.5f);
        // At scale 0 the button to choose the level is hidden. For a level that is open it is at
        // 1.
        Assert.Equal(0, select.Scale);
        Assert.Equal(Translate($"[{third}]"), Text<LobbyLevelsWindow>("plate"));
        Assert.Equal("Finish level 2 first", window.Object.Find("locked")!.GetInChildren<Label>()!.Text);
        Press<LobbyLevelsWindow>(second);
        Seconds(1.5f);
        Assert.Equal(1, select.Scale);
        Press<LobbyLevelsWindow>("select");
        Assert.False(window.IsShowing());
        Assert.Equal((Translate($"[{second}]"), "2", "New road"), Shown());

        // It opens at the chosen level.
        Press<LobbyBattleWidget>("levels");
        Seconds(1);
        Assert.Equal(Translate($"[{second}]"), Text<LobbyLevelsWindow>("plate"));
        Press<LobbyLevelsWindow>(first);
        Seconds(1.5f);
        Press<LobbyLevelsWindow>("select");
        Assert.Equal(first, campaign.CurrentLevelId);
        // The record comes from the path of 1234 set above, shown as 1.2 km. The second level has
        // none and reads "New road".
        Assert.Equal((Translate($"[{first}]"), "1", "Best: 1.2 km"), Shown());

        static (string Name, string Number, string Record) Shown()
        {
            SceneObject card = Find<LobbyBattleWidget>("level");
            return (Read("plate"), Read("number"), Read("recess"));

            string Read(string part) => card.Find(part)!.GetInChildren<Label>()!.Text;
        }
    }
}
