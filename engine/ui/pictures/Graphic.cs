namespace Engine.UI;

/// <summary>Base of everything visible on a canvas.</summary>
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

    /// <summary>How grey it is, 0 to 1; for locked things.</summary>
    public float Grey { get; set; }

    /// <summary>How white it is, 0 to 1; at 1 only its shape is visible.</summary>
    public float Flash { get; set; }

    internal abstract void Draw(Painter painter);

    /// <summary>Adds a copy with the same look to another element.</summary>
    internal abstract void CopyTo(UIObject thing);

    private protected void CopyLook(Graphic other)
    {
        other.Color = Color;
        other.Grey = Grey;
        other.Flash = Flash;
        other.IsEnabled = IsEnabled;
    }
}
