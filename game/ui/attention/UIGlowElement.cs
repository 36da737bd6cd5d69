using Core.Client.UI;
using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Breathes between two densities, in the game's time.</summary>
public sealed class UIGlowElement : Component
{
    /// <summary>What breathes; the group on its own object when nothing is named.</summary>
    public CanvasGroup? Glow { get; set; }

    public float MinAlpha { get; set; } = 0.3f;

    public float MaxAlpha { get; set; } = 0.6f;

    /// <summary>Seconds for a breath in and out.</summary>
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

    /// <summary>The glow stands fully there.</summary>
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
