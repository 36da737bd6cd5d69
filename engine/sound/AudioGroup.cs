namespace Engine;

/// <summary>Clips that are made quieter together, to let something else be heard.</summary>
public sealed class AudioGroup
{
    private readonly List<AudioSource> _sources = [];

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

    internal void Add(AudioSource source) => _sources.Add(source);

    internal void Remove(AudioSource source) => _sources.Remove(source);
}
