/*
 * Shows an icon and a text in a row, with or without a background. The constructor that takes a
 * Cap first runs the other one, which builds the row and its callback for each frame, and then
 * adds margins, background and height. While CanPay is set, OnUpdated writes the label's colours
 * in each frame, so colours set from outside don't last.
 */
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A price on a button.</summary>
public sealed class Price : UIObject
{
    private readonly LetterStyle _letters;
    private readonly Caption _caption;

    public Price(string icon, string text, Cap on = Cap.Yellow, float size = 64)
        : this(icon, text, new LetterStyle(Font.Black, size, Color.White), size * 1.28f)
    {
        // The layout exists already, because the other constructor has run by now.
        Get<RowLayout>()!.Padding = new Edges(size * 0.25f, 0, size * 0.42f, 0);
        var recess = new Surface("price", 26);
        var rim = new Surface("round", 26) { Color = on.Gloss(), Inset = new Edges(0, 4, 0, -4) };
        Content.Add([recess, rim]);
        // Index 0 is given out twice: the rim takes it last, so the order is rim, recess, icon,
        // caption, and the background stays behind the content.
        recess.SiblingIndex = 0;
        rim.SiblingIndex = 0;
        Height = size * 1.65f;
    }

    /// <summary>Creates a price without a background of its own.</summary>
    public Price(string icon, string text, LetterStyle letters, float iconSize) : base("price")
    {
        Add<RowLayout>(layout => (layout.Align, layout.Spacing) = (Align.Center, letters.Size * 0.2f));
        // Kept because OnUpdated needs the style's own colours to undo the red.
        _letters = letters;
        Icon = new Picture(icon, iconSize);
        _caption = new Caption(text, letters);
        Content.Add([Icon, _caption]);
        Add<EachFrame>(frame => frame.Updated = OnUpdated);
        Rect.FitWidth = Rect.FitHeight = true;
    }

    public Picture Icon { get; }

    public Label Label => _caption.Label;

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }

    /// <summary>Asked in each frame. Unless the player can pay, the number is red, with a light outline on coloured buttons.</summary>
    public Func<bool>? CanPay { get; set; }

    private void OnUpdated()
    {
        if (CanPay == null)
            return;
        bool canPay = CanPay();
        Label.Color = canPay ? _letters.Color : Theme.TooDear;
        Label.OutlineColor = canPay ? _letters.OutlineColor : Theme.Bone;
    }
}
