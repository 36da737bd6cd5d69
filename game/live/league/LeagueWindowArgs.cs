using Core.Client.UI;

namespace Game.Client;

/// <summary>Chooses the page that the league window opens with.</summary>
public sealed record LeagueWindowArgs(LeagueWindowTab Tab) : IWindowArgs;
