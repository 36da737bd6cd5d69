using Core;

namespace Game.Client;

/// <summary>The reward for a new level of the account has been shown.</summary>
public class PlayerNewLevelEvent : Event;
