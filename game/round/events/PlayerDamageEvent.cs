using Core;

namespace Game.Client.Round;

/// <summary>The kart was hit. Carries the health it has lost; 0 if its armour took it all.</summary>
public sealed class PlayerDamageEvent(int damage) : Event
{
    public int Damage { get; } = damage;
}
