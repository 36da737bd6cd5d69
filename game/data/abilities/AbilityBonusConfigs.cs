/*
 * Holds the numbers for the levels of the four pickup effects, one class for each, which
 * AbilityConfigStorage fetches by a fixed ability id.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Ability;

[JsonType("ability_bonus_heal_config")]
public class AbilityBonusHealConfig
{
    [JsonProperty("amount")] public float Amount;
}

[JsonType("ability_bonus_bomb_config")]
public class AbilityBonusBombConfig
{
    [JsonProperty("radius")] public float Radius;
}

[JsonType("ability_bonus_magnet_config")]
public class AbilityBonusMagnetConfig
{
    [JsonProperty("radius")] public float Radius;
    /// <summary>
    /// An int, not a bool, so the JSON carries a number here and readers must compare it.
    /// </summary>
    [JsonProperty("is_all_collectables")] public int IsAllCollectables;
    [JsonProperty("bonus_common")] public int BonusCommon;
    [JsonProperty("bonus_rare")] public int BonusRare;
    [JsonProperty("bonus_epic")] public int BonusEpic;
}

[JsonType("ability_bonus_coins_config")]
public class AbilityBonusCoinsConfig
{
    [JsonProperty("amount")] public int Amount;
}
