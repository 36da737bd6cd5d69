using System.Collections.Concurrent;

namespace Engine;

/// <summary>Makes all async code continue on the main thread, once in each frame. What is already finished continues at once.</summary>
public sealed class MainThread : SynchronizationContext
{
    private static MainThread _instance = new();

    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _queue = new();
    private int _background;

    private int _threadId;

    /// <summary>The number of tasks running on other threads, started through <see cref="Offload{T}"/>.</summary>
    public static int BackgroundWork => Volatile.Read(ref _instance._background);

    public static bool IsCurrent => Environment.CurrentManagedThreadId == _instance._threadId;

    /// <summary>Makes the calling thread the main thread.</summary>
    public static void Install()
    {
        _instance._threadId = Environment.CurrentManagedThreadId;
        SetSynchronizationContext(_instance);
    }

    /// <summary>
    /// Runs a function on another thread; the caller then continues on the main thread. The program doesn't end before it is
    /// finished.
    /// </summary>
    public static Task<T> Offload<T>(Func<T> work)
    {
        var source = new TaskCompletionSource<T>();
        MainThread owner = _instance;
        Interlocked.Increment(ref owner._background);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            // The result is queued before the task counts as finished, so that those who wait for it find it.
            try
            {
                T result = work();
                owner.Post(() => source.SetResult(result));
            }
            catch (Exception error)
            {
                owner.Post(() => source.SetException(error));
            }
            finally
            {
                Interlocked.Decrement(ref owner._background);
            }
        });
        return source.Task;
    }

    /// <summary>
    /// Waits until no task is running on another thread. A fast run does this in each frame, because its time would pass faster
    /// than their work.
    /// </summary>
    public static void WaitForBackground()
    {
        var spin = new SpinWait();
        while (BackgroundWork > 0)
            spin.SpinOnce(sleep1Threshold: 20);
    }

    public static Task Offload(Action work) => Offload(() =>
    {
        work();
        return true;
    });

    public static void PostAction(Action action) => _instance.Post(action);

    public override void Post(SendOrPostCallback d, object? state) => _queue.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (IsCurrent)
            d(state);
        else
            throw new InvalidOperationException("another thread may not wait for the main thread");
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Removes all queued continuations, so that those of one test don't run in the next.</summary>
    internal static void Reset()
    {
        _instance = new MainThread();
        Install();
    }

    internal static void Pump()
    {
        // Only those that are waiting now; ones added meanwhile run in the next frame.
        for (int count = _instance._queue.Count; count > 0 && _instance._queue.TryDequeue(out var item); count--)
        {
            try
            {
                item.Callback(item.State);
            }
            catch (Exception error)
            {
                Log.Exception(error);
            }
        }
    }

    public static bool HasWork => !_instance._queue.IsEmpty || BackgroundWork > 0;

    private void Post(Action action) => Post(static state => ((Action)state!)(), action);
}
