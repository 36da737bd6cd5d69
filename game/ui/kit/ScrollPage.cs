using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A window onto things below each other that are higher than it.</summary>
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
