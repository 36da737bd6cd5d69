using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>
/// One kind of content of a sector. Set up once for each loaded piece of road, then enabled and disabled with every use of it;
/// what was spawned for a use is taken back at its end.
/// </summary>
public abstract class SectorElement
{
    /// <summary>Called once for each loaded sector, when the [FromContext] fields have been filled.</summary>
    public virtual void Setup(IClientContext context, SectorBehaviour behaviour)
    {
    }

    public virtual Task Enable(bool isLoading) => Task.CompletedTask;

    public virtual Task Disable() => Task.CompletedTask;

    /// <param name="dt">Seconds since the last call: one frame in the sector that the kart is in, a second or more in the others.</param>
    public virtual void Simulate(float dt)
    {
    }

    /// <summary>All active components of a type in the sector's scene.</summary>
    public IReadOnlyList<T> Find<T>(SectorBehaviour behaviour) where T : class
    {
        var found = new List<T>();
        foreach (SceneObject root in behaviour.Scene.Roots)
            root.GetInChildren(found);
        return found;
    }
}
