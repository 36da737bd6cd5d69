namespace Engine;

/// <summary>One sounding copy of a clip.</summary>
internal abstract class Voice
{
    /// <summary>Also true while it rings out or fades, when its source has done with it.</summary>
    public abstract bool IsPlaying { get; }

    public abstract float Volume { set; }

    public abstract float Pitch { set; }

    public abstract void Play();

    public abstract void Pause();

    public abstract void Resume();

    /// <summary>Its source needs it no longer. It ends softly, since a sound that is cut off clicks, and waits for its next use.</summary>
    public abstract void Release();
}
