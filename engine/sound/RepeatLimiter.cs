namespace Engine;

/// <summary>
/// Keeps one sound from piling up: of many starts within a moment each is softer than the last, so that thirty hits a
/// second are dense and not deafening, and those that would fall on one another are left out.
/// </summary>
public sealed class RepeatLimiter
{
    /// <summary>Two equal sounds closer than this are heard as one, twice as loud.</summary>
    public const float Gap = 0.025f;

    private const float Memory = 0.15f, Weight = 0.6f;

    private double _last = double.NegativeInfinity;
    private float _crowd;

    /// <summary>The share of its volume at which the sound may start now; 0 is not at all.</summary>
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
