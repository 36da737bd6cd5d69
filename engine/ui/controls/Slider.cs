using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Shows a value from 0 to 1 by a bar, a filled picture or a handle. If it is interactable, it can be set with the finger.
/// </summary>
public sealed class Slider : Component, IPointerDownHandler, IDragHandler
{
    private float _value;
    private bool _isInteractable;

    public event Action<float>? Changed;

    /// <summary>The value, limited to 0 to 1.</summary>
    public float Value
    {
        get => _value;
        set
        {
            value = Maths.Clamp01(value);
            if (_value == value)
                return;
            _value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    /// <summary>The bar whose right end shows the value. Its parent must be as wide as the full bar.</summary>
    public RectTransform? Bar { get; set; }

    /// <summary>The least width of the bar, except at 0, where it is hidden.</summary>
    public float MinBarWidth { get; set; }

    public Image? Filled { get; set; }

    public RectTransform? Handle { get; set; }

    public bool IsInteractable
    {
        get => _isInteractable;
        set
        {
            _isInteractable = value;
            if (value && Object is UIObject thing)
                thing.CatchesTouches = true;
        }
    }

    public void OnPointerDown(Pointer pointer) => Follow(pointer);

    public void OnDrag(Pointer pointer) => Follow(pointer);

    bool IDragHandler.WantsDrag(Vector2 way) => _isInteractable;

    protected internal override void OnCreated() => Show();

    private void Follow(Pointer pointer)
    {
        if (!_isInteractable)
            return;
        Box box = this.Rect.Box;
        Value = (this.Rect.FromScreen(pointer.Position).X - box.X) / Math.Max(1, box.Width);
    }

    private void Show()
    {
        if (Bar != null)
        {
            Bar.Object.IsActive = _value > 0;
            // The width for the value; at least the smallest width.
            float whole = Bar.Parent?.Width ?? 0;
            Bar.AnchorMin = Vector2.Zero;
            Bar.AnchorMax = new Vector2(_value, 1);
            Bar.Grip = new Vector2(0, 0.5f);
            Bar.AnchoredPosition = Vector2.Zero;
            Bar.SizeDelta = new Vector2(Math.Max(0, MinBarWidth - whole * _value), 0);
        }
        if (Filled != null)
            Filled.Amount = _value;
        if (Handle != null)
        {
            Handle.AnchorMin = Handle.AnchorMin with { X = _value };
            Handle.AnchorMax = Handle.AnchorMax with { X = _value };
        }
    }
}
