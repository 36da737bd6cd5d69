/*
 * Builds the interface of the equipment tab in code and wires it to the components that run it.
 * Build puts three layers on top of each other: the rotating vehicle, the sheet with the list, and
 * an upper layer with totals, slots and doors. On the way the helpers fill the members that the
 * rest of the class relies on: Sheet sets Sort and Scroll, Doors sets _notifyMerge and
 * ButtonMerge, and Build itself sets Slots. They are declared with null! and OnShow uses Scroll,
 * Slots and _notifyMerge without a check, so no helper that sets one may be left out.
 */
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyEquipmentWidget
{
    /// <summary>
    /// SheetTop is measured from the top of the window and is shared by the vehicle's height, the
    /// sheet's inset and the animation anchor, so these move together. ListTop is measured from the
    /// top of the sheet.
    /// </summary>
    private const float SheetTop = 1380, ListTop = 196;

    private static readonly EquipmentTypeId[] LeftSlots =
        [EquipmentTypeId.EquipmentWeapon, EquipmentTypeId.EquipmentSteeringWheel, EquipmentTypeId.EquipmentTalisman];
    private static readonly EquipmentTypeId[] RightSlots =
        [EquipmentTypeId.EquipmentEngine, EquipmentTypeId.EquipmentExhaust, EquipmentTypeId.EquipmentWheels];

    /// <summary>
    /// Children added later lie in front of earlier ones. The upper layer is therefore in front of
    /// the vehicle, and the two flight layers come last so that a flying item is not hidden by the
    /// slots or the sheet.
    /// </summary>
    protected override void Build()
    {
        InvokeAudioEvent = false;
        var air = new UIObject("vehicle") { Anchor = Anchor.TopEdge, Height = SheetTop };
        air.Add<KartRotationWidget>().Setup(Context, ShowVehicles);
        var upper = new UIObject("upper") { Anchor = Anchor.Fill };
        upper.Add<SafeArea>();
        Content.Add([air, Sheet(), upper]);
        upper.Content.Add([
            Totals(out Label attack, out Label health), Slot(LeftSlots, Anchor.TopLeft), Slot(RightSlots, Anchor.TopRight), Doors(),
        ]);
        // Lies exactly on the upper edge of the sheet: 1380 down from the top, the same value as
        // the sheet's inset.
        var anchor = new UIObject("anchor") { Anchor = Anchor.Top, Y = -SheetTop };
        LobbyEquipmentFlight on = Flight("flight_on"), off = Flight("flight_off");
        Content.Add([anchor, (UIObject)off.Object, (UIObject)on.Object]);
        // The slots are collected by searching the upper layer, so this has to follow the
        // Content.Add above. A slot added to that layer later would be missing from the list.
        List<LobbyEquipmentSlot> slots = [];
        upper.GetInChildren(slots, includeInactive: true);
        Slots = upper.Add<LobbyEquipmentSlots>(all =>
        {
            all.Slots = slots;
            all.FlightOn = on;
            all.FlightOff = off;
            all.AnimationAnchor = anchor;
            (all.LabelAttack, all.LabelHealth) = (attack, health);
        });
    }

    /// <summary>
    /// Hands out the two labels besides the row, because the slots component that receives them is
    /// created only after the row is in place.
    /// </summary>
    private static Row Totals(out Label attack, out Label health)
    {
        Counter first = Total("attack"), second = Total("health");
        (attack, health) = (first.Label, second.Label);
        return new Row { Name = "totals", Anchor = Anchor.Top, Y = -238, Spacing = 62, Content = { first, second } };
    }

    private static Counter Total(string icon) => new(icon, "", width: 318, height: 112);

    /// <summary>
    /// The sign of the offset depends on the side, so that both columns move inwards: a grip of 0
    /// is the left edge and gives +ScreenEdge, any other gives -ScreenEdge. Select(Slot) picks the
    /// overload that takes a single type.
    /// </summary>
    private static Column Slot(EquipmentTypeId[] types, Anchor side) => new()
    {
        Name = "slots", Anchor = side, Position = new(side.Grip.X == 0 ? Theme.ScreenEdge : -Theme.ScreenEdge, -238), Spacing = 74,
        Content = { types.Select(Slot) },
    };

    /// <summary>
    /// The description of the enum member serves both as the object's name and as the card's
    /// EmptySlot, so changing it affects both. The container comes after the empty card and fills
    /// the slot, so what is put into it covers the card.
    /// </summary>
    private static UIObject Slot(EquipmentTypeId type)
    {
        string name = type.GetMemberDescription();
        var container = new UIObject("container") { Anchor = Anchor.Fill };
        var slot = new UIObject(name)
        {
            // A press on an empty slot would otherwise reach the vehicle behind it and open the vehicles.
            Size = new(228), CatchesTouches = true, Content = { new ItemCard(228) { Name = "empty", EmptySlot = name }, container },
        };
        slot.Add<LobbyEquipmentSlot>(place => (place.Type, place.Container) = (type, container));
        return slot;
    }

    /// <summary>
    /// Two buttons of 518 with a gap of 324 take 1360, the same width as the separator in the
    /// sheet.
    /// </summary>
    private Row Doors()
    {
        CapSize size = CapSize.M with { Height = 148, Icon = 78, Padding = 30 };
        var vehicles = new CapButton("[lobby_equipment_widget_vehicles]", Cap.Steel, size)
        {
            Name = "vehicles", Icon = "hangar", Width = 518, Clicked = ShowVehicles,
        };
        // Created before the button because it becomes part of its content. UpdateNotifications
        // switches it on and off.
        _notifyMerge = new Lamp();
        _notifyMerge.Add<UIRotationShakeElement>(shake => shake.AutoPlay = true);
        var merge = new CapButton("[lobby_equipment_widget_merge]", Cap.Yellow, size with { Letters = Letters.Outlined(76, 12, 6) })
        {
            Name = "merge", Icon = "merge", Width = 518, Content = { _notifyMerge }, Clicked = () => UIModule.Show<LobbyMergeWindow>(),
        };
        ButtonMerge = merge.Button;
        return new Row { Name = "doors", Anchor = Anchor.Top, Y = -1176, Spacing = 324, Content = { vehicles, merge } };
    }

    /// <summary>
    /// Creates Sort before the scroll component, which is given the same instance. The parts list
    /// gets the designs as its footer, so both belong to one list instead of two separate ones.
    /// </summary>
    private UIObject Sheet()
    {
        // The width fits six cells and five gaps exactly: 6 × 208 + 5 × 22 = 1358. Change the
        // cell, the gap or the width only together.
        var designs = new Grid(6, 208, 208) { Name = "designs", Spacing = new(22, 24), Width = 1358, Layout = { Align = Align.TopLeft } };
        var separator = new Row
        {
            Name = "blueprints", Width = 1360, Height = 110, Spacing = 30, Align = Align.Left,
            Content = { new Caption("[lobby_equipment_widget_designs]", Letters.Outlined(56, 10, 5)), Line() },
        };
        var footer = new UIObject("footer")
        {
            Content = { new Column { Anchor = Anchor.Top, Spacing = 26, Content = { separator, designs } } },
        };
        Sort = new LobbyEquipmentSort { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -42) };
        EquipmentList parts = EquipmentList.Make(footer, footerHeight: 740);
        var view = (UIObject)parts.Object;
        (view.Anchor, view.Inset) = (Anchor.Fill, new Edges(0, ListTop - EquipmentList.Air, 0, 0));

        var title = new Caption("[lobby_equipment_widget_parts]", Letters.Heading)
        {
            Anchor = Anchor.TopLeft.By(0, 0.5f), Position = new(Theme.ScreenEdge, -90),
        };
        // The grey gear is a child of this caption, so switching the caption off hides both.
        var empty = new Caption("[lobby_equipment_widget_empty]", Letters.Quiet with { Size = 56 })
        {
            Name = "empty", Anchor = Anchor.Top, Y = -760,
            Content =
            {
                new Picture("gearAny", 330)
                {
                    Anchor = Anchor.Top.By(0.5f, 0), Y = 40, IsGrey = true, Color = Color.White.WithAlpha(0.55f),
                },
            },
        };
        // The surface comes first so that the title, the list and the sort button are drawn over
        // it.
        var sheet = new UIObject("sheet")
        {
            Anchor = Anchor.Fill, Inset = new Edges(0, SheetTop, 0, 0), CatchesTouches = true,
            Content = { new Surface("sheet"), new Beads { Anchor = Anchor.TopEdge, Y = -12 }, title, empty, view, Sort },
        };
        Scroll = sheet.Add<LobbyEquipmentScroll>(list =>
        {
            (list.Equipments, list.Sort) = (parts, Sort);
            (list.ContainerDesigns, list.ObjectDesignsSeparator, list.ObjectEmpty) = (designs, separator, empty);
        });
        return sheet;
    }

    /// <summary>
    /// Grow makes the rule take the width that the caption leaves in its row, whatever the length
    /// of the translated text.
    /// </summary>
    private static UIObject Line()
    {
        var line = new UIObject("line") { Grow = 1, Height = 16 };
        line.Add<Image>(image => image.Sprite = Art.Surface("rule"));
        return line;
    }

    /// <summary>
    /// As large as a slot's card (228). The layer ignores touches, since it lies in front of
    /// everything and would otherwise block the buttons below.
    /// </summary>
    private static LobbyEquipmentFlight Flight(string name)
    {
        var layer = new UIObject(name) { Size = new(228) };
        layer.Add<CanvasGroup>(group => group.CatchesTouches = false);
        return layer.Add<LobbyEquipmentFlight>();
    }
}
