using System.Numerics;

namespace Engine.UI;

public enum FillMode
{
    None,
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,

    /// <summary>Shown clockwise from the top, like a clock.</summary>
    Radial,
}

/// <summary>Draws a sprite, or a plain colour, into the element's rectangle.</summary>
public class Image : Graphic, ILayoutSource
{
    private Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            _sprite = value;
            if (Object != null && (Rect.FitWidth || Rect.FitHeight))
                Layout.MarkDirty(Rect);
        }
    }

    /// <summary>Whether the rectangle is filled with the colour instead of a sprite.</summary>
    public bool IsPlain { get; set; }

    /// <summary>The radius of the corners; 0 for those of the sprite.</summary>
    public float Radius { get; set; }

    /// <summary>Whether the sprite keeps its proportions instead of being stretched.</summary>
    public bool KeepsShape { get; set; }

    public FillMode Fill { get; set; }

    /// <summary>The visible part of the picture, 0 to 1, for bars and timers. <see cref="Fill"/> says which part.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>The position of a band of light that moves across, 0 to 1; any other number for none.</summary>
    public float ShinePlace { get; set; } = -1;

    /// <summary>The width of that band, as a part of the picture's.</summary>
    public float ShineWidth { get; set; } = 0.3f;

    /// <summary>Gives the element the sprite's size.</summary>
    public void TakeSpriteSize()
    {
        if (_sprite != null)
            Rect.SetSize(_sprite.Size);
    }

    float ILayoutSource.GetWish(int axis) => _sprite?.Size[axis] ?? 0;

    internal override void CopyTo(UIObject thing) => thing.Add<Image>(other =>
    {
        CopyLook(other);
        other.Sprite = Sprite;
        other.IsPlain = IsPlain;
        other.Radius = Radius;
        other.KeepsShape = KeepsShape;
        (other.Fill, other.Amount) = (Fill, Amount);
    });

    internal override void Draw(Painter painter)
    {
        if (IsPlain ? Rect.Size == Vector2.Zero : _sprite == null)
            return;
        Box box = Rect.Box;
        if (KeepsShape && _sprite != null && box.Width > 0 && box.Height > 0)
        {
            Vector2 size = _sprite.Size * Math.Min(box.Width / _sprite.Size.X, box.Height / _sprite.Size.Y);
            box = new Box(box.Center - size / 2, size);
        }
        painter.SetPaint(IsPlain ? Paint.Plain : Paint.Picture, Color, Grey, Flash);
        new SpriteDrawing(painter, this, box).Draw();
    }
}
