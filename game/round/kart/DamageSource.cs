namespace Game.Client.Round;

/// <summary>The causes by which the kart can lose health.</summary>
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
