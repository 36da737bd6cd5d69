using Core.Client.Context;

namespace Game.Client;

/// <summary>What is fitted to the vehicle.</summary>
public sealed class EquipmentModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;
}
