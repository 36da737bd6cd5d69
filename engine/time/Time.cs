namespace Engine;

/// <summary>
/// The frame's time. Delta, unscaled delta and scale are three things: at scale 0 everything still runs,
/// with a delta of exactly 0. A new scale counts from the next frame.
/// </summary>
public static class Time
{
    /// <summary>The longest step that a frame takes. After a hitch the game goes on from where it was instead of jumping.</summary>
    public const float MaxDelta = 0.1f;

    public const float FixedDelta = 0.02f;

    private static float _scale = 1;

    public static float Scale
    {
        get => _scale;
        set => _scale = Math.Max(0, value);
    }

    public static float Delta { get; private set; }

    public static float UnscaledDelta { get; private set; }

    /// <summary>Scaled seconds since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Unscaled seconds since the start, as frames count them.</summary>
    public static double UnscaledNow { get; private set; }

    public static int Frame { get; private set; }

    private static float _frameDelta;

    internal static void BeginFrame(float realDelta)
    {
        Frame++;
        UnscaledDelta = Math.Clamp(realDelta, 0, MaxDelta);
        Delta = _frameDelta = UnscaledDelta * Scale;
        UnscaledNow += UnscaledDelta;
        Now += Delta;
    }

    /// <summary>While fixed steps run, <see cref="Delta"/> is theirs.</summary>
    internal static void BeginFixedStep() => Delta = FixedDelta;

    internal static void EndFixedStep() => Delta = _frameDelta;

    internal static void Reset()
    {
        Scale = 1;
        Delta = UnscaledDelta = _frameDelta = 0;
        Now = UnscaledNow = 0;
        Frame = 0;
    }
}
