using Core.Client.Services;
using Engine;

namespace Desktop.Services;

/// <summary>Nothing has to be started on this computer, but starting can go wrong as anywhere.</summary>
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
