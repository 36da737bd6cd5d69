/*
 * Builds the window for choosing a level: a horizontal list that snaps to a level, with title,
 * description and select button around it. Build creates no levels, only the empty container for
 * them. The snapping reports to OnItemSelect and OnItemDeselect.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyLevelsWindow
{
    /// <summary>
    /// A cell is narrower than a level's full 1098. The middle one overlaps its cell by 44 on each
    /// side, but a neighbour at the smallest scale is only 823.5 wide, which leaves a gap of about
    /// 49.
    /// </summary>
    private const float CellWidth = 1010, CellHeight = 960;

    protected override void Build()
    {
        _scrollContainer = new UIObject("levels") { Anchor = Anchor.LeftEdge };
        _scrollContainer.Add<GridLayout>(grid =>
        {
            grid.Cell = new(CellWidth, CellHeight);
            // So that the first and the last level can be scrolled to the middle.
            grid.Padding = new Edges((Theme.CanvasWidth - CellWidth) / 2, 0);
        });
        // Lets the width follow the number of levels.
        _scrollContainer.Rect.FitWidth = true;
        var view = new UIObject("list") { Anchor = Anchor.Belt, Height = CellHeight, Y = 330, Content = { _scrollContainer } };
        ScrollView scroll = view.Add<ScrollView>(scroll =>
            (scroll.Content, scroll.IsHorizontal, scroll.IsVertical) = (_scrollContainer.Rect, true, false));
        _scrollSnap = view.Add<ScrollSnap>(snap => snap.Scroll = scroll);
        // Connected before any level is in the container, so no selection is missed.
        _scrollSnap.OnDeselect += OnItemDeselect;
        _scrollSnap.OnSelect += OnItemSelect;

        Content.Add([
            new Surface("wall") { CatchesTouches = true },
            new Surface("sunburst") { Anchor = Anchor.Center, Size = new(5600), Y = 330, Color = Color.White.WithAlpha(0.045f) },
            view,
            (_title = new Plate("", 124, 120) { MaxTextWidth = 1060, Anchor = Anchor.Center, Y = 960 }),
            (_description = new Paper(" ", Letters.Reading with { Size = 64 })
            {
                // As wide as a level at full scale, so the paper lines up with the picture in the
                // middle.
                Anchor = Anchor.Center, Size = new(LobbyLevelItem.Width, 216), Y = -320, Caption = { Align = Align.Center },
            }),
            (_locked = new UIObject("locked")
            {
                Anchor = Anchor.Center, Size = new(894, 212), Y = -910,
                Content =
                {
                    new Surface("counter", 60),
                    new Row
                    {
                        Spacing = 40,
                        Content =
                        {
                            new Picture("lock", 110),
                            (_labelLocked = new Caption("", Letters.Counter with { Size = 74, Color = Color.Hex("d6e8ee") })),
                        },
                    },
                },
            }),
            (_buttonSelect = new CapButton(
                "[lobby_levels_window_select]", Cap.Yellow, CapSize.L with { Letters = Letters.Outlined(124, 14, 8) })
            {
                // Has the same place and width as the locked panel and comes after it, so it would
                // cover the panel if both were visible.
                Name = "select", Anchor = Anchor.Center, Width = 894, Y = -910, Clicked = OnButtonSelect,
            }),
            new IconButton("close", Cap.Red)
            {
                Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -Theme.ScreenEdge), Clicked = DirectlyHide,
            },
        ]);
    }
}
