using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Culling;

/// <summary>Knows what can be switched off while it is out of view.</summary>
public sealed class FrustumCullingModule : IClientContextModule
{
    private readonly List<FrustumCullingObject> _objects = [];

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    public void Register(FrustumCullingObject cullable)
    {
        if (cullable.Exists() && !_objects.Contains(cullable))
            _objects.Add(cullable);
    }

    public void Deregister(FrustumCullingObject cullable) => _objects.Remove(cullable);
}
