/*
 * Connects a vehicle's parts and runs them on two clocks. OnCreated collects the components and
 * builds the movement and the appearance from them. Each frame passes on the driver's input and
 * updates the picture, while each physics step applies the forces and then measures the motion.
 */
using System.Numerics;
using Engine;

namespace Game.Client.Vehicle;

/// <summary>A vehicle on four sprung wheels, moved by the physics. Without a driver it keeps the last input.</summary>
public sealed class VehicleBehaviour : Component
{
    private IVehicleMovementInputProvider? _inputProvider;
    private VehicleAppearance _appearance = null!;

    public VehicleConfiguration Configuration { get; private set; } = null!;

    public VehicleDynamics Dynamics { get; private set; } = null!;

    public VehicleMovement Movement { get; private set; } = null!;

    public RigidBody Rigidbody => Configuration.Rigidbody;

    public void SetInputProvider(IVehicleMovementInputProvider provider) => _inputProvider = provider;

    /// <summary>Puts the vehicle at a place, standing still.</summary>
    public void Place(Vector3 position, Quaternion rotation)
    {
        // Without this the vehicle would carry its old fall or spin to the new place. The smoothed
        // values in Dynamics settle only over the next physics steps.
        Rigidbody.Velocity = Rigidbody.AngularVelocity = Vector3.Zero;
        Rigidbody.Transform.SetPose(position, rotation);
    }

    protected override void OnCreated()
    {
        Configuration = Get<VehicleConfiguration>()!;
        Dynamics = Get<VehicleDynamics>()!;
        // The order matters: Dynamics needs its body before anything asks it for a pose, and both
        // constructors below read the finished Configuration.
        Dynamics.Setup(Rigidbody);
        Movement = new VehicleMovement(Configuration, Dynamics);
        _appearance = new VehicleAppearance(Configuration, Dynamics, Movement);
    }

    protected override void OnUpdated()
    {
        if (_inputProvider != null)
        {
            _inputProvider.UpdateInput(Time.Delta);
            Movement.SetInput(_inputProvider.VehicleMovementInput);
        }
        _appearance.Simulate(Time.Delta);
    }

    protected override void OnFixedUpdated()
    {
        // Movement therefore steers by the values that Dynamics measured in the step before.
        Movement.Simulate(Time.FixedDelta);
        Dynamics.Simulate(Time.FixedDelta);
    }
}
