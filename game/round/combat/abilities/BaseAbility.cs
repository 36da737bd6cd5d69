using Core.Client.Context;
using Engine;

namespace Game.Client.Round;

/// <summary>
/// Base of everything that the kart can learn: weapons, bonuses and improvements. One object serves all levels of an ability; one
/// class may serve an ability and its evolved form. Fields marked [FromContext] are filled before the first <see cref="Setup"/>.
/// </summary>
public abstract class BaseAbility : Component
{
    /// <summary>The part of a time that has passed, 0 to 1; 1 when the whole is 0.</summary>
    public static float Share(float time, float total) => total > 0 ? Maths.Clamp01(time / total) : 1;

    /// <summary>
    /// Called when the kart gets the ability, and for each new level. Reads the level's numbers and keeps everything already
    /// created.
    /// </summary>
    public abstract void Setup(int level, AbilityId abilityId, IClientContext context, KartBehaviour kart);

    /// <summary>
    /// Stops everything that is going on, so that the ability can start anew. Called when the kart dies, is put back onto the
    /// road, or loses the ability.
    /// </summary>
    public virtual void Reset()
    {
    }

    /// <summary>Called in each physics step once the ride has begun, also while the kart is a wreck.</summary>
    public virtual void SimulateFixed(float dt)
    {
    }

    /// <summary>Called in each frame, except in pauses and while the kart is a wreck.</summary>
    public virtual void SimulateUpdate(float dt)
    {
    }

    /// <summary>Shows the ability on a kart in the hangar. Only guns and launchers are visible there.</summary>
    public virtual void PlaceFake(KartBehaviour kart, AbilityId abilityId)
    {
    }
}
