namespace Core.Client.Context;

/// <summary>An element with a lifetime. Modules load one after another, in the order the context declares them.</summary>
public interface IClientContextModule : IClientContextElement
{
    Task Load() => Task.CompletedTask;

    Task Unload() => Task.CompletedTask;
}
