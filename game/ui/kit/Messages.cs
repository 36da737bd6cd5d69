/*
 * Builds three kinds of message, each complete once its constructor has run. A toast sets an icon
 * and a caption side by side, while a hint and a speech bubble are panels that stack their content
 * in a column. The hint's point and the bubble's tail ignore that column and hang on an edge of
 * the panel, so they take no room among the texts.
 */
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A short message that comes and goes.</summary>
public sealed class Toast : UIObject
{
    private readonly Caption _caption;

    public Toast(string text) : base("toast")
    {
        Sprite? sprite = Art.Surface("toast");
        Add<Image>(image => image.Sprite = sprite);
        // The margin comes from the sprite's own Pad, so another picture brings its own spacing;
        // without a sprite it is the default.
        Add<RowLayout>(layout => (layout.Padding, layout.Spacing, layout.Align) = (sprite?.Pad ?? default, 26, Align.Center));
        _caption = new Caption(text, new LetterStyle(Font.Black, 56, Color.White));
        Content.Add([new Picture("info", 64), _caption]);
        Rect.FitWidth = Rect.FitHeight = true;
    }

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }
}

/// <summary>Explains the thing that its point touches.</summary>
public sealed class Hint : Panel
{
    public Hint(string title, string text, float maxWidth = 640) : base("paper")
    {
        // Replaces the name "paper", which Panel took from its surface.
        Name = "hint";
        Align = Align.Left;
        Spacing = 2;
        Title = new Caption(title, Letters.Plate with { Size = 56 }) { Align = Align.Left };
        Text = new Caption(text, Letters.Reading with { Size = 46, Color = Theme.BoneQuietText }) { Align = Align.Left, MaxWidth = maxWidth };
        Point = new Picture(Art.Surface("pointer-bone")) { Anchor = Anchor.Bottom.By(0.5f, 1), Y = 9, IgnoresLayout = true };
        Content.Add([Title, Text, Point]);
    }

    public Caption Title { get; }

    public Caption Text { get; }

    public Picture Point { get; }
}

/// <summary>What somebody says; the tail points at the speaker.</summary>
public sealed class Speech : Panel
{
    public Speech(string text, bool speakerIsRight = false) : base("bubble")
    {
        Name = "speech";
        StretchesAcross = true;
        Caption = new Caption(text, Letters.Reading with { Size = 64 }) { Align = Align.Left, Wraps = true };
        Picture tail = new(Art.Surface("bubble-tail")) { IgnoresLayout = true, Anchor = Anchor.Left, X = -78 };
        // The same picture serves both sides: for a speaker on the right it goes to the other
        // edge, its offset turns from -78 to 78 and the scale of -1 mirrors it.
        if (speakerIsRight)
            (tail.Anchor, tail.X, tail.Rect.LocalScale) = (Anchor.Right.By(0, 0.5f), 78, new(-1, 1, 1));
        Content.Add([Caption, tail]);
    }

    public Caption Caption { get; }
}
