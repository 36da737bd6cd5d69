/*
 * Keeps a scale that ScaleUp and ScaleDown move in steps between 0.6 and 0.8, and that ApplyScale
 * writes into the quality of the camera's world. Separately, OnUpdate averages frame times, which
 * only GetDebug reads: they don't change the scale. CameraModule must have loaded before Load runs
 * here, because its Camera comes from a field that its own Load fills.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Draws the world at a lower resolution than the window's, and measures how long frames take.</summary>
public sealed class CameraDynamicModule : IClientContextModule
{
    private const int MeasurePerFrames = 10;
    private const int MeasureMinFrames = 2;
    private const float MaxResolutionScale = 0.8f;
    private const float MinResolutionScale = 0.6f;
    private const float ScaleIncrement = 0.1f;

    [FromContext] private readonly CameraModule _cameraModule = null!;
    private IClientContext _context = null!;
    private float _scale = 1;
    private int _frames;
    private int _samples;
    private double _lastFrame;
    private double _cpuSum;
    private double _gpuSum;
    private double _cpuTime;
    private double _gpuTime;

    public void Setup(IClientContext context) => _context = context;

    public Task Load()
    {
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        _scale = MaxResolutionScale;
        ApplyScale();
        return Task.CompletedTask;
    }

    public void ScaleUp()
    {
        _scale = Math.Min(_scale + ScaleIncrement, MaxResolutionScale);
        ApplyScale();
    }

    public void ScaleDown()
    {
        _scale = Math.Max(_scale - ScaleIncrement, MinResolutionScale);
        ApplyScale();
    }

    /// <summary>Sets the resolution. A small window is drawn at its full resolution, so that it isn't blurred.</summary>
    public void ApplyScale()
    {
        World3D world = _cameraModule.Camera.World;
        // With 2 pixels per unit, a scale of 0.8 becomes 0.4; with 0.5, the result of 1.6 is cut
        // to 1.
        world.Quality = world.Quality with { Scale = new Vector2(Math.Min(1, _scale / Screen.PixelsPerUnit)) };
    }

    public string GetDebug() =>
        $"{MathF.Ceiling(Screen.Width * _scale)}x{MathF.Ceiling(Screen.Height * _scale)} {_scale:F2}x{_scale:F2}\n"
        + $" GPU: {_gpuTime:F2} CPU: {_cpuTime:F2}";

    private void OnUpdate(float dt)
    {
        double now = Clock.Seconds, frame = (now - _lastFrame) * 1000;
        _lastFrame = now;
        // The first frame is measured from a _lastFrame of 0, so its time means nothing. The first
        // two frames only set _lastFrame and stay out of the sums.
        if (++_frames <= MeasureMinFrames)
            return;
        _samples++;
        _cpuSum += frame;
        _gpuSum += _cameraModule.Camera.World.GpuMilliseconds;
        // Samples 1 to 10 return here and the 11th goes on, so an average covers 11 frames.
        if (_samples <= MeasurePerFrames)
            return;
        (_cpuTime, _gpuTime) = (_cpuSum / _samples, _gpuSum / _samples);
        (_cpuSum, _gpuSum, _samples) = (0, 0, 0);
    }
}
