using System.Runtime;
using Engine;

namespace Driver;

/// <summary>What the main thread has used since the start of the program, or in one frame.</summary>
/// <param name="Compiling">Milliseconds spent on compiling code that ran for the first time.</param>
/// <param name="Collecting">Milliseconds spent on garbage collection.</param>
public readonly record struct FrameCost(double Milliseconds, long Bytes, double Compiling, double Collecting)
{
    private static readonly SystemClock RealTime = new();

    public static FrameCost Now()
    {
        double compiling = JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds;
        double collecting = GC.GetTotalPauseDuration().TotalMilliseconds;
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        return new FrameCost(RealTime.Seconds * 1000, bytes, compiling, collecting);
    }

    public static FrameCost operator -(FrameCost a, FrameCost b) =>
        new(a.Milliseconds - b.Milliseconds, a.Bytes - b.Bytes, a.Compiling - b.Compiling, a.Collecting - b.Collecting);
}
