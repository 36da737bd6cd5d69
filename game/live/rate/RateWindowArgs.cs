using Core.Client.UI;

namespace Game.Client.Rate;

/// <summary>The question that the window asks.</summary>
public sealed record RateWindowArgs(RateScheduleConfig Config) : IWindowArgs;
