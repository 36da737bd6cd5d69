using Core;

namespace Game.Client;

/// <summary>Plays a sound, once or until it is stopped.</summary>
public sealed class AudioEvent(AudioType audioType, bool isLoop = false) : Event
{
    private static readonly Dictionary<AudioType, AudioEvent> Once = [];

    public AudioType AudioType { get; } = audioType;

    public bool IsLoop { get; } = isLoop;

    /// <summary>Plays a sound once. The event is kept for the next time, since gems sound many times a second.</summary>
    public static void Play(AudioType audioType)
    {
        if (!Once.TryGetValue(audioType, out AudioEvent? once))
            Once.Add(audioType, once = new AudioEvent(audioType));
        once.Launch();
    }
}
