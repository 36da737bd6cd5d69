using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Lets an element slowly fade out and in again. Stands still in pauses.</summary>
public sealed class UIGlowElement : Component
{
    /// <summary>The canvas group that fades; by default the one on the same object.</summary>
    public CanvasGroup? Glow { get; set; }

    public float MinAlpha { get; set; } = 0.3f;

    public float MaxAlpha { get; set; } = 0.6f;

    /// <summary>Seconds for fading out and in once.</summary>
    public float Duration { get; set; } = 1;

    public bool PlaysOnCreation { get; set; } = true;

    private CanvasGroup Group => Glow ??= Get<CanvasGroup>() ?? Add<CanvasGroup>();

    public void Play()
    {
        Stop();
        Group.IsEnabled = true;
        Group.Alpha = MinAlpha;
        Group.FadeTo(MaxAlpha, Duration / 2).Ease(Ease.InOutSine).Loops(-1, yoyo: true);
    }

    /// <summary>Stops the animation and makes the element fully visible.</summary>
    public void Stop()
    {
        Tween.KillAll(Group);
        Group.IsEnabled = false;
    }

    protected override void OnCreated()
    {
        if (PlaysOnCreation)
            Play();
        else
            Stop();
    }
}
