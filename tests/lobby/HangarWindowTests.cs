/*
 * Walks through three parts of the lobby: buying and changing vehicles, learning skills, and
 * claiming the loot of the patrol. Each test sets the player's currencies with Give, presses the
 * buttons, and compares the windows with the modules behind them. The steps of a test build on one
 * another, such as a purchase that first fails for want of gems and then succeeds. Helpers like
 * OpenVehicles, Learn and Collect also contain the waits that their animations need, so the steps
 * after them can look at a settled screen.
 */
using Core.Util;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client;
using Game.Client.Lobby;
using Game.Client.Round;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Tests.Lobby;

public class HangarWindowTests : HangarTest
{
    [Fact]
    public void A_vehicle_is_looked_at_unlocked_for_its_gems_and_driven()
    {
        VehicleConfig tank = Game.LocalContext.GetVehicleConfigStorage().GetConfig(VehicleId.Vehicle04Tank)!;
        int price = tank.PriceGems;
        // One gem too few, so that the first purchase has to fail.
        Give(InventoryItemId.CurrencyGems, price - 1);
        VehicleId own = Equipment.CurrentVehicleId;
        Model shown = OnTurntable();
        OpenVehicles();
        Press<LobbyHangarWindow>("vehicle_04_tank");
        Assert.Equal((false, true), (SelectButton.IsActive, Find<LobbyHangarWindow>("unlock").IsActive));
        // Looking at a vehicle puts its model on the turntable, though the player's own vehicle
        // stays the current one.
        Assert.NotSame(shown, OnTurntable());
        // Each pair is fitted, then locked: the own vehicle is fitted and open, and the tank is
        // neither.
        Assert.Equal([(true, false), (false, true)], [Mark("vehicle_02"), Mark("vehicle_04_tank")]);
        Assert.Equal(($"{tank.Attack}", $"{tank.Health}"), (Text<LobbyHangarWindow>("attack"), Text<LobbyHangarWindow>("health")));
        Press<LobbyHangarWindow>("unlock");
        Press<LobbyHangarUnlockWindow>("buy");
        // The failed purchase takes no gems and changes no vehicle; it leads to the gems in the
        // shop instead.
        Assert.Equal((price - 1, own), (Count(InventoryItemId.CurrencyGems), Equipment.CurrentVehicleId));
        AssertShopShows(ShopSectionId.Gems);

        Give(InventoryItemId.CurrencyGems, price);
        Seconds(1);
        // Leaving the vehicles for the shop must bring the own model back, and the very same
        // object, not another of its kind.
        Assert.Same(shown, OnTurntable());
        OpenVehicles();
        Assert.False(Find<LobbyHangarWindow>("unlock").IsActive, "it opens with the one looked at last");
        Press<LobbyHangarWindow>("vehicle_04_tank");
        Press<LobbyHangarWindow>("unlock");
        Press<LobbyHangarUnlockWindow>("buy");
        // The exact price is enough and leaves 0 gems. The new vehicle is driven at once, without
        // a press on "select".
        Assert.Equal((0, VehicleId.Vehicle04Tank), (Count(InventoryItemId.CurrencyGems), Equipment.CurrentVehicleId));
        Assert.True(UI.IsWindowOpened<LobbyHangarWindow>());
        Assert.False(UI.IsWindowOpened<LobbyHangarUnlockWindow>());
        Assert.False(Find<LobbyHangarWindow>("unlock").IsActive);
        // The bus was never bought, and shows that the purchase unlocks one vehicle and not all of
        // them.
        Assert.Equal([(false, false), (true, false), (false, true)], [Mark("vehicle_02"), Mark("vehicle_04_tank"), Mark("vehicle_03_bus")]);
        Assert.False(SelectButton.IsActive);

        // Both are his now, and he changes between them for nothing.
        foreach (VehicleId other in (VehicleId[])[own, VehicleId.Vehicle04Tank])
        {
            // The description of the enum member is also the name of the vehicle's card.
            Press<LobbyHangarWindow>(other.GetMemberDescription());
            Assert.False(Find<LobbyHangarWindow>("unlock").IsActive);
            SelectButton.Get<Button>()!.Click();
            Assert.Equal((other, true), (Equipment.CurrentVehicleId, UI.IsWindowOpened<LobbyEquipmentWidget>()));
            OpenVehicles();
        }
        Press<LobbyHangarWindow>("back");
        Seconds(0.5f);
        Assert.True(UI.IsWindowOpened<LobbyEquipmentWidget>());
        // Set through the module with no vehicle window open: the turntable has to follow this
        // change as well.
        Equipment.SetCurrentVehicleId(own);
        Assert.Same(shown, OnTurntable());
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_skill_costs_its_price_and_its_account_level()
    {
        var talents = Global<TalentsModule>();
        Give(InventoryItemId.CurrencyCoins, 0);
        Open<TalentsWindow>("talents");
        // Without coins the button can be pressed all the same, but it leads to the coins in the
        // shop.
        Learn(0);
        AssertShopShows(ShopSectionId.Coins);
        Give(InventoryItemId.CurrencyCoins, 1_000_000);
        Open<TalentsWindow>("talents");
        for (int i = 0; i < TalentsModule.TalentsPerLevel; i++)
        {
            int coins = Count(InventoryItemId.CurrencyCoins);
            Learn(i);
            // The price is taken at the press, while the count of learned skills is looked at only
            // after the two seconds of its animation.
            Assert.Equal(coins - talents.GetPrice(i), Count(InventoryItemId.CurrencyCoins));
            Seconds(2);
            Assert.Equal(i + 1, talents.LearnedTalents);
            // A blocker left on would swallow the player's next touches.
            Assert.False(UI.Creator.Blocker.IsActive);
        }
        // The first skill of the next account level, if a level holds three. Coins are still
        // there, so only the level can be what keeps it shut.
        SceneObject next = Find<TalentsWindow>("talent_3").Parent!;
        Assert.False(next.Find("learn")!.IsActive);
        Assert.False(next.Find("up")!.IsActive);
        Assert.True(NeedsLevel());
        Assert.Equal($"{Global<PlayerExperienceModule>().Level + 1}", next.Find("badge")!.GetInChildren<Label>()!.Text);

        // The upper end of the level's range is just enough experience for the next level.
        Give(InventoryItemId.CurrencyExperience, Global<PlayerExperienceModule>().ExperienceModel.LevelProgressRange.Max);
        Frames(2);
        Assert.True(next.Find("learn")!.IsActive, "the new level counts only when the tab is opened again");
        Assert.True(next.Find("up")!.IsActive);
        Assert.False(NeedsLevel());
        Assert.Equal($"{Global<PlayerExperienceModule>().Level}", Text<LobbyResourcesWidget>("level"));
        Give(InventoryItemId.CurrencyCoins, 0);
        Frames(2);
        // The arrow also needs the coins for the price, and goes out when they are gone although
        // the level is reached.
        Assert.False(next.Find("up")!.IsActive);
        Assert.Empty(Exceptions);

        // The last child under "level" is the sign that shows only while the account level is too
        // low.
        bool NeedsLevel() => next.Find("joint")!.Find("level")!.Children[^1].IsActive;
    }

    [Fact]
    public void Patrol_loot_is_claimed_once_and_a_rush_leaves_it_alone()
    {
        var patrol = Global<PatrolModule>();
        CommonConfig.PatrolConfig config = Game.LocalContext.GetCommonConfig().Patrol;
        // Going back by one tick makes the income of one tick due at once, so there is loot to
        // claim without waiting.
        patrol.SetRewind(-config.TickTime);
        Give(InventoryItemId.CurrencyEnergy, 50);
        UI.Show<PatrolWindow>();
        Seconds(1);
        Assert.Contains($"{patrol.ProfitCoins}", Text<PatrolWindow>("coin"));
        int waiting = patrol.Rewards[InventoryItemId.CurrencyCoins];
        Assert.True(Find<LobbyBattleWidget>("patrol").Find("lamp")!.IsActive);
        int coins = Count(InventoryItemId.CurrencyCoins);
        // With no energy the rush must not be paid for; its window gives way to the one that
        // offers energy.
        Give(InventoryItemId.CurrencyEnergy, 0);
        Press<PatrolWindow>("rush");
        Press<PatrolRewindWindow>("buy");
        Seconds(0.5f);
        Assert.Equal((false, true), (UI.IsWindowOpened<PatrolRewindWindow>(), UI.IsWindowOpened<LobbyEnergyWindow>()));
        UI.DirectlyHide<LobbyEnergyWindow>();

        Give(InventoryItemId.CurrencyEnergy, 50);
        int energy = Count(InventoryItemId.CurrencyEnergy);
        Press<PatrolWindow>("rush");
        Seconds(1);
        // TickTime is in seconds, so the division by 60 gives the minutes in the text.
        Assert.Equal($"The loot of {config.RewindTicks * config.TickTime / 60} minutes, right now.", Text<PatrolRewindWindow>("paper"));
        int promised = Find<PatrolRewindWindow>("rewards").GetInChildren<InventoryItemWidget>()!.Count;
        Press<PatrolRewindWindow>("buy");
        Assert.Equal(energy - config.RewindEnergyPrice, Count(InventoryItemId.CurrencyEnergy));
        int rushed = Collect(coins);
        Assert.True(rushed > 0);
        Assert.Equal(promised, rushed);
        Assert.False(UI.IsWindowOpened<PatrolRewindWindow>());
        // The rush pays its own loot, and what the patrol had gathered is still waiting in full.
        Assert.Equal(waiting, patrol.Rewards[InventoryItemId.CurrencyCoins]);

        Assert.True(Find<PatrolWindow>("claim").IsActive);
        Press<PatrolWindow>("claim");
        // The second press comes at once, as from an impatient finger, and must not pay again.
        Press<PatrolWindow>("claim");
        // The coins of the rush are part of the base here, so that only the claim itself is
        // measured.
        Assert.Equal(waiting, Collect(coins + rushed));
        Assert.False(Find<PatrolWindow>("claim").IsActive);
        Assert.True(Find<PatrolWindow>("claim_later").IsActive);
        Assert.StartsWith($"{(config.TickTime - 1) / 60:00}m", Text<PatrolWindow>("claim_later"));
        Assert.Empty(Find<PatrolWindow>("rewards").Children);
        Assert.False(Find<LobbyBattleWidget>("patrol").Find("lamp")!.IsActive);

        // The next income appears while the window is open.
        patrol.SetRewind(-config.TickTime);
        Frames(2);
        Assert.True(Find<PatrolWindow>("claim").IsActive);
        Assert.NotEmpty(Find<PatrolWindow>("rewards").Children);
        Assert.Empty(Exceptions);
    }

    /// <summary>Not the mark of the same name on a vehicle's card.</summary>
    private static SceneObject SelectButton => Find<LobbyHangarWindow>("upper").Find("select")!;

    /// <summary>
    /// Read from the card in the open vehicles window, so that window must be shown first.
    /// </summary>
    private static (bool IsFitted, bool IsLocked) Mark(string vehicle)
    {
        var card = (ItemCard)Find<LobbyHangarWindow>(vehicle);
        return (card.IsFitted, card.Find("lock")!.IsActive);
    }

    /// <summary>
    /// Returns the object itself, so callers can tell a model that was kept from one that was built
    /// anew.
    /// </summary>
    private static Model OnTurntable() => Scenes.Find<KartMarkup>()!.Visual.Model!;

    private void Learn(int index)
    {
        Press<TalentsWindow>($"talent_{index}");
        Seconds(0.6f);
        // The hint with its button hangs beside the skill under a common parent, so it is looked
        // for there and not in the whole window, where each skill may have one.
        SceneObject learn = Find<TalentsWindow>($"talent_{index}").Parent!.Find("learn")!;
        Assert.True(learn.IsActive);
        learn.Get<Button>()!.Click();
        Frames();
        Assert.False(learn.IsActiveInHierarchy, "the hint stays");
    }

    /// <summary>Closes the reward window.</summary>
    /// <returns>The coins that it has brought.</returns>
    private int Collect(int before)
    {
        // Both waits are needed: the window must have finished appearing before it can be closed,
        // and the coins are counted only after they have had time to arrive.
        Seconds(2);
        Press<LobbyItemsRewardsWindow>("close");
        Seconds(4);
        return Count(InventoryItemId.CurrencyCoins) - before;
    }

    /// <summary>
    /// Goes through the garage tab each time, so it works from the lobby as well as from the garage
    /// itself.
    /// </summary>
    private void OpenVehicles()
    {
        Open<LobbyEquipmentWidget>("garage");
        Press<LobbyEquipmentWidget>("vehicles");
        Seconds(0.5f);
    }
}
