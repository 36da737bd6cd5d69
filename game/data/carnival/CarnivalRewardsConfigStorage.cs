using Core.Client.Configs;

namespace Game.Client;

/// <summary>The chests of the carnival.</summary>
public class CarnivalRewardsConfigStorage : DictionaryConfigStorage<string, CarnivalRewardConfig>;
