namespace Engine.UI;

public enum ButtonState
{
    Normal,

    /// <summary>The button was pressed, and the finger is still on the screen.</summary>
    Pressed,

    /// <summary>The button was the last one pressed.</summary>
    Selected,
    Disabled,
}

/// <summary>
/// Base of everything that can be pressed. Subclasses receive all touches, even while the button can't be used; listeners are
/// only called for real clicks.
/// </summary>
public class Button : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IPointerEnterHandler, IPointerExitHandler
{
    private static Button? _selected;

    private bool _isPressed;

    public event Action? Clicked;

    /// <summary>
    /// Whether the player can press it. A <see cref="CanvasGroup"/> above can forbid it too: see <see cref="CanBePressed"/>.
    /// </summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether a press would have an effect: the button is active, and neither it nor a group above it is switched off.</summary>
    public bool CanBePressed
    {
        get
        {
            if (!IsInteractable || !IsActiveAndEnabled)
                return false;
            for (SceneObject? at = Object; at != null; at = at.Parent)
            {
                if (at.Get<CanvasGroup>() is { IsEnabled: true, IsInteractable: false })
                    return false;
            }
            return true;
        }
    }

    public ButtonState State => !CanBePressed ? ButtonState.Disabled
        : _isPressed ? ButtonState.Pressed
        : _selected == this ? ButtonState.Selected
        : ButtonState.Normal;

    /// <summary>The object that is animated when the button is pressed; null for the button's own.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Calls the listeners as if the button had been clicked, even if it can't be pressed.</summary>
    public void Click() => Clicked?.Invoke();

    public virtual void OnPointerDown(Pointer pointer)
    {
        _isPressed = true;
        _selected = this;
    }

    public virtual void OnPointerUp(Pointer pointer) => _isPressed = false;

    public virtual void OnPointerClick(Pointer pointer)
    {
        if (CanBePressed)
            Click();
    }

    public virtual void OnPointerEnter(Pointer pointer)
    {
    }

    public virtual void OnPointerExit(Pointer pointer)
    {
    }

    protected internal override void OnCreated()
    {
        if (Object is UIObject thing)
            thing.CatchesTouches = true;
    }

    protected internal override void OnDisabled()
    {
        _isPressed = false;
        if (_selected == this)
            _selected = null;
    }
}
