using Core;

namespace Game.Client;

public sealed class AudioStopEvent(AudioType audioType) : Event
{
    public AudioType AudioType { get; } = audioType;
}
