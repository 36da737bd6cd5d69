using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A small badge with a number or "!", at the upper right corner of something that needs attention.</summary>
public sealed class Lamp : UIObject
{
    private const float Round = 62;

    private readonly Image _image;
    private readonly Caption _caption;

    public Lamp(LampColor color = LampColor.Red, string text = "!") : base("lamp")
    {
        _image = Add<Image>();
        _caption = new Caption("", Letters.Outlined(42, 8, 0));
        Content.Add(_caption);
        (Anchor, Position, IgnoresLayout) = (Anchor.TopRight.By(0.5f, 0.5f), new(-14, -14), true);
        (Height, Color, Text) = (Round, color, text);
    }

    public LampColor Color
    {
        set => _image.Sprite = Art.Surface($"lamp-{value}".ToLowerInvariant());
    }

    /// <summary>The text. With one character the badge is round, with more it is wider.</summary>
    public string Text
    {
        get => _caption.Text;
        set
        {
            _caption.Text = value;
            Width = value.Length > 1 ? _caption.Width + 34 : Round;
        }
    }
}

public enum LampColor
{
    /// <summary>There is something to collect or to do.</summary>
    Red,

    /// <summary>There is better equipment.</summary>
    Green,

    /// <summary>There is a hint.</summary>
    Yellow,
}
