/*
 * Lays out a page with a title, a close key and a grid of buttons that scrolls below them. The
 * constructor builds the page, with an optional fixed element between title and grid; each call of
 * Create then adds one button to the grid.
 */
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>A page of buttons for developers, which do things that players can't.</summary>
public sealed class CheatPanel : UIObject
{
    private const float TitleHeight = 220;

    private readonly Grid _keys = new(2, 632, CapSize.S.Height) { Anchor = Anchor.Top, Spacing = new(42, 18), Padding = new Edges(0, 14) };

    /// <param name="above">An element above the buttons that doesn't scroll with them.</param>
    public CheatPanel(string title, UIObject? above = null, float aboveHeight = 0) : base("cheats")
    {
        Anchor = Anchor.Fill;
        var view = new UIObject("view")
        {
            Anchor = Anchor.Fill, Inset = new Edges(0, TitleHeight + aboveHeight, 0, 0), Content = { _keys },
        };
        view.Add<Mask>();
        view.Add<ScrollView>(scroll => scroll.Content = _keys.Rect);
        Content.Add([
            new Shade(0.86f),
            view,
            new Plate(title, 72) { Anchor = Anchor.Top, Y = -50 },
            new CloseKey { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge) },
        ]);
        if (above == null)
            return;
        above.Anchor = Anchor.TopEdge;
        above.Inset = new Edges(Theme.ScreenEdge, 0);
        above.Y = -TitleHeight;
        // With an aboveHeight of 200 the element takes 170 below the title's 220, and the view of
        // the grid starts at 420, which leaves a gap of 30.
        above.Height = aboveHeight - 30;
        Content.Add(above);
    }

    public void Create(string title, Cap paint, Action callback) =>
        _keys.Content.Add(new CapButton(title, paint, CapSize.S) { Clicked = callback });
}
