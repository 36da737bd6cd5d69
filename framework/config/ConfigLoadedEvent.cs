namespace Core.Client.Configs;

/// <summary>All game data is there. Raised once, at start-up.</summary>
public class ConfigLoadedEvent : Event;
