using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>Turns the sun with the road.</summary>
public sealed class LightModule : IClientContextModule
{
    [FromContext] private readonly CameraModule _cameraModule = null!;
    private IClientContext _context = null!;
    private LightBehaviour _light = null!;

    public void Setup(IClientContext context)
    {
        _context = context;
        _light = Scenes.Find<LightBehaviour>(includeInactive: true)!;
    }

    public Task Load()
    {
        _context.AddDisposable(_context.Scheduler.ScheduleLateUpdate(OnLateUpdate));
        return Task.CompletedTask;
    }

    /// <summary>Before the kart has entered a road there is no direction to follow.</summary>
    private void OnLateUpdate(float dt)
    {
        if (_cameraModule.Data.Rotation != default)
            _light.Rotate(_cameraModule.Data.Rotation);
    }
}
