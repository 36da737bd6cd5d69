using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>
/// One part of the kart, such as its movement or its health. It is set up once, and reset each time that the kart is put onto the
/// road.
/// </summary>
public abstract class KartElement
{
    /// <summary>Called once, when the [FromContext] fields have been filled.</summary>
    public virtual void Setup(IClientContext context, KartBehaviour behaviour)
    {
    }

    public virtual void Reset()
    {
    }
}
