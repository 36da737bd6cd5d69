/*
 * Builds a tilted stamp that grows with its caption and the sprite's padding. Further elements in
 * its Content join the same row, 10 apart.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A text that looks like a yellow stamp, slightly tilted.</summary>
public sealed class Stamp : UIObject
{
    public Stamp(string text, float letters = 52, bool isRed = false) : base("stamp")
    {
        // Fetched before the components, because both the image and the row's padding need it.
        Sprite? sprite = Art.Surface(isRed ? "stamp-red" : "stamp");
        Add<Image>(image => image.Sprite = sprite);
        Row = Add<RowLayout>(layout => (layout.Align, layout.Padding, layout.Spacing) = (Align.Center, sprite?.Pad ?? default, 10));
        Caption = new Caption(text, isRed ? Letters.Outlined(letters, 8, 4) : new LetterStyle(Font.Black, letters, Theme.Ink));
        Content.Add(Caption);
        Rect.FitWidth = Rect.FitHeight = true;
        Angle = 4;
    }

    public RowLayout Row { get; }

    public Caption Caption { get; }
}
