using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>The painted surface of a button with other content than a text, or of a card if it has no lip.</summary>
public sealed class CapFace : UIObject
{
    public CapFace(Cap paint, float radius = 64, float lip = 28) : base("face")
    {
        Anchor = Anchor.Fill;
        IgnoresLayout = true;
        float inner = radius - CapPaint.Rim;
        Content.Add([
            new Surface("round", radius) { Color = Theme.Ink },
            new Surface("round", inner) { Inset = new Edges(CapPaint.Rim), Color = paint.Lip() },
            new Surface(paint.Surface("xl"), inner) { Inset = new Edges(CapPaint.Rim, CapPaint.Rim, CapPaint.Rim, CapPaint.Rim + lip) },
        ]);
    }
}
