using Engine.UI;

namespace Core.Client.UI;

/// <summary>Closes the window that contains it. Works even while other buttons are locked, so that players can always leave.</summary>
public sealed class CloseButton : ExtendedButton
{
    public bool IsAnimate { get; set; }

    public override void OnPointerClick(Pointer pointer)
    {
        base.OnPointerClick(pointer);
        new UIAudioEvent(UIAudioType.ButtonClose).Launch();
        Object.GetInParents<Window>()?.DirectlyHide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        InvokeAudioEvent = false;
        if (IsAnimate)
            return;
        AnimationInTime = AnimationOutTime = 0;
        PressedScale = 1;
    }
}
