namespace Engine;

/// <summary>
/// Many starts of one sound within a moment: each is softer than the last, so that thirty hits a second are dense and
/// not deafening, and those that would fall on one another are left out.
/// </summary>
public sealed class Crowding
{
    /// <summary>Two equal sounds closer than this are heard as one, twice as loud.</summary>
    public const float Gap = 0.025f;

    private const float Memory = 0.15f, Weight = 0.6f;

    private double _last = double.NegativeInfinity;
    private float _crowd;

    /// <summary>How loud the sound may start now; 0 is not at all.</summary>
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
