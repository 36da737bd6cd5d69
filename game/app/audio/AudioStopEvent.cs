using Core;

namespace Game.Client;

/// <summary>Asks for a sound to stop.</summary>
public sealed class AudioStopEvent(AudioType audioType) : Event
{
    public AudioType AudioType { get; } = audioType;
}
