namespace Engine;

/// <summary>
/// Prevents that the same sound becomes too loud when it is started many times within a moment: each further start is quieter,
/// and starts at almost the same time are left out.
/// </summary>
public sealed class RepeatLimiter
{
    /// <summary>Seconds between two starts of a sound, below which they would be heard as a single loud one.</summary>
    public const float Gap = 0.025f;

    private const float Memory = 0.15f, Weight = 0.6f;

    private double _last = double.NegativeInfinity;
    private float _crowd;

    /// <summary>The part of its volume with which the sound may start now; 0 if it must not.</summary>
    public float Enter()
    {
        double now = Clock.Seconds, since = now - _last;
        if (since is >= 0 and < Gap)
            return 0;
        _crowd = since < 0 ? 0 : _crowd * MathF.Exp((float)-since / Memory);
        float loudness = 1 / MathF.Sqrt(1 + Weight * _crowd);
        _crowd++;
        _last = now;
        return loudness;
    }
}
