namespace Game.Client;

public enum AdsType
{
    /// <summary>The player chooses to watch it, for something in return.</summary>
    Reward = 0,

    Interruption = 1,
}
