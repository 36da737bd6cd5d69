using Core;

namespace Game.Client;

/// <summary>An advert is about to start.</summary>
public sealed class AdsShowingEvent(string provider, string placement) : Event
{
    public string Provider { get; } = provider;

    public string Placement { get; } = placement;
}
