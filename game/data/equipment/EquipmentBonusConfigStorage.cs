using Core.Client.Configs;

namespace Game.Client;

/// <summary>The bonuses that equipment refers to.</summary>
public class EquipmentBonusConfigStorage : DictionaryConfigStorage<string, EquipmentBonusConfig>;
