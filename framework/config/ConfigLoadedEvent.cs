namespace Core.Client.Configs;

/// <summary>All game data has been loaded. Raised once, at start-up.</summary>
public class ConfigLoadedEvent : Event;
