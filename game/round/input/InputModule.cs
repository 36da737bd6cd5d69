/*
 * Passes the scheduler's updates to one steering handler and shows that handler's state to the
 * ride. Setup has to come first, because Load builds the handler from the stored context. Toggling
 * the type replaces the handler, so its state is read through the properties here, which give
 * neutral values while there is none.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>The player's steering on this ride.</summary>
public sealed class InputModule : IClientContextModule
{
    private const float TestStrafeDistance = 5;

    private IClientContext _context = null!;
    private InputHandler? _handler;
    private bool _isDevelopment;
    private bool _isDisabled;

    public InputType InputType { get; private set; }

    /// <summary>
    /// Disabling masks only the press; strafing and steering still show the handler's last values.
    /// </summary>
    public bool IsPressed => !_isDisabled && _handler is { IsPressed: true };

    public bool IsStrafing => _handler is { IsStrafing: true };

    public float SteeringCenter => _handler?.SteeringCenter ?? 0;

    public Vector2 InitPosition => _handler?.InitPosition ?? Vector2.Zero;

    public Vector2 LastPosition => _handler?.LastPosition ?? Vector2.Zero;

    public int StatisticTouchCounter => _handler?.StatisticTouchCounter ?? 0;

    public float StatisticTouchTimer => _handler?.StatisticTouchTimer ?? 0;

    public void Setup(IClientContext context)
    {
        _context = context;
        _isDevelopment = context.IsDevelopment();
    }

    public Task Load()
    {
        // Has to precede the scheduling, as both updates use the handler without a null check.
        CreateHandler();
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        _context.AddDisposable(_context.Scheduler.ScheduleLateUpdate(OnLateUpdate));
        return Task.CompletedTask;
    }

    /// <summary>Releases the handler, which would otherwise keep the whole ride in memory until the next one.</summary>
    public Task Unload()
    {
        InputKeeper.Reset();
        return Task.CompletedTask;
    }

    /// <summary>Pushes the kart aside for a while, regardless of the finger.</summary>
    public void Strafe(float distance) => _handler?.Strafe(distance);

    public void Reset() => _handler?.Reset();

    public void ToggleType()
    {
        InputType = InputType == InputType.Joystick ? InputType.Swipe : InputType.Joystick;
        // The new handler's constructor clears InputKeeper, so a finger already on the screen
        // doesn't steer until it touches again.
        CreateHandler();
    }

    /// <summary>Ends the player's steering for the rest of the ride; the kart drives by itself.</summary>
    public void Disable() => _isDisabled = true;

    private void CreateHandler() => _handler = InputType switch
    {
        InputType.Joystick => new InputJoystick(_context),
        InputType.Swipe => new InputSwipe(_context),
        _ => throw new ArgumentOutOfRangeException(nameof(InputType), InputType, null),
    };

    private void OnUpdate(float dt)
    {
        if (_isDisabled)
            return;
        // A held key asks for a push in each frame, but the handlers ignore it until the running
        // push is over.
        if (_isDevelopment && Input.IsHeld(Key.Space))
            Strafe(TestStrafeDistance);
        if (_isDevelopment && Input.IsHeld(Key.P))
            Reset();
        _handler!.OnUpdate(dt);
    }

    private void OnLateUpdate(float dt)
    {
        if (!_isDisabled)
            _handler!.OnLateUpdate(dt);
    }
}
