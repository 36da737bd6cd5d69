/*
 * Names the slot that a kind of equipment fits, as JSON text and as a number from 0 to 5.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The six equipment slots of the kart.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum EquipmentTypeId
{
    /// <summary>
    /// As the value 0, this is also what EquipmentConfig.EquipmentType holds when the JSON gives no
    /// type.
    /// </summary>
    [EnumMember(Value = "equipment_weapon")] EquipmentWeapon = 0,
    [EnumMember(Value = "equipment_steering_wheel")] EquipmentSteeringWheel = 1,
    [EnumMember(Value = "equipment_talisman")] EquipmentTalisman = 2,
    [EnumMember(Value = "equipment_engine")] EquipmentEngine = 3,
    [EnumMember(Value = "equipment_exhaust")] EquipmentExhaust = 4,
    [EnumMember(Value = "equipment_wheels")] EquipmentWheels = 5,
}
