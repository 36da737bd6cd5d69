/*
 * Identifies vehicles by number in code and by the EnumMember text in JSON, where the string
 * converter reads and writes it, so changing a text makes data that holds the old one unreadable.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The vehicles a player can drive.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum VehicleId
{
    [EnumMember(Value = "undefined")] Undefined = 0,
    [EnumMember(Value = "vehicle_01")] Vehicle01 = 1,
    [EnumMember(Value = "vehicle_02")] Vehicle02 = 2,
    [EnumMember(Value = "vehicle_03_bus")] Vehicle03Bus = 3,
    [EnumMember(Value = "vehicle_04_tank")] Vehicle04Tank = 4,
    [EnumMember(Value = "vehicle_05_house_on_wheels")] Vehicle05HouseOnWheels = 5,
    [EnumMember(Value = "vehicle_06_buggy")] Vehicle06Buggy = 6,
}
