/*
 * Draws a square picture with a centred caption whose letters scale with the badge.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A number on a shield, for levels.</summary>
public sealed class Badge : UIObject
{
    private readonly Caption _caption;

    public Badge(string text, string surface = "badge-level", float size = 132) : base("badge")
    {
        Size = new(size);
        Add<Image>(image => image.Sprite = Art.Surface(surface));
        // Letters take 42% of the size, about 55 at the default 132.
        _caption = new Caption(text, Letters.Outlined(size * 0.42f, 10, 0));
        Content.Add(_caption);
    }

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }
}
