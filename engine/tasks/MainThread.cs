using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Brings every continuation back to the main thread, once a frame. What is already complete continues in the same
/// call; work given to other threads comes back through here.
/// </summary>
public sealed class MainThread : SynchronizationContext
{
    private static MainThread _instance = new();

    private readonly ConcurrentQueue<(SendOrPostCallback Callback, object? State)> _queue = new();
    private int _background;

    private int _threadId;

    /// <summary>Work running on other threads right now, started through <see cref="Run{T}"/>.</summary>
    public static int BackgroundWork => Volatile.Read(ref _instance._background);

    public static bool IsCurrent => Environment.CurrentManagedThreadId == _instance._threadId;

    /// <summary>Makes the calling thread the main thread.</summary>
    public static void Install()
    {
        _instance._threadId = Environment.CurrentManagedThreadId;
        SetSynchronizationContext(_instance);
    }

    /// <summary>Does work on a pool thread; the caller continues on the main thread. The end of the program waits for it.</summary>
    public static Task<T> Run<T>(Func<T> work)
    {
        var source = new TaskCompletionSource<T>();
        MainThread owner = _instance;
        Interlocked.Increment(ref owner._background);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            // The result is in the queue before the work counts as done, so whoever waits for the work finds it.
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

    /// <summary>Blocks until no other thread works for us. A fast run does so each frame, or every time-out would fire.</summary>
    public static void WaitForBackground()
    {
        var spin = new SpinWait();
        while (BackgroundWork > 0)
            spin.SpinOnce(sleep1Threshold: 20);
    }

    public static Task Run(Action work) => Run(() =>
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

    /// <summary>For tests: forgets everything queued, so that flows of the last test never continue in the next.</summary>
    internal static void Reset()
    {
        _instance = new MainThread();
        Install();
    }

    internal static void Pump()
    {
        // Only what is waiting now: a callback that posts itself again gets its turn next frame.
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
