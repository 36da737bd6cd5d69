using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Level;
using Game.Client.Lobby;
using Game.Client.Round;

namespace Tests.Lobby;

public class StartTests : LobbyTest
{
    private const string Start = "[lobby_battle_widget_start]";

    [Fact]
    public void A_round_costs_energy_once()
    {
        Give(InventoryItemId.CurrencyEnergy, 12);
        Press<LobbyBattleWidget>(Start);
        Press<LobbyBattleWidget>(Start);
        Assert.Equal(7, Count(InventoryItemId.CurrencyEnergy));
        ReachRound();
        Assert.False(((RoundContext)Game.LocalContext).Config.IsTutorial, "the lesson begins again");
    }

    [Fact]
    public void A_ride_that_cannot_be_loaded_costs_nothing()
    {
        Give(InventoryItemId.CurrencyEnergy, 12);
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
        Give(InventoryItemId.CurrencyEnergy, 4);
        Press<LobbyBattleWidget>(Start);
        Assert.Equal(4, Count(InventoryItemId.CurrencyEnergy));
        Assert.IsType<LobbyContext>(Game.LocalContext);
        Assert.True(UI.IsWindowOpened<LobbyEnergyWindow>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_refill_is_owed_until_it_lands(bool isCutShort)
    {
        Give(InventoryItemId.CurrencyEnergy, 50);
        Give(InventoryItemId.CurrencyGems, 100);
        UI.Show<LobbyEnergyWindow>();
        Press<LobbyEnergyWindow>("buy");
        CommonConfig.EconomyConfig economy = Game.GlobalContext.GetCommonConfig().Economy;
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
        File.Delete(DataFolder.File("preferences.json"));
        Preferences.Reload();
        StartInLobby();
        Assert.Equal(77, Count(InventoryItemId.CurrencyGems));
    }

    [Fact]
    public void A_chosen_level_is_shown_at_once_and_a_locked_one_cannot_be_chosen()
    {
        var campaign = Global<CampaignModule>();
        string first = campaign.Levels.Keys.First(id => !campaign.GetConfig(id).IsDemo);
        string second = campaign.GetLinkedConfig(first).Next!.LevelId;
        campaign.SetProgress(first, true, 1234, 60);
        campaign.SetSelectedLevelId(first);
        UI.GetWindow<LobbyBattleWidget>()!.Setup();
        campaign.SetSelectedLevelId(second);

        UI.Show<LobbyLevelsWindow>();
        Seconds(1);
        LobbyLevelsWindow window = UI.GetWindow<LobbyLevelsWindow>()!;
        var select = (UIObject)window.Object.Find("select")!;
        Press<LobbyLevelsWindow>(campaign.GetLinkedConfig(second).Next!.LevelId);
        Seconds(1.5f);
        Assert.Equal(0, select.Scale);
        Press<LobbyLevelsWindow>(second);
        Seconds(1.5f);
        Assert.Equal(1, select.Scale);
        Press<LobbyLevelsWindow>("select");
        Assert.False(window.IsShowing());
        Assert.Equal("Tumbleweed Lane", UI.GetWindow<LobbyBattleWidget>()!.Object.Find("plate")!.GetInChildren<Label>()!.Text);
    }
}
