namespace Core.Client.Context;

/// <summary>The player leaves. The loop goes on until everything is unloaded and written.</summary>
public sealed class ApplicationDestroyEvent : Event;
