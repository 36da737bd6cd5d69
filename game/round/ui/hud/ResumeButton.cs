using Engine.UI;

namespace Game.Client.Round;

/// <summary>A button that acts when it is pressed, not when it is released: the finger can stay down and steer.</summary>
public sealed class ResumeButton : Button
{
    public event Action? OnDown;

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        OnDown?.Invoke();
    }
}
