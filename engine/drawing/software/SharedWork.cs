namespace Engine.Drawing;

/// <summary>Work in numbered pieces that all cores do together.</summary>
internal sealed class SharedWork(Action<int> piece)
{
    private int _count, _left, _done;
    private Exception? _error;

    /// <summary>Does all pieces, the first ones first, and waits until the last one is done.</summary>
    public void Run(int count)
    {
        (_count, _done, _error) = (count, 0, null);
        Volatile.Write(ref _left, count);
        Helper.Call(this);
        Execute();
        while (Volatile.Read(ref _done) < count)
            Thread.SpinWait(10);
        if (_error != null)
            throw new InvalidOperationException("a piece of work failed", _error);
    }

    /// <summary>Does pieces until none is left.</summary>
    private void Execute()
    {
        // Counts down, so that a helper who comes late finds nothing to do, even if the next work is being prepared.
        for (int left = Interlocked.Decrement(ref _left); left >= 0; left = Interlocked.Decrement(ref _left))
        {
            try
            {
                piece(_count - 1 - left);
            }
            catch (Exception error)
            {
                // On a thread of its own it would end the program.
                _error = error;
            }
            Interlocked.Increment(ref _done);
        }
    }

    /// <summary>
    /// A thread that helps. The system's own pool wakes its threads one after the other, which takes longer than the work.
    /// </summary>
    private sealed class Helper
    {
        /// <summary>Seconds to look for the next work before falling asleep.</summary>
        private const double Patience = 0.0002;

        private static readonly SystemClock RealTime = new();
        private static readonly Helper[] All = [.. Enumerable.Range(1, Environment.ProcessorCount - 1).Select(_ => new Helper())];
        private static SharedWork? _work;
        private static int _calls;

        private readonly AutoResetEvent _wake = new(false);
        private int _isAsleep;

        private Helper() => new Thread(Help) { IsBackground = true, Name = "drawing" }.Start();

        public static void Call(SharedWork work)
        {
            Volatile.Write(ref _work, work);
            Interlocked.Increment(ref _calls);
            foreach (Helper helper in All)
            {
                if (Interlocked.Exchange(ref helper._isAsleep, 0) == 1)
                    helper._wake.Set();
            }
        }

        private void Help()
        {
            for (int known = 0; ;)
            {
                double from = RealTime.Seconds;
                while (Volatile.Read(ref _calls) == known)
                {
                    if (RealTime.Seconds - from < Patience)
                    {
                        Thread.SpinWait(10);
                        continue;
                    }
                    Volatile.Write(ref _isAsleep, 1);
                    Interlocked.MemoryBarrier();
                    if (Volatile.Read(ref _calls) == known || Interlocked.Exchange(ref _isAsleep, 0) == 0)
                        _wake.WaitOne();
                }
                known = Volatile.Read(ref _calls);
                Volatile.Read(ref _work)?.Execute();
            }
        }
    }
}
