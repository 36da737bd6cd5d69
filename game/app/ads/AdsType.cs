namespace Game.Client;

public enum AdsType
{
    /// <summary>An advert that the player chooses to watch for a reward.</summary>
    Reward = 0,

    Interruption = 1,
}
