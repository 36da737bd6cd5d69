namespace Game.Client.Round.Boss;

/// <summary>A boss's health.</summary>
public sealed class BossGameplay
{
    public int Health { get; set; }

    public int MaxHealth { get; set; }

    public bool IsAlive => Health > 0;
}
