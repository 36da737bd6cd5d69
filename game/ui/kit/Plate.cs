using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A title on a light plate.</summary>
public sealed class Plate : UIObject
{
    private readonly Caption _caption;
    private readonly float _letters;

    /// <param name="air">The space between the text and the ends of the plate; 0 for the least possible.</param>
    public Plate(string text, float letters = 80, float air = 0) : base("plate")
    {
        _letters = letters;
        float height = letters + 58, rivet = 40 * Math.Min(1, letters / 64);
        Add<Image>(image => image.Sprite = Art.Surface("plate"));
        Add<RowLayout>(layout => (layout.Align, layout.Padding) = (Align.Center, new Edges(Math.Max(air, 43 + rivet), 0)));
        _caption = new Caption(text, Letters.Plate with { Size = letters });
        Content.Add([
            new Picture(Art.Surface("rivet"), rivet) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 29 + rivet / 2, IgnoresLayout = true },
            new Picture(Art.Surface("rivet"), rivet) { Anchor = Anchor.Right.By(0.5f, 0.5f), X = -29 - rivet / 2, IgnoresLayout = true },
            _caption,
        ]);
        Height = height;
        Rect.FitWidth = true;
    }

    public Label Label => _caption.Label;

    /// <summary>The greatest width of the text; a longer one is written smaller.</summary>
    public float MaxTextWidth { get; set; } = float.PositiveInfinity;

    public string Text
    {
        get => _caption.Text;
        set
        {
            (_caption.Text, Label.Size) = (value, _letters);
            if (Label.TextWidth > MaxTextWidth)
                Label.Size = _letters * MaxTextWidth / Label.TextWidth;
        }
    }
}
