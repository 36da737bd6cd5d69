using Core.Client.Context;

namespace Game.Client.Rate;

/// <summary>When to ask how the player likes it.</summary>
public sealed class RateModule : IClientContextModule;
