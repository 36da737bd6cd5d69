/*
 * Launched by PatrolModule.Claim before the rewards are shown and the patrol restarts.
 */
using Core;

namespace Game.Client;

public class PatrolClaimEvent : Event;
