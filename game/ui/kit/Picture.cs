using System.Numerics;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>An icon or another picture. Without a size it has its original one.</summary>
public sealed class Picture : UIObject
{
    public Picture(Sprite? sprite, float size = 0) : base(sprite?.Name ?? "picture")
    {
        Image = Add<Image>(image => (image.Sprite, image.KeepsShape) = (sprite, true));
        if (size > 0)
            Size = new Vector2(size);
        else
            Rect.FitWidth = Rect.FitHeight = true;
    }

    /// <summary>Shows the icon of this name.</summary>
    public Picture(string icon, float size = 0) : this(Art.Icon(icon), size)
    {
    }

    public Image Image { get; }

    public Sprite? Sprite
    {
        get => Image.Sprite;
        set => Image.Sprite = value;
    }

    public Color Color
    {
        get => Image.Color;
        set => Image.Color = value;
    }

    /// <summary>Whether it is grey, for things that the player can't have yet.</summary>
    public bool IsGrey
    {
        get => Image.Grey > 0;
        set => Image.Grey = value ? 1 : 0;
    }
}
