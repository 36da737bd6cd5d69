namespace Game.Client.Round;

/// <summary>What lies on the wheel.</summary>
public enum LotteryType : byte
{
    Abilities = 10,
    Coins = 20,
}
