using System.Diagnostics;
using Engine;
using Engine.Drawing;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks.Rides;

/// <summary>Measures what the processor spends on a frame's drawing before the graphics card gets anything.</summary>
public static class DrawSubmission
{
    /// <summary>Measures the present frame, in milliseconds.</summary>
    public static double Measure()
    {
        WorldCamera camera = Scenes.Find<WorldCamera>()!;
        long start = Stopwatch.GetTimestamp();
        camera.World.Begin(camera.View);
        camera.World.SubmitVisuals();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
