using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>
/// Protects what opens and closes as a whole, such as a window, from taps that were meant for something else. Quick taps in one place
/// belong to what the first of them hit: whatever opens or is uncovered there meanwhile stays deaf until the finger has paused. What
/// opens without a tap stays deaf until the player can have noticed it, unless a loading screen has announced it.
/// </summary>
public sealed class TouchGuard : Component
{
    /// <summary>
    /// The seconds after a press in which another one isn't decided anew. Those of quick ones add up, so that a finger which hammers
    /// isn't taken at its word when it stumbles.
    /// </summary>
    private const double Pause = 0.3, LongestPause = 0.36;

    /// <summary>The seconds in which nobody can see, understand and answer something unexpected.</summary>
    private const double Notice = 0.65;

    /// <summary>The seconds in which nobody sees that something else lies under his finger now.</summary>
    private const double Glimpse = 0.45;

    /// <summary>The distance in screen units within which an impatient finger hits again.</summary>
    private const float Finger = 120;

    private static TouchGuard? _pressed;
    private static Vector2 _place;
    private static double _pausedAt, _changedAt;

    /// <summary>Whether anything has opened or closed since the first of the quick taps.</summary>
    private static bool _hasChanged;

    private double _noticedAt;

    private static bool IsQuick => Time.UnscaledNow < _pausedAt;

    /// <summary>Whether no tap in it costs anything or hides what hasn't been shown yet. Then quick ones are heard too.</summary>
    public bool IsHarmless { get; set; }

    /// <summary>Whether a tap on this element would be ignored now.</summary>
    public static bool IsDeaf(UIObject? thing, Vector2 place) =>
        thing?.GetInParents<TouchGuard>() is { } guard
        && (Time.UnscaledNow < guard._noticedAt
            || (guard != _pressed && !guard.IsHarmless && IsNear(place)
                && ((IsQuick && _hasChanged) || Time.UnscaledNow < _changedAt + Glimpse)));

    /// <summary>Called when a finger touches anything, also the ride or something deaf.</summary>
    internal static void NotePress(UIObject? thing, Vector2 place, bool isHeard)
    {
        TouchGuard? guard = thing?.GetInParents<TouchGuard>();
        // A blocker, which catches all touches while a window opens or closes: the finger may already be where the next button will be.
        if (thing != null && guard == null)
            return;
        _hasChanged = !isHeard || (_hasChanged && IsQuick && IsNear(place));
        _pressed = isHeard ? guard : null;
        _place = place;
        double now = Time.UnscaledNow;
        _pausedAt = Math.Min(Math.Max(_pausedAt, now) + Pause, now + LongestPause);
    }

    internal static void Reset()
    {
        (_pressed, _place) = (null, new Vector2(float.NegativeInfinity));
        (_pausedAt, _changedAt) = (0, 0);
    }

    protected internal override void OnEnabled()
    {
        _noticedAt = Pointers.IsClicking || WorldCamera.IsCovered ? 0 : Time.UnscaledNow + Notice;
        _hasChanged = true;
        _changedAt = Time.UnscaledNow;
    }

    protected internal override void OnDisabled()
    {
        if (_pressed == this)
            _pressed = null;
        _hasChanged = true;
        _changedAt = Time.UnscaledNow;
    }

    private static bool IsNear(Vector2 place) => Vector2.Distance(place, _place) < Finger;
}
