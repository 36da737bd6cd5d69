using Core;

namespace Game.Client.Round;

/// <summary>The health that the kart has gained.</summary>
public sealed class PlayerHealEvent(int heal) : Event
{
    public int Heal { get; } = heal;
}
