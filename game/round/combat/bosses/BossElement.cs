using Core.Client.Context;

namespace Game.Client.Round.Boss;

/// <summary>One side of a boss. The sides reach each other through the boss.</summary>
public abstract class BossElement
{
    /// <summary>Before it is put onto the road.</summary>
    public virtual void Reset()
    {
    }

    public abstract void Setup(IClientContext context, BossBehaviour behaviour);
}
