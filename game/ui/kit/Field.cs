using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>An input field for texts, with one line or as many as fit into its height.</summary>
public sealed class Field : UIObject
{
    public Field(string placeholder, float width = 800, float height = 136) : base(placeholder.Length > 0 ? placeholder : "field")
    {
        bool hasLines = height > 200;
        Size = new(width, height);
        Add<Image>(image => image.Sprite = Art.Surface("field"));
        var text = new Caption("", Letters.Reading with { Size = 58 }) { Anchor = Anchor.Fill, Inset = new Edges(49, hasLines ? 44 : 12, 49, 0) };
        var empty = new Caption(placeholder, Letters.Reading with { Size = 58, Color = Color.Hex("a08a62") }) { Anchor = hasLines ? Anchor.TopLeft : Anchor.Left, X = 49, Y = hasLines ? -44 : -6 };
        var caret = new UIObject("caret", text) { Size = new(7, 64) };
        caret.Add<Image>(image => (image.IsPlain, image.Color) = (true, Color.Hex("2795e2")));
        var focus = new Surface("field-focus");
        Content.Add([focus, empty, text]);
        Input = Add<TextInput>(input =>
        {
            (input.Label, input.Placeholder, input.FocusMark, input.Caret) = (text.Label, empty, focus, caret.Rect);
            (input.HasLines, input.MaxLength) = (hasLines, hasLines ? 1000 : 100);
        });
    }

    public TextInput Input { get; }
}
