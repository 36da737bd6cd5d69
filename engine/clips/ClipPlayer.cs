namespace Engine;

/// <summary>Plays one clip at a time, and the next one after it.</summary>
public sealed class ClipPlayer : Component
{
    private readonly Queue<(Clip Clip, bool Loops)> _next = new();
    private bool _loops;
    private int _starts;

    /// <summary>A marked place of the clip was passed.</summary>
    public event Action<string>? Passed;

    /// <summary>A clip that does not loop is over.</summary>
    public event Action<Clip>? Ended;

    public Clip? Clip { get; private set; }

    /// <summary>Seconds into the clip.</summary>
    public float Position { get; private set; }

    public float Speed { get; set; } = 1;

    /// <summary>Goes on through pauses.</summary>
    public bool IsReal { get; set; }

    /// <summary>Starts at once, from the beginning.</summary>
    public void Play(Clip clip, bool loops = false)
    {
        _next.Clear();
        Start(clip, loops);
    }

    /// <summary>Starts when what is playing has ended; a loop ends with its present round.</summary>
    public void PlayNext(Clip clip, bool loops = false)
    {
        if (Clip == null)
            Start(clip, loops);
        else
            _next.Enqueue((clip, loops));
    }

    /// <summary>Leaves everything where it is.</summary>
    public void Stop()
    {
        Clip = null;
        _next.Clear();
    }

    protected internal override void OnUpdated()
    {
        if (Clip is not { } clip)
            return;
        float before = Position;
        int start = _starts;
        Position += (IsReal ? Time.UnscaledDelta : Time.Delta) * Speed;
        bool isOver = Position >= clip.Length;
        clip.Apply(isOver && !_loops ? clip.Length : Position % Math.Max(clip.Length, 1e-3f));
        Tell(clip, before, Position);
        // Whoever was told may have started something else.
        if (!isOver || _starts != start || Clip == null)
            return;
        if (_next.TryDequeue(out (Clip Clip, bool Loops) next))
            Start(next.Clip, next.Loops);
        else if (_loops)
        {
            Position %= Math.Max(clip.Length, 1e-3f);
            Tell(clip, -1, Position);
        }
        else
        {
            Clip = null;
            Ended?.Invoke(clip);
        }
    }

    private void Start(Clip clip, bool loops)
    {
        (Clip, _loops, Position) = (clip, loops, 0);
        _starts++;
        clip.Apply(0);
        Tell(clip, -1, 0);
    }

    /// <summary>Calls out what lies behind the first time, up to the second.</summary>
    private void Tell(Clip clip, float after, float upTo)
    {
        foreach ((float time, string name) in clip.Marks)
        {
            if (time > after && time <= upTo)
                Passed?.Invoke(name);
        }
    }
}
