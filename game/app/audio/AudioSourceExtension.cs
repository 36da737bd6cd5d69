using Engine;

namespace Game.Client;

public static class AudioSourceExtension
{
    /// <summary>Prepares an audio source for a sound.</summary>
    /// <param name="isEvolved">Whether an evolved weapon makes it: then it is louder and deeper.</param>
    public static void Prepare(this AudioSource source, AudioType type, bool isEvolved = false)
    {
        Audio audio = AudioRegistry.Instance.Get(type);
        source.Clip = audio.AudioClip;
        source.Volume = audio.Volume * (isEvolved ? 1.3f : 1);
        source.Pitch = isEvolved ? 0.82f : 1;
    }
}
