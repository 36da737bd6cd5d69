using Core.Client.UI;

namespace Game.Client;

/// <summary>The page to open.</summary>
public sealed record LeagueWindowArgs(LeagueWindowTab Tab) : IWindowArgs;
