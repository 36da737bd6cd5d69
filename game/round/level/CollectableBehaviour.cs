using Engine;

namespace Game.Client.Round.Level;

/// <summary>Something that lies on the road until the kart takes it. A collected one is switched off.</summary>
public abstract class CollectableBehaviour : Component
{
    public CollectableType Type { get; protected set; }
}
