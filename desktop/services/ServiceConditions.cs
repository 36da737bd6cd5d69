using Core.Client.Services;
using Engine;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>Makes a service slow, failing or refusing, to test what players may experience.</summary>
public sealed class ServiceConditions
{
    /// <summary>Real seconds until the service answers.</summary>
    [JsonProperty("delay")] public float Delay;

    /// <summary>Whether the service can't be reached.</summary>
    [JsonProperty("fails")] public bool Fails;

    /// <summary>Whether the service answers but refuses.</summary>
    [JsonProperty("refuses")] public bool Refuses;

    /// <summary>Waits as long as the service takes, and fails if it can't be reached.</summary>
    public async Task Travel()
    {
        if (Delay > 0)
            await Wait.RealSeconds(Delay);
        ThrowIfFailing();
    }

    /// <summary>The service's answer to the question whether it is available.</summary>
    public async Task<string> CheckDependencies()
    {
        await Travel();
        return Refuses ? "Unavailable" : IAnalyticsService.Available;
    }

    public void ThrowIfFailing()
    {
        if (Fails)
            throw new IOException("the service cannot be reached");
    }
}
