using Core.Client.Services;
using Engine;
using Newtonsoft.Json;

namespace Desktop.Services;

/// <summary>How a service behaves, to try out what players meet on the way to one.</summary>
public sealed class ServiceConditions
{
    /// <summary>Seconds of real time before it answers.</summary>
    [JsonProperty("delay")] public float Delay;

    /// <summary>It cannot be reached.</summary>
    [JsonProperty("fails")] public bool Fails;

    /// <summary>It answers, and the answer is no.</summary>
    [JsonProperty("refuses")] public bool Refuses;

    /// <summary>The way to the service and back.</summary>
    public async Task Travel()
    {
        if (Delay > 0)
            await Wait.RealSeconds(Delay);
        ThrowIfFailing();
    }

    /// <summary>What a service answers when it is asked whether it can work.</summary>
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
