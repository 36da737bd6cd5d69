using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A band across the whole screen with large letters.</summary>
public sealed class Band : UIObject
{
    private readonly Image _image;

    public Band(string text, BandKind kind, float letters = 190) : base("band")
    {
        Anchor = Anchor.Belt;
        // Wider than the screen, because the band is slightly tilted.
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

/// <summary>The occasions for a band.</summary>
public enum BandKind
{
    Won,
    Level,
    Alarm,
    Boss,
}
