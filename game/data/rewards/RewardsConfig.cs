using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>What a distance in a level or an account level pays.</summary>
[JsonType("rewards_config")]
public class RewardsConfig
{
    [JsonProperty("reward_id")] public string RewardId = "";
    [JsonProperty("reward_type")] public RewardTypeId RewardType;
    [JsonProperty("level_id")] public string LevelId = ""; // the level of a round reward
    [JsonProperty("condition")] public int Condition; // metres, a million for the finish; or the account level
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

    /// <summary>Everything it pays, by item, in the order in which it is shown.</summary>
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
