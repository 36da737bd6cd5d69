using Core;

namespace Game.Client.Round;

/// <summary>The health that the kart has lost, 0 too when its armour took it all.</summary>
public sealed class PlayerDamageEvent(int damage) : Event
{
    public int Damage { get; } = damage;
}
