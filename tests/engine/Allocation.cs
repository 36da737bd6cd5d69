namespace Tests.Engine;

/// <summary>Measures how much memory code allocates.</summary>
public static class Allocation
{
    private const int Tries = 5;

    /// <summary>
    /// The smallest number of bytes allocated in a few tries. Code that allocates does so each time; the runtime's own
    /// allocations, for example for compiling, don't occur in every try.
    /// </summary>
    public static long Least(Action action)
    {
        long least = long.MaxValue;
        for (int i = 0; i < Tries && least > 0; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
