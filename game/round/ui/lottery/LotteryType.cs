namespace Game.Client.Round;

/// <summary>What can be won on the wheel of fortune.</summary>
public enum LotteryType : byte
{
    Abilities = 10,
    Coins = 20,
}
