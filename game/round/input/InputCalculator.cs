using System.Numerics;
using Engine;

namespace Game.Client.Round;

/// <summary>Finds a handler's finger on the screen.</summary>
public static class InputCalculator
{
    /// <summary>The same finger while it is down; without one, the first that has just come and belongs to nobody.</summary>
    public static int? GetTouchedId(int? currentId)
    {
        IReadOnlyList<Touch> touches = Input.Touches;
        for (int i = 0; i < touches.Count; i++)
        {
            Touch touch = touches[i];
            if (currentId == null ? touch.Phase == TouchPhase.Began && !InputKeeper.IsTouchBusy(touch.Id) : touch.Id == currentId && touch.IsDown)
                return touch.Id;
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
