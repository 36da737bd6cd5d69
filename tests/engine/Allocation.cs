namespace Tests.Engine;

/// <summary>What code leaves for the garbage collector.</summary>
public static class Allocation
{
    private const int Tries = 5;

    /// <summary>
    /// The bytes of the thriftiest of a few tries. Code that allocates does so each time; what comes only once is the runtime's own,
    /// which compiles busy methods anew whenever it finds the time.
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
