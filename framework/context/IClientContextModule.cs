namespace Core.Client.Context;

/// <summary>
/// An element that has to be loaded and unloaded. Modules are loaded one after another, in the order in which the context
/// declares them.
/// </summary>
public interface IClientContextModule : IClientContextElement
{
    Task Load() => Task.CompletedTask;

    Task Unload() => Task.CompletedTask;
}
