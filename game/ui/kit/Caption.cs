using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A text that is as large as its letters need. With a width it wraps. For a key in brackets, such as "[settings_window_title]",
/// it shows the text in the player's language.
/// </summary>
public sealed class Caption : UIObject
{
    public Caption(string text, LetterStyle style) : base("caption")
    {
        Label = Add<Label>(label => (label.Style, label.Text, label.IsBalanced) = (style, text, true));
        Rect.FitWidth = Rect.FitHeight = true;
        if (text is ['[', .., ']'])
            Add<TranslatableText>(translation => translation.LocalizationKey = text);
    }

    public Label Label { get; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public Color Color
    {
        get => Label.Color;
        set => Label.Color = value;
    }

    public Align Align
    {
        get => Label.Align;
        set => Label.Align = value;
    }

    /// <summary>The greatest width, beyond which the text wraps.</summary>
    public float MaxWidth
    {
        get => Label.MaxWidth;
        set => Label.MaxWidth = value;
    }

    /// <summary>Whether the text wraps at the width that it is given.</summary>
    public bool Wraps
    {
        get => Label.Wraps;
        set => Label.Wraps = value;
    }
}
