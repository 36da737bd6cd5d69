using System.Numerics;

namespace Engine.UI;

/// <summary>A texture seen through a window: what of it is shown can be moved, and goes on beyond its edges.</summary>
public sealed class RawImage : Graphic
{
    public Texture? Texture { get; set; }

    /// <summary>The part that fills the rectangle, as fractions of the texture from its lower left corner.</summary>
    public Box Window { get; set; } = new(0, 0, 1, 1);

    internal override void CopyTo(UIObject thing) => thing.Add<RawImage>(other =>
    {
        CopyLook(other);
        (other.Texture, other.Window) = (Texture, Window);
    });

    internal override void Draw(Painter painter)
    {
        if (Texture == null)
            return;
        painter.SetPaint(Paint.Picture, Color, Grey, Flash);
        painter.Quad(Texture, painter.Place, Rect.Box.Min, Rect.Box.Max, new Vector2(Window.X, 1 - Window.Top), new Vector2(Window.Right, 1 - Window.Y));
    }
}
