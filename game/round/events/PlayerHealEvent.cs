using Core;

namespace Game.Client.Round;

/// <summary>The kart was repaired. Carries the health it has gained.</summary>
public sealed class PlayerHealEvent(int heal) : Event
{
    public int Heal { get; } = heal;
}
