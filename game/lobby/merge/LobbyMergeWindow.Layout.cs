using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyMergeWindow
{
    private const float ResultY = 420, PartsY = 942, ResultWidth = 374, MainWidth = 296, PartnerWidth = 247;
    private const float MainX = -390, PartnersX = 318, BetweenPartners = 308;

    protected override void Build()
    {
        var back = new IconButton("back") { Anchor = Anchor.TopLeft, Position = new(Theme.ScreenEdge, -Theme.ScreenEdge), Clicked = DirectlyHide };
        var blocker = new UIObject("blocker") { Anchor = Anchor.Fill, CatchesTouches = true, IsActive = false };
        var upper = new UIObject("factory") { Anchor = Anchor.Fill, Content = { back, Title() } };
        upper.Add<SafeArea>();
        UIObject kinds = Kinds(out UIObject frame, out LobbyMergeWindowFilterItem[] items, out Button[] close);
        Content.Add([
            new Surface("wall") { CatchesTouches = true },
            new Surface("sunburst")
            {
                Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -ResultY, Size = new(1100), Color = Color.White.WithAlpha(0.14f),
            },
            Sheet(filter => (filter.ContainerFilter, filter.Kinds, filter.Items, filter.ButtonsFilterClose) = (kinds, frame, items, close)),
            upper, kinds, blocker,
        ]);
        Factory = upper.Add<LobbyMergeWindowFactory>(factory =>
        {
            factory.Blocker = blocker;
            upper.Content.Add([.. Pipes(factory), Plus(), NoPartners(factory), .. Panels(factory), Facts(factory), Buttons(factory)]);
            var cards = new UIObject("cards", upper) { Anchor = Anchor.Fill };
            foreach (LobbyMergeWindowFactoryPanel panel in factory.PanelsMerge.Prepend(factory.PanelMain))
                panel.Container = cards;
        });
    }

    private static Plate Title() => new("[lobby_merge_window_title]", 86) { Anchor = Anchor.Top, Y = -44 };

    private static Picture Plus() => new("plus", 118) { Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(-108, -PartsY) };

    private static MergePipe[] Pipes(LobbyMergeWindowFactory factory)
    {
        const float half = BetweenPartners / 2;
        return factory.Pipes = [Pipe(false, PartnersX), Pipe(true, PartnersX), Pipe(true, PartnersX - half, PartnersX + half)];

        static MergePipe Pipe(bool isLit, params float[] legs) =>
            new((ResultY + ResultWidth / 2, 682), PartsY - 100, [MainX, .. legs], isLit);
    }

    private static UIObject NoPartners(LobbyMergeWindowFactory factory)
    {
        return factory.NoPartners = new UIObject("nothing")
        {
            Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(PartnersX, -PartsY), Size = new(600, 298),
            Content = { new Surface("recess", 60), new Row { Spacing = 70, Content = { Mark("equipment_weapon"), Mark("equipment_wheels") } } },
        };

        static Picture Mark(string slot) => new(Art.Slot(slot), 140) { Color = Theme.Steel };
    }

    private static IEnumerable<UIObject> Panels(LobbyMergeWindowFactory factory)
    {
        factory.PanelResult = Panel("result", new(0, ResultY), ResultWidth, 1, rim: 8);
        factory.PanelMain = Panel("main", new(MainX, PartsY), MainWidth, 1);
        factory.PanelsMerge =
        [
            Panel("partner", new(PartnersX, PartsY), PartnerWidth, 1), Panel("partners", new(PartnersX, PartsY), PartnerWidth, 2),
        ];
        return factory.PanelsMerge.Prepend(factory.PanelMain).Prepend(factory.PanelResult).Select(panel => (UIObject)panel.Object);
    }

    private static LobbyMergeWindowFactoryPanel Panel(string name, Vector2 at, float width, int count, float rim = 26)
    {
        UIObject[] slots = [.. Enumerable.Range(0, count).Select(_ => Slot(width))];
        var dock = new Panel("dock")
        {
            Name = name, Anchor = Anchor.Top.By(0.5f, 0.5f), Position = new(at.X, -at.Y), Padding = new Edges(rim, rim, rim, rim + 8),
            Content = { new Row { Spacing = BetweenPartners - PartnerWidth, Content = { slots } } },
        };
        return dock.Add<LobbyMergeWindowFactoryPanel>(panel => panel.Slots = slots);
    }

    private static UIObject Slot(float width) =>
        new("slot") { Size = new(width), Content = { new Surface("round", width * 0.17f) { Color = Theme.Recess } } };

    private static Panel Facts(LobbyMergeWindowFactory factory)
    {
        var name = new Caption("", Letters.Plate with { Size = 68 });
        var required = new Caption("", Letters.Reading with { Size = 50, Color = Theme.BoneQuietText });
        factory.RequiredIcon = new Picture((Sprite?)null, 60) { Color = Theme.BoneQuietText };
        (factory.ItemNameText, factory.RequiredText) = (name.Label, required.Label);
        (factory.StatGain, factory.LevelGain) = (new MergeGain(62, isWide: false), new MergeGain(62, isWide: false));
        factory.DefaultDescription = new Caption("[lobby_merge_window_pick]", Letters.Reading with { Size = 64 });
        factory.StatsContainer = new Column
        {
            Name = "stats", Width = 1270, Spacing = 14, StretchesAcross = true,
            Content =
            {
                new Row { Content = { name, new Gap(), new Row { Spacing = 12, Content = { factory.RequiredIcon, required } } } },
                new Row { Content = { factory.StatGain, new Gap(), factory.LevelGain } },
            },
        };
        return new Panel("paper")
        {
            Name = "facts", Anchor = Anchor.Top, Y = -1168, Width = 1364, Height = 238, Align = Align.Center,
            Content = { factory.DefaultDescription, factory.StatsContainer },
        };
    }

    private static Row Buttons(LobbyMergeWindowFactory factory)
    {
        CapSize size = CapSize.M with { Height = 186, Padding = 20, Letters = Letters.Outlined(72, 12, 6) };
        factory.ButtonMergeAll = new CapButton("[lobby_merge_window_merge_all]", Cap.Blue, size) { Name = "merge_all", Grow = 1 };
        factory.ButtonMerge = new CapButton("[lobby_merge_window_merge]", Cap.Yellow, size with { Letters = Letters.Outlined(100, 14, 8), Icon = 100 })
        {
            Name = "merge", Icon = "merge", Grow = 2,
        };
        return new Row
        {
            Name = "buttons", Anchor = Anchor.Top, Y = -1456, Width = 1360, Spacing = 34, Content = { factory.ButtonMergeAll, factory.ButtonMerge },
        };
    }
}
