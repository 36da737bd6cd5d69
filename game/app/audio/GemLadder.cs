using Engine;

namespace Game.Client;

/// <summary>Gems picked up one after another climb a chord; a second without one begins anew.</summary>
public sealed class GemLadder
{
    private const float Patience = 1;

    private static readonly float[] Steps = [0.75f, 0.89f, 1, 1.19f, 1.335f];

    private readonly Stopwatch _sinceLast = new();
    private int _step;

    public float Next()
    {
        _step = _sinceLast.IsRunning && _sinceLast.ElapsedSeconds < Patience ? Math.Min(_step + 1, Steps.Length - 1) : 0;
        _sinceLast.Restart();
        return Steps[_step];
    }
}
