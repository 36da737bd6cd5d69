using Core;

namespace Game.Client;

/// <summary>The reward of an account level was shown.</summary>
public class PlayerNewLevelEvent : Event;
