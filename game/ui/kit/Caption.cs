using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>
/// A text, as large as its letters need. Give it a width and it wraps. A key in brackets, "[settings_window_title]", shows the
/// text of that name in the player's language.
/// </summary>
public sealed class Caption : UIObject
{
    public Caption(string text, LetterStyle style) : base("caption")
    {
        Label = Add<Label>(label => (label.Style, label.Text) = (style, text));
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

    /// <summary>The lines break here; shorter ones keep it narrow.</summary>
    public float MaxWidth
    {
        get => Label.MaxWidth;
        set => Label.MaxWidth = value;
    }

    /// <summary>Lines break at the width it is given.</summary>
    public bool Wraps
    {
        get => Label.Wraps;
        set => Label.Wraps = value;
    }
}
