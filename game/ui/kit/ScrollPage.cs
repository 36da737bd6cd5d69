/*
 * Fills its parent and lets a ScrollView move a column inside it. Elements of the page belong in
 * Column, since only its Rect is given to the view as content.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A page that can be scrolled up and down.</summary>
public sealed class ScrollPage : UIObject
{
    public ScrollPage() : base("page")
    {
        Anchor = Anchor.Fill;
        Column = new Column { Anchor = Anchor.TopEdge, StretchesAcross = true, Spacing = Theme.BetweenCards };
        Content.Add(Column);
        Add<Mask>();
        View = Add<ScrollView>(scroll => scroll.Content = Column.Rect);
    }

    public Column Column { get; }

    public ScrollView View { get; }
}
