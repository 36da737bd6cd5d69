/*
 * Moves a test clock, completes purchases and checks the shop's stock, cooldowns, prices and
 * rewards. Offer puts a config into the list of the gems section, and Buy completes a purchase
 * through ProcessComplete. Tests about payment or about the refusal of a chest call Purchase
 * instead. Rewards are read from the windows that the test lobby holds open, so they are checked
 * before they reach the inventory.
 */
using Engine;
using Game.Client;
using Game.Client.UI;

namespace Tests.Profile;

public class ShopTests : EconomyTest
{
    /// <summary>
    /// Seconds in a day, since cooldowns are set in days but read back in seconds.
    /// </summary>
    private const int Day = 86400;

    /// <summary>
    /// Set by the first Offer call, so that only this call empties the section. The test framework
    /// makes a new instance for each test, so it starts as false.
    /// </summary>
    private bool _hasOffers;

    [Fact]
    public void An_offer_rests_after_its_last_purchase_and_comes_back()
    {
        ShopConfig offer = Offer("o", quantity: 2, days: 1);
        Buy(offer);
        // The gap shows that the rest counts from the last purchase: after the second one the full
        // 86400 seconds are left, not 19 hours.
        Clock.Shift(TimeSpan.FromHours(5));
        Assert.False(Game.Shop.IsOutOfStock(offer));
        Buy(offer);
        Assert.Equal((true, Day), (Game.Shop.IsOutOfStock(offer), Game.Shop.GetSecondsCooldown(offer)));
        Clock.Shift(TimeSpan.FromSeconds(Day - 1));
        Assert.Equal((true, 1L), (Game.Shop.IsOutOfStock(offer), Game.Shop.GetCooldownLeft(offer)));
        Clock.Shift(TimeSpan.FromSeconds(1));
        Assert.False(Game.Shop.IsOutOfStock(offer));
        // The count that limits the stock starts again at 0 after the rest, while the total keeps
        // both purchases.
        Assert.Equal(0, Game.Profile.Shop.GetPurchaseBufferInfo("o").Count);
        Assert.Equal(2, Game.Profile.Shop.GetPurchaseTotalCount("o"));
    }

    [Fact]
    public void A_clock_set_back_holds_no_offer_back()
    {
        ShopConfig offer = Offer("o", days: 1);
        Clock.Shift(TimeSpan.FromDays(30));
        Buy(offer);
        // The purchase now lies 30 days in the future. Counting from its date would block the
        // offer for 31 days, but one day has to be enough.
        Clock.Shift(TimeSpan.FromDays(-30));
        Assert.True(Game.Shop.IsOutOfStock(offer));
        Clock.Shift(TimeSpan.FromDays(1));
        Assert.False(Game.Shop.IsOutOfStock(offer));
    }

    [Fact]
    public void A_sold_out_offer_gives_way_to_the_next_of_its_group()
    {
        // Offers 1 and 2 share a group, so only the first one in stock is shown. Offers 4 and 5
        // must stay hidden: one has a condition that can't be met, the other is disabled.
        Offer("1", group: "g");
        Offer("2", group: "g");
        Offer("3", group: "h");
        Offer("4", group: "i").ConditionRewardId = "no such reward";
        Offer("5", group: "j").IsDisabled = true;
        // Each round buys the first offer shown: 1 gives way to 2, then group g is empty and 3
        // remains, then nothing is left. The clock stands still, so nothing comes back.
        foreach (string expected in new[] { "1 3", "2 3", "3", "" })
        {
            List<ShopConfig> shown = Game.Shop.GetItems(ShopSectionId.Gems);
            Assert.Equal(expected, string.Join(' ', shown.Select(offer => offer.ShopItemId)));
            if (shown.Count > 0)
                Buy(shown[0]);
        }
    }

    /// <summary>
    /// The coins are count × (1 + bonus) × (1 + levels × multiplier): 1000 × 1.5 × 1.4 = 2100 and
    /// 100 × 1.25 × 1 = 125. The last row would give 20 billion and has to stop at the largest int
    /// instead of overflowing.
    /// </summary>
    [Theory]
    [InlineData(1000, 0.5f, 4, 0.1f, 2100)]
    [InlineData(100, 0.25f, 0, 0.1f, 125)]
    [InlineData(2_000_000_000, 0, 9, 1, int.MaxValue)]
    public void Coins_grow_with_the_campaign(int count, float bonus, int levels, float multiplier, int coins)
    {
        Common.RoundCommon.CoinsProfitLevelMultiplier = multiplier;
        for (int i = 0; i < levels; i++)
            Game.Profile.Campaign.GetLevelData($"won {i}").IsCompleted = true;
        ShopConfig offer = new()
        {
            ReceiveItems = [InventoryItemId.CurrencyCoins, InventoryItemId.CurrencyGems], ReceiveCount = [count], BonusFactor = bonus,
        };
        // The gems have no entry in ReceiveCount and count as 1. They stay at 1 even in the last
        // row, where the campaign multiplies the coins by ten.
        Assert.Equal(
            new() { [InventoryItemId.CurrencyCoins] = coins, [InventoryItemId.CurrencyGems] = 1 },
            offer.GetItems(true, Game.Shop));
    }

    /// <summary>
    /// One gem too few takes nothing and sends the player to the gems in the shop; exactly 200 is
    /// enough.
    /// </summary>
    [Theory]
    [InlineData(199, 199, InventoryItemId.CurrencyGems, 0)]
    [InlineData(200, 0, InventoryItemId.Undefined, 1)]
    [InlineData(250, 50, InventoryItemId.Undefined, 1)]
    public void The_price_is_taken_before_the_goods_are_shown(int gems, int left, InventoryItemId shopFocus, int grants)
    {
        ShopConfig offer = Offer("o");
        (offer.Price, offer.PriceType) = (200, InventoryItemId.CurrencyGems);
        SetItem(InventoryItemId.CurrencyGems, gems);
        Game.Shop.Purchase(offer, Game.Hangar);
        Assert.Equal((left, shopFocus, grants),
            (Game.Inventory.GetItem(InventoryItemId.CurrencyGems), Game.Lobby.ShopFocus, Game.Lobby.Open.Count));
    }

    [Fact]
    public void An_offer_gives_its_equipment_and_its_bonus()
    {
        ShopConfig offer = Offer("o");
        (offer.ReceiveEquipment, offer.ReceiveGrade) = (["equipment_weapon_shotgun"], [2]);
        (offer.ReceiveItems, offer.ReceiveCount, offer.BonusFactor) = ([InventoryItemId.CurrencyGems], [100], 0.5f);
        Buy(offer);
        TestLobby.OpenReward grant = Assert.Single(Game.Lobby.Open);
        EquipmentItem gun = Assert.Single(grant.Equipment);
        // The bonus factor raises the 100 gems to 150; the grade comes from the entry of
        // ReceiveGrade beside the equipment id.
        Assert.Equal(("equipment_weapon_shotgun", 2, 150), (gun.EquipmentId, gun.Grade, grant.Items[InventoryItemId.CurrencyGems]));
    }

    [Fact]
    public void The_premium_pass_is_bought_for_gems()
    {
        ShopConfig pass = Game.Shop.GetConfig(Game.Season.CurrentSeasonId)!;
        // Exactly the price, so the purchase has to leave 0.
        SetItem(InventoryItemId.CurrencyGems, pass.Price);
        Game.Shop.Purchase(pass, Game.Hangar);
        Assert.Equal((0, true), (Game.Inventory.GetItem(InventoryItemId.CurrencyGems), Game.Season.HasPremium));
    }

    [Fact]
    public void A_chest_is_opened_by_its_card_alone()
    {
        ShopConfig chest = Offer("c", group: "chest_epic");
        // Only the config's own section changes; it stays in the gems list, where Offer put it.
        chest.SectionId = ShopSectionId.Chests;
        chest.ReceiveItems = [InventoryItemId.ChestEpic];
        Game.Shop.Purchase(chest, Game.Hangar);
        Assert.Contains("do not purchase chest here", Logged);
        // As if its advert ended during a ride.
        Game.LocalContext = Game.GlobalContext;
        Game.Shop.ProcessComplete(chest, Game.Hangar);
        // With a quantity of 1, a counted purchase would have sold it out, so the call outside the
        // hangar recorded nothing.
        Assert.False(Game.Shop.IsOutOfStock(chest));
        Game.LocalContext = Game.Hangar;
        Game.Shop.ProcessComplete(chest, Game.Hangar);
        Assert.Equal((ChestBoxWidget.Color.Epic, 1, 1),
            (Game.Lobby.Chest, Assert.Single(Game.Lobby.Open).Equipment.Count, Game.Tutorial.CounterChestOpened));
    }

    [Fact]
    public void The_free_offer_that_is_back_first_is_known()
    {
        // 300 and 120 seconds, written as parts of a day.
        ShopConfig slow = Offer("slow", days: 300f / Day), fast = Offer("fast", days: 120f / Day);
        slow.IsAds = fast.IsAds = true;
        // Nothing has been bought yet, so no offer is resting and there is no time to report.
        Assert.Equal((null, 0), Game.Shop.GetMinCooldownForFreeItem());
        Buy(slow);
        Buy(fast);
        // The faster one wins although it was bought last, so the order of purchases doesn't
        // decide.
        Assert.Equal((fast, 120), Game.Shop.GetMinCooldownForFreeItem());
    }

    /// <summary>
    /// Skips Purchase, so a test needs no gems to get the goods.
    /// </summary>
    private void Buy(ShopConfig offer) => Game.Shop.ProcessComplete(offer, Game.Hangar);

    /// <summary>Adds an offer to the shop and removes all others.</summary>
    private ShopConfig Offer(string id, string group = "", int quantity = 1, float days = 0)
    {
        // The cast gives access to the storage's own list, so changes to it show up in the shop.
        // It throws if the storage returns another type.
        var section = (List<ShopConfig>)Storage<ShopConfigStorage>().GetSectionConfigs(ShopSectionId.Gems);
        if (!_hasOffers)
            section.Clear();
        _hasOffers = true;
        ShopConfig offer = new()
        {
            ShopItemId = id, ShopGroupId = group, SectionId = ShopSectionId.Gems, Quantity = quantity, CooldownDays = days,
        };
        section.Add(offer);
        // The caller gets the instance that is in the list, so a price or a flag set later still
        // takes effect.
        return offer;
    }
}
