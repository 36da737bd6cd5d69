/*
 * Lets sliders tune the vehicle and camera during a drive. OnCreated hides the panel and finds
 * both targets, which must already exist; OnStarted shows their current values on the sliders;
 * OnUpdated writes back what the player has moved while the panel is open. The movement settings
 * are the vehicle's own object, so changes reach its configuration directly.
 */
using Engine;
using Engine.Drawing;

namespace Game.Client.Vehicle.Development;

/// <summary>Sliders on the test ground that change the vehicle and the camera while driving.</summary>
public sealed partial class CustomizeWidget : Component
{
    private VehicleMovementConfig _movement = null!;
    private WorldCamera _camera = null!;

    protected override void OnCreated()
    {
        _container.IsActive = false;
        _camera = WorldCamera.Current!;
        _movement = Scenes.Find<VehicleConfiguration>()!.MovementConfig;
    }

    protected override void OnStarted()
    {
        Transform camera = _camera.Transform;
        // Set also clears IsChanged, so these starting values do not count as moves by the player.
        _maxSpeedSlider.Set(_movement.MaxSpeedForward);
        _maxAccSlider.Set(_movement.AccelerationForceForward);
        _cameraX.Set(camera.LocalPosition.X);
        _cameraY.Set(camera.LocalPosition.Y);
        _cameraAngle.Set(camera.LocalEuler.X);
        _cameraFieldOfView.Set(_camera.FieldOfView);
    }

    protected override void OnUpdated()
    {
        if (!_container.IsActive)
            return;
        Transform camera = _camera.Transform;
        // Get clears the flag, so a move is applied once. Sliders round to one decimal; writing
        // unmoved ones too would turn a camera height of 7.46 into 7.5.
        if (_maxSpeedSlider.IsChanged)
            _movement.MaxSpeedForward = _maxSpeedSlider.Get();
        if (_maxAccSlider.IsChanged)
            _movement.AccelerationForceForward = _maxAccSlider.Get();
        if (_cameraX.IsChanged)
            camera.LocalPosition = camera.LocalPosition with { X = _cameraX.Get() };
        if (_cameraY.IsChanged)
            camera.LocalPosition = camera.LocalPosition with { Y = _cameraY.Get() };
        if (_cameraAngle.IsChanged)
            camera.LocalEuler = camera.LocalEuler with { X = _cameraAngle.Get() };
        if (_cameraFieldOfView.IsChanged)
            _camera.FieldOfView = _cameraFieldOfView.Get();
    }

    private void OnButtonMain() => _container.IsActive = !_container.IsActive;
}
