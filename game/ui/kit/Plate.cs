using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A title on bone enamel, held by two rivets.</summary>
public sealed class Plate : UIObject
{
    private readonly Caption _caption;

    public Plate(string text, float letters = 86) : base("plate")
    {
        float scale = letters / 86, rivet = 40 * scale;
        Add<Image>(image => image.Sprite = Art.Surface("plate"));
        Add<RowLayout>(layout => (layout.Align, layout.Padding) = (Align.Center, new Edges(83 * scale, 0)));
        _caption = new Caption(text, Letters.Plate with { Size = letters });
        Content.Add([
            new Picture(Art.Surface("rivet"), rivet) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 41 * scale, IgnoresLayout = true },
            new Picture(Art.Surface("rivet"), rivet) { Anchor = Anchor.Right.By(0.5f, 0.5f), X = -41 * scale, IgnoresLayout = true },
            _caption,
        ]);
        Height = 132 * scale;
        Rect.FitWidth = true;
    }

    public Label Label => _caption.Label;

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }
}
