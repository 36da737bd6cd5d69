using Engine;
using Engine.UI;

namespace Game.Client.Round;

/// <summary>
/// Covers a window that opens by itself during a ride for a moment, so that a finger that comes back to steer doesn't press a
/// button.
/// </summary>
public sealed class TouchGuard : Component
{
    /// <summary>
    /// Real seconds for which the window is covered. After half of them all of it stands; the rest is for the player to notice it.
    /// </summary>
    private const float Duration = 0.65f;

    private float _age;

    public static UIObject Make()
    {
        var cover = new UIObject("thumb_guard") { Anchor = Anchor.Fill };
        cover.Add<TouchGuard>();
        return cover;
    }

    protected override void OnEnabled() => Cover(0);

    protected override void OnUpdated() => Cover(_age + Time.UnscaledDelta);

    private void Cover(float age)
    {
        _age = age;
        ((UIObject)Object).CatchesTouches = age < Duration;
    }
}
