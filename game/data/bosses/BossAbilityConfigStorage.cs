using Core.Client.Configs;

namespace Game.Client.Boss;

/// <summary>The phases that bosses refer to.</summary>
public class BossAbilityConfigStorage : DictionaryConfigStorage<string, BossAbilityConfig>;
