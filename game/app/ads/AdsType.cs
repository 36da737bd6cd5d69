namespace Game.Client;

/// <summary>Adverts that the player chooses to watch for a reward, and adverts between rounds.</summary>
public enum AdsType
{
    /// <summary>An advert that the player chooses to watch for a reward.</summary>
    Reward = 0,

    Interruption = 1,
}
