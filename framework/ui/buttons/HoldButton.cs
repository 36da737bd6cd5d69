using Engine.UI;

namespace Core.Client.UI;

/// <summary>A button that measures for how long it is held.</summary>
public sealed class HoldButton : Button
{
    public bool IsHolding { get; set; }

    public override void OnPointerDown(Pointer pointer)
    {
        IsHolding = true;
        base.OnPointerDown(pointer);
    }

    public override void OnPointerUp(Pointer pointer)
    {
        IsHolding = false;
        base.OnPointerUp(pointer);
    }
}
