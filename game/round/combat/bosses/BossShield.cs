namespace Game.Client.Round.Boss;

/// <summary>Keeps a boss from harm: for a while, or until its own health is used up.</summary>
public sealed class BossShield
{
    public int Health { get; set; }

    /// <summary>Seconds left.</summary>
    public float Timer { get; set; }

    public bool IsShield => Timer > 0 || Health > 0;
}
