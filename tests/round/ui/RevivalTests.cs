/*
 * Checks the window that offers a repair after the kart is wrecked: its countdown, declining,
 * paying with gems, watching an advert, and waiting behind other windows. Die brings most tests to
 * the same start, with the window open and five seconds on its clock. From there the waits are
 * tuned to that clock, so a changed wait in Die shifts the numbers the tests expect. The ride is
 * over only when Live.IsFinished is true, which is different from the kart being dead.
 */
using Core.Util;
using Desktop.Services;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Level;
using Game.Client.UI;

namespace Tests.Round.UI;

public class RevivalTests : ScreenTest
{
    [Fact]
    public void The_seconds_run_out_and_the_ride_is_over()
    {
        Die();
        Assert.Contains("5", Read<RoundRevivalWindow>());
        // These waits add up to more than the five seconds: the clock shows 2 after the first and
        // has run out after the second.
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
    public void Who_declines_sees_his_result_at_once()
    {
        Die();
        // A press this early is ignored and the window stays; the same press 1.8 seconds later is
        // accepted.
        Seconds(0.7f);
        Press<RoundRevivalWindow>("close");
        Assert.True(UI.IsWindowOpened<RoundRevivalWindow>(), "a tap meant for steering declines");
        Seconds(1.8f);
        Press<RoundRevivalWindow>("close");
        Seconds(0.5f);
        Assert.False(UI.IsWindowOpened<RoundRevivalWindow>());
        Assert.True(UI.IsWindowOpened<RoundResultWindow>());
    }

    [Fact]
    public void Gems_put_the_kart_back_on_the_road_where_it_waits()
    {
        Die();
        var inventory = Global<InventoryModule>();
        int gems = inventory.GetItem(InventoryItemId.CurrencyGems), price = Round.GetCommonConfig().RoundCommon.RevivePrice;
        // Leaves the player exactly one gem short, whatever he had. With a price of 30 and 100
        // gems, -71 is added and 29 remain.
        inventory.AddItem(InventoryItemId.CurrencyGems, price - 1 - gems, Source.Cheats);
        Seconds(1.2f);
        Press<RoundRevivalWindow>("repair");
        Assert.Contains("Not enough gems", Read<MessageNotificationWidget>());
        Assert.False(Live.IsAlive);
        // The missing gem makes the price exact, so the repair has to leave 0.
        inventory.AddItem(InventoryItemId.CurrencyGems, 1, Source.Cheats);
        Press<RoundRevivalWindow>("repair");
        Seconds(7);
        Assert.Equal(0, inventory.GetItem(InventoryItemId.CurrencyGems));
        Assert.True(Live.IsAlive);
        Assert.False(Live.IsFinished);
        Assert.Equal(0, Time.Scale);
        Assert.Contains("Hold to drive", Read<RoundInterfaceWidget>());
        Assert.Equal(SectorRoadTool.GetRoadRaycast(Kart.Transform.Position).Y, Kart.Transform.Position.Y, 0.1f);

        // Opened again, the window has to start from the full five seconds and not from where it
        // stopped.
        UI.Show<RoundRevivalWindow>();
        Frames(2);
        Assert.Contains("5", Read<RoundRevivalWindow>());
    }

    [Theory]
    [InlineData(AdsCompletion.Completed, true)]
    [InlineData(AdsCompletion.Skipped, false)]
    public void While_an_advert_runs_the_seconds_stand_still(AdsCompletion completion, bool revives)
    {
        Die();
        // The advert runs until the test sets the result, so its length and its end are in the
        // test's hands.
        var advert = new TaskCompletionSource<AdsCompletion>();
        ((PracticeAdverts)GameServices.Ads).Play = () => advert.Task;
        Seconds(1.2f);
        Press<RoundRevivalWindow>("free");
        // Far longer than the countdown; it still shows 4, the number at which the advert began.
        Seconds(20);
        Assert.Contains("4", Read<RoundRevivalWindow>());
        DesktopServices.Conditions("ads").Fails = true; // there is no other advert
        advert.SetResult(completion);
        Seconds(2.5f);
        Assert.Equal(revives, Live.IsAlive);
        Assert.Equal(!revives, UI.IsWindowOpened<RoundRevivalWindow>());
        if (!revives)
        {
            Assert.Contains("2", Read<RoundRevivalWindow>());
            Press<RoundRevivalWindow>("free");
            Assert.Contains("No advert ready yet. Try again in a moment.", Read<MessageNotificationWidget>());
        }
        // After a skipped advert the clock went on from 4, so this wait ends the ride. After a
        // completed one the kart lives and the ride stays open.
        Seconds(6);
        Assert.Equal(!revives, Live.IsFinished);
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_level_reached_in_the_moment_of_death_is_chosen_first()
    {
        Ride("level_01");
        Touch(frames: 60);
        Release();
        var experience = Round.Get<ExperienceModule>()!;
        // The wheel, a level-up and the death come together. The level is chosen first, then the
        // wheel has to close, and only then may the repair be offered.
        UI.Show<RoundLotteryWindow>(new RoundLotteryWindowArgs(LotteryType.Coins));
        experience.AddExperienceForNewLevel();
        Kart.Hero.Kill();
        Seconds(3);
        Assert.True(UI.IsWindowOpened<RoundLevelUpWindow>());
        Assert.False(UI.IsWindowOpened<RoundRevivalWindow>());
        List<AbilityWidgetSelection> cards = [];
        Window<RoundLevelUpWindow>().Object.GetInChildren(cards);
        Press<RoundLevelUpWindow>(cards[0].AbilityId.GetMemberDescription());
        Seconds(1);
        Assert.False(experience.IsPending);
        Assert.False(UI.IsWindowOpened<RoundRevivalWindow>(), "it covers the wheel");
        UI.DirectlyHide<RoundLotteryWindow>();
        Seconds(1);
        Assert.True(UI.IsWindowOpened<RoundRevivalWindow>());
        Assert.Equal(0, Time.Scale);
        Assert.Empty(Exceptions);
    }

    /// <summary>Leaves the player five seconds.</summary>
    private void Die()
    {
        Ride("level_01");
        // Set after the ride has loaded, because the config comes from the round, and before the
        // death that starts the countdown.
        Round.GetCommonConfig().RoundCommon.ReviveTimer = 5;
        Touch(frames: 60);
        Release();
        Kart.Hero.Kill();
        Press<RoundInterfaceWidget>("pause");
        Assert.False(UI.IsWindowOpened<RoundPauseWindow>(), "nothing is left to pause");
        // The window opens with a delay after the death.
        Seconds(1.3f);
        Assert.True(UI.IsWindowOpened<RoundRevivalWindow>());
    }
}
