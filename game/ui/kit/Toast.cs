/*
 * Lays a picture and a caption in a row over a background and fits its own size to them; the
 * timing of the message is not kept here.
 */
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A short message that appears and disappears by itself.</summary>
public sealed class Toast : UIObject
{
    private readonly Caption _caption;

    public Toast(string text) : base("toast")
    {
        Sprite? sprite = Art.Surface("toast");
        Add<Image>(image => image.Sprite = sprite);
        // A missing sprite leads to default padding instead of a failure.
        Add<RowLayout>(layout => (layout.Padding, layout.Spacing, layout.Align) = (sprite?.Pad ?? default, 26, Align.Center));
        _caption = new Caption(text, new LetterStyle(Font.Black, 66, Color.White));
        Content.Add([new Picture("info", 76), _caption]);
        Rect.FitWidth = Rect.FitHeight = true;
    }

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }
}
