using Core.Client.Context;

namespace Game.Client.Round.Enemy;

/// <summary>A part of an enemy on foot. Set up anew for each of its lives.</summary>
public abstract class EnemyElement
{
    public abstract void Setup(IClientContext context, EnemyBehaviour behaviour);

    public virtual void Reset()
    {
    }

    /// <param name="dt">Seconds since the last call; a second or more while the kart is in another sector.</param>
    public abstract void Simulate(float dt);
}
