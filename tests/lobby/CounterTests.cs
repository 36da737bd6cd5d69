/*
 * Checks the bar of resources at the top of the lobby through the texts it shows. Give sets an
 * amount rather than adding to it, and the waits are chosen around a count that takes about one
 * second: 1.1 seconds see its end, 0.5 its middle.
 */
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;

namespace Tests.Lobby;

public class CounterTests : LobbyTest
{
    [Fact]
    public void Large_changes_count_up_and_single_units_show_at_once()
    {
        Give(InventoryItemId.CurrencyCoins, 12000);
        Seconds(1.1f);
        Assert.Equal("12.0K", Text<LobbyResourcesWidget>("coin"));

        Give(InventoryItemId.CurrencyCoins, 13000);
        // Half of the second is over, so half of the way from 12000 to 13000 shows: 12500.
        Seconds(0.5f);
        Assert.Equal("12.5K", Text<LobbyResourcesWidget>("coin"));
        Seconds(0.6f);
        Assert.Equal("13.0K", Text<LobbyResourcesWidget>("coin"));

        Give(InventoryItemId.CurrencyGems, 1);
        Seconds(1.1f);
        Give(InventoryItemId.CurrencyGems, 2);
        // From 1 to 2 there is nothing to count through, so one frame is enough.
        Frames();
        Assert.Equal("2", Text<LobbyResourcesWidget>("gem"));
    }

    [Fact]
    public void Energy_shows_its_maximum_and_when_the_next_unit_comes()
    {
        Give(InventoryItemId.CurrencyEnergy, 50);
        Seconds(1.1f);
        Assert.Equal("50/50", Text<LobbyResourcesWidget>("energy"));
        // At the maximum no unit is on its way, so the timer is hidden.
        Assert.False(Find<LobbyResourcesWidget>("timer").IsActive);

        Give(InventoryItemId.CurrencyEnergy, 35);
        Seconds(1.1f);
        Assert.Equal("35/50", Text<LobbyResourcesWidget>("energy"));
        string left = Find<LobbyResourcesWidget>("timer").GetInChildren<Label>()!.Text;
        Assert.Matches("^\\d+:\\d\\d", left);
        // More than a second passes, so a running timer must show another text.
        Seconds(1.1f);
        Assert.NotEqual(left, Find<LobbyResourcesWidget>("timer").GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void A_new_name_shows_in_the_next_frame()
    {
        Global<UserModule>().SetUserName("Nail");
        Frames();
        Assert.Equal("Nail", Text<LobbyResourcesWidget>("name"));
    }
}
