/*
 * Layers a strip from back to front as dark outline, pale gloss, rounded body and caption, with
 * text and colour set after construction.
 */
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

/// <summary>The name of a grade on a strip in the grade's colour.</summary>
public sealed class GradeStrip : UIObject
{
    private const float Rim = 8;
    private const float Radius = 30;

    private readonly Surface _gloss = new("round", Radius) { Inset = new Edges(Rim) };
    private readonly Surface _paint = new("plain");
    private readonly Caption _caption = new("", Letters.Row);

    public GradeStrip() : base("grade")
    {
        // The top inset is 14 against 8 on the other sides, which leaves a 6-unit line of gloss
        // visible above the body.
        var body = new UIObject("body")
        {
            Anchor = Anchor.Fill, Inset = new Edges(Rim, Rim + 6, Rim, Rim),
            Content = { _paint, new Surface("fade") { Color = Color.White.WithAlpha(0.34f) } },
        };
        body.Add<Mask>(mask => mask.Radius = Radius);
        Content.Add([new Surface("round", Radius + Rim) { Color = Theme.Ink }, _gloss, body, _caption]);
    }

    public string Text
    {
        set => _caption.Text = value;
    }

    public Color Color
    {
        // The gloss is derived from the same value, 72% of the way to white.
        set => (_paint.Color, _gloss.Color) = (value, Color.Lerp(value, Color.White, 0.72f));
    }
}
