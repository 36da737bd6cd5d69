namespace Core.Client.Context;

/// <summary>The program is being closed. It keeps running until everything has been unloaded and saved.</summary>
public sealed class ApplicationDestroyEvent : Event;
