using Engine.UI;

namespace Game.Client.Round;

/// <summary>Acts on the press, not on the click: the finger stays down and steers.</summary>
public sealed class ResumeButton : Button
{
    public event Action? OnDown;

    public override void OnPointerDown(Pointer pointer)
    {
        base.OnPointerDown(pointer);
        OnDown?.Invoke();
    }
}
