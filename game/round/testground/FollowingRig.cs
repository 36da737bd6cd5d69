using Engine;

namespace Game.Client.Vehicle.Development;

/// <summary>Follows a vehicle and turns with it; the test ground's camera is attached to it.</summary>
public sealed class FollowingRig : Component
{
    private const float TurnRate = 3;

    public Transform Target { get; set; } = null!;

    protected override void OnLateUpdated()
    {
        Transform.Position = Target.Position;
        Transform.Rotation = Maths.Euler(0, Maths.LerpAngle(Transform.Euler.Y, Target.Euler.Y, TurnRate * Time.Delta), 0);
    }
}
