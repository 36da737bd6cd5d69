using Core.Client.Services;
using Engine;

namespace Desktop.Services;

/// <summary>Pretends to start the online services, so that their failures can be tested.</summary>
public sealed class LocalOnlineServices(ServiceConditions conditions) : IOnlineServices
{
    public bool IsInitialized { get; private set; }

    public async Task Start(string? environment)
    {
        await conditions.Travel();
        IsInitialized = !conditions.Refuses;
        if (IsInitialized)
            Log.Info($"online services :: started as {environment}");
    }
}
