namespace Engine;

public enum Ease
{
    /// <summary>Used if no other curve is chosen.</summary>
    OutQuad,
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InBack,
    OutBack,
    InOutBack,
}

public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The value of the curve at a time from 0 to 1. Curves with "Back" in their names go beyond that range.</summary>
    public static float Apply(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
        Ease.InQuad => t * t,
        Ease.OutQuad => t * (2 - t),
        Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - (1 - t) * (1 - t) * (1 - t),
        Ease.InOutCubic => t < 0.5f ? 4 * t * t * t : 1 - 4 * (1 - t) * (1 - t) * (1 - t),
        Ease.InBack => InBack(t, Overshoot),
        Ease.OutBack => 1 - InBack(1 - t, Overshoot),
        Ease.InOutBack => t < 0.5f ? InBack(2 * t, Overshoot * 1.525f) / 2 : 1 - InBack(2 - 2 * t, Overshoot * 1.525f) / 2,
        _ => throw new ArgumentOutOfRangeException(nameof(ease)),
    };

    private static float InBack(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);
}
