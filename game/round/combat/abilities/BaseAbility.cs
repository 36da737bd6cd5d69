using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>
/// Anything the kart fights or profits with. One object serves an ability at all its levels; a class may serve a base and what
/// it evolves into. Fields marked as coming from the context are filled before the first <see cref="Setup"/>.
/// </summary>
public abstract class BaseAbility : Component
{
    /// <summary>How much of a time is over; all of one that takes none.</summary>
    public static float Share(float time, float total) => total > 0 ? Maths.Clamp01(time / total) : 1;

    /// <summary>When it is acquired, and again with each new level: keeps what it has made and reads its numbers anew.</summary>
    public abstract void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart);

    /// <summary>Stops all that is under way and is ready again: the hero died, was put onto the road, or the ability goes.</summary>
    public virtual void Reset()
    {
    }

    /// <summary>Each physics step of a ride that has begun, while the hero is dead too.</summary>
    public virtual void SimulateFixed(float dt)
    {
    }

    /// <summary>Each frame in which time passes and the hero lives.</summary>
    public virtual void SimulateUpdate(float dt)
    {
    }

    /// <summary>For the hangar: guns stand on the kart without being armed; nothing else is to be seen.</summary>
    public virtual void PlaceFake(KartBehaviour kart, AbilityId abilityId)
    {
    }
}
