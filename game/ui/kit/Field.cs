/*
 * Builds a text input from captions, surfaces and a scroll view, and hands the pieces to one
 * TextInput, which callers reach through Input. The typed text scrolls in a room inside a masked
 * page, while the focus frame and the placeholder lie outside that page. The height alone decides
 * between one line and several.
 */
using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>An input field for texts, with one line or as many as fit into its height.</summary>
public sealed class Field : UIObject
{
    public Field(string placeholder, float width = 800, float height = 136) : base(placeholder.Length > 0 ? placeholder : "field")
    {
        // The default height of 136, and even exactly 200, gives one line. Anchors, insets, scroll
        // direction and the length limit all follow from this flag and have to agree.
        bool hasLines = height > 200;
        Size = new(width, height);
        Add<Image>(image => image.Sprite = Art.Surface("field"));
        var text = new Caption("", Letters.Reading with { Size = 58 }) { Anchor = hasLines ? Anchor.TopEdge : Anchor.Left };
        var mark = new UIObject("mark", text) { Anchor = Anchor.Fill };
        mark.Add<Image>(image => (image.IsPlain, image.Color) = (true, Color.Hex("2795e2").WithAlpha(0.3f)));
        var empty = new Caption(placeholder, Letters.Reading with { Size = 58, Color = Color.Hex("a08a62") })
        {
            Anchor = hasLines ? Anchor.TopLeft : Anchor.Left, X = 49, Y = hasLines ? -44 : -6,
        };
        var caret = new UIObject("caret", text) { Size = new(7, 64) };
        caret.Add<Image>(image => (image.IsPlain, image.Color) = (true, Color.Hex("2795e2")));
        var focus = new Surface("field-focus");
        // Longer texts scroll. A little more than the room for the text is visible, so that the caret is never cut off.
        var room = new UIObject("room") { Anchor = Anchor.Fill, Inset = new Edges(24, hasLines ? 19 : 0), Content = { text } };
        var page = new UIObject("page")
        {
            Anchor = Anchor.Fill, Inset = new Edges(25, hasLines ? 25 : 12, 25, hasLines ? 25 : 0), Content = { room },
        };
        page.Add<Mask>();
        ScrollView view = page.Add<ScrollView>(scroll =>
        {
            (scroll.Content, scroll.Viewport) = (text.Rect, room.Rect);
            (scroll.IsHorizontal, scroll.IsVertical) = (!hasLines, hasLines);
        });
        Content.Add([focus, empty, page]);
        Input = Add<TextInput>(input =>
        {
            (input.Label, input.Placeholder) = (text.Label, empty);
            (input.FocusMark, input.Caret) = (focus, caret.Rect);
            (input.Mark, input.View) = (mark, view);
            (input.HasLines, input.MaxLength) = (hasLines, hasLines ? 1000 : 100);
        });
    }

    public TextInput Input { get; }
}
