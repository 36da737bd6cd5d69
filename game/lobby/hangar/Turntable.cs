using System.Numerics;
using Engine;

namespace Game.Client.Lobby;

/// <summary>Goes slowly round, and lingers where a vehicle looks best.</summary>
public sealed class Turntable : Component
{
    private const float RoundTime = 40, FrontAngle = 36, Lingering = 0.9f;

    private float _round;

    protected override void OnCreated() => Turn();

    protected override void OnUpdated()
    {
        _round = Maths.Repeat(_round + Time.Delta / RoundTime, 1);
        Turn();
    }

    private void Turn()
    {
        float turn = _round * MathF.Tau;
        Transform.LocalEuler = new Vector3(0, FrontAngle + (turn - Lingering * MathF.Sin(turn)) * Maths.RadToDeg, 0);
    }
}
