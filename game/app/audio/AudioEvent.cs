using Core;

namespace Game.Client;

/// <summary>Plays a sound, once or until it is stopped.</summary>
public sealed class AudioEvent(AudioType audioType, bool isLoop = false) : Event
{
    public AudioType AudioType { get; } = audioType;

    public bool IsLoop { get; } = isLoop;
}
