using System.Numerics;
using Engine;
using Engine.UI;

namespace Game.Client.Vehicle.Development;

/// <summary>
/// Drives the test vehicle: by the arrow keys, Space for the handbrake and N for nitro; or by dragging a finger in the wanted
/// direction, with a second finger for the handbrake.
/// </summary>
public sealed class TestDriver : Component, IVehicleMovementInputProvider, IPointerDownHandler, IPointerUpHandler
{
    /// <summary>Screen units that a finger must be dragged for full throttle or full steering.</summary>
    private const float FullPull = 200;

    /// <summary>How fast the keys steer: full steering takes 1 / this many seconds.</summary>
    private const float SteeringRate = 4;

    /// <summary>Above this speed, in metres per second, the wheels are turned less; otherwise the vehicle would spin.</summary>
    private const float FullLockSpeed = 9;

    /// <summary>Metres per second below which the driver can change between forwards and backwards.</summary>
    private const float GearSpeed = 1;

    private readonly List<Pointer> _fingers = [];

    public VehicleBehaviour Vehicle { get; set; } = null!;

    public VehicleMovementInput VehicleMovementInput { get; private set; }

    public void UpdateInput(float dt)
    {
        Vector2 pull = new(Axis(Key.Left, Key.Right), Axis(Key.Down, Key.Up));
        if (_fingers.Count > 0)
            pull += (_fingers[0].Position - _fingers[0].PressPosition) / FullPull;
        float pedal = Math.Clamp(pull.Y, -1, 1), speed = Vehicle.Dynamics.ForwardSpeed;
        bool isForward = Math.Abs(speed) > GearSpeed ? speed > 0 : pedal >= 0, isBraking = isForward ? pedal < 0 : pedal > 0;
        float grip = FullLockSpeed / Math.Max(FullLockSpeed, Math.Abs(speed)), steering = Math.Clamp(pull.X, -1, 1) * grip * grip;
        VehicleMovementInput = new VehicleMovementInput
        {
            IsForwardMoving = isForward,
            Acceleration = isBraking ? 0 : Math.Abs(pedal),
            Braking = isBraking ? Math.Abs(pedal) : 0,
            Steering = Maths.MoveTowards(VehicleMovementInput.Steering, steering, SteeringRate * dt),
            HandBraking = Input.IsHeld(Key.Space) || _fingers.Count > 1 ? 1 : 0,
            IsNitroActive = Input.IsHeld(Key.N),
        };
    }

    void IPointerDownHandler.OnPointerDown(Pointer pointer) => _fingers.Add(pointer);

    void IPointerUpHandler.OnPointerUp(Pointer pointer) => _fingers.Remove(pointer);

    protected override void OnStarted() => Vehicle.SetInputProvider(this);

    private static float Axis(Key less, Key more) => (Input.IsHeld(more) ? 1 : 0) - (Input.IsHeld(less) ? 1 : 0);
}
