using Engine;

namespace Game.Client.Round;

/// <summary>Waits for short, regular steps. A step can only end with a frame; if it took too long, the next ones are shorter.</summary>
public sealed class StepTimer
{
    private double _due = Time.UnscaledNow;

    /// <summary>Waits for the next step, in real seconds.</summary>
    public Task Next(float seconds, CancellationToken token)
    {
        _due += seconds;
        token.ThrowIfCancellationRequested();
        return _due <= Time.UnscaledNow ? Task.CompletedTask : Wait.RealSeconds((float)(_due - Time.UnscaledNow), token);
    }
}
