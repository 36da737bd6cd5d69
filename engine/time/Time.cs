namespace Engine;

/// <summary>
/// The time of the game. In a pause the scale is 0: everything is still updated, but <see cref="Delta"/> is 0. A new scale is
/// used from the next frame on.
/// </summary>
public static class Time
{
    /// <summary>The longest time that a frame can count as. After a long delay the game continues instead of jumping ahead.</summary>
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

    /// <summary>Seconds of game time since the start.</summary>
    public static double Now { get; private set; }

    /// <summary>Seconds since the start, including pauses.</summary>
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

    /// <summary>During physics steps, <see cref="Delta"/> is the length of such a step.</summary>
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
