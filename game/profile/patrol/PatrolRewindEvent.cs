/*
 * Launched by PatrolModule.Rewind, even if no lobby exists and payment must wait.
 */
using Core;

namespace Game.Client;

public class PatrolRewindEvent : Event;
