using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A surface that holds things below each other, with the air it needs round them. As high as its content unless it is
/// given a height; as wide too.
/// </summary>
public class Panel : UIObject
{
    public Panel(string surface, float radius = 0) : base(surface)
    {
        Sprite? sprite = Art.Surface(surface);
        Image = Add<Image>(image => (image.Sprite, image.Radius) = (sprite, radius));
        Layout = Add<ColumnLayout>(layout => (layout.Padding, layout.Align) = (sprite?.Pad ?? default, Align.Center));
        Rect.FitWidth = Rect.FitHeight = true;
    }

    public Image Image { get; }

    public ColumnLayout Layout { get; }

    public float Spacing
    {
        get => Layout.Spacing;
        set => Layout.Spacing = value;
    }

    public Edges Padding
    {
        get => Layout.Padding;
        set => Layout.Padding = value;
    }

    public Align Align
    {
        get => Layout.Align;
        set => Layout.Align = value;
    }

    /// <summary>Everything in it becomes as wide as it.</summary>
    public bool StretchesAcross
    {
        get => Layout.StretchesAcross;
        set => Layout.StretchesAcross = value;
    }
}
