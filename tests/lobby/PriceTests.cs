/*
 * Opens each place in the lobby that shows prices, and checks that they are red without money and
 * not red with plenty. Check does this for one window: it empties the purse, opens the window, and
 * then switches between rich and poor, reading the labels found by Prices each time.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Season;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Tests.Lobby;

public class PriceTests : LobbyTest
{
    /// <summary>
    /// Set together, so that Check needn't know which of them a window asks for.
    /// </summary>
    private static readonly InventoryItemId[] Money =
    [
        InventoryItemId.CurrencyEnergy, InventoryItemId.CurrencyGems, InventoryItemId.CurrencyCoins, InventoryItemId.KeyCommon,
        InventoryItemId.KeyEpic,
    ];

    [Fact]
    public void Each_price_is_red_exactly_as_long_as_it_cannot_be_paid()
    {
        // Completes the whole campaign, so that no place with prices is still locked.
        foreach (string level in Global<CampaignModule>().Levels.Keys)
            Global<CampaignModule>().SetProgress(level, true, 1, 1);
        Seconds(1);
        // The battle tab is already open in the lobby, so there is nothing to do.
        Check<LobbyBattleWidget>(1, () => { });
        Check<LobbyEnergyWindow>(1, () => UI.Show<LobbyEnergyWindow>());
        Check<PatrolRewindWindow>(1, () => UI.Show<PatrolRewindWindow>());
        Check<LobbyHangarUnlockWindow>(1, () => UI.Show<LobbyHangarUnlockWindow>(new LobbyHangarUnlockWindowArgs(VehicleId.Vehicle03Bus)));
        Press<LobbyInterfaceWidget>("talents");
        Seconds(1);
        Check<TalentsWindow>(1, () => Press<TalentsWindow>("talent_0"));
        // Two chests, one offer of gems, two of coins.
        int offers = new[] { ShopSectionId.Special, ShopSectionId.Progress }.Sum(id => Global<ShopModule>().GetItems(id).Count);
        Check<ShopWindow>(offers + 5, () => Lobby.SwitchToShop(InventoryItemId.Undefined));
        Check<SeasonWindow>(1, () => Lobby.SwitchToSeason(SeasonTab.Rewards));
        Check<SeasonPurchaseWindow>(1, () => UI.Show<SeasonPurchaseWindow>());
        Assert.Empty(Exceptions);
    }

    /// <summary>
    /// The count guards against a window without any price passing unnoticed. The second pass makes
    /// sure that prices which were red again after being payable recover once more.
    /// </summary>
    private void Check<T>(int count, Action open) where T : Window
    {
        SetMoney(0);
        open();
        Seconds(1);
        for (int i = 0; i < 2; i++)
        {
            // The type is compared with itself only to name the window when the check fails.
            Assert.Equal((typeof(T), count, count), (typeof(T), Prices<T>().Count, Prices<T>().Count(IsRed)));
            SetMoney(1_000_000);
            Assert.Equal((typeof(T), 0), (typeof(T), Prices<T>().Count(IsRed)));
            SetMoney(0);
        }
    }

    private void SetMoney(int count)
    {
        foreach (InventoryItemId item in Money)
            Give(item, count);
        Seconds(0.1f);
    }

    private static bool IsRed(Label price) => price.Color == Theme.TooDear;

    /// <summary>The numbers of all visible prices.</summary>
    private static List<Label> Prices<T>() where T : Window
    {
        // Needs text in every label of a price, since the first character decides whether it is a
        // number.
        List<Label> labels = [];
        UI.GetWindow<T>()!.Object.GetInChildren(labels);
        return labels.FindAll(label => label.Object.Parent is Price && char.IsAsciiDigit(label.Text[0]));
    }
}
