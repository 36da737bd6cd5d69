/*
 * Shows a wrapping caption on the "paper" panel. The constructor and the Text setter both switch
 * the caption off while its text is empty, so change the text through Text rather than through
 * Caption.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A text on a light background.</summary>
public sealed class Paper : Panel
{
    public Paper(string text = "", LetterStyle? style = null) : base("paper")
    {
        Caption = new Caption(text, style ?? Letters.Reading) { Align = Align.Left, Wraps = true, IsActive = text.Length > 0 };
        Content.Add(Caption);
        StretchesAcross = true;
    }

    public Caption Caption { get; }

    public string Text
    {
        get => Caption.Text;
        set
        {
            Caption.Text = value;
            Caption.IsActive = value.Length > 0;
        }
    }
}
