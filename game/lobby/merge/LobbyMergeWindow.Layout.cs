/*
 * Builds the merge window's object tree and fills in Scroll, Filter and Factory, which OnShow()
 * then sets up. The upper half is the factory over a sunburst, with the back key and the title put
 * into it; below SheetTop, Sheet() stacks the filter's header over the equipment list.
 */
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyMergeWindow
{
    /// <summary>Distance from the top of the screen to the list.</summary>
    public const float SheetTop = 1700;

    protected override void Build()
    {
        // Must come before Sheet(), which puts Filter.Header above the list.
        Filter = new LobbyMergeWindowFilter();
        // Later entries lie in front, so Filter comes last and its open list covers both the sheet
        // and the factory.
        Content.Add([
            new Surface("wall") { CatchesTouches = true },
            new Surface("sunburst")
            {
                Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -LobbyMergeWindowFactory.ResultY, Size = new(1100),
                Color = Color.White.WithAlpha(0.14f),
            },
            Sheet(),
            (Factory = new LobbyMergeWindowFactory
            {
                Content =
                {
                    new IconButton("back")
                    {
                        Anchor = Anchor.TopLeft, Position = new(Theme.ScreenEdge, -Theme.ScreenEdge), Clicked = DirectlyHide,
                    },
                    new Plate("[lobby_merge_window_title]", 86) { Anchor = Anchor.Top, Y = -44 },
                },
            }),
            Filter,
        ]);
    }

    private UIObject Sheet()
    {
        var empty = new Caption("[lobby_equipment_widget_empty]", Letters.Quiet with { Size = 56 })
        {
            Name = "empty", Anchor = Anchor.Top, Y = -560,
        };
        EquipmentList parts = EquipmentList.Make(new UIObject("end"), footerHeight: 60);
        var view = (UIObject)parts.Object;
        view.Grow = 1;
        // Scroll gets both the list and the caption for an empty list, which lies outside rows and
        // so takes no room in the column.
        Scroll = view.Add<LobbyMergeWindowScroll>(list => (list.Equipments, list.Empty) = (parts, empty));
        // The list fills the space that its header leaves.
        var rows = new UIObject("rows") { Anchor = Anchor.Fill, Inset = new Edges(0, 30, 0, 0), Content = { Filter.Header, view } };
        rows.Add<ColumnLayout>(column => column.StretchesAcross = true);
        return new UIObject("sheet")
        {
            Anchor = Anchor.Fill, Inset = new Edges(0, SheetTop, 0, 0), CatchesTouches = true,
            Content = { new Surface("sheet"), new Beads { Anchor = Anchor.TopEdge, Y = -12 }, empty, rows },
        };
    }
}
