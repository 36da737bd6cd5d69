using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>A button that shrinks while it is pressed, springs back and makes a sound.</summary>
public class ExtendedButton : Button
{
    private readonly Restartable _animation = new();
    private bool _isTargetPressed;
    private bool _isShownPressed;
    private bool _isAnimating;
    private bool? _interactableBeforeLock;

    public bool InvokeAudioEvent { get; set; } = true;

    /// <summary>Seconds for shrinking.</summary>
    public float AnimationInTime { get; set; } = 0.2f;

    /// <summary>Seconds for springing back.</summary>
    public float AnimationOutTime { get; set; } = 0.3f;

    public float PressedScale { get; set; } = 0.93f;

    private UIObject Moving => (UIObject)(Target ?? Object);

    public override void OnPointerDown(Pointer pointer)
    {
        SetPressed(true);
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(Pointer pointer)
    {
        SetPressed(false);
        base.OnPointerUp(pointer);
    }

    public override void OnPointerExit(Pointer pointer)
    {
        SetPressed(false);
        base.OnPointerExit(pointer);
    }

    /// <summary>The finger that had pressed the button and left it has come back.</summary>
    public override void OnPointerEnter(Pointer pointer)
    {
        if (State is ButtonState.Pressed or ButtonState.Selected)
            SetPressed(true);
    }

    public override void OnPointerClick(Pointer pointer)
    {
        if (InvokeAudioEvent && CanBePressed)
            new UIAudioEvent(UIAudioType.ButtonPress).Launch();
        base.OnPointerClick(pointer);
    }

    protected override void OnUpdated()
    {
        Animate();
        FollowLock();
    }

    protected override void OnDisabled()
    {
        bool isMoved = _isAnimating || _isShownPressed;
        _animation.Cancel();
        // Other animations can scale the button too; only undo our own scaling.
        if (isMoved)
            Moving.Scale = 1;
        _isAnimating = _isTargetPressed = _isShownPressed = false;
        base.OnDisabled();
    }

    private void SetPressed(bool pressed)
    {
        _isTargetPressed = pressed;
        Animate();
    }

    /// <summary>Animates the press. The shrinking always ends first, so that even a very short tap can be seen.</summary>
    private void Animate()
    {
        if (!_isAnimating && _isTargetPressed != _isShownPressed)
            Animate(_isTargetPressed, _animation.Restart(Life)).Forget();
    }

    private async Task Animate(bool pressed, CancellationToken token)
    {
        _isAnimating = true;
        try
        {
            await (pressed
                ? Moving.ScaleTo(PressedScale, AnimationInTime).Ease(Ease.InOutSine)
                : Moving.ScaleTo(1, AnimationOutTime).Ease(Ease.OutBack)).Real().ToTask(token);
            _isShownPressed = pressed;
        }
        finally
        {
            // Another animation of this element may have stopped ours; it can then start again.
            _isAnimating = false;
        }
    }

    private void FollowLock()
    {
        if (!ExtendedButtonState.Enabled)
        {
            _interactableBeforeLock ??= IsInteractable;
            IsInteractable = false;
        }
        else if (_interactableBeforeLock is { } before)
        {
            IsInteractable = before;
            _interactableBeforeLock = null;
        }
    }
}
