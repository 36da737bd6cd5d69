/*
 * Tests reward windows, item cards, flying icons and price buttons against a running game, with
 * touches put in through Input. A test sets amounts in the inventory, shows a window or card on
 * Page, taps, and lets frames pass for the animations. Tap itself spends two frames, which count
 * in the timings. An observer made in the constructor records sounds in _sounds until Dispose.
 */
using Core;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.UI;
using Game.Client.UI.Kit;
using Game.Client.Vehicle;
using Tests.Profile;

namespace Tests.UI;

/// <summary>Tests reward windows and item cards with the real economy and a finger on the screen.</summary>
public sealed class RewardTests : EconomyTest
{
    private readonly List<AudioType> _sounds = [];
    private readonly EventObserver<AudioEvent> _observer;

    public RewardTests()
    {
        _observer = new EventObserver<AudioEvent>(OnAudio);
        KartTemplates.Provide();
    }

    private UIModule UI => Game.Global.Get<UIModule>()!;

    private UIObject Page => UI.Creator.Root;

    /// <summary>
    /// Coins reach the running game as they land, yet the save written while the window is open
    /// already holds them. The test keeps that save, plays the window to its end and then starts
    /// from the kept save, as if the game had been killed in between.
    /// </summary>
    [Fact]
    public void Rewards_are_safe_before_they_are_shown_and_paid_once_when_they_land()
    {
        SetItem(InventoryItemId.CurrencyCoins, 0);
        Dictionary<InventoryItemId, int> items = new()
        {
            [InventoryItemId.CurrencyCoins] = 25, [InventoryItemId.ChestCommon] = 1, [InventoryItemId.CurrencyGems] = 0,
            [InventoryItemId.RandomDesign] = 1,
        };
        int gems = Game.Inventory.GetItem(InventoryItemId.CurrencyGems), owned = Game.Inventory.EquipmentCount, designs = Designs();
        var window = UI.Show<LobbyItemsRewardsWindow>(new RewardArgs(Source.Cheats, null, items))!;
        // The window must leave the caller's dictionary as it was.
        Assert.Equal(4, items.Count);
        // Gems with an amount of 0 get no card, which leaves three of the four entries.
        Assert.Equal(3, Cards(window).Count);

        // The window can only be closed when all cards have appeared.
        Tap(window.Object.Find("close")!);
        Frames(45);
        Assert.Equal(3, _sounds.Count(sound => sound == AudioType.UIRewardButton));
        Assert.True(window.IsShowing());
        Assert.True(window.Object.Find("info")!.IsActive);
        // Waits for the save to be written, or the kept state could lack the reward.
        UntilWritten();
        SavedState killed = Keep();

        Tap(window.Object.Find("close")!);
        // The second tap must not pay again.
        Tap(window.Object.Find("close")!);
        // Coins are still 0 because none have landed, while the equipment is counted already.
        Assert.Equal(0, Coins);
        Assert.Equal(owned + 1, Game.Inventory.EquipmentCount);
        List<int> steps = [];
        for (int i = 0; i < 130; i++)
        {
            int before = Coins;
            Frames();
            if (Coins > before)
                steps.Add(Coins - before);
        }
        // 25 coins come in ten steps: a tenth, rounded down, is 2, and the last step brings the
        // rest, 25 - 9 * 2 = 7.
        Assert.Equal([2, 2, 2, 2, 2, 2, 2, 2, 2, 7], steps);
        Assert.Equal(gems, Game.Inventory.GetItem(InventoryItemId.CurrencyGems));

        Until(Game.Quit());
        Use(killed);
        Start();
        Assert.Equal(25, Coins);
        Assert.Equal(designs + 1, Designs());
        Assert.Equal(owned + 1, Game.Inventory.EquipmentCount);

        // Reads Game on each call, so after the restart it sums what was loaded.
        int Designs() => Enum.GetValues<EquipmentTypeId>().Sum(Game.Inventory.GetItem);
    }

    /// <summary>
    /// The second window takes the place of the first before its coins have landed; with 10 from
    /// each and a single tap on close, the sum must be 20.
    /// </summary>
    [Fact]
    public void A_grant_that_pushes_another_aside_loses_nothing()
    {
        SetItem(InventoryItemId.CurrencyCoins, 0);
        var coins = new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyCoins] = 10 };
        for (int i = 0; i < 2; i++)
            UI.Show<LobbyItemsRewardsWindow>(new RewardArgs(Source.Cheats, null, coins));
        Frames(60);
        Tap(Page.Find("close")!);
        Frames(200);
        Assert.Equal(20, Coins);
    }

    [Fact]
    public void Impatient_taps_press_nothing_below_the_window()
    {
        int pressed = 0;
        var offer = new CapButton("", Cap.Green, CapSize.M) { Clicked = () => pressed++ };
        Page.Content.Add(offer);
        offer.Add<TouchGuard>();
        var coins = new Dictionary<InventoryItemId, int> { [InventoryItemId.CurrencyCoins] = 10 };
        var window = UI.Show<LobbyItemsRewardsWindow>(new RewardArgs(Source.Cheats, null, coins))!;
        Frames(60);
        // A tap takes 2 frames and the pause 9, so ten taps last 110 frames. The window closes on
        // the way, and the taps after that land on the offer but may not press it yet.
        for (int i = 0; i < 10; i++)
        {
            Tap(offer);
            Frames(9);
        }
        Assert.False(window.IsShowing());
        Assert.Equal(0, pressed);
        // With the 9 from the loop, 24 frames have passed without a touch, and the button works
        // again.
        Frames(15);
        Tap(offer);
        Assert.Equal(1, pressed);
    }

    [Fact]
    public void What_the_window_has_no_room_for_is_granted_all_the_same()
    {
        List<EquipmentItem> gear = [.. Enumerable.Range(0, 25).Select(_ => Game.Inventory.CreateRandomEquipment())];
        // Counted after the pieces are created, so the 25 added later come from the grant alone.
        int owned = Game.Inventory.EquipmentCount;
        var window = UI.Show<LobbyItemsRewardsWindow>(new RewardArgs(Source.Cheats, gear, null, [(VehicleId)3, (VehicleId)4]))!;
        // Vehicles are unlocked as soon as the window is shown, and the last one in the list
        // becomes the current one.
        Assert.Equal((VehicleId)4, Game.Equipment.CurrentVehicleId);
        Assert.True(Game.Equipment.IsVehicleUnlocked((VehicleId)3));
        Frames(200);
        // 25 pieces and 2 vehicles make 27 rewards, but 20 cards are the limit.
        Assert.Equal(20, Cards(window).Count(card => card.Object.IsActive));
        Tap(window.Object.Find("close")!);
        Assert.Equal(owned + 25, Game.Inventory.EquipmentCount);
    }

    /// <summary>
    /// Icons fly to the counter registered for their item. With none registered, the bag slides in
    /// by 400 units to receive them and then goes back.
    /// </summary>
    [Fact]
    public void Icons_fly_to_their_counter_or_to_the_tool_box()
    {
        CurrencyModule currency = Game.Global.Currency;
        var icon = new UIObject("icon", Page) { Position = new(300, 900) };
        CurrencyTargetWidget counter = Page.Add<CurrencyTargetWidget>(target => target.Aim(icon));
        currency.RegisterTargetAnchor(InventoryItemId.CurrencyGems, counter);
        UIObject bag = (UIObject)UI.GetWindow<CurrencyWidget>()!.Object.Find("bag_container")!;
        float away = bag.X;
        int gems = Game.Inventory.GetItem(InventoryItemId.CurrencyGems);
        currency.AddAnimated(InventoryItemId.CurrencyGems, 3, Source.Cheats);
        // An amount below zero is ignored, so 3 and -3 leave three more gems.
        currency.AddAnimated(InventoryItemId.CurrencyGems, -3, Source.Cheats);
        // The icons must arrive even while game time stands still.
        Time.Scale = 0;
        Frames(95);
        Assert.Equal(gems + 3, Game.Inventory.GetItem(InventoryItemId.CurrencyGems));
        Assert.Equal(away, bag.X);
        // They land almost at the same time, so only one is heard.
        Assert.Equal(1, _sounds.Count(sound => sound == AudioType.UICurrencyApply));

        currency.DeregisterTargetAnchor(counter);
        Assert.Null(currency.GetTargetAnchor(InventoryItemId.CurrencyGems));
        currency.AddAnimated(InventoryItemId.CurrencyGems, 1, Source.Cheats);
        Frames(30);
        Assert.Equal(away - 400, bag.X, 0.1);
        Frames(150);
        Assert.Equal(away, bag.X, 0.1);

        // The counter's window is closed while an icon flies to it.
        currency.RegisterTargetAnchor(InventoryItemId.CurrencyGems, counter);
        currency.AddAnimated(InventoryItemId.CurrencyGems, 1, Source.Cheats);
        Frames(30);
        // The gem in flight must still be paid when its target is gone, which makes 3 + 1 + 1 = 5
        // in all.
        counter.Destroy();
        Frames(70);
        Assert.Equal(gems + 5, Game.Inventory.GetItem(InventoryItemId.CurrencyGems));
    }

    /// <summary>
    /// Leads one gun through the states of the window: too dear, affordable, fitted and at its
    /// highest level, and ends with a piece the player doesn't own. Shown lists the active parts in
    /// the order of its own array, so the expected names must keep that order.
    /// </summary>
    [Fact]
    public void An_item_is_levelled_up_and_fitted_in_its_window()
    {
        EquipmentItem gun = Give("equipment_weapon_shotgun", grade: 2);
        EquipmentItemWidget card = EquipmentRegistry.CreateEquipmentWidget(gun, Page, Game.Global);
        card.ShowEquipmentNotification(true);
        Assert.True(card.Object.Find("lamp")!.IsActive);
        Tap(card.Object);
        Frames(30);
        var window = UI.GetWindow<EquipmentItemWindow>()!;
        Assert.True(window.IsShowing());
        Assert.True(LevelUp().IsOff);
        Assert.Equal(["price", "equip", "lamp"], Shown());
        // The gun has grade 2, so the rows of bonuses with a higher grade show a lock.
        Assert.All(Game.Equipment.GetConfig(gun)!.GetBonuses(), (bonus, row) => Assert.Equal((int)bonus.Grade > gun.Grade, IsLocked(row)));

        int coins = Game.Equipment.GetPriceCoins(gun), designs = Game.Equipment.GetPriceDesigns(gun);
        SetItem(InventoryItemId.CurrencyCoins, coins);
        // One design short: the button is off, and a tap takes no coins.
        SetItem(InventoryItemId.DesignWeapon, designs - 1);
        Frames();
        Assert.True(LevelUp().IsOff);
        Tap(window.Object.Find("level_up")!);
        Assert.Equal((1, coins), (gun.Level, Coins));

        // The window still shows the old amount; what the player owns when pressing counts.
        SetItem(InventoryItemId.DesignWeapon, designs);
        Tap(window.Object.Find("level_up")!);
        // The first tap spends all the coins, so the second finds none and the level stays at 2.
        Tap(window.Object.Find("level_up")!);
        Assert.Equal((2, 0), (gun.Level, Coins));
        List<Label> labels = [];
        window.Object.GetInChildren(labels);
        Assert.Contains(labels, label => label.Text == $"{Game.Equipment.GetSummary(gun).Attack}");
        Assert.Contains(labels, label => label.Text.EndsWith($"</color>/{Game.Equipment.GetPriceDesigns(gun)}", StringComparison.Ordinal));

        Tap(window.Object.Find("equip")!);
        Assert.True(Game.Equipment.IsEquipmentInSlot(gun));
        Assert.Equal(1, Game.Tutorial.CounterWeaponEquipped);
        Frames(30);
        Assert.False(window.IsShowing());

        SetItem(InventoryItemId.CurrencyCoins, Game.Equipment.GetPriceCoins(gun));
        SetItem(InventoryItemId.DesignWeapon, Game.Equipment.GetPriceDesigns(gun));
        UI.Show<EquipmentItemWindow>(new EquipmentItemWindowArgs(gun));
        Assert.False(LevelUp().IsOff);
        // For a fitted gun take_off replaces equip, and the lamp is gone.
        Assert.Equal(["price", "take_off"], Shown());

        gun.Level = Game.Equipment.GetMaxLevel(gun);
        UI.Show<EquipmentItemWindow>(new EquipmentItemWindowArgs(gun));
        Assert.Equal(["max_level", "take_off"], Shown());
        Frames(45);
        Tap(window.Object.Find("take_off")!);
        Assert.False(Game.Equipment.IsEquipmentInSlot(gun));
        Frames(30);
        Assert.False(window.IsShowing());
        // A piece that was created but not granted isn't the player's, so the part with the
        // buttons is hidden.
        UI.Show<EquipmentItemWindow>(new EquipmentItemWindowArgs(Game.Inventory.CreateRandomEquipment()));
        Assert.False(window.Object.Find("interaction")!.IsActive);

        CapButton LevelUp() => (CapButton)window.Object.Find("level_up")!;

        bool IsLocked(int row) => window.Object.Find($"bonus_{row}")!.Find("bonus-lock")!.IsActive;

        IEnumerable<string> Shown() => new[] { "price", "max_level", "equip", "take_off", "lamp" }
            .Where(name => window.Object.Find("interaction")!.Find(name)!.IsActive);
    }

    [Fact]
    public void A_card_explains_itself_until_the_next_touch_and_stays_on_the_screen()
    {
        TouchCounter.SetEnabled(true);
        SetItem(InventoryItemId.CurrencyCoins, 0);
        // Without an amount the card follows the inventory: hidden at 0, and x5 or x7 after
        // ReDraw. The card further down gets a fixed amount, and 12345 is shortened to 12.3K.
        InventoryItemWidget live = InventoryRegistry.CreateInventoryItemWidget(InventoryItemId.CurrencyCoins, Page, Game.Global);
        Assert.False(live.Object.IsActive);
        foreach (int owned in (int[])[5, 7])
        {
            SetItem(InventoryItemId.CurrencyCoins, owned);
            live.ReDraw();
            Assert.Equal((true, $"x{owned}"), (live.Object.IsActive, live.Card.Amount));
        }
        live.Object.Destroy();
        InventoryItemWidget card = InventoryRegistry.CreateInventoryItemWidget(InventoryItemId.CurrencyCoins, 12345, Page, Game.Global);
        Assert.Equal("x12.3K", card.Card.Amount);
        // At the right edge of the page the hint has to move inwards, to half a ScreenEdge from
        // the border.
        card.Card.Anchor = Anchor.Right;
        Tap(card.Object);
        var hint = (UIObject)card.Object.Find("hint")!;
        Frames(30);
        Assert.True(hint.IsActive);
        Assert.Equal(Screen.Width - Theme.ScreenEdge / 2, hint.Rect.ScreenBox.Right, 2f);
        Assert.True(hint.Rect.ScreenBox.Y > card.Card.Rect.ScreenBox.Top);

        // A touch elsewhere closes the hint, and so does a window that opens.
        Tap(Page);
        Assert.False(hint.IsActive);
        Tap(card.Object);
        Assert.True(hint.IsActive);
        UI.Show<EquipmentItemWindow>(new EquipmentItemWindowArgs(Game.Inventory.CreateRandomEquipment()));
        Frames();
        Assert.False(hint.IsActive);
        UI.DirectlyHide<EquipmentItemWindow>();
        card.DisableHint();
        int pressed = 0;
        // With the hint disabled, a tap runs the given action instead.
        card.SetCustomInteractable(_ => pressed++);
        Tap(card.Object);
        Assert.Equal((1, false), (pressed, hint.IsActive));
    }

    /// <summary>
    /// An item with an unknown id still shows its level but opens nothing when tapped. A prize card
    /// doesn't open the item window either, though the gun on it is known.
    /// </summary>
    [Fact]
    public void What_a_later_version_left_or_a_prize_is_shown_and_no_more()
    {
        var unknown = new EquipmentItem { EquipmentId = "equipment_of_tomorrow", Level = 3 };
        EquipmentItemWidget card = EquipmentRegistry.CreateEquipmentWidget(unknown, Page, Game.Global);
        Assert.Equal("Lvl 3", card.Card.Level);
        Tap(card.Object);
        Tap(RewardCards.Create(new RewardArgs(Source.Cheats, [Give("equipment_weapon_shotgun")], null), Page, Game.Global, 256)!.Object);
        Assert.False(UI.IsWindowOpened<EquipmentItemWindow>());
        Assert.Empty(Exceptions);
    }

    /// <summary>
    /// At 49 of 50 gems a tap calls TooDear and takes nothing; at 50 it calls Bought and leaves 0.
    /// The colour of the price follows the inventory with the next frame.
    /// </summary>
    [Fact]
    public void A_price_tells_whether_it_can_be_paid_and_is_taken_once()
    {
        SetItem(InventoryItemId.CurrencyGems, 49);
        var price = new Price("gem", "");
        int bought = 0, failed = 0;
        var buy = new BuyButton(Game.Global, Source.Cheats, price, CapSize.M) { Bought = () => bought++, TooDear = () => failed++ };
        Page.Content.Add(buy);
        buy.SetPrice(InventoryItemId.CurrencyGems, 50);
        Frames();
        Assert.Equal(Theme.TooDear, price.Label.Color);
        Tap(buy);
        Assert.Equal((0, 1, 49), (bought, failed, Game.Inventory.GetItem(InventoryItemId.CurrencyGems)));

        SetItem(InventoryItemId.CurrencyGems, 50);
        Frames();
        Assert.NotEqual(Theme.TooDear, price.Label.Color);
        Tap(buy);
        Assert.Equal((1, 1, 0), (bought, failed, Game.Inventory.GetItem(InventoryItemId.CurrencyGems)));

        SetItem(InventoryItemId.KeyCommon, 3);
        buy.SetPrice(InventoryItemId.KeyCommon, 2);
        // Keys are shown as owned/price, so the text changes with the inventory too, from 3/2 to
        // 4/2.
        Assert.Equal(("3/2", InventoryRegistry.GetItemIcon(InventoryItemId.KeyCommon)), (price.Text, price.Icon.Sprite));
        SetItem(InventoryItemId.KeyCommon, 4);
        Frames();
        Assert.Equal("4/2", price.Text);
        Tap(buy);
        Assert.Equal(2, Game.Inventory.GetItem(InventoryItemId.KeyCommon));
    }

    /// <summary>
    /// The observer goes first, so no sound is recorded while the base class cleans up.
    /// </summary>
    public override void Dispose()
    {
        _observer.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Includes inactive cards, because they appear one after another and are counted before that.
    /// </summary>
    private static List<ItemWidget> Cards(Window window)
    {
        var cards = new List<ItemWidget>();
        window.Object.GetInChildren(cards, includeInactive: true);
        return cards;
    }

    /// <summary>
    /// Touches whatever lies on top at the centre of the thing, which may be a window above it.
    /// Touch and release get a frame each, so that the game sees both.
    /// </summary>
    private void Tap(SceneObject thing)
    {
        Input.SetTouch(1, thing.Rect.ScreenCenter);
        Frames();
        Input.EndTouch(1);
        Frames();
    }

    private void OnAudio(AudioEvent e) => _sounds.Add(e.AudioType);
}
