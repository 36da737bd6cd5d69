using Core.Client.UI;

namespace Game.Client.Season;

/// <summary>The page to open.</summary>
public sealed record SeasonWindowArgs(SeasonTab Tab) : IWindowArgs;
