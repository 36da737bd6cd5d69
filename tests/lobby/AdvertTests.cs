/*
 * Checks adverts from two sides: what a watched one pays, and when a touch can skip one. In the
 * reward test Await decides how the next advert ends, Watch presses the button that plays it and
 * returns the promised amount, and Owned counts what the player holds before and after. Owned and
 * Watch switch on the same reward names, and in both the default branch stands for "missions", so
 * a new reward needs a case in each. The other test plays AdvertBreak directly and touches the
 * screen.
 */
using Desktop.Services;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Season;
using Game.Client.UI;

namespace Tests.Lobby;

public class AdvertTests : LobbyTest
{
    [Theory]
    [InlineData("energy")]
    [InlineData("rush")]
    [InlineData("chest")]
    [InlineData("missions")]
    [InlineData("swap")]
    [InlineData("shop")]
    public void An_advert_pays_what_it_promises_to_who_does_not_skip_it(string reward)
    {
        int before = Owned(reward);
        // The skipped advert comes first, so the later count also proves that a skip pays nothing
        // and does not spoil the next try.
        Await(AdsCompletion.Skipped);
        Watch(reward);
        Seconds(1);
        Assert.Equal((before, false), (Owned(reward), UI.IsWindowOpened<PendingWindow>()));

        Await(AdsCompletion.Completed);
        // Watch works out the promise at the time of the press, from the config or the game's
        // modules, so the test holds no amounts of its own.
        int promised = Watch(reward);
        Frames(5);
        // The next start gives what is still on its way.
        QuitGame();
        // Owned is asked again only after the restart, so the reward must have outlived the
        // session and not just have been shown.
        StartGame();
        ReachLobby();
        Assert.Equal(before + promised, Owned(reward));
        Assert.Empty(Exceptions);
    }

    /// <summary>
    /// The touch is the same in both cases and only its moment differs: after 0.3 seconds it must
    /// change nothing and the advert runs to Completed, after 0.7 it ends as Skipped.
    /// </summary>
    [Theory]
    [InlineData(0.3f, AdsCompletion.Completed)]
    [InlineData(0.7f, AdsCompletion.Skipped)]
    public void Nobody_skips_an_advert_before_he_has_seen_it(float delay, AdsCompletion end)
    {
        Seconds(1); // until the loading screen has gone
        // With the scale at zero, an advert that counted scaled time would never end, and Until
        // would run into its limit.
        Time.Scale = 0; // as in a ride, which waits for the repair
        Task<AdsCompletion> advert = AdvertBreak.Play();
        Seconds(delay);
        Input.SetTouch(1, Scenes.Persistent.Roots.First(root => root.Name == "advert").Find("skip")!.Rect.ScreenCenter);
        Frames(2);
        Input.EndTouch(1);
        Until(advert, limit: 300);
        Assert.Equal(end, advert.Result);

        // A second advert must start afresh: a skip left over from the first would end it as
        // Skipped. The root "advert" must be gone afterwards.
        advert = AdvertBreak.Play(); // and now without a touch
        Until(advert, limit: 400);
        Assert.Equal(AdsCompletion.Completed, advert.Result);
        Assert.DoesNotContain(Scenes.Persistent.Roots, root => root.Name == "advert");
    }

    private void Await(AdsCompletion end)
    {
        ((PracticeAdverts)GameServices.Ads).Play = () => Task.FromResult(end);
        // The result is set before the wait, so whatever the caller presses next already ends as
        // asked.
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));
    }

    /// <summary>
    /// Not each reward is a currency: a chest is counted by the pieces of equipment, and a swap by
    /// the changes noted for the daily quests.
    /// </summary>
    private static int Owned(string reward) => reward switch
    {
        "energy" => Count(InventoryItemId.CurrencyEnergy),
        "rush" => Count(InventoryItemId.CurrencyCoins),
        "chest" => Global<InventoryModule>().EquipmentCount,
        "shop" => Count(InventoryItemId.CurrencyGems),
        "swap" => Global<ProfileModule>().Quests[QuestCategoryId.Daily].TasksChanges.Count,
        _ => Count(SeasonModule.InventoryItem),
    };

    /// <summary>Presses the button with the advert, and returns how much of the reward it promises.</summary>
    private int Watch(string reward)
    {
        CommonConfig config = Game.GlobalContext.GetCommonConfig();
        switch (reward)
        {
            case "energy":
                UI.Show<LobbyEnergyWindow>();
                Press<LobbyEnergyWindow>("advert");
                return config.Economy.EnergyForAds;
            case "rush":
                Dictionary<InventoryItemId, int> loot = [];
                // The loot is worked out from the same RewindTicks before the window opens, and
                // only its coins are compared.
                Global<PatrolModule>().FillRewards(loot, config.Patrol.RewindTicks);
                UI.Show<PatrolRewindWindow>();
                Press<PatrolRewindWindow>("advert");
                return loot[InventoryItemId.CurrencyCoins];
            case "chest":
                Seconds(1);
                Lobby.SwitchToShop(InventoryItemId.ChestCommon);
                Seconds(1);
                Find<ShopWindow>("chest_common").Find("advert")!.Get<Button>()!.Click();
                return 1;
            case "shop":
                Seconds(1);
                Lobby.SwitchToShop(InventoryItemId.CurrencyGems);
                Seconds(1);
                Press<ShopWindow>("gems_bucket");
                return Game.GlobalContext.GetShopConfigStorage().Data["gems_bucket"].ReceiveCount[0];
            case "swap":
                Seconds(1);
                Lobby.SwitchToSeason(SeasonTab.Missions);
                Seconds(1);
                QuestCategory daily = Global<QuestModule>().GetCategory(QuestCategoryId.Daily);
                // Only a task that is not completed is taken, and its QuestId is the name of its
                // card in the window.
                SceneObject mission = Find<SeasonWindow>(daily.Tasks.First(task => !daily.IsTaskCompleted(task)).QuestId);
                SceneObject question = mission.Find("change")!;
                mission.Find("swap")!.Get<Button>()!.Click();
                // The question is first answered with "keep", which must close it, and then asked
                // again, so that a refusal is shown not to block a later swap.
                question.Find("keep")!.Get<Button>()!.Click();
                Assert.False(question.IsActive);
                mission.Find("swap")!.Get<Button>()!.Click();
                Frames();
                question.Find("swap")!.Get<Button>()!.Click();
                return 2; // neither the old nor the new one can be swapped again
            default:
                // So much progress is meant to complete the daily tasks, because the promise below
                // sums the points of them all.
                Global<QuestModule>().CheatProgressAnyQuests(100_000);
                Seconds(1);
                Lobby.SwitchToSeason(SeasonTab.Missions);
                Seconds(1);
                Press<SeasonWindow>("claim_twice");
                // The advert doubles the claim: tasks worth 10 and 20 points would promise 60.
                return 2 * Global<QuestModule>().GetCategory(QuestCategoryId.Daily).Tasks.Sum(task => task.Points);
        }
    }
}
