/*
 * Puts together the lower sheet of the merge window and the panel for choosing an equipment kind.
 * Sheet() builds the header, the list and the caption for an empty list, and attaches the scroll
 * and filter components. Kinds() builds its keys through Kind() and passes the frame, the keys and
 * the closing buttons back as out values, so that the caller can wire them up.
 */
using Core.Util;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

/// <summary>How the lower half looks: the list of parts, and the choice of their kinds that opens over it.</summary>
public sealed partial class LobbyMergeWindow
{
    private const float SheetTop = 1700, KeyWidth = 264, KeyHeight = 244;

    private UIObject Sheet(Action<LobbyMergeWindowFilter> fill)
    {
        EquipmentList parts = EquipmentList.Make(new UIObject("end"), footerHeight: 60);
        var view = (UIObject)parts.Object;
        view.Grow = 1;
        var filter = new CapButton("[lobby_merge_window_filter_all]", Cap.Blue, CapSize.S with { Height = 118, Padding = 30 })
        {
            Name = "filter", Icon = "filter", Width = 330,
        };
        var header = new Row
        {
            Name = "header", Height = 150, Padding = new Edges(Theme.ScreenEdge, 20, Theme.ScreenEdge, 0),
            Content = { new Caption("[lobby_equipment_widget_parts]", Letters.Heading), new Gap(), filter },
        };
        // Without its header the list takes all the room.
        var rows = new UIObject("rows") { Anchor = Anchor.Fill, Inset = new Edges(0, 30, 0, 0), Content = { header, view } };
        rows.Add<ColumnLayout>(column => column.StretchesAcross = true);
        var empty = new Caption("[lobby_equipment_widget_empty]", Letters.Quiet with { Size = 56 }) { Name = "empty", Anchor = Anchor.Top, Y = -560 };
        Scroll = view.Add<LobbyMergeWindowScroll>(list => (list.Equipments, list.Empty) = (parts, empty));
        var sheet = new UIObject("sheet")
        {
            Anchor = Anchor.Fill, Inset = new Edges(0, SheetTop, 0, 0), CatchesTouches = true,
            Content = { new Surface("sheet"), new Beads { Anchor = Anchor.TopEdge, Y = -12 }, empty, empty, rows },
        };
        Filter = sheet.Add<LobbyMergeWindowFilter>(kinds =>
        {
            (kinds.ButtonFilter, kinds.Container) = (filter, header);
            // Runs after the button and the container are set, so the caller can rely on both and
            // add what this method does not build.
            fill(kinds);
        });
        return sheet;
    }

    private static UIObject Kinds(out UIObject frame, out LobbyMergeWindowFilterItem[] items, out Button[] close)
    {
        // The key for null, meaning all kinds, comes first; the rest follow the order of the
        // enum's values.
        items = [Kind(null), .. Enum.GetValues<EquipmentTypeId>().Select(type => Kind(type))];
        var key = new IconButton("close", Cap.Red);
        // The frame starts 206 below the sheet's top: 30 for the inset of rows, 150 for the
        // header, and a gap of 26.
        frame = new Frame
        {
            Name = "kinds", Anchor = Anchor.TopRight, Position = new(-32, -SheetTop - 206), CatchesTouches = true,
            Content =
            {
                new Grid(4, KeyWidth, KeyHeight)
                {
                    Spacing = new(26, 56), Content = { items.Select(item => (UIObject)item.Object), new Row { Content = { key } } },
                },
            },
        };
        // IgnoresLayout lets the pointer sit at the frame's upper edge without pushing the grid
        // down.
        frame.Content.Add(new Picture(Art.Surface("pointer-steel"))
        {
            Anchor = Anchor.TopRight.By(0.5f, 0), Position = new(-176, -18), IgnoresLayout = true,
        });
        // It grows out of its point.
        frame.Rect.Pivot = new(0.86f, 1);
        // A tap beside it closes it too.
        var shade = new Shade();
        close = [key.Button, shade.Add<Button>()];
        return new UIObject("choice") { Anchor = Anchor.Fill, Content = { shade, frame } };
    }

    /// <summary>
    /// Null makes the key for all kinds, with a text and no icon; a kind gets an icon found by its
    /// description and no text.
    /// </summary>
    private static LobbyMergeWindowFilterItem Kind(EquipmentTypeId? type)
    {
        string? name = type?.GetMemberDescription();
        CapSize size = CapSize.Side with { Height = KeyHeight, Icon = 140, Letters = Letters.Outlined(76, 12, 6) };
        var key = new CapButton(name == null ? "[lobby_merge_window_filter_all]" : "", Cap.Steel, size)
        {
            Name = name ?? "all", Width = KeyWidth, IconSprite = name == null ? null : Art.Slot(name),
        };
        key.Content.Add(new Picture("check", 92) { Name = "check", Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -4, IgnoresLayout = true });
        // The type is stored as it came, null included, so the key for all kinds stays distinct
        // from the rest.
        return key.Add<LobbyMergeWindowFilterItem>(item => (item.Key, item.EquipmentTypeId) = (key, type));
    }
}
