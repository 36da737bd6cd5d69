namespace Engine.UI;

/// <summary>Something that is seen on a canvas. Numbers take the place of materials, so they never split a batch.</summary>
public abstract class Graphic : Component
{
    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Multiplies the picture's own colours.</summary>
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.WithAlpha(value);
    }

    /// <summary>1 shows it without colour, as things that are locked are.</summary>
    public float Grey { get; set; }

    /// <summary>1 shows it as a white silhouette.</summary>
    public float Flash { get; set; }

    internal abstract void Draw(Painter painter);

    /// <summary>Adds a graphic that looks the same to another object.</summary>
    internal abstract void CopyTo(UIObject thing);

    private protected void CopyLook(Graphic other) =>
        (other.Color, other.Grey, other.Flash, other.IsEnabled) = (Color, Grey, Flash, IsEnabled);
}
