/*
 * Checks the garage tab and the window of a single part: fitting, sorting, levelling up, prices
 * and the turning vehicle. Parts are put into the inventory with Add from the base class, mostly
 * before the tab is opened, and are then pressed by their cards as a player would. Results are
 * read both from the widgets and from the equipment module, so the two must agree. Many waits
 * matter, because a part flies to its slot and its numbers count up before they are final.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Items;
using Game.Client.Lobby;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Tests.Lobby;

public class GearTests : HangarTest
{
    /// <summary>
    /// Looked up at each use, and null until the tab has been shown, so call Open first.
    /// </summary>
    private static LobbyEquipmentWidget Tab => UI.GetWindow<LobbyEquipmentWidget>()!;

    [Fact]
    public void A_part_flies_into_its_slot_and_the_one_it_replaces_comes_back()
    {
        // The shotgun has the higher grade, so it must still be recommended once the gun is
        // fitted, and the gun no longer after the shotgun is.
        EquipmentItem gun = Add(Gun), shotgun = Add(Shotgun, grade: 2);
        Open<LobbyEquipmentWidget>("garage");
        Assert.Equal($"{Equipment.GetTotalSummary().Health}", Tab.Slots.LabelHealth.Text);
        // The attack with nothing fitted is the base from which each later sum is reckoned.
        int attack = int.Parse(Tab.Slots.LabelAttack.Text);
        Assert.True(IsBetter(gun), "better than nothing");

        Fit(gun);
        Assert.Equal([shotgun], Shown<LobbyEquipmentWidget>());
        // The list may be right while a card of the fitted part is left over, so the cards
        // themselves are counted too.
        List<EquipmentItemWidget> cards = [];
        Tab.Scroll.Equipments.Object.GetInChildren(cards);
        Assert.Equal(shotgun, Assert.Single(cards).Item);
        Assert.False(Tab.Slots.GetSlot(gun)!.Widget!.Object.IsActive, "the card shows before its picture has arrived");
        // Long enough for the flight to end and for the label to finish counting.
        Seconds(1.2f);
        Assert.True(Tab.Slots.GetSlot(gun)!.Widget!.Object.IsActive);
        Assert.Equal(attack + Equipment.GetSummary(gun).Attack, int.Parse(Tab.Slots.LabelAttack.Text));

        Assert.True(IsBetter(shotgun));
        Fit(shotgun);
        Seconds(1.2f);
        Assert.False(IsBetter(gun));
        Assert.Equal([gun], Shown<LobbyEquipmentWidget>());
        Assert.Equal(attack + Equipment.GetSummary(shotgun).Attack, int.Parse(Tab.Slots.LabelAttack.Text));

        Press<LobbyEquipmentWidget>(shotgun);
        Press<EquipmentItemWindow>("take_off");
        Seconds(1.2f);
        // The shotgun returns to its sorted place before the gun, as its grade is 2 against 0, and
        // not to the end of the list.
        Assert.Equal([shotgun, gun], Shown<LobbyEquipmentWidget>());
        Assert.Null(Tab.Slots.GetSlot(shotgun));
        Assert.Equal(attack, int.Parse(Tab.Slots.LabelAttack.Text));
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void Parts_are_sorted_by_grade_then_slot_then_level()
    {
        // The arguments are grade, then level. By grade this gives the gun of level 6, the gun of
        // level 5, the dice of grade 1 and last the dice of grade 0.
        EquipmentItem[] items = [Add(Gun, 2, 5), Add(Dice, 0, 5), Add(Gun, 2, 6), Add(Dice, 1, 7)];
        Open<LobbyEquipmentWidget>("garage");
        Seconds(0.5f);
        Assert.Equal([items[2], items[0], items[3], items[1]], Shown<LobbyEquipmentWidget>());
        Tap(Find<LobbyEquipmentWidget>("sort_grade"));
        // By slot the order is the same here, because both guns also have a higher grade than
        // either of the dice.
        Assert.Equal([items[2], items[0], items[3], items[1]], Shown<LobbyEquipmentWidget>());
        Tap(Find<LobbyEquipmentWidget>("sort_slot"));
        // Now the levels run 7, 6, 5, 5, so the key named after the slot leads to the order by
        // level. Of the two with level 5, the higher grade comes first.
        Assert.Equal([items[3], items[2], items[0], items[1]], Shown<LobbyEquipmentWidget>());
        Tap(Find<LobbyEquipmentWidget>("sort_level"));
        Assert.Equal([items[2], items[0], items[3], items[1]], Shown<LobbyEquipmentWidget>());
        // Its card showed another part before.
        foreach (GradeId grade in (GradeId[])[GradeId.Epic01, GradeId.Epic02])
        {
            // The new gun has a higher grade than the other parts, so it must take the first place
            // in the open list without a press on a sort key.
            EquipmentItem added = Add(Gun, (int)grade);
            Frames(2);
            Assert.Equal(added, Shown<LobbyEquipmentWidget>()[0]);
            SceneObject nut = Tab.Scroll.Equipments.GetCard(added)!.Object.Find("nut-epic")!;
            Assert.Equal($"{Art.Grade(added.Grade).Number}", nut.GetInChildren<Label>()!.Text);
        }
    }

    [Fact]
    public void Many_parts_need_no_more_cards_than_can_be_seen()
    {
        // Each part gets its own level, 1 to 300, so that the order has no ties.
        for (int i = 0; i < 300; i++)
            Add(Dice, level: i + 1);
        Open<LobbyEquipmentWidget>("garage");
        Assert.False(Find<LobbyEquipmentWidget>("designs").IsActiveInHierarchy, "the end of the list shows through its beginning");
        EquipmentItem last = Tab.Scroll.OrderedItems[^1];
        // The last part has a card only when the end of the list is in view. The designs below the
        // list were hidden a moment ago and must show now, so keep these checks in this order.
        Assert.Equal(last, Tab.Scroll.Equipments.GetCard(last)!.Item);
        Assert.True(Find<LobbyEquipmentWidget>("designs").IsActiveInHierarchy);
        Give(InventoryGroups.Designs[0], 7);
        Assert.Equal(7, Find<LobbyEquipmentWidget>("designs").GetInChildren<InventoryItemWidget>()!.Count);
        List<EquipmentItemWidget> cards = [];
        // Hidden cards are counted as well, since a card kept for later use costs as much as one
        // that is seen. With 300 parts, one card for each would be far above the range.
        Tab.Object.GetInChildren(cards, includeInactive: true);
        Assert.InRange(cards.Count, 30, 50);
    }

    [Fact]
    public void An_arrow_tells_that_the_next_level_can_be_paid()
    {
        EquipmentItem gun = Add(Gun);
        // Fitted through the module before the tab opens, so the card is in its slot at once and
        // no flight has to be awaited.
        Equipment.GearOnEquipment(gun);
        Give(InventoryItemId.CurrencyCoins, Equipment.GetPriceCoins(gun));
        Open<LobbyEquipmentWidget>("garage");
        ItemCard card = Tab.Slots.GetSlot(gun)!.Widget!.Card;
        // The coins suffice but the designs are missing; the arrow needs both. Further down, a
        // single coin too few takes it away again.
        Assert.False(card.CanLevelUp);
        Give(InventoryItemId.DesignWeapon, Equipment.GetPriceDesigns(gun));
        Assert.True(card.CanLevelUp);
        Give(InventoryItemId.CurrencyCoins, Equipment.GetPriceCoins(gun) - 1);
        Assert.False(card.CanLevelUp);

        Give(InventoryItemId.CurrencyCoins, Equipment.GetPriceCoins(gun));
        int attack = int.Parse(Tab.Slots.LabelAttack.Text);
        // The level rises through the module and not through a window, so the open tab has to
        // notice the change by itself.
        Equipment.LevelUp(gun, isMax: false);
        Seconds(1.2f);
        Assert.Equal("Lvl 2", card.Level);
        Assert.True(int.Parse(Tab.Slots.LabelAttack.Text) > attack);
    }

    [Fact]
    public void The_window_of_each_part_tells_what_it_is_worth_and_costs()
    {
        var texts = Global<LocalizationModule>();
        Give(InventoryItemId.CurrencyCoins, 7);
        // Those with many bonuses first: the others must not show what is left of them.
        IEnumerable<EquipmentConfig> kinds = Game.GlobalContext.GetEquipmentConfigStorage().Data.Values;
        // The same window shows one kind after the other. In this order a row left over from the
        // kind before would spoil the count of active rows at the end of the loop.
        foreach (EquipmentConfig kind in kinds.OrderByDescending(kind => kind.GetBonuses().Count()))
        {
            // The lowest grade of the kind is used, as not each kind exists in grade 0.
            EquipmentItem item = Add(kind.EquipmentId, kind.MinGrade);
            UI.Show<EquipmentItemWindow>(new EquipmentItemWindowArgs(item));
            List<Label> labels = [];
            UI.GetWindow<EquipmentItemWindow>()!.Object.GetInChildren(labels);
            EquipmentSummary worth = Equipment.GetSummary(item);
            string[] facts =
            [
                texts.Translate(EquipmentRegistry.GetGradeDescription(item.Grade)), $"{worth.Attack + worth.Health}",
                texts.Translate("[equipment_item_window_level]", "1", $"{Equipment.GetMaxLevel(item)}"),
            ];
            // The first argument is the larger set: the window may show other texts, but none of
            // these facts may be missing.
            Assert.Subset(labels.Select(label => label.Text).ToHashSet(), facts.ToHashSet());
            string price = TextTools.ConvertToScores(Equipment.GetPriceCoins(item));
            // Only the end is compared: the 7 coins held stand in a colour tag, followed by the
            // price.
            Assert.EndsWith($">7</color>/{price}", Text<EquipmentItemWindow>("price_coins"));
            Assert.Equal(kind.GetBonuses().Count(), Find<EquipmentItemWindow>("bonuses").Children.Count(row => row.IsActive));
        }
    }

    [Fact]
    public void Coins_and_designs_that_arrive_while_a_part_is_open_can_be_spent_on_it()
    {
        EquipmentItem gun = Add(Gun);
        Give(InventoryItemId.CurrencyCoins, 0);
        Give(InventoryItemId.DesignWeapon, 0);
        Open<LobbyEquipmentWidget>("garage");
        Press<LobbyEquipmentWidget>(gun);
        // Kept for the whole test: the window shown later for the dice must use the same button.
        var levelUp = (CapButton)Find<EquipmentItemWindow>("level_up");
        // The key is checked before each gift, first with neither and then with coins alone, so it
        // may not come on until the designs are there too.
        foreach (InventoryItemId missing in (InventoryItemId[])[InventoryItemId.CurrencyCoins, InventoryItemId.DesignWeapon])
        {
            Assert.True(levelUp.IsOff);
            Give(missing, 10_000);
            Frames();
        }
        Assert.False(levelUp.IsOff);
        Press<EquipmentItemWindow>("level_up");
        Assert.Equal(2, gun.Level);
        Press<EquipmentItemWindow>("level_max");
        Assert.True(gun.Level > 3);

        // The next part needs designs of its own kind.
        Give(InventoryItemId.CurrencyCoins, 10_000);
        Give(InventoryItemId.DesignWeapon, 10_000);
        // Coins and weapon designs are plentiful, so only the missing talisman designs can hold
        // the button off.
        Give(InventoryItemId.DesignTalisman, 0);
        UI.Show<EquipmentItemWindow>(new EquipmentItemWindowArgs(Add(Dice)));
        Assert.True(levelUp.IsOff);
        // The picture keeps its name "design_weapon" for parts of other slots; only its sprite
        // changes.
        Sprite? design = ((Picture)Find<EquipmentItemWindow>("design_weapon")).Sprite;
        Assert.Equal(InventoryRegistry.GetItemIcon(InventoryItemId.DesignTalisman), design);
    }

    /// <summary>
    /// A way of 40 still counts as a press and opens the vehicles, while 540 only turns the
    /// vehicle.
    /// </summary>
    [Theory]
    [InlineData(40, true)]
    [InlineData(540, false)]
    public void A_short_press_on_the_vehicle_opens_the_others_a_long_way_turns_it(float way, bool opens)
    {
        Open<LobbyEquipmentWidget>("garage");
        Seconds(0.7f);
        Turntable turntable = Game.LocalContext.Get<HangarModule>()!.Turntable!;
        var air = (UIObject)Find<LobbyEquipmentWidget>("vehicle");
        // The finger starts 270 left of the centre, so that the long way ends 270 right of it, as
        // far on the other side.
        Input.SetTouch(1, air.Rect.ScreenCenter - new System.Numerics.Vector2(270, 0));
        Frames();
        float before = turntable.Angle;
        Input.SetTouch(1, air.Rect.ScreenCenter + new System.Numerics.Vector2(way - 270, 0));
        Frames(2);
        // The angle changes by half the way and against its direction: 40 gives -20, and 540 gives
        // -270. It is compared to one decimal.
        Assert.Equal(-way / 1080 * 540, turntable.Angle - before, 1);
        Input.EndTouch(1);
        Frames(2);
        Assert.Equal(opens, UI.IsWindowOpened<LobbyHangarWindow>());
        float left = turntable.Angle;
        Seconds(1);
        // The angle goes on falling after the finger has left, and must stand still about five
        // seconds after the release.
        Assert.True(turntable.Angle < left, "it runs on");
        Seconds(3.9f);
        left = turntable.Angle;
        Frames(2);
        Assert.Equal(left, turntable.Angle, 1);
    }

    [Fact]
    public void Only_a_press_on_the_vehicle_opens_the_vehicles_not_one_on_an_empty_slot_before_it()
    {
        Open<LobbyEquipmentWidget>("garage");
        Seconds(1); // until what has just appeared can be pressed
        // Nothing was added, so the slot is empty, yet it lies before the vehicle and must keep
        // the tap from reaching it.
        Tap(Tab.Slots.Slots[0].Object);
        Assert.False(UI.IsWindowOpened<LobbyHangarWindow>());
        Tap(Find<LobbyEquipmentWidget>("vehicle"));
        Assert.True(UI.IsWindowOpened<LobbyHangarWindow>());
    }

    /// <summary>Whether a lamp recommends it.</summary>
    private static bool IsBetter(EquipmentItem item) =>
        Tab.Scroll.Equipments.GetCard(item)!.Card.Find("lamp") is { IsActive: true };

    /// <summary>
    /// Waits two frames only, so the part is still flying when this returns; a caller that wants
    /// the end of the flight has to wait for it.
    /// </summary>
    private void Fit(EquipmentItem item)
    {
        Press<LobbyEquipmentWidget>(item);
        Press<EquipmentItemWindow>("equip");
        Frames(2);
    }
}
