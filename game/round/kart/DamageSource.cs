namespace Game.Client.Round;

/// <summary>What hurts the kart.</summary>
public enum DamageSource
{
    Other,
    Enemy,
    Obstacle,
    Boss,
    Explosion,
    Mine,
    Puddle,
}
