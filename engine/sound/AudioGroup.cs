namespace Engine;

/// <summary>Sounds whose volume can be lowered together, so that something else can be heard.</summary>
public sealed class AudioGroup
{
    private readonly List<AudioSource> _sources = [];
    private float _startsPerSecond;
    private double _lastStart;

    /// <summary>The volumes of all sources that play the group's clips are multiplied by this.</summary>
    public float Volume
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (AudioSource source in _sources)
                source.Apply();
        }
    } = 1;

    /// <summary>
    /// The number of effects per second that are played at full volume. If there are more, each is quieter, so that a crowd
    /// doesn't drown the music.
    /// </summary>
    public float FullVolumeStarts { get; init; } = float.PositiveInfinity;

    /// <summary>Counts an effect that starts now, and returns the part of its volume with which it may be played.</summary>
    public float Enter()
    {
        double now = Clock.Seconds;
        _startsPerSecond = _startsPerSecond * MathF.Exp(-(float)Math.Max(0, now - _lastStart)) + 1;
        _lastStart = now;
        return MathF.Sqrt(Math.Min(1, FullVolumeStarts / _startsPerSecond));
    }

    internal void Add(AudioSource source) => _sources.Add(source);

    internal void Remove(AudioSource source) => _sources.Remove(source);
}
