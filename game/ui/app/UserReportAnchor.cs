using Engine;
using Engine.UI;

namespace Game.Client.UI;

/// <summary>Makes the text field of the report lower on a wide screen, so that everything else fits.</summary>
public sealed class UserReportAnchor : Component
{
    private const float MaxRatio = 0.6f;
    private const float MinHeight = 275;
    private const float MinRatio = 1;

    private float _maxHeight = 1127;
    private float _lastRatio;

    public RectTransform Target { get; set; } = null!;

    /// <param name="ratio">The width of the screen divided by its height.</param>
    public static float GetHeight(float ratio, float maxHeight) =>
        Maths.Lerp(maxHeight, MinHeight, Maths.Clamp01((ratio - MaxRatio) / (MinRatio - MaxRatio)));

    protected override void OnCreated()
    {
        _maxHeight = Target.Height;
        Adapt();
    }

    protected override void OnLateUpdated() => Adapt();

    private void Adapt()
    {
        float ratio = Screen.Width / (float)Screen.Height;
        if (Math.Abs(ratio - _lastRatio) < 0.001f)
            return;
        _lastRatio = ratio;
        Target.SetSize(1, GetHeight(ratio, _maxHeight));
    }
}
