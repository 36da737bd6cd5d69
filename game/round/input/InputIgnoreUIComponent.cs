using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Sits on buttons: who presses one does not steer.</summary>
public sealed class InputIgnoreUIComponent : Component, IPointerDownHandler, IPointerUpHandler
{
    public static bool Is { get; private set; }

    public static bool IsTouched() => Is;

    public void OnPointerDown(Pointer pointer) => Is = true;

    public void OnPointerUp(Pointer pointer) => Is = false;

    protected override void OnDisabled() => Is = false;
}
