using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>
/// Lowers the resolution of the world while frames take too long. Not used in any scene; add it beside a camera to try it out.
/// </summary>
public sealed class CameraDynamicResolution : Component
{
    private const float CheckTime = 0.5f;

    private double _nextCheck;

    public float CurScale { get; private set; } = 1;

    public float MinScale { get; set; } = 0.5f;

    public float ScaleStep { get; set; } = 0.05f;

    public float MinFPS { get; set; } = 40;

    public float MaxFPS { get; set; } = 55;

    /// <summary>Seconds before frames are measured for the first time.</summary>
    public float Delay { get; set; }

    protected override void OnStarted() => _nextCheck = Time.UnscaledNow + Delay;

    protected override void OnUpdated()
    {
        if (Time.UnscaledNow < _nextCheck)
            return;
        _nextCheck = Time.UnscaledNow + CheckTime;
        float scale = CurScale;
        if (Time.UnscaledDelta > 1 / MinFPS)
            scale = Math.Max(MinScale, scale - ScaleStep);
        else if (Time.UnscaledDelta < 1 / MaxFPS)
            scale = Math.Min(1, scale + ScaleStep);
        if (scale == CurScale || Get<WorldCamera>() is not { } camera)
            return;
        CurScale = scale;
        camera.World.Quality = camera.World.Quality with { Scale = new Vector2(scale) };
    }
}
