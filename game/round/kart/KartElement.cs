using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>A part of the kart. It takes its references once and starts anew whenever the kart is put onto the road.</summary>
public abstract class KartElement
{
    /// <summary>After the marked fields have been filled.</summary>
    public virtual void Setup(IClientContext context, KartBehaviour behaviour)
    {
    }

    public virtual void Reset()
    {
    }
}
