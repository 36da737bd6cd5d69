using System.Diagnostics;
using Engine;
using Engine.Drawing;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks.Rides;

/// <summary>What a window would add to a frame before the graphics card gets anything.</summary>
public static class Submission
{
    /// <summary>In milliseconds.</summary>
    public static double Measure()
    {
        WorldCamera camera = Scenes.Find<WorldCamera>()!;
        long start = Stopwatch.GetTimestamp();
        camera.World.Begin(camera.View);
        camera.World.SubmitVisuals();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
