using Core.Client.Configs;

namespace Game.Client;

/// <summary>The divisions of the league, beginning with the lowest.</summary>
public class LeagueConfigStorage : DictionaryConfigStorage<string, LeagueConfig>;
