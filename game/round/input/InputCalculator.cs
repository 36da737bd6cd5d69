using System.Numerics;
using Engine;

namespace Game.Client.Round;

/// <summary>Finds the finger on the screen that steers.</summary>
public static class InputCalculator
{
    /// <summary>
    /// The same finger as before while it is down; otherwise one that has just touched the screen and isn't used for anything
    /// else.
    /// </summary>
    public static int? GetTouchedId(int? currentId)
    {
        IReadOnlyList<Touch> touches = Input.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            Touch touch = touches[i];
            if (currentId == null
                ? touch.Phase == TouchPhase.Began && !InputKeeper.IsTouchBusy(touch.Id)
                : touch.Id == currentId && touch.IsDown)
            {
                return touch.Id;
            }
        }
        return null;
    }

    public static Vector2 GetTouchPosition(int id)
    {
        IReadOnlyList<Touch> touches = Input.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            if (touches[i].Id == id)
                return touches[i].Position;
        }
        return Vector2.Zero;
    }
}
