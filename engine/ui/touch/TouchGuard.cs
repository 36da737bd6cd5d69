using Engine.Drawing;

namespace Engine.UI;

/// <summary>
/// Protects what opens and closes as a whole, such as a window, from taps that were meant for something else. Quick taps belong to
/// what the first of them hit: whatever opens or is uncovered meanwhile stays deaf until the finger has rested for a moment. What
/// opens without a tap stays deaf until the player can have noticed it, unless a loading screen has announced it.
/// </summary>
public sealed class TouchGuard : Component
{
    /// <summary>The seconds that a finger rests at least between two taps that are decided one by one.</summary>
    private const double Rest = 0.35;

    /// <summary>The seconds in which nobody can see, understand and answer something unexpected.</summary>
    private const double Notice = 0.65;

    private static TouchGuard? _tapped;
    private static double _liftedAt;

    /// <summary>Whether anything has opened or closed since the finger last rested.</summary>
    private static bool _hasChanged;

    private double _noticedAt;

    private static bool IsTapping => Time.UnscaledNow < _liftedAt + Rest;

    /// <summary>Whether a tap on this element would be ignored now.</summary>
    public static bool IsDeaf(UIObject? thing) =>
        thing?.GetInParents<TouchGuard>() is { } guard
        && (Time.UnscaledNow < guard._noticedAt || (IsTapping && _hasChanged && guard != _tapped));

    /// <summary>Called when a finger touches something that isn't deaf.</summary>
    internal static void NotePress(UIObject? thing)
    {
        _hasChanged &= IsTapping;
        _tapped = thing?.GetInParents<TouchGuard>() ?? _tapped;
    }

    /// <summary>Called when a finger is lifted, before anything is clicked.</summary>
    internal static void NoteLift() => _liftedAt = Time.UnscaledNow;

    internal static void Reset() => (_tapped, _liftedAt, _hasChanged) = (null, double.MinValue, false);

    protected internal override void OnEnabled()
    {
        _noticedAt = Pointers.IsClicking || WorldCamera.IsCovered ? 0 : Time.UnscaledNow + Notice;
        _hasChanged = true;
    }

    protected internal override void OnDisabled()
    {
        if (_tapped == this)
            _tapped = null;
        _hasChanged = true;
    }
}
