/*
 * Builds a progress bar from a background, an inset area holding the coloured fill, and a caption
 * on top. Value goes straight to the Slider, which resizes the fill's rectangle, while Color only
 * swaps the fill's picture.
 */
using Engine.UI;

namespace Game.Client.UI.Kit;

public enum BarColor
{
    Red,
    Blue,
    Yellow,
    Green,
    Cyan,
    Violet,
}

/// <summary>A progress bar.</summary>
public sealed class Bar : UIObject
{
    private const float Rim = 8;

    private readonly Surface _fill;
    private readonly Caption _caption;

    public Bar(BarColor color, float width, float height = 64, string text = "") : base("bar")
    {
        Size = new(width, height);
        Add<Image>(image => image.Sprite = Art.Surface("bar"));
        var way = new UIObject("way") { Anchor = Anchor.Fill, Inset = new Edges(Rim) };
        _fill = new Surface(PictureOf(color)) { Name = "fill" };
        way.Content.Add(_fill);
        _caption = new Caption(text, Letters.Outlined(height * 0.62f, 8, 4));
        Content.Add([way, _caption]);
        // The smallest fill is as wide as the inner area is high, 64 - 2 * 8 = 48 by default, so
        // low values don't squash its picture.
        Slider = Add<Slider>(slider => (slider.Bar, slider.MinBarWidth) = (_fill.Rect, height - 2 * Rim));
    }

    public Slider Slider { get; }

    public Label Label => _caption.Label;

    public BarColor Color
    {
        set => _fill.Image.Sprite = Art.Surface(PictureOf(value));
    }

    /// <summary>The icon at its left end.</summary>
    public string Icon
    {
        // The icon is taller than the bar, 92.8 for a height of 64.
        set => Content.Add(new Picture(value, Rect.SizeDelta.Y * 1.45f)
        {
            Anchor = Anchor.Left.By(0.5f, 0.5f), X = Rect.SizeDelta.Y * 0.3f,
        });
    }

    /// <summary>The filled part, 0 to 1.</summary>
    public float Value
    {
        get => Slider.Value;
        set => Slider.Value = value;
    }

    public string Text
    {
        get => _caption.Text;
        set => _caption.Text = value;
    }

    /// <summary>
    /// Member names become picture names, Red giving "bar-red", so renaming a member needs a
    /// matching picture in the atlas.
    /// </summary>
    private static string PictureOf(BarColor color) => $"bar-{color}".ToLowerInvariant();
}
