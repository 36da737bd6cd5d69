using Engine;
using Engine.UI;

namespace Core.Client.UI;

/// <summary>Lets a part of a window appear with an animation.</summary>
public sealed class WidgetAnimated : Component
{
    /// <summary>How the element appears or disappears.</summary>
    public enum Type
    {
        /// <summary>Grows from nothing to its normal size.</summary>
        ScaleIn = 0,

        /// <summary>Shrinks from a large size to its normal one, as if it fell into place.</summary>
        ScaleOut = 1,

        /// <summary>Fades in. Needs a canvas group on the same object.</summary>
        FadeIn = 2,
    }

    public Type Way { get; set; }

    /// <summary>The animation's curve; null for the usual one of its kind.</summary>
    public Ease? Ease { get; set; }

    /// <summary>Whether the part is invisible until it is shown.</summary>
    public bool AutoHide { get; set; } = true;

    public float Duration { get; set; } = 0.3f;

    private UIObject Thing => (UIObject)Object;

    private CanvasGroup Group => Get<CanvasGroup>()!;

    public void Setup(Type way, float duration, bool hide)
    {
        (Way, Duration) = (way, duration);
        if (hide)
            Hide();
    }

    public void Hide()
    {
        if (Way == Type.FadeIn)
            Group.Alpha = 0;
        else
            Thing.Scale = 0;
    }

    public Task Show(float duration, CancellationToken token)
    {
        Duration = duration;
        return Show(token);
    }

    public Task Show(CancellationToken token)
    {
        if (Way == Type.ScaleOut)
            Thing.Scale = 1.5f;
        Tween tween = Way == Type.FadeIn ? Group.FadeTo(1, Duration) : Thing.ScaleTo(1, Duration);
        return tween.Ease(Ease ?? GetOwnEase()).Real().ToTask(token);
    }

    protected override void OnCreated()
    {
        if (AutoHide)
            Hide();
    }

    private Ease GetOwnEase() => Way switch
    {
        Type.ScaleIn => Engine.Ease.InSine,
        Type.ScaleOut => Engine.Ease.OutSine,
        _ => Engine.Ease.InOutSine,
    };
}
