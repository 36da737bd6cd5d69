using Core.Client.UI;

namespace Game.Client.Rate;

/// <summary>The occasion for asking.</summary>
public sealed record RateWindowArgs(RateScheduleConfig Config) : IWindowArgs;
