using Engine;

namespace Game.Client.Vehicle;

/// <summary>Keeps a vehicle from turning over: while a wheel is in the air, the vehicle turns less easily and is pulled down.</summary>
public sealed class VehicleStabilizer : Component
{
    private const float AirAngularDrag = 8;
    private const float DownForce = 15000;

    private readonly List<WheelCollider> _wheels = [];
    private RigidBody _body = null!;
    private float _defaultAngularDrag;

    protected override void OnCreated()
    {
        _body = Get<RigidBody>()!;
        _defaultAngularDrag = _body.AngularDrag;
        Object.GetInChildren(_wheels, includeInactive: true);
    }

    protected override void OnFixedUpdated()
    {
        bool isFlying = !_wheels.TrueForAll(static wheel => wheel.IsGrounded);
        _body.AngularDrag = isFlying ? AirAngularDrag : _defaultAngularDrag;
        if (isFlying)
            _body.AddForce(-Maths.Up * DownForce);
    }
}
