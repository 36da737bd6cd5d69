using Core.Client.Services;
using Engine;

namespace Desktop.Services;

/// <summary>Writes down vibrations, because a computer can't vibrate.</summary>
public sealed class VibrationRecorder(ServiceConditions conditions) : IVibrator
{
    private const int Kept = 64;
    private const int OwnLength = 400;

    private readonly Queue<(long Milliseconds, double Time)> _recent = new(Kept);

    /// <summary>The latest vibrations, each with the time at which it happened, in seconds.</summary>
    public IReadOnlyCollection<(long Milliseconds, double Time)> Recent => _recent;

    public void Vibrate(long milliseconds)
    {
        conditions.ThrowIfFailing();
        if (conditions.Refuses)
            return;
        if (_recent.Count == Kept)
            _recent.Dequeue();
        _recent.Enqueue((milliseconds, Clock.Seconds));
    }

    public void Vibrate() => Vibrate(OwnLength);
}
