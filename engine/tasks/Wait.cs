namespace Engine;

/// <summary>Lets async code wait for a time, a frame or a condition. These are checked once in each frame, after the updates.</summary>
public static class Wait
{
    private static readonly List<Entry> Waiting = [];
    private static readonly List<Entry> Started = [];

    /// <summary>The number of unfinished waits. If it keeps growing, something is waiting for ever.</summary>
    public static int Count => Waiting.Count + Started.Count;

    /// <summary>Waits for seconds of game time, which doesn't pass in pauses.</summary>
    public static Task Seconds(float seconds, CancellationToken token = default) =>
        Add(new Entry(EntryKind.Scaled) { Until = Time.Now + seconds }, token);

    /// <summary>
    /// Waits for seconds of real time, which also passes in pauses. A very long frame counts as <see cref="Time.MaxDelta"/>.
    /// </summary>
    public static Task RealSeconds(float seconds, CancellationToken token = default) =>
        Add(new Entry(EntryKind.Unscaled) { Until = Time.UnscaledNow + seconds }, token);

    public static Task NextFrame(CancellationToken token = default) =>
        Add(new Entry(EntryKind.Frame) { Until = Time.Frame + 1 }, token);

    /// <summary>Waits until a condition is true, which is checked in each frame.</summary>
    public static Task Until(Func<bool> condition, CancellationToken token = default)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        return condition() ? Task.CompletedTask : Add(new Entry(EntryKind.Condition) { Condition = condition }, token);
    }

    /// <summary>Waits until a condition is true or the time is over; false in the latter case.</summary>
    public static async Task<bool> Until(Func<bool> condition, float seconds, bool realTime, CancellationToken token = default)
    {
        double end = (realTime ? Time.UnscaledNow : Time.Now) + seconds;
        bool held = false;
        await Until(() => (held = condition()) || (realTime ? Time.UnscaledNow : Time.Now) >= end, token);
        return held;
    }

    internal static void Step()
    {
        Waiting.AddRange(Started);
        Started.Clear();
        int kept = 0;
        for (int i = 0; i < Waiting.Count; i++)
        {
            Entry entry = Waiting[i];
            if (!entry.Task.IsCompleted && !entry.TryFinish())
                Waiting[kept++] = entry;
        }
        Waiting.RemoveRange(kept, Waiting.Count - kept);
    }

    internal static void Reset()
    {
        Waiting.Clear();
        Started.Clear();
    }

    private static Task Add(Entry entry, CancellationToken token)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        if (token.CanBeCanceled)
            entry.CancelWith(token);
        Started.Add(entry);
        return entry.Task;
    }

    /// <summary>What a wait depends on: game time, real time, the next frame, or a condition.</summary>
    private enum EntryKind
    {
        Scaled,
        Unscaled,
        Frame,
        Condition,
    }

    private sealed class Entry(EntryKind kind)
    {
        // With the default options, so that the waiting code continues at once within the call that ends the wait.
        private readonly TaskCompletionSource _source = new();
        private CancellationTokenRegistration _registration;

        public double Until { get; init; }

        public Func<bool>? Condition { get; init; }

        public Task Task => _source.Task;

        public void CancelWith(CancellationToken token) =>
            _registration = token.Register(static (state, cancelled) => ((Entry)state!)._source.TrySetCanceled(cancelled), this);

        public bool TryFinish()
        {
            try
            {
                bool done = kind switch
                {
                    EntryKind.Scaled => Time.Now >= Until,
                    EntryKind.Unscaled => Time.UnscaledNow >= Until,
                    EntryKind.Frame => Time.Frame >= Until,
                    _ => Condition!(),
                };
                if (!done)
                    return false;
                _registration.Dispose();
                _source.TrySetResult();
            }
            catch (Exception error)
            {
                _registration.Dispose();
                _source.TrySetException(error);
            }
            return true;
        }
    }
}
