using Core.Client.Context;

namespace Core.Client.UI;

/// <summary>A context's windows.</summary>
public sealed class UIModule(bool isPermanent, bool isEventSystem) : IClientContextModule
{
    /// <summary>Its canvas outlives every change of scene and lies above the others.</summary>
    public bool IsPermanent { get; } = isPermanent;

    public bool IsEventSystem { get; } = isEventSystem;

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
