using Engine;

namespace Game.Client.Round.Level;

/// <summary>Something that lies on the road until the kart takes it. A collected one is switched off.</summary>
public abstract class CollectableBehaviour : Component
{
    public CollectableType Type { get; protected set; }

    public bool IsExperience() => Type.IsExperience();

    /// <summary>Flies to the kart, which takes it when it arrives. Cannot be found any more from here on.</summary>
    public abstract void Invoke(KartBehaviour target);
}
