using Engine;
using Game.Client;
using Game.Client.Round;

namespace Tests.Round.UI;

public class RevivalTests : ScreenTest
{
    [Fact]
    public void The_seconds_run_out_and_the_ride_is_over()
    {
        Die();
        Assert.Contains("5", Read<RoundRevivalWindow>());
        Seconds(3.2f);
        Assert.Contains("2", Read<RoundRevivalWindow>());
        Assert.False(Live.IsFinished);
        Seconds(3);
        Assert.True(Live.IsFinished);
        Assert.False(UI.IsWindowOpened<RoundRevivalWindow>());
        Assert.True(UI.IsWindowOpened<RoundResultWindow>());
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Gems_put_the_kart_back_on_the_road_where_it_waits()
    {
        Die();
        var inventory = Global<InventoryModule>();
        int gems = inventory.GetItem(InventoryItemId.CurrencyGems), price = Round.GetCommonConfig().RoundCommon.RevivePrice;
        inventory.AddItem(InventoryItemId.CurrencyGems, price - gems, Source.Cheats);
        Press<RoundRevivalWindow>("repair");
        Seconds(7);
        Assert.Equal(0, inventory.GetItem(InventoryItemId.CurrencyGems));
        Assert.True(Live.IsAlive);
        Assert.False(Live.IsFinished);
        Assert.Equal(0, Time.Scale);
        Assert.Contains("Hold to drive", Read<RoundInterfaceWidget>());
    }

    private void Die()
    {
        Ride("level_01");
        Touch(frames: 60);
        Release();
        Kart.Hero.Kill();
        Seconds(1.3f);
        Assert.True(UI.IsWindowOpened<RoundRevivalWindow>());
    }
}
