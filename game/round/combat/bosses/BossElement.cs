using Core.Client.Context;

namespace Game.Client.Round.Boss;

/// <summary>
/// One part of a boss's behaviour, such as its movement or its shield. The parts reach each other through the <see
/// cref="BossBehaviour"/>.
/// </summary>
public abstract class BossElement
{
    /// <summary>Called when the boss is put onto the road.</summary>
    public virtual void Reset()
    {
    }

    public abstract void Setup(IClientContext context, BossBehaviour behaviour);
}
