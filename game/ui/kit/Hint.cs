/*
 * Stacks a title above an explanation on a paper panel, with a pointer picture at the lower edge.
 * Only the text is limited to maxWidth.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>An explanation with an arrow that points at the explained element.</summary>
public sealed class Hint : Panel
{
    public Hint(string title, string text, float maxWidth = 640) : base("paper")
    {
        Name = "hint";
        Align = Align.Left;
        Spacing = 2;
        Title = new Caption(title, Letters.Plate with { Size = 56 }) { Align = Align.Left };
        Text = new Caption(text, Letters.Reading with { Size = 46, Color = Theme.BoneQuietText })
        {
            Align = Align.Left, MaxWidth = maxWidth,
        };
        // Ignores the layout, so that it takes no row below the text. It hangs by its top from the
        // edge, raised by 6 to overlap the panel.
        Point = new Picture(Art.Surface("pointer-bone")) { Anchor = Anchor.Bottom.By(0.5f, 1), Y = 6, IgnoresLayout = true };
        Content.Add([Title, Text, Point]);
    }

    public Caption Title { get; }

    public Caption Text { get; }

    public Picture Point { get; }
}
