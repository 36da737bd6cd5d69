using Engine;

namespace Game.Client.Round;

/// <summary>Steps that are shorter than frames are long: what one lasts too long, the next ones make up for.</summary>
public sealed class Pace
{
    private double _due = Time.UnscaledNow;

    /// <summary>Real time.</summary>
    public Task Next(float seconds, CancellationToken token)
    {
        _due += seconds;
        token.ThrowIfCancellationRequested();
        return _due <= Time.UnscaledNow ? Task.CompletedTask : Wait.RealSeconds((float)(_due - Time.UnscaledNow), token);
    }
}
