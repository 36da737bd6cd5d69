using System.Numerics;

namespace Engine;

/// <summary>
/// Animates a value over a time. It begins with the value at its first step, and ends when its object is destroyed. With a
/// duration of 0 the value is set at once. Each tween is an object, so things that happen many times a second should be animated
/// by their own component instead.
/// </summary>
public sealed class Tween
{
    private static readonly List<Tween> Running = [];

    private readonly Action _begin;
    private readonly Action<float> _apply;
    private readonly float _duration;
    private object? _target;
    private Ease _ease = Engine.Ease.OutQuad;
    private float _delay;
    private float _time;
    private int _loops = 1;
    private bool _yoyo;
    private bool _real;
    private bool _begun;
    private bool _isKilled;
    private TaskCompletionSource? _task;

    /// <param name="begin">Reads the start value. Called once, at the first step after the delay.</param>
    /// <param name="apply">Sets the value; called with 0 at the start and 1 at the end.</param>
    private Tween(float duration, Action begin, Action<float> apply)
    {
        _duration = Math.Max(0, duration);
        _begin = begin;
        _apply = apply;
        if (_duration == 0)
        {
            Begin();
            apply(1);
        }
        Running.Add(this);
    }

    public bool IsActive { get; private set; } = true;

    public static Tween To(Func<float> get, Action<float> set, float end, float duration)
    {
        float start = 0;
        return new Tween(duration, () => start = get(), t => set(start + (end - start) * t));
    }

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration)
    {
        Vector2 start = default;
        return new Tween(duration, () => start = get(), t => set(start + (end - start) * t));
    }

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration)
    {
        Vector3 start = default;
        return new Tween(duration, () => start = get(), t => set(start + (end - start) * t));
    }

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float duration)
    {
        Color start = default;
        return new Tween(duration, () => start = get(), t => set(Color.LerpFree(start, end, t)));
    }

    public static Tween Value(float from, float to, float duration, Action<float> set) =>
        new(duration, static () => { }, t => set(from + (to - from) * t));

    /// <summary>The object that this tween moves. The tween ends when it is destroyed, or with <see cref="KillAll"/>.</summary>
    public Tween Of(object target)
    {
        _target = target;
        return this;
    }

    public Tween Ease(Ease ease)
    {
        _ease = ease;
        return this;
    }

    /// <summary>Lets the tween run in real time, also in pauses.</summary>
    public Tween Real(bool real = true)
    {
        _real = real;
        return this;
    }

    public Tween Delay(float seconds)
    {
        _delay = seconds;
        return this;
    }

    /// <summary>Repeats the tween; -1 for ever. With "yoyo" every second time runs backwards.</summary>
    public Tween Loops(int count, bool yoyo = false)
    {
        _loops = count;
        _yoyo = yoyo;
        return this;
    }

    /// <summary>Stops the tween at its present value. Code that waits for it gets a cancellation.</summary>
    public void Kill()
    {
        if (!IsActive)
            return;
        IsActive = false;
        _isKilled = true;
        _task?.TrySetCanceled();
    }

    public static void KillAll(object target)
    {
        for (int i = Running.Count - 1; i >= 0; i--)
        {
            if (i < Running.Count && ReferenceEquals(Running[i]._target, target))
                Running[i].Kill();
        }
    }

    /// <summary>Waits for the tween. Cancelling the token stops it at its present value.</summary>
    public async Task ToTask(CancellationToken token = default)
    {
        if (token.IsCancellationRequested)
            Kill();
        token.ThrowIfCancellationRequested();
        if (_isKilled)
            throw new TaskCanceledException();
        if (!IsActive)
            return;
        _task ??= new TaskCompletionSource();
        using CancellationTokenRegistration _ = token.Register(static tween => ((Tween)tween!).Kill(), this);
        await _task.Task;
    }

    /// <summary>Stops all tweens of an object, its components and its children.</summary>
    public static void KillBelow(SceneObject root)
    {
        for (int i = Running.Count - 1; i >= 0; i--)
        {
            if (i < Running.Count && Running[i].IsBelow(root))
                Running[i].Kill();
        }
    }

    internal static void StepAll()
    {
        int count = Running.Count, kept = 0;
        for (int i = 0; i < count; i++)
        {
            Tween tween = Running[i];
            if (!tween.IsActive)
                continue;
            try
            {
                tween.Step();
            }
            catch (Exception error)
            {
                Log.Exception(error);
                tween.Kill();
            }
        }
        for (int i = 0; i < Running.Count; i++)
        {
            if (Running[i].IsActive)
                Running[kept++] = Running[i];
        }
        Running.RemoveRange(kept, Running.Count - kept);
    }

    internal static void Reset() => Running.Clear();

    private bool IsBelow(SceneObject root)
    {
        SceneObject? at = _target as SceneObject ?? (_target as Component)?.Object ?? (_target as Transform)?.Object;
        while (at != null && at != root)
            at = at.Parent;
        return at != null;
    }

    private void Begin()
    {
        _begun = true;
        _begin();
    }

    private void Step()
    {
        if (_target is ILiving { IsDestroyed: true } or Transform { Object.IsDestroyed: true })
        {
            Kill();
            return;
        }
        _time += _real ? Time.UnscaledDelta : Time.Delta;
        if (_time < _delay)
            return;
        if (!_begun)
            Begin();
        float position = _duration == 0 ? float.PositiveInfinity : (_time - _delay) / _duration;
        bool ended = _loops >= 0 ? position >= _loops : _duration == 0;
        int loop = ended ? Math.Max(1, _loops) - 1 : (int)position;
        float t = ended ? 1 : position - loop;
        _apply(_ease.Apply(_yoyo && loop % 2 == 1 ? 1 - t : t));
        if (!ended || !IsActive)
            return;
        IsActive = false;
        _task?.TrySetResult();
    }
}
