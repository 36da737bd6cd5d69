using Core.Client.Context;

namespace Game.Client.Round;

/// <summary>One ride of one level.</summary>
public sealed class RoundContext(IApplication application, RoundConfig config) : ClientContext(application)
{
    public readonly RoundConfig Config = config;
}
