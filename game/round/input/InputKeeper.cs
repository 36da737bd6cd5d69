/*
 * Keeps one shared table from steering handler to finger id, so that a finger in use isn't taken
 * twice.
 */
namespace Game.Client.Round;

/// <summary>Remembers which finger is used for what.</summary>
public static class InputKeeper
{
    private static readonly Dictionary<InputHandler, int?> Touches = [];

    public static void Reset() => Touches.Clear();

    public static void RegisterTouch(InputHandler owner, int? id) => Touches[owner] = id;

    /// <summary>
    /// Null both for an unknown handler and for one without a finger.
    /// </summary>
    public static int? GetTouchId(InputHandler owner) => Touches.GetValueOrDefault(owner);

    public static bool IsTouchBusy(int id)
    {
        foreach (int? busy in Touches.Values)
        {
            if (busy == id)
                return true;
        }
        return false;
    }
}
