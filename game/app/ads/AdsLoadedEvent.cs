using Core;

namespace Game.Client;

/// <summary>An advert is ready to be watched.</summary>
public sealed class AdsLoadedEvent : Event;
