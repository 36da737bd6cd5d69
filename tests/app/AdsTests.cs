/*
 * Runs rewarded adverts in a started lobby, with Play of the practice service replaced so that
 * each test decides how an advert ends. A test first waits until an advert can be shown, then
 * shows it and checks the answer that the callback receives. Depending on the test, it also checks
 * the event, the analytics file, the time until the next advert or the light on the shop's button.
 */
using Core;
using Core.Client.UI;
using Desktop.Services;
using Game.Client;
using Game.Client.Lobby;

namespace Tests.App;

public class AdsTests : GameTest
{
    /// <summary>
    /// xUnit creates a new instance for each case, so this count begins at 0 every time.
    /// </summary>
    private int _showed;

    [Theory]
    [InlineData(AdsCompletion.Completed, true)]
    [InlineData(AdsCompletion.Skipped, false)]
    public void Only_an_advert_watched_to_its_end_pays(AdsCompletion completion, bool pays)
    {
        StartInLobby(BuildEnvironment.Production);
        ((PracticeAdverts)GameServices.Ads).Play = () => Task.FromResult(completion);
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));
        using var observer = new EventObserver<AdsShowedEvent>(OnShowed);

        bool? result = null;
        Until(Global<AdsModule>().Show(AdsType.Reward, Source.Energy, isEarned => result = isEarned));
        Assert.Equal(pays, result);
        Assert.Equal(pays ? 1 : 0, _showed);
        // Lines still waiting to be written could otherwise be missing from the file.
        AnalyticsOutbox.Flush();
        string sent = File.ReadAllText(AnalyticsOutbox.FilePath);
        Assert.Equal((pays, pays), (sent.Contains("advertisement_finish"), sent.Contains("ad_revenue")));

        // Showing an advert uses it up, even if it was skipped, and the next one is ready within 2
        // seconds.
        Assert.False(Global<AdsModule>().CanShow(AdsType.Reward));
        Seconds(2);
        Assert.True(Global<AdsModule>().CanShow(AdsType.Reward));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void Adverts_come_back_with_the_network(bool fails, bool refuses)
    {
        StartInLobby();
        ((PracticeAdverts)GameServices.Ads).Play = () => Task.FromResult(AdsCompletion.Completed);
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));
        ServiceConditions network = DesktopServices.Conditions("ads");
        (network.Fails, network.Refuses) = (fails, refuses);
        bool? result = null;
        Until(Global<AdsModule>().Show(AdsType.Reward, Source.Energy, isEarned => result = isEarned));
        // A failing service turns the show into an answer of false, while a refusing one still
        // lets the advert that was ready play and pay. In both cases no new advert is ready 2
        // seconds later.
        Assert.Equal(!fails, result);
        Seconds(2);
        Assert.False(Global<AdsModule>().CanShow(AdsType.Reward));
        // Without what is free anyway, the shop has nothing to offer.
        var inventory = Global<InventoryModule>();
        // Adding the negative of the present count brings the keys to zero, as 3 and −3 would.
        inventory.AddItem(InventoryItemId.KeyCommon, -inventory.GetItem(InventoryItemId.KeyCommon), Source.Cheats);
        Global<ShopModule>().ProcessComplete(Global<ShopModule>().GetConfig("gems_handful")!, Game.LocalContext);
        Frames(2);
        LobbyInterfaceWidget tabs = Game.LocalContext.Get<UIModule>()!.GetWindow<LobbyInterfaceWidget>()!;
        Assert.False(tabs.Navigation.ButtonShop.IsLit);

        (network.Fails, network.Refuses) = (false, false);
        Seconds(6);
        Assert.True(Global<AdsModule>().CanShow(AdsType.Reward));
        Assert.True(tabs.Navigation.ButtonShop.IsLit);
    }

    [Fact]
    public void A_second_show_ends_the_first_without_reward()
    {
        StartInLobby();
        // Stays unfinished until SetResult, so the first advert is still playing when the second
        // is requested.
        var never = new TaskCompletionSource<AdsCompletion>();
        ((PracticeAdverts)GameServices.Ads).Play = () => never.Task;
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));

        var answers = new List<string>();
        Global<AdsSdkModule>().ShowRewarded(isEarned => answers.Add($"first {isEarned}"));
        Global<AdsSdkModule>().ShowRewarded(isEarned => answers.Add($"second {isEarned}"));
        never.SetResult(AdsCompletion.Completed);
        Frames(5);
        // The late completion pays neither request. Comparing the whole list also proves that each
        // callback ran once, the first request's before the second's.
        Assert.Equal(["first False", "second False"], answers);
    }

    private void OnShowed(AdsShowedEvent e)
    {
        Assert.Equal("energy", e.Placement);
        _showed++;
    }
}
