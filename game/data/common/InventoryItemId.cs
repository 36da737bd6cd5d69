/*
 * Identifies what an inventory counts, in two forms that must both stay stable: the EnumMember
 * text used in JSON and a number that fits in a byte. CommonConfig uses it as the dictionary key
 * for the starting items and for the chest settings.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The things of which a player can own a number. The values are stored in profiles, so they must not change.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum InventoryItemId : byte
{
    [EnumMember(Value = "undefined")] Undefined = 0,
    /// <summary>
    /// The currencies run from 10 to 15, but CurrencyCarnival is 50, so a range check would miss
    /// it.
    /// </summary>
    [EnumMember(Value = "currency_energy")] CurrencyEnergy = 10,
    [EnumMember(Value = "currency_gems")] CurrencyGems = 11,
    [EnumMember(Value = "currency_coins")] CurrencyCoins = 12,
    [EnumMember(Value = "currency_evolution")] CurrencyEvolution = 13,
    [EnumMember(Value = "currency_experience")] CurrencyExperience = 14,
    [EnumMember(Value = "currency_season")] CurrencySeason = 15,
    [EnumMember(Value = "random_design")] RandomDesign = 18,
    [EnumMember(Value = "random_equipment")] RandomEquipment = 19,
    /// <summary>
    /// The designs follow the order of EquipmentTypeId, 20 higher: EquipmentWheels is 5 and
    /// DesignWheels 25.
    /// </summary>
    [EnumMember(Value = "design_weapon")] DesignWeapon = 20,
    [EnumMember(Value = "design_steering_wheel")] DesignSteeringWheel = 21,
    [EnumMember(Value = "design_talisman")] DesignTalisman = 22,
    [EnumMember(Value = "design_engine")] DesignEngine = 23,
    [EnumMember(Value = "design_exhaust")] DesignExhaust = 24,
    [EnumMember(Value = "design_wheels")] DesignWheels = 25,
    [EnumMember(Value = "key_common")] KeyCommon = 30,
    [EnumMember(Value = "key_epic")] KeyEpic = 31,
    /// <summary>
    /// The numbers don't rank the chests: rare is 39, common 40 and epic 41.
    /// </summary>
    [EnumMember(Value = "chest_rare")] ChestRare = 39,
    [EnumMember(Value = "chest_common")] ChestCommon = 40,
    [EnumMember(Value = "chest_epic")] ChestEpic = 41,
    [EnumMember(Value = "currency_carnival")] CurrencyCarnival = 50,
}
