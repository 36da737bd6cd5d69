using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>Added to buttons: a finger that presses one doesn't steer the kart.</summary>
public sealed class InputIgnoreUIComponent : Component, IPointerDownHandler, IPointerUpHandler
{
    public static bool Is { get; private set; }

    public static bool IsTouched() => Is;

    public void OnPointerDown(Pointer pointer) => Is = true;

    public void OnPointerUp(Pointer pointer) => Is = false;

    protected override void OnDisabled() => Is = false;
}
