using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>The game's button: it gives way under the finger, springs back, and is heard.</summary>
public class ExtendedButton : Button
{
    private readonly Restartable _animation = new();
    private bool _isTargetPressed;
    private bool _isShownPressed;
    private bool _isAnimating;
    private bool? _interactableBeforeLock;

    public bool InvokeAudioEvent { get; set; } = true;

    /// <summary>Seconds to give way.</summary>
    public float AnimationInTime { get; set; } = 0.2f;

    /// <summary>Seconds to spring back.</summary>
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

    /// <summary>The finger that pressed it comes back.</summary>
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
        // Others scale it too, to let it appear; they are not disturbed.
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

    /// <summary>A running movement always ends first, so that even the shortest tap is seen.</summary>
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
            // Whoever else moves the thing may have stopped it: then it begins again.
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
