using Engine;

namespace Game.Client;

/// <summary>
/// The audio sources for sounds that don't belong to a place in the world: several short effects at once, one loop, one long
/// sound, and the music.
/// </summary>
public sealed class AudioBehaviour : Component
{
    public const int QueueSize = 16;

    private readonly List<AudioSource> _sourceQueue = [];
    private readonly Restartable _ctsVolume = new();
    private AudioSource _sourceLoop = null!;
    private AudioSource _sourceLong = null!;
    private AudioSource _sourceAmbient = null!;
    private int _queueIndex;
    private int _sourceIndex;
    private float _volumeAmbient;

    public void SetGlobal() => Object.KeepForever();

    public void Generate()
    {
        for (int i = 0; i < QueueSize; i++)
            _sourceQueue.Add(CreateSource(false, "common", 1));
        _sourceLoop = CreateSource(true, "loop", 1);
        _sourceLong = CreateSource(false, "long", 1);
        _sourceAmbient = CreateSource(true, "ambient", 0);
    }

    /// <summary>Switches music and sounds on or off.</summary>
    public void Setup(bool musicOn, bool soundOn)
    {
        _sourceAmbient.IgnoresListenerPause = musicOn;
        _sourceAmbient.IsMuted = !musicOn;
        AudioListener.IsPaused = !soundOn;
    }

    public void SimplePlay(AudioClip? clip, float volume) => PlayInQueue(clip, volume, false);

    /// <summary>Plays a short effect. When all sources are in use, the oldest effect stops.</summary>
    public void PlayInQueue(AudioClip? clip, float volume, bool loop)
    {
        _queueIndex = (_queueIndex + 1) % _sourceQueue.Count;
        if (_sourceQueue[_queueIndex].Exists())
            Play(_sourceQueue[_queueIndex], clip, volume, loop);
    }

    public void LoopPlay(AudioClip? clip, float volume) => Play(_sourceLoop, clip, volume, true);

    public void LoopStop()
    {
        _sourceLoop.IsLooping = false;
        _sourceLoop.Stop();
    }

    /// <summary>Plays a long sound on a source of its own, so that short effects never replace it.</summary>
    public void LongPlay(AudioClip? clip, float volume) => Play(_sourceLong, clip, volume, false);

    public void AmbientPlay(AudioClip? clip, float volume)
    {
        _volumeAmbient = volume;
        TurnAmbientVolume(1, 0.5f);
        _sourceAmbient.Clip = clip;
        _sourceAmbient.IsLooping = true;
        _sourceAmbient.Play();
    }

    /// <summary>Fades the music to a part of its volume, also while the game is paused.</summary>
    public void TurnAmbientVolume(float factor, float time) =>
        Tween.To(() => _sourceAmbient.Volume, volume => _sourceAmbient.Volume = volume, _volumeAmbient * factor, time)
            .Of(this).Real().ToTask(_ctsVolume.Restart()).Forget();

    public void Stop(AudioClip? clip)
    {
        foreach (AudioSource source in _sourceQueue)
        {
            if (source.Clip != clip)
                continue;
            source.Volume = 0;
            source.Stop();
        }
        if (_sourceLoop.Clip == clip)
            LoopStop();
    }

    protected override void OnDestroyed() => _ctsVolume.Cancel();

    private static void Play(AudioSource source, AudioClip? clip, float volume, bool loop)
    {
        source.Clip = clip;
        source.Volume = volume;
        source.IsLooping = loop;
        source.Play();
    }

    private AudioSource CreateSource(bool loop, string suffix, float volume)
    {
        var holder = new SceneObject($"audio_source_{_sourceIndex++:00}_{suffix}", Object);
        return holder.Add<AudioSource>(source => (source.IsLooping, source.Volume) = (loop, volume));
    }
}
