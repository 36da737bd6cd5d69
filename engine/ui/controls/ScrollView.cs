using System.Numerics;

namespace Engine.UI;

/// <summary>
/// A view that scrolls larger content. It keeps moving for a while when the finger is lifted, and springs back from beyond the
/// ends.
/// </summary>
public class ScrollView : Component, IDragHandler
{
    /// <summary>The part of its speed that remains one second after the finger was lifted.</summary>
    private const float Coasting = 0.135f;

    /// <summary>The speed in canvas units per second below which it seems to stand still, and stops.</summary>
    private const float Standstill = 40;

    /// <summary>The speed in canvas units per second up to which a finger hits what it aimed at.</summary>
    private const float Creeping = 250;

    /// <summary>How quickly the speed follows the finger's. A finger that rests for a tenth of a second has stopped the view.</summary>
    private const float Following = 30;

    /// <summary>Seconds to spring back from beyond an end.</summary>
    private const float Elasticity = 0.1f;

    private const float WheelStep = 240;

    private static readonly List<ScrollView> Running = [];

    private Vector2 _velocity, _lost;

    /// <summary>For each axis, whether it is springing back, in which case it must stop at the end.</summary>
    private readonly bool[] _returns = new bool[2];
    private Pointer? _finger;

    /// <summary>The element that is moved, inside the viewport.</summary>
    public RectTransform Content { get; set; } = null!;

    /// <summary>The visible area; null for that of the element itself.</summary>
    public RectTransform? Viewport { get; set; }

    public bool IsHorizontal { get; set; }

    public bool IsVertical { get; set; } = true;

    public bool HasInertia { get; set; } = true;

    /// <summary>Whether the mouse wheel has no effect. For views whose owner reads <see cref="Wheel"/> instead.</summary>
    public bool IgnoresWheel { get; set; }

    /// <summary>How far the mouse wheel was turned over this view in this frame; positive for up.</summary>
    public float Wheel => Input.Wheel != 0 && Pointers.IsUnderWheel(Object) ? Input.Wheel : 0;

    /// <summary>The speed in canvas units per second.</summary>
    public Vector2 Velocity
    {
        get => _velocity;
        set => _velocity = value;
    }

    public bool IsDragged => _finger != null;

    /// <summary>The scrolled position: 0 for the left and lower end, 1 for the right and upper end.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            Vector2 hidden = Hidden, from = View.Min - ContentBox.Min;
            return new Vector2(hidden.X > 0 ? from.X / hidden.X : 0, hidden.Y > 0 ? from.Y / hidden.Y : 1);
        }
        set
        {
            Vector2 target = View.Min - value * Vector2.Max(Vector2.Zero, Hidden), way = target - ContentBox.Min;
            _velocity = _lost = Vector2.Zero;
            Content.AnchoredPosition += new Vector2(IsHorizontal && Hidden.X > 0 ? way.X : 0, IsVertical && Hidden.Y > 0 ? way.Y : 0);
            OnMoved();
        }
    }

    protected Box View => (Viewport ?? this.Rect).Box;

    /// <summary>The content's rectangle in the viewport's units.</summary>
    protected Box ContentBox => InView(Content.Box);

    private Vector2 Hidden => ContentBox.Size - View.Size;

    public void Stop()
    {
        _velocity = Vector2.Zero;
        _finger = null;
    }

    /// <summary>Scrolls at once, just far enough to show a part of the content.</summary>
    /// <param name="part">In the content's own units.</param>
    public void Reveal(Box part)
    {
        Box view = View;
        part = InView(part);
        Vector2 way = Vector2.Max(view.Min - part.Min, Vector2.Min(Vector2.Zero, view.Max - part.Max));
        _velocity = _lost = Vector2.Zero;
        Content.AnchoredPosition += new Vector2(IsHorizontal ? way.X : 0, IsVertical ? way.Y : 0);
        OnMoved();
    }

    bool IDragHandler.WantsDrag(Vector2 way)
    {
        Vector2 hidden = Hidden;
        bool across = IsHorizontal && hidden.X > 0, up = IsVertical && hidden.Y > 0;
        return Math.Abs(way.X) > Math.Abs(way.Y) ? across : up;
    }

    /// <summary>The first touch on a view that is still rolling stops it.</summary>
    bool IDragHandler.TakesPress => _velocity.Length() > Creeping;

    public virtual void OnDragBegin(Pointer pointer)
    {
        _finger = pointer;
        _velocity = Vector2.Zero;
        Array.Clear(_returns);
    }

    public virtual void OnDrag(Pointer pointer)
    {
    }

    public virtual void OnDragEnd(Pointer pointer)
    {
        if (_finger == pointer)
            _finger = null;
    }

    internal static void StepAll()
    {
        for (int i = Running.Count - 1; i >= 0; i--)
        {
            if (i >= Running.Count || Running[i].Content is not { Object.IsDestroyed: false })
                continue;
            try
            {
                Running[i].Step(Time.UnscaledDelta);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    internal static void Reset() => Running.Clear();

    /// <summary>Called when the content has moved.</summary>
    protected virtual void OnMoved()
    {
    }

    protected internal override void OnCreated()
    {
        if (Object is UIObject thing)
            thing.CatchesTouches = true;
    }

    protected internal override void OnEnabled() => Running.Add(this);

    protected internal override void OnDisabled()
    {
        Running.Remove(this);
        Stop();
    }

    private void Step(float delta)
    {
        Vector2 way = Vector2.Zero, back = Back();
        for (int axis = 0; axis < 2; axis++)
        {
            if (!(axis == 0 ? IsHorizontal : IsVertical))
                continue;
            if (_finger != null)
            {
                float step = Units(_finger.Delta)[axis];
                // Beyond an end the content follows the finger less and less.
                if (back[axis] != 0)
                    step *= 1 / (1 + Math.Abs(back[axis]) / View.Size[axis] * 8);
                way[axis] = step;
                if (delta > 0)
                    _velocity[axis] = Maths.Lerp(_velocity[axis], step / delta, delta * Following);
            }
            else if (back[axis] != 0)
            {
                float velocity = _velocity[axis];
                float left = Maths.SmoothDamp(0, back[axis], ref velocity, Elasticity, delta);
                way[axis] = Math.Abs(back[axis] - left) < 0.5f ? back[axis] : left;
                _velocity[axis] = Math.Abs(back[axis] - left) < 0.5f ? 0 : velocity;
                _returns[axis] = true;
            }
            else if (HasInertia && _velocity[axis] != 0 && !_returns[axis])
            {
                _velocity[axis] *= MathF.Pow(Coasting, delta);
                if (Math.Abs(_velocity[axis]) < Standstill)
                    _velocity[axis] = 0;
                way[axis] = _velocity[axis] * delta;
            }
            else
                (_velocity[axis], _returns[axis]) = (0, false);
        }
        if (!IgnoresWheel && Wheel is not 0 and var wheel)
            Roll(wheel * WheelStep, ref way);
        if (way == Vector2.Zero)
            return;

        // Moves by whole pixels, so that everything moves together; the remainder is added to the next step.
        float pixel = 1 / Math.Max(1e-3f, Screen.PixelsPerUnit * Math.Abs(Content.WorldScale.X));
        Vector2 wanted = way + _lost, taken = new(MathF.Round(wanted.X / pixel) * pixel, MathF.Round(wanted.Y / pixel) * pixel);
        _lost = wanted - taken;
        if (taken == Vector2.Zero)
            return;
        Content.AnchoredPosition += taken;
        OnMoved();
    }

    /// <summary>Scrolls by the mouse wheel. Turning it up scrolls up, or to the left in a horizontal list.</summary>
    private void Roll(float step, ref Vector2 way)
    {
        Box view = View, content = ContentBox;
        if (IsVertical && Hidden.Y > 0)
            way.Y = Math.Clamp(way.Y - step, Math.Min(0, view.Top - content.Top), Math.Max(0, view.Y - content.Y));
        else if (IsHorizontal && !IsVertical && Hidden.X > 0)
            way.X = Math.Clamp(way.X + step, Math.Min(0, view.Right - content.Right), Math.Max(0, view.X - content.X));
        else
            return;
        _velocity = Vector2.Zero;
    }

    /// <summary>The way back from beyond an end. Content that is smaller than the view is placed at the top left.</summary>
    private Vector2 Back()
    {
        Box view = View, content = ContentBox;
        var back = Vector2.Zero;
        if (content.X > view.X || content.Width <= view.Width)
            back.X = view.X - content.X;
        else if (content.Right < view.Right)
            back.X = view.Right - content.Right;
        if (content.Top < view.Top || content.Height <= view.Height)
            back.Y = view.Top - content.Top;
        else if (content.Y > view.Y)
            back.Y = view.Y - content.Y;
        // Less than one unit isn't visible and would never end.
        return new Vector2(Math.Abs(back.X) < 1 ? 0 : back.X, Math.Abs(back.Y) < 1 ? 0 : back.Y);
    }

    /// <summary>Converts a rectangle from the content's units to the viewport's.</summary>
    private Box InView(Box box)
    {
        Vector3 scale = Content.LocalScale, at = Content.LocalPosition;
        return new Box(box.X * scale.X + at.X, box.Y * scale.Y + at.Y, box.Width * scale.X, box.Height * scale.Y);
    }

    private Vector2 Units(Vector2 onScreen)
    {
        RectTransform view = Viewport ?? this.Rect;
        return view.FromScreen(onScreen) - view.FromScreen(Vector2.Zero);
    }
}
