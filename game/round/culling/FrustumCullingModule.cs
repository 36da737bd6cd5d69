using Core;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Culling;

/// <summary>Holds the objects that can be switched off while the camera doesn't see them. Active from the player's first tap.</summary>
public sealed class FrustumCullingModule : IClientContextModule
{
    [FromContext] private readonly CameraModule _cameraModule = null!;
    private FrustumCulling _frustumCulling = null!;

    public void Setup(IClientContext context)
    {
        _frustumCulling = Scenes.Find<FrustumCulling>(includeInactive: true)!;
        context.AddDisposable(new EventObserver<RoundStartedEvent>(OnRoundStarted));
    }

    public void Register(FrustumCullingObject? cullable)
    {
        if (cullable.Exists())
            _frustumCulling.Add(cullable);
    }

    public void Deregister(FrustumCullingObject cullable) => _frustumCulling.Remove(cullable);

    private void OnRoundStarted(RoundStartedEvent e)
    {
        _frustumCulling.SetCamera(_cameraModule.Camera);
        _frustumCulling.StartHandle();
    }
}
