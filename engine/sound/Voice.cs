namespace Engine;

/// <summary>One sounding copy of a clip. When it is no longer needed it waits in its clip's stack for the next use.</summary>
internal abstract class Voice(Stack<Voice> home)
{
    public abstract bool IsPlaying { get; }

    public abstract float Volume { set; }

    public abstract float Pitch { set; }

    public abstract void Play();

    public abstract void Pause();

    public abstract void Resume();

    public void Release()
    {
        Stop();
        home.Push(this);
    }

    protected abstract void Stop();
}
