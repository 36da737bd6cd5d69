using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>An unused service. The module only keeps the list of modules complete.</summary>
public sealed class AppsflyerAnalyticsModule : IClientContextModule;
