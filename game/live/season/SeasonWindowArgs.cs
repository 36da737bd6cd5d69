using Core.Client.UI;

namespace Game.Client.Season;

/// <summary>Chooses the page that the season window opens with.</summary>
public sealed record SeasonWindowArgs(SeasonTab Tab) : IWindowArgs;
