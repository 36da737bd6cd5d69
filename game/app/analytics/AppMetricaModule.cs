using Core.Client.Context;

namespace Game.Client.Analytics;

/// <summary>Keeps its place in the module list.</summary>
public sealed class AppMetricaModule : IClientContextModule;
