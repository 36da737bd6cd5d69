using System.Numerics;
using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>
/// Lets a horizontal list of equal cells always stop with one of them in the middle. The content's padding makes that possible
/// for the first and last cell too.
/// </summary>
public sealed class ScrollSnap : Component
{
    private const float Tolerance = 0.01f;

    private readonly List<ScrollSnapItem> _items = [];
    private bool _isSnapped;
    private bool _isSelectFired;
    private bool _isDeselectFired;
    private float _snappedPosition;
    private float _snapSpeed;

    /// <summary>The cell to which the list is gliding.</summary>
    private int? _wanted;

    /// <summary>The list has stopped with this cell in the middle.</summary>
    public event Action<int>? OnSelect;

    public event Action? OnDeselect;

    /// <summary>The speed, in canvas units per second, below which the list begins to snap to the nearest cell.</summary>
    public float MinScrollSpeed { get; set; } = 200;

    /// <summary>How fast the snapping accelerates.</summary>
    public float SnapForce { get; set; } = 100;

    public ScrollView Scroll { get; set; } = null!;

    private GridLayout Grid => Scroll.Content.Object.Get<GridLayout>()!;

    private float Step => Grid.Cell.X + Grid.Spacing.X;

    /// <summary>How far the content is scrolled; 0 with the first cell in the middle.</summary>
    private float Position
    {
        get => View.Box.Center.X - (Scroll.Content.LocalPosition.X + Scroll.Content.Box.X + Grid.Padding.Left + Grid.Cell.X / 2);
        set => Scroll.Content.LocalPosition -= new Vector3(value - Position, 0, 0);
    }

    private RectTransform View => Scroll.Viewport ?? Scroll.Rect;

    /// <summary>Reads the cells anew. To be called when they have changed.</summary>
    public void Setup()
    {
        _items.Clear();
        foreach (SceneObject child in Scroll.Content.Object.Children)
        {
            if (child.IsActiveInHierarchy && child.Get<ScrollSnapItem>() is { } item)
                _items.Add(item);
        }
    }

    /// <summary>Scrolls to a cell at once, without animation.</summary>
    public void ScrollTo(SceneObject target) => Scroll.FocusOnItem(target.Rect);

    /// <summary>Glides to a cell.</summary>
    public void GlideTo(int index)
    {
        _wanted = index;
        _isSnapped = false;
        Scroll.Velocity = Vector2.Zero;
    }

    protected override void OnCreated()
    {
        Scroll.IgnoresWheel = true;
        Setup();
    }

    protected override void OnEnabled() => _isSelectFired = _isDeselectFired = false;

    protected override void OnUpdated()
    {
        if (_items.Count == 0)
            return;
        float position = Position, cell = position / Step;
        // When the list is dragged beyond its end, the last cell counts.
        int index = Math.Clamp((int)MathF.Round(cell), 0, _items.Count - 1);
        HandleFactor(index, Math.Abs(index - cell));

        if (Math.Abs(position - _snappedPosition) > Tolerance)
        {
            _isSelectFired = false;
            if (!_isDeselectFired)
            {
                _isDeselectFired = true;
                OnDeselect?.Invoke();
            }
        }
        if (Scroll.Wheel is not 0 and var wheel)
            GlideTo(Math.Clamp((_wanted ?? index) - Math.Sign(wheel), 0, _items.Count - 1));
        if (Scroll.Velocity.Length() >= MinScrollSpeed || _isSnapped || Scroll.IsDragged)
        {
            _isSnapped = false;
            _snapSpeed = 0;
            _wanted = null;
            return;
        }
        SnapTo(_wanted ?? index, position);
    }

    private void SnapTo(int index, float position)
    {
        float target = Step * index;
        Scroll.Velocity = Vector2.Zero;
        _snapSpeed += SnapForce * Time.UnscaledDelta;
        position = Maths.MoveTowards(position, target, _snapSpeed);
        Position = position;
        if (Math.Abs(position - target) >= Tolerance)
            return;
        _isSnapped = true;
        _wanted = null;
        _isDeselectFired = false;
        _snappedPosition = target;
        if (_isSelectFired)
            return;
        _isSelectFired = true;
        OnSelect?.Invoke(index);
    }

    private void HandleFactor(int index, float factor)
    {
        SetFactor(index, Math.Max(0, 1 - 2 * factor));
        SetFactor(index + 1, 0);
        SetFactor(index - 1, 0);
    }

    private void SetFactor(int index, float factor)
    {
        if (index >= 0 && index < _items.Count)
            _items[index].SetSnapFactor(factor);
    }
}
