/*
 * Lists the pickups that LevelConfig places on a sector's road, written in JSON as their
 * EnumMember text. CollectableTypeExtension sorts them into experience, coins, bonuses and items;
 * None belongs to none of these groups.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client.Round;

/// <summary>The kinds of pickups on the road.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum CollectableType
{
    [EnumMember(Value = "none")] None = 0,
    [EnumMember(Value = "health")] Health = 1,
    [EnumMember(Value = "bomb")] Bomb = 2,
    [EnumMember(Value = "magnet")] Magnet = 3,
    /// <summary>
    /// IsCoins names its three members one by one, so a new coin pickup has to be added there too,
    /// which also makes it a bonus.
    /// </summary>
    [EnumMember(Value = "coins_01")] Coins01 = 10,
    [EnumMember(Value = "coins_02")] Coins02 = 11,
    [EnumMember(Value = "coins_03")] Coins03 = 12,
    [EnumMember(Value = "experience_common")] ExperienceCommon = 20,
    [EnumMember(Value = "experience_rare")] ExperienceRare = 21,
    [EnumMember(Value = "experience_epic")] ExperienceEpic = 22,
    /// <summary>
    /// The items begin here: IsItem accepts each defined value from 30 up. A new pickup that the
    /// player doesn't keep therefore needs a number below 30.
    /// </summary>
    [EnumMember(Value = "item_design")] ItemDesign = 30,
    [EnumMember(Value = "item_equipment")] ItemEquipment = 31,
    [EnumMember(Value = "item_key_common")] ItemKeyCommon = 32,
    [EnumMember(Value = "item_key_epic")] ItemKeyEpic = 33,
    [EnumMember(Value = "item_gem")] ItemGem = 40,
    /// <summary>
    /// The order is that of EquipmentTypeId, 50 higher: EquipmentEngine is 3 and ItemDesignEngine
    /// 53.
    /// </summary>
    [EnumMember(Value = "item_design_weapon")] ItemDesignWeapon = 50,
    [EnumMember(Value = "item_design_steering_wheel")] ItemDesignSteeringWheel = 51,
    [EnumMember(Value = "item_design_talisman")] ItemDesignTalisman = 52,
    [EnumMember(Value = "item_design_engine")] ItemDesignEngine = 53,
    [EnumMember(Value = "item_design_exhaust")] ItemDesignExhaust = 54,
    [EnumMember(Value = "item_design_wheels")] ItemDesignWheels = 55,
}
