/*
 * Tells the wheel's window which kind of prize to offer.
 */
using Core.Client.UI;

namespace Game.Client.Round;

public sealed class RoundLotteryWindowArgs(LotteryType lotteryType) : IWindowArgs
{
    public LotteryType LotteryType { get; } = lotteryType;
}
