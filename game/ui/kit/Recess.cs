/*
 * Puts a caption on the "recess" panel, in Letters.Counter unless a style is given. The
 * constructor and the Text setter switch the caption off while its text is empty.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A dark background for numbers that change.</summary>
public sealed class Recess : Panel
{
    public Recess(string text = "", LetterStyle? style = null) : base("recess")
    {
        Caption = new Caption(text, style ?? Letters.Counter) { IsActive = text.Length > 0 };
        Content.Add(Caption);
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
