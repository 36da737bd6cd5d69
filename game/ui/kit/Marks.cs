using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

public enum LampColor
{
    /// <summary>Something to collect or to do.</summary>
    Red,

    /// <summary>Better gear.</summary>
    Green,

    /// <summary>A hint.</summary>
    Yellow,
}

/// <summary>A small light with a number or "!"; it hangs on the upper right corner of what it speaks of.</summary>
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

    /// <summary>A single sign stands in a round lamp, more of them in a longer one.</summary>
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

/// <summary>A yellow stamp with ink letters, put on a little askew.</summary>
public sealed class Stamp : UIObject
{
    public Stamp(string text, float letters = 52, bool isRed = false) : base("stamp")
    {
        Sprite? sprite = Art.Surface(isRed ? "stamp-red" : "stamp");
        Add<Image>(image => image.Sprite = sprite);
        Row = Add<RowLayout>(layout => (layout.Align, layout.Padding, layout.Spacing) = (Align.Center, sprite?.Pad ?? default, 10));
        Caption = new Caption(text, isRed ? Letters.Outlined(letters, 8, 4) : new LetterStyle(Font.Black, letters, Theme.Ink));
        Content.Add(Caption);
        Rect.FitWidth = Rect.FitHeight = true;
        Angle = 4;
    }

    public RowLayout Row { get; }

    public Caption Caption { get; }
}

public enum BandKind
{
    Won,
    Level,
    Alarm,
    Boss,
}

/// <summary>A band with large letters across the whole screen.</summary>
public sealed class Band : UIObject
{
    private readonly Image _image;

    public Band(string text, BandKind kind, float letters = 190) : base("band")
    {
        Anchor = Anchor.Belt;
        // Askew it would end before the edges of the screen.
        Inset = new Edges(-60, 0);
        Height = letters * 1.05f + 154;
        _image = Add<Image>();
        Caption = new Caption(text, Letters.Outlined(letters, 20, 12));
        Content.Add(Caption);
        Kind = kind;
        Angle = kind == BandKind.Won ? 3 : 2;
    }

    public Caption Caption { get; }

    public BandKind Kind
    {
        set
        {
            _image.Sprite = Art.Surface($"band-{value}".ToLowerInvariant());
            Caption.Color = value == BandKind.Boss ? Color.White : Color.Hex("ffc21a");
        }
    }
}
