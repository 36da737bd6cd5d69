using Engine;

namespace Game.Client.Round;

/// <summary>Plays the sounds of an ability. Several can play at once; when there are too many, the oldest stops.</summary>
public sealed class AbilitySounds : Component
{
    private const int Count = 6;

    private readonly AudioSource[] _sources = new AudioSource[Count];
    private int _next;

    /// <summary>Whether the ability has evolved; its sounds are then louder and deeper.</summary>
    public bool IsEvolved { get; set; }

    public void Play(AudioType type)
    {
        AudioSource source = _sources[_next];
        _next = (_next + 1) % Count;
        source.Prepare(type, IsEvolved);
        source.Play();
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < Count; i++)
            _sources[i] = Add<AudioSource>();
    }
}
