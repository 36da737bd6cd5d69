using System.Numerics;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyMergeWindow
{
    private const float SheetTop = 1700;
    private const float ResultY = 420, PartsY = 942, ResultWidth = 374, MainWidth = 296, PartnerWidth = 247;
    private const float MainX = -390, PartnersX = 318, BetweenPartners = 308;

    protected override void Build()
    {
        var back = new IconButton("back") { Anchor = Anchor.TopLeft, Position = new(Theme.ScreenEdge, -Theme.ScreenEdge) };
        _buttonBack = back.Button;
        var blocker = new UIObject("blocker") { Anchor = Anchor.Fill, CatchesTouches = true, IsActive = false };
        var upper = new UIObject("factory") { Anchor = Anchor.Fill };
        upper.Add<SafeArea>();
        UIObject sheet = Sheet(out UIObject kinds);
        Content.Add([
            new Surface("wall") { CatchesTouches = true },
            new Surface("sunburst") { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ResultY, Size = new(1100), Color = Color.White.WithAlpha(0.14f) },
            sheet, upper, kinds, blocker,
        ]);

        MergePipe[] pipes = [Pipe(false, PartnersX), Pipe(true, PartnersX), Pipe(true, PartnersX - BetweenPartners / 2, PartnersX + BetweenPartners / 2)];
        var place = new UIObject("cards") { Anchor = Anchor.Fill };
        LobbyMergeWindowFactoryPanel result = Panel("result", new(0, ResultY), ResultWidth, 1, rim: 8), main = Panel("main", new(MainX, PartsY), MainWidth, 1);
        LobbyMergeWindowFactoryPanel[] partners = [.. new[] { 1, 2 }.Select(count => Panel($"partners_{count}", new(PartnersX, PartsY), PartnerWidth, count))];
        upper.Content.Add([
            back, new Plate("[lobby_merge_window_title]", 86) { Anchor = Anchor.Top, Y = -44 }, .. pipes,
            new Picture("plus", 118) { Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(-108, -PartsY) }, NoPartners(),
        ]);
        upper.Content.Add(partners.Prepend(main).Prepend(result).Select(panel => (UIObject)panel.Object));
        Factory = upper.Add<LobbyMergeWindowFactory>(factory =>
        {
            (factory.Blocker, factory.Pipes) = (blocker, pipes);
            (factory.PanelResult, factory.PanelMain, factory.PanelsMerge) = (result, main, partners);
            upper.Content.Add([Facts(factory), Buttons(factory), place]);
        });
        foreach (LobbyMergeWindowFactoryPanel panel in partners.Prepend(main))
            panel.Container = place;

        LobbyMergeWindowFactoryPanel Panel(string name, Vector2 at, float width, int count, float rim = 26)
        {
            UIObject[] slots = [.. Enumerable.Range(0, count).Select(_ => new UIObject("slot") { Size = new(width), Content = { new Surface("round", width * 0.17f) { Color = Theme.Recess } } })];
            var dock = new Panel("dock")
            {
                Name = name, Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(at.X, -at.Y), Padding = new Edges(rim, rim, rim, rim + 8),
                Content = { new Row { Spacing = BetweenPartners - PartnerWidth, Content = { slots } } },
            };
            return dock.Add<LobbyMergeWindowFactoryPanel>(panel => panel.Slots = slots);
        }
    }

    private static MergePipe Pipe(bool isLit, params float[] legs) =>
        new((ResultY + ResultWidth / 2, 682), PartsY - 100, [MainX, .. legs], isLit);

    /// <summary>Seen while nothing is chosen.</summary>
    private static UIObject NoPartners() => new("nothing")
    {
        Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(PartnersX, -PartsY), Size = new(600, 298),
        Content =
        {
            new Surface("recess", 60),
            new Row { Spacing = 70, Content = { Hint("equipment_weapon"), Hint("equipment_wheels") } },
        },
    };

    private static Picture Hint(string slot) => new(Art.Slot(slot), 140) { Color = Theme.Steel };

    private static Panel Facts(LobbyMergeWindowFactory factory)
    {
        var name = new Caption("", Letters.Plate with { Size = 68 });
        var required = new Caption("", Letters.Reading with { Size = 50, Color = Theme.BoneQuietText });
        var icon = new Picture((Sprite?)null, 60) { Color = Theme.BoneQuietText };
        var description = new Caption("[lobby_merge_window_pick]", Letters.Reading with { Size = 64 });
        (factory.ItemNameText, factory.RequiredText, factory.RequiredIcon) = (name.Label, required.Label, icon);
        (factory.StatGain, factory.LevelGain) = (new MergeGain(62, isWide: false), new MergeGain(62, isWide: false));
        factory.DefaultDescription = description;
        factory.StatsContainer = new Column
        {
            Name = "stats", Width = 1270, Spacing = 14, StretchesAcross = true,
            Content =
            {
                new Row { Content = { name, new Gap(), new Row { Spacing = 12, Content = { icon, required } } } },
                new Row { Content = { factory.StatGain, new Gap(), factory.LevelGain } },
            },
        };
        return new Panel("paper")
        {
            Name = "facts", Anchor = Anchor.Top, Y = -1168, Width = 1364, Height = 238, Align = Align.Center, Content = { description, factory.StatsContainer },
        };
    }

    private static Row Buttons(LobbyMergeWindowFactory factory)
    {
        CapSize size = CapSize.M with { Height = 186, Padding = 20 };
        factory.ButtonMergeAll = new CapButton("[lobby_merge_window_merge_all]", Cap.Blue, size with { Letters = Letters.Outlined(72, 12, 6) }) { Name = "merge_all", Grow = 1 };
        factory.ButtonMerge = new CapButton("[lobby_merge_window_merge]", Cap.Yellow, size with { Letters = Letters.Outlined(100, 14, 8), Icon = 100 }) { Name = "merge", Icon = "merge", Grow = 2 };
        return new Row { Name = "buttons", Anchor = Anchor.Top, Y = -1456, Width = 1360, Spacing = 34, Content = { factory.ButtonMergeAll, factory.ButtonMerge } };
    }

    private UIObject Sheet(out UIObject kinds)
    {
        EquipmentList parts = EquipmentList.Make(new UIObject("end"), footerHeight: 60);
        var view = (UIObject)parts.Object;
        view.Grow = 1;
        Scroll = view.Add<LobbyMergeWindowScroll>(list => list.Equipments = parts);

        var filter = new CapButton("[lobby_merge_window_filter_all]", Cap.Blue, CapSize.S with { Height = 118, Padding = 30 }) { Name = "filter", Icon = "filter", Width = 330 };
        var header = new Row
        {
            Name = "header", Height = 150, Padding = new Edges(Theme.ScreenEdge, 20, Theme.ScreenEdge, 0),
            Content = { new Caption("[lobby_equipment_widget_parts]", Letters.Heading), new Gap(), filter },
        };
        var rows = new UIObject("rows") { Anchor = Anchor.Fill, Inset = new Edges(0, 30, 0, 0), Content = { header, view } };
        rows.Add<ColumnLayout>(column => column.StretchesAcross = true);

        LobbyMergeWindowFilterItem[] items = [Kind(null), .. Enum.GetValues<EquipmentTypeId>().Select(type => Kind(type))];
        var close = new IconButton("close", Cap.Red);
        var choice = new Frame
        {
            Name = "kinds", Anchor = Anchor.TopRight, Position = new(-32, -SheetTop - 206), CatchesTouches = true,
            Content = { new Grid(4, 264, 244) { Spacing = new(26, 56), Content = { items.Select(item => (UIObject)item.Object), new Row { Content = { close } } } } },
        };
        choice.Content.Add(new Picture(Art.Surface("pointer-steel")) { Anchor = Anchor.TopRight.By(0.5f, 0), Position = new(-176, -18), IgnoresLayout = true });
        // A tap beside it closes it too.
        var shade = new Shade();
        Button outside = shade.Add<Button>();
        kinds = new UIObject("choice") { Anchor = Anchor.Fill, Content = { shade, choice } };
        UIObject container = kinds;

        var sheet = new UIObject("sheet")
        {
            Anchor = Anchor.Fill, Inset = new Edges(0, SheetTop, 0, 0), CatchesTouches = true,
            Content = { new Surface("sheet"), new Beads { Anchor = Anchor.TopEdge, Y = -12 }, rows },
        };
        Filter = sheet.Add<LobbyMergeWindowFilter>(list =>
        {
            (list.ButtonFilter, list.ButtonsFilterClose, list.Items) = (filter, [close.Button, outside], items);
            (list.Container, list.ContainerFilter) = (header, container);
        });
        return sheet;
    }

    private static LobbyMergeWindowFilterItem Kind(EquipmentTypeId? type)
    {
        string? name = type?.GetMemberDescription();
        var key = new CapButton(name == null ? "[lobby_merge_window_filter_all]" : "", Cap.Steel, CapSize.Side with { Height = 244, Icon = 140, Letters = Letters.Outlined(76, 12, 6) })
        {
            Name = name ?? "all", Width = 264, IconSprite = name == null ? null : Art.Slot(name),
        };
        key.Content.Add(new Picture("check", 92) { Name = "check", Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -4, IgnoresLayout = true });
        return key.Add<LobbyMergeWindowFilterItem>(item => (item.Key, item.EquipmentTypeId) = (key, type));
    }
}
