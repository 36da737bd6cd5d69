using System.Numerics;

namespace Engine.UI;

public enum FillMode
{
    None,
    LeftToRight,
    RightToLeft,
    BottomToTop,
    TopToBottom,

    /// <summary>Filled like a clock: round the middle, clockwise from the top.</summary>
    Radial,
}

/// <summary>A sprite drawn into the object's rectangle. Without a sprite nothing is drawn, but the object's own colour when plain.</summary>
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

    /// <summary>Fills the rectangle with the colour alone.</summary>
    public bool IsPlain { get; set; }

    /// <summary>The corners' radius; 0 keeps the sprite's own.</summary>
    public float Radius { get; set; }

    /// <summary>Keeps the sprite's proportions and stands in the middle of the rectangle, instead of being stretched.</summary>
    public bool KeepsShape { get; set; }

    public FillMode Fill { get; set; }

    /// <summary>The share of the picture that is shown, 0 to 1, as <see cref="Fill"/> says. For bars and timers.</summary>
    public float Amount { get; set; } = 1;

    /// <summary>Where the band of light is on its way across, 0 to 1; outside of that there is none.</summary>
    public float ShinePlace { get; set; } = -1;

    /// <summary>The band's width as a part of the picture's.</summary>
    public float ShineWidth { get; set; } = 0.3f;

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void TakeSpriteSize()
    {
        if (_sprite != null)
            Rect.SetSize(_sprite.Size);
    }

    float ILayoutSource.GetWish(int axis) => _sprite?.Size[axis] ?? 0;

    internal override void CopyTo(UIObject thing) => thing.Add<Image>(other =>
    {
        CopyLook(other);
        (other.Sprite, other.IsPlain, other.Radius, other.KeepsShape) = (Sprite, IsPlain, Radius, KeepsShape);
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
