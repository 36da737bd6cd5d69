namespace Engine;

/// <summary>Plays one sound at a time.</summary>
public sealed class AudioSource : Component
{
    private Voice? _voice;
    private AudioGroup? _group;
    private float _clipPitch = 1;
    private float _clipVolume = 1;
    private bool _isSilenced;

    public AudioClip? Clip { get; set; }

    /// <summary>The volume, limited to 0 to 1.</summary>
    public float Volume
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = 1;

    public float Pitch
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = 1;

    /// <summary>Whether the clip is repeated until it is stopped. Takes effect at the next start.</summary>
    public bool IsLooping { get; set; }

    public bool IsMuted
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    public bool IgnoresListenerPause
    {
        get;
        set
        {
            field = value;
            OnListenerChanged();
        }
    }

    /// <summary>Whether a sound was started and hasn't ended. Without a sound device an effect ends at once.</summary>
    public bool IsPlaying
    {
        get => field && (IsLooping || _voice is { IsPlaying: true });
        private set;
    }

    /// <summary>
    /// Starts the sound from the beginning. Does nothing if the same sound was started less than <see cref="RepeatLimiter.Gap"/>
    /// ago.
    /// </summary>
    public void Play()
    {
        float loudness = Clip == null || IsLooping ? 1 : Clip.Repeats.Enter();
        if (loudness == 0)
            return;
        Stop();
        _isSilenced = AudioListener.IsPaused && !IgnoresListenerPause;
        if (Clip == null || !IsActiveAndEnabled || _isSilenced && !IsLooping)
            return;
        IsPlaying = true;
        _clipVolume = loudness * (IsLooping ? 1 : Clip.Group?.Enter() ?? 1);
        _clipPitch = Clip.NextPitch?.Invoke() ?? 1;
        _voice = Clip.Rent(IsLooping);
        if (_voice == null)
            return;
        _group = Clip.Group;
        _group?.Add(this);
        Apply();
        _voice.Play();
        if (_isSilenced)
            _voice.Pause();
    }

    /// <summary>Stops the sound. A loop fades out quickly, a short effect plays to its end.</summary>
    public void Stop()
    {
        IsPlaying = false;
        _voice?.Release();
        _voice = null;
        _group?.Remove(this);
        _group = null;
    }

    internal void Apply()
    {
        if (_voice == null)
            return;
        _voice.Volume = IsMuted ? 0 : Math.Clamp(Volume, 0, 1) * _clipVolume * (_group?.Volume ?? 1);
        _voice.Pitch = Math.Clamp(Pitch * _clipPitch, 0.05f, 4);
    }

    protected internal override void OnCreated() => AudioListener.Changed += OnListenerChanged;

    protected internal override void OnDisabled() => Stop();

    protected internal override void OnDestroyed() => AudioListener.Changed -= OnListenerChanged;

    private void OnListenerChanged()
    {
        bool silenced = AudioListener.IsPaused && !IgnoresListenerPause;
        if (silenced == _isSilenced || !IsPlaying)
            return;
        if (!IsLooping)
        {
            Stop();
            return;
        }
        _isSilenced = silenced;
        if (silenced)
            _voice?.Pause();
        else
            _voice?.Resume();
    }
}
