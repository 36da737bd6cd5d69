using Engine;

namespace Core.Client.UI;

/// <summary>
/// The animations of a window that opens and closes in its own way. They run in game time, so they stand still in a pause.
/// </summary>
public sealed class WindowAnimator : Component
{
    private readonly Dictionary<string, (float Length, Action<float> Pose)> _states = [];

    /// <param name="state">"Show" or "Hide".</param>
    /// <param name="length">The animation's length in seconds.</param>
    /// <param name="pose">Places the window's elements; called with 0 at the start and 1 at the end.</param>
    public void Add(string state, float length, Action<float> pose) => _states[state] = (length, pose);

    /// <summary>Plays an animation, instead of one that is still running.</summary>
    /// <returns>Its length in seconds; 0 if there is none of this name.</returns>
    public float Play(string state)
    {
        Tween.KillAll(this);
        if (!_states.TryGetValue(state, out var animation))
            return 0;
        animation.Pose(0);
        Tween.Value(0, 1, animation.Length, animation.Pose).Ease(Ease.Linear).Of(this);
        return animation.Length;
    }
}
