/*
 * Shops in a running lobby: buys offers and chests, moves along the sections, and checks that
 * spent offers return with time and light the badge. Tests enter through Open, or through
 * OpenWithAllOffers when progress must not hide an offer. Give sets a balance instead of adding to
 * it, so what is gone after a press is the price. Clock.Shift brings offers back, and some tests
 * launch ShopUpdatedEvent to make the open window follow at once. Purchases end in the rewards
 * window or the chest window, which has to be closed before the next step.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.UI;
using Tests.Lobby;

namespace Tests.Live;

public class ShopWindowTests : LobbyTest
{
    private static ShopModule Shop => Global<ShopModule>();

    private static ShopWindow Window => UI.GetWindow<ShopWindow>()!;

    [Fact]
    public void Every_offer_of_the_data_can_be_bought_in_it()
    {
        OpenWithAllOffers();
        IEnumerable<ShopConfig> offers = Game.GlobalContext.GetShopConfigStorage().Data.Values
            .Where(offer => offer.SectionId is not (ShopSectionId.Chests or ShopSectionId.Season));
        foreach (ShopConfig offer in offers)
        {
            // The balance is set to 100,000 again for each offer, so the price can be read from
            // what is missing later. Offers without a currency get gems, which they must not need.
            Give(offer.PriceType == InventoryItemId.Undefined ? InventoryItemId.CurrencyGems : offer.PriceType, 100_000);
            int bought = Global<ProfileModule>().Shop.GetPurchaseTotalCount(offer.ShopItemId);
            SceneObject button = Find<ShopWindow>(offer.ShopItemId);
            Assert.True(button.IsActiveInHierarchy);
            // Read before the press, because a sold-out card is gone afterwards.
            string price = button.GetInChildren<Label>()!.Text;
            Press<ShopWindow>(offer.ShopItemId);
            // Wait until the advert is over.
            UntilTrue(() => UI.IsWindowOpened<LobbyItemsRewardsWindow>());
            if (offer.Price > 0)
                Assert.Equal(TextTools.ConvertToScores(100_000 - Count(offer.PriceType)), price);
            Assert.Equal(bought + 1, Global<ProfileModule>().Shop.GetPurchaseTotalCount(offer.ShopItemId));
            Seconds(2);
            Press<LobbyItemsRewardsWindow>("close");
            Seconds(1);
            // A card must vanish exactly when its stock is used up, and its section when no items
            // are left in it.
            Assert.Equal(Shop.IsOutOfStock(offer), Window.Object.Find(offer.ShopItemId) == null);
            Assert.Equal(Shop.GetItems(offer.SectionId).Count > 0, Window.GetSection(offer.SectionId)!.IsActive);
        }
        Assert.Empty(Exceptions);
        Assert.Empty(Logged);
    }

    [Fact]
    public void Neither_a_picture_nor_a_second_tap_on_the_last_arrow_buys_anything()
    {
        OpenWithAllOffers();
        Seconds(1);
        SceneObject section = Find<ShopWindow>("crates"), arrow = section.Find("right")!;
        Give(InventoryItemId.CurrencyGems, 100_000);
        // Far more taps than the section needs, with a few frames between them. The later ones
        // land where the arrow was before it disappeared, and they must not reach the card below.
        for (int i = 0; i < 30; i++)
        {
            Input.SetTouch(1, arrow.Rect.ScreenCenter);
            Frames(1);
            Input.EndTouch(1);
            Frames(5);
        }
        Assert.False(arrow.IsActive);
        SceneObject back = section.Find("left")!;
        // One step back fewer than there are offers leads from the last to the first: with 4
        // offers, 3 taps.
        for (int i = 1; i < Shop.GetItems(ShopSectionId.Special).Count; i++)
        {
            Seconds(1);
            Tap(back);
        }
        Assert.Equal((false, true), (back.IsActive, arrow.IsActive));
        Seconds(1);
        // The picture on the card and the coin icon are not the price button, so the gems checked
        // below must stay whole.
        Tap(section.Find("content")!.Children[0]);
        Tap(section.Find("currency_coins")!);
        Seconds(1);
        Assert.Equal(100_000, Count(InventoryItemId.CurrencyGems));
    }

    [Fact]
    public void A_chest_takes_a_key_before_gems_and_leads_to_gems_without_either()
    {
        Open(InventoryItemId.KeyCommon);
        Give(InventoryItemId.KeyCommon, 1);
        int price = Game.GlobalContext.GetShopConfigStorage().Data["chest_rare_gems"].Price;
        // One key and the gems for one opening: enough for two chests, with nothing left for a
        // third.
        Give(InventoryItemId.CurrencyGems, price);
        Frames();
        SceneObject chest = Find<ShopWindow>("chest_common");
        // The lesson about chests chooses what the first one holds.
        ((ShopChestItemWidget)chest).SetSpecificReward(Global<InventoryModule>().CreateEquipment("equipment_weapon_shotgun"));
        int gear = Global<InventoryModule>().EquipmentCount;
        OpenChest(chest, "key");
        // The key is spent first and the gems stay untouched.
        Assert.Equal((0, price), (Count(InventoryItemId.KeyCommon), Count(InventoryItemId.CurrencyGems)));
        OpenChest(chest, "buy");
        Assert.Equal((0, gear + 2), (Count(InventoryItemId.CurrencyGems), Global<InventoryModule>().EquipmentCount));
        // The chosen reward holds for the first opening alone. Two different pieces of gear show
        // that the second chest did not repeat it.
        Assert.Equal(2, Global<InventoryModule>().EquipmentItems.Select(item => item.EquipmentId).Distinct().Count());
        Assert.True(chest.Find("advert")!.IsActive);
        // With neither key nor gems the press must open no chest and move the shop to the gem
        // offers.
        chest.Find("buy")!.Get<Button>()!.Click();
        Seconds(1);
        Assert.False(UI.IsWindowOpened<ChestWindow>());
        Assert.True(IsOnScreen("gems_bucket"));
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void The_epic_chest_costs_its_own_key_and_is_free_from_time_to_time()
    {
        Open(InventoryItemId.KeyEpic);
        SceneObject chest = Find<ShopWindow>("chest_epic"), advert = chest.Find("advert")!;
        // The advert button is of use only once an advert is loaded, so this waits before pressing
        // it.
        UntilTrue(() => Global<AdsModule>().CanShow(AdsType.Reward));
        OpenChest(chest, "advert");
        Assert.False(advert.IsActive);
        Clock.Shift(TimeSpan.FromDays(30));
        Frames(2);
        Assert.True(advert.IsActive);
        Give(InventoryItemId.KeyEpic, 1);
        Frames();
        OpenChest(chest, "key");
        // Opening with a key must not use up the free opening, so the advert button stays.
        Assert.Equal((0, true), (Count(InventoryItemId.KeyEpic), advert.IsActive));
        Assert.Contains($"{Global<InventoryModule>().ChestOpensToMax(InventoryItemId.ChestEpic)}",
            chest.Find("counter")!.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void It_opens_where_the_player_was_sent()
    {
        OpenWithAllOffers();
        // Each item leads to the section where it can be had. Undefined stands for no wish in
        // particular and leads to the first special offer.
        foreach ((InventoryItemId item, string offer) in new[]
        {
            (InventoryItemId.CurrencyCoins, "coins_trunk"), (InventoryItemId.CurrencyGems, "gems_bucket"),
            (InventoryItemId.KeyCommon, "advert"), (InventoryItemId.Undefined, "progress_week"),
        })
        {
            Lobby.SwitchToShop(item);
            Seconds(1);
            Assert.True(IsOnScreen(offer), offer);
        }
        ShopConfig last = Shop.GetItems(ShopSectionId.Special)[^1];
        Lobby.SwitchToShop(last);
        Seconds(1);
        Assert.True(IsOnScreen(last.ShopItemId));
        // The offer in view is sold behind the window's back. The strip has to move on to another
        // one and not stay on an empty place.
        Global<ProfileModule>().Shop.SetPurchaseComplete(last.ShopItemId);
        new ShopUpdatedEvent().Launch();
        Frames(2);
        Assert.Contains(Shop.GetItems(ShopSectionId.Special), offer => IsOnScreen(offer.ShopItemId));
    }

    [Fact]
    public void A_free_offer_comes_back_to_the_open_shop_and_lights_its_badge()
    {
        // The badge has to start unlit, so the free offers are used up here and the common keys
        // set to 0 below. coins_pocket is listed twice because it is completed twice.
        string[] offers = ["gems_handful", "gems_bucket", "coins_pocket", "coins_pocket", "chest_rare_ads", "chest_epic_ads"];
        foreach (string free in offers)
            Global<ShopModule>().ProcessComplete(Global<ShopModule>().GetConfig(free)!, Game.LocalContext);
        Give(InventoryItemId.KeyCommon, 0);
        Open(InventoryItemId.CurrencyGems);
        Seconds(2);
        LobbyInterfaceNavigationButton tab = UI.GetWindow<LobbyInterfaceWidget>()!.Navigation.ButtonShop;
        Assert.False(tab.IsLit);
        // No event is launched, so the open shop must find out about the new day by itself.
        Clock.Shift(TimeSpan.FromDays(1));
        Seconds(2);
        Assert.True(Find<ShopWindow>("gems_handful").IsActiveInHierarchy);
        Assert.True(tab.IsLit);
    }

    [Fact]
    public void An_offer_that_comes_back_leaves_the_chosen_one_in_view_until_the_shop_opens_anew()
    {
        // With the weekly offer sold, the tune-up is the one in view. Eight days bring the weekly
        // offer back, and it must not push the tune-up aside while the shop is open.
        Sell();
        OpenWithAllOffers();
        Clock.Shift(TimeSpan.FromDays(8));
        new ShopUpdatedEvent().Launch();
        Assert.True(IsInView("progress_tune_up"));

        Sell();
        // Leaving and entering again starts the strip from its beginning, so now the returned
        // offer is in view.
        Lobby.SwitchToBattle();
        Clock.Shift(TimeSpan.FromDays(8));
        Open(InventoryItemId.Undefined);
        Assert.True(IsInView("progress_week"));

        // The parent of the card is what moves along the strip, and X is 0 for the one in view.
        static bool IsInView(string offer) => ((UIObject)Find<ShopWindow>(offer).Parent!).X == 0;

        static void Sell()
        {
            Global<ProfileModule>().Shop.SetPurchaseComplete("progress_week");
            new ShopUpdatedEvent().Launch();
        }
    }

    [Fact]
    public void An_offer_of_gear_alone_can_be_bought()
    {
        ShopConfig offer = Game.GlobalContext.GetShopConfigStorage().Data["coins_hubcap"];
        (offer.ReceiveItems, offer.ReceiveCount, offer.ReceiveEquipment) = ([], [], ["equipment_weapon_shotgun"]);
        Give(offer.PriceType, offer.Price);
        Open(InventoryItemId.CurrencyCoins);
        Press<ShopWindow>(offer.ShopItemId);
        Seconds(2);
        Press<LobbyItemsRewardsWindow>("close");
        Assert.Equal(1, Global<InventoryModule>().EquipmentCount);
        Assert.Empty(Exceptions);
    }

    /// <summary>Whether a press on the middle of an offer would reach it.</summary>
    private static bool IsOnScreen(string offer)
    {
        SceneObject card = Find<ShopWindow>(offer);
        // Takes what lies topmost at the middle of the card and climbs to its nearest button. If
        // the card is scrolled away or covered, that is nothing or another object, and the answer
        // is false.
        return Pointers.Find(card.Rect.ScreenCenter)?.GetInParents<Button>()?.Object == card;
    }

    /// <summary>
    /// The button is the name of the way to pay: "key", "buy" or "advert". It must be visible
    /// beforehand, or the click would prove nothing. The long wait lets the opening play out before
    /// the close button is pressed.
    /// </summary>
    private void OpenChest(SceneObject chest, string button)
    {
        Assert.True(chest.Find(button)!.IsActiveInHierarchy);
        chest.Find(button)!.Get<Button>()!.Click();
        // Wait until the advert is over.
        UntilTrue(() => UI.IsWindowOpened<ChestWindow>());
        Seconds(6);
        Press<ChestWindow>("close");
        Seconds(2);
    }

    private void OpenWithAllOffers()
    {
        // Some offers depend on progress in the campaign, so each level is marked as finished
        // before the shop opens.
        foreach (string level in Global<CampaignModule>().Levels.Keys)
            Global<CampaignModule>().SetProgress(level, true, 1, 1);
        Global<ProfileModule>().Tutorial.CompleteLeague(); // its lesson would cover the shop
        Open(InventoryItemId.Undefined);
    }

    private void Open(InventoryItemId item)
    {
        Seconds(1);
        Lobby.SwitchToShop(item);
        Seconds(1);
        Assert.True(UI.IsWindowOpened<ShopWindow>());
    }
}
