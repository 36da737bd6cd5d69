using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyLevelsWindow
{
    private const float CellWidth = 800, CellHeight = 760;

    /// <summary>The picture of a level is drawn for the battle tab.</summary>
    private const float IconScale = 1.74f;

    protected override void Build()
    {
        _scrollContainer = new UIObject("levels") { Anchor = Anchor.LeftEdge };
        _scrollContainer.Add<GridLayout>(grid =>
        {
            grid.Cell = new(CellWidth, CellHeight);
            // Room for the first and the last to get to the middle.
            grid.Padding = new Edges((1440 - CellWidth) / 2, 0);
        });
        _scrollContainer.Rect.FitWidth = true;
        var view = new UIObject("list") { Anchor = Anchor.Belt, Height = CellHeight, Y = 320, Content = { _scrollContainer } };
        ScrollView scroll = view.Add<ScrollView>(scroll =>
            (scroll.Content, scroll.IsHorizontal, scroll.IsVertical) = (_scrollContainer.Rect, true, false));
        _scrollSnap = view.Add<ScrollSnap>(snap => snap.Scroll = scroll);

        var title = new Plate("", 118, 120) { MaxTextWidth = 1060, Anchor = Anchor.Center, Y = 864 };
        var description = new Paper(" ", Letters.Reading with { Size = 60 })
        {
            Anchor = Anchor.Center, Width = 1110, Y = -256, Caption = { Align = Align.Center },
        };
        var select = new CapButton("[lobby_levels_window_select]", Cap.Yellow, CapSize.L with { Letters = Letters.Outlined(124, 14, 8) })
        {
            Name = "select", Anchor = Anchor.Center, Width = 894, Y = -700,
        };
        var reason = new Caption("", Letters.Counter with { Size = 74, Color = Color.Hex("d6e8ee") });
        var locked = new UIObject("locked")
        {
            Anchor = Anchor.Center, Size = new(894, 212), Y = -700,
            Content = { new Surface("counter", 60), new Row { Spacing = 40, Content = { new Picture("lock", 110), reason } } },
        };
        var close = new IconButton("close", Cap.Red) { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -Theme.ScreenEdge) };
        Content.Add([
            new Surface("wall") { CatchesTouches = true },
            new Surface("sunburst") { Anchor = Anchor.Center, Size = new(5600), Y = 320, Color = Color.White.WithAlpha(0.045f) },
            view, title, description, locked, select, close,
        ]);
        (_objectTitle, _objectDescription, _objectLocked) = (title, description, locked);
        (_labelTitle, _labelDescription, _labelLocked) = (title, description.Caption.Label, reason.Label);
        (_buttonSelect, _buttonClose) = (select.Button, close.Button);
    }

    private LobbyLevelItem MakeItem()
    {
        var icon = new UIObject("icon") { Anchor = Anchor.Center, Scale = IconScale, Y = 8 };
        var locked = new Picture("lock", 250) { Anchor = Anchor.BottomLeft.By(0.5f, 0.5f), Position = new(92, 76) };
        var container = new UIObject("container")
        {
            Anchor = Anchor.Center, Size = new(840, 654), Content = { new Surface("frame-picture"), icon, locked },
        };
        var cell = new UIObject("level", _scrollContainer) { Content = { container } };
        return cell.Add<LobbyLevelItem>(item => (item.Container, item.ObjectIcon, item.ObjectLocked) = (container, icon, locked));
    }
}
