/*
 * Tells listeners which round reward has just been recorded as collected.
 */
using Core;

namespace Game.Client;

public class RoundRewardCollectedEvent(string rewardId) : Event
{
    public readonly string RewardId = rewardId;
}
