using Engine;

namespace Game.Client;

/// <summary>Gems collected quickly one after another sound higher and higher; after a second without one this begins anew.</summary>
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
