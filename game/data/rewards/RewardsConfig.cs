using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>The reward for a distance in a level or for a level of the player's account.</summary>
[JsonType("rewards_config")]
public class RewardsConfig
{
    [JsonProperty("reward_id")] public string RewardId = "";
    [JsonProperty("reward_type")] public RewardTypeId RewardType;
    [JsonProperty("level_id")] public string LevelId = ""; // the level in which the distance must be driven
    [JsonProperty("condition")] public int Condition; // metres, where a million means the finish; or the level of the account
    [JsonProperty("coins")] public int Coins;
    [JsonProperty("gems")] public int Gems;
    [JsonProperty("experience")] public int Experience;
    [JsonProperty("design_weapon")] public int DesignWeapon;
    [JsonProperty("design_steering_wheel")] public int DesignSteeringWheel;
    [JsonProperty("design_talisman")] public int DesignTalisman;
    [JsonProperty("design_engine")] public int DesignEngine;
    [JsonProperty("design_exhaust")] public int DesignExhaust;
    [JsonProperty("design_wheels")] public int DesignWheels;
    [JsonProperty("random_designs")] public int RandomDesigns;
    [JsonProperty("random_equipment")] public int RandomEquipment;
    [JsonProperty("key_common")] public int KeyCommon;
    [JsonProperty("key_epic")] public int KeyEpic;
    [JsonProperty("currency_energy")] public int CurrencyEnergy;

    /// <summary>All items of the reward with their counts, in the order in which they are shown.</summary>
    public Dictionary<InventoryItemId, int> GetRewards()
    {
        (InventoryItemId Item, int Count)[] all =
        [
            (InventoryItemId.CurrencyCoins, Coins),
            (InventoryItemId.CurrencyGems, Gems),
            (InventoryItemId.CurrencyExperience, Experience),
            (InventoryItemId.DesignWeapon, DesignWeapon),
            (InventoryItemId.DesignSteeringWheel, DesignSteeringWheel),
            (InventoryItemId.DesignTalisman, DesignTalisman),
            (InventoryItemId.DesignEngine, DesignEngine),
            (InventoryItemId.DesignExhaust, DesignExhaust),
            (InventoryItemId.DesignWheels, DesignWheels),
            (InventoryItemId.RandomDesign, RandomDesigns),
            (InventoryItemId.RandomEquipment, RandomEquipment),
            (InventoryItemId.KeyCommon, KeyCommon),
            (InventoryItemId.KeyEpic, KeyEpic),
            (InventoryItemId.CurrencyEnergy, CurrencyEnergy),
        ];
        return all.Where(reward => reward.Count != 0).ToDictionary(reward => reward.Item, reward => reward.Count);
    }
}
