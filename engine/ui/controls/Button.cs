namespace Engine.UI;

public enum ButtonState
{
    Normal,

    /// <summary>The finger that pressed it is still down, on it or beside it.</summary>
    Pressed,

    /// <summary>It was pressed last, and stays so until something else is pressed.</summary>
    Selected,
    Disabled,
}

/// <summary>
/// Something to press. It catches touches by itself. What is derived from it sees every event that reaches it, also while
/// it is not interactable; its listeners only hear of real clicks.
/// </summary>
public class Button : Component, IPointerDownHandler, IPointerUpHandler, IPointerClickHandler, IPointerEnterHandler, IPointerExitHandler
{
    private static Button? _selected;

    private bool _isPressed;

    public event Action? Clicked;

    /// <summary>Whether the player can press it. A <see cref="CanvasGroup"/> above can forbid it too: see <see cref="CanBePressed"/>.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Interactable, active, and in no group that is switched off.</summary>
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

    /// <summary>The object that moves when the button is pressed; null means the button's own.</summary>
    public SceneObject? Target { get; set; }

    /// <summary>Calls the listeners, whether the button is there to be pressed or not.</summary>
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
