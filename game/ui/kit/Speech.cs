/*
 * Builds a bubble from a panel with a wrapping caption and a tail that ignores the layout.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A speech bubble with an arrow that points at the speaker.</summary>
public sealed class Speech : Panel
{
    public Speech(string text, bool speakerIsRight = false) : base("bubble")
    {
        Name = "speech";
        StretchesAcross = true;
        Caption = new Caption(text, Letters.Reading with { Size = 64 }) { Align = Align.Left, Wraps = true };
        Picture tail = new(Art.Surface("bubble-tail")) { IgnoresLayout = true, Anchor = Anchor.Left, X = -78 };
        // The tail is set up for the left; a speaker on the right needs edge, offset and mirroring
        // changed together.
        if (speakerIsRight)
            (tail.Anchor, tail.X, tail.Rect.LocalScale) = (Anchor.Right.By(0, 0.5f), 78, new(-1, 1, 1));
        Content.Add([Caption, tail]);
    }

    public Caption Caption { get; }
}
