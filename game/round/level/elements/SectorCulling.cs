/*
 * Collects the FrustumCullingObject of each scene root in Setup, then registers that same list
 * with the culling module on Enable and takes it out again on Disable.
 */
using Core.Client.Context;
using Engine;
using Game.Client.Round.Culling;

namespace Game.Client.Round.Level;

/// <summary>Lets the camera switch off the roots of the sector's scene that it does not see.</summary>
public sealed class SectorCulling : SectorElement
{
    [FromContext] private readonly FrustumCullingModule _frustumCullingModule = null!;
    private readonly List<FrustumCullingObject> _constObjects = [];

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        foreach (Transform root in behaviour.Roots)
        {
            // Roots without a FrustumCullingObject are left out, so this element never has them
            // switched off.
            if (root.Object.Get<FrustumCullingObject>() is { } cullable)
                _constObjects.Add(cullable);
        }
    }

    public override Task Enable(bool isLoading)
    {
        _constObjects.ForEach(_frustumCullingModule.Register);
        return Task.CompletedTask;
    }

    public override Task Disable()
    {
        _constObjects.ForEach(_frustumCullingModule.Deregister);
        return Task.CompletedTask;
    }
}
