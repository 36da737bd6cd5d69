using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>Anything the kart fights or profits with. One object serves an ability at all its levels.</summary>
public abstract class BaseAbility : Component
{
    /// <summary>When it is acquired, and again with each new level.</summary>
    public abstract void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart);

    /// <summary>Stops all that is under way and is ready again.</summary>
    public abstract void Reset();

    public abstract void SimulateFixed(float dt);

    public abstract void SimulateUpdate(float dt);

    /// <summary>For the hangar: guns stand on the kart without being armed; nothing else is to be seen.</summary>
    public virtual void PlaceFake(KartBehaviour kart, AbilityId abilityId)
    {
    }
}
