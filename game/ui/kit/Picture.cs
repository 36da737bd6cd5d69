using System.Numerics;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>An icon or another whole picture. Without a size it is as large as it was drawn.</summary>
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

    /// <summary>An icon by its name.</summary>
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

    /// <summary>Grey, as things are that the player cannot have yet.</summary>
    public bool IsGrey
    {
        get => Image.Grey > 0;
        set => Image.Grey = value ? 1 : 0;
    }
}
