using Core.Client.UI;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>A number with an icon. With a handler it has a plus sign and can be pressed to get more.</summary>
public sealed class Counter : UIObject
{
    private readonly Caption _caption;

    public Counter(string icon, string text = "0", float width = 0, float height = 90) : base(icon)
    {
        float scale = height / 90;
        Sprite? sprite = Art.Surface("counter");
        Add<Image>(image => (image.Sprite, image.Radius) = (sprite, scale > 1 ? (sprite?.Radius ?? 0) * scale : 0));
        Add<RowLayout>(layout =>
        {
            (layout.Align, layout.Spacing) = (Align.Center, 14);
            layout.Padding = (sprite?.Pad ?? default) with { Left = 92 * scale, Right = 40 * scale };
        });
        Icon = new Picture(icon, 104 * scale) { Anchor = Anchor.Left.By(0.5f, 0.5f), X = 30 * scale, IgnoresLayout = true };
        _caption = new Caption(text, Letters.Counter with { Size = Letters.Counter.Size * scale });
        Content.Add([Icon, _caption]);
        Height = height;
        Rect.FitWidth = true;
        if (width > 0)
            Width = width;
    }

    public Picture Icon { get; }

    public Label Label => _caption.Label;

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }

    /// <summary>Called when the counter is pressed, to get more. Adds a plus sign.</summary>
    public Action Clicked
    {
        set
        {
            RowLayout layout = Get<RowLayout>()!;
            layout.Padding = layout.Padding with { Right = 12 * Height / 90 };
            Content.Add(new Picture(Art.Surface("counter-plus"), 60) { Name = "plus" });
            Add<ExtendedButton>().Clicked += value;
        }
    }

    /// <summary>The greatest width of the number; a longer one is written smaller.</summary>
    public float MaxTextWidth
    {
        set
        {
            (_caption.Width, _caption.Align) = (value, Align.Right);
            Label.MinSize = Label.Size * 0.7f;
        }
    }
}
