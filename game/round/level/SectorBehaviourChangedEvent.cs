using Core;

namespace Game.Client.Round.Level;

/// <summary>The kart has entered another sector.</summary>
public sealed class SectorBehaviourChangedEvent(SectorBehaviour behaviour) : Event
{
    public SectorBehaviour Behaviour { get; } = behaviour;
}
