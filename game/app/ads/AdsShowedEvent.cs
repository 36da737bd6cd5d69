using Core;

namespace Game.Client;

/// <summary>An advert was watched to its end.</summary>
public sealed class AdsShowedEvent(string provider, string placement) : Event
{
    public string Provider { get; } = provider;

    public string Placement { get; } = placement;
}
