using Core.Client.Configs;

namespace Game.Client;

/// <summary>The tiers of the league, from the lowest up.</summary>
public class LeagueConfigStorage : DictionaryConfigStorage<string, LeagueConfig>;
