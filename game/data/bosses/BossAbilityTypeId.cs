/*
 * Names the kinds of boss phases, which select the template in BossRegistry and are read from JSON
 * by their EnumMember strings, so those strings must match the config data.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The kinds of phases of a boss.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum BossAbilityTypeId
{
    /// <summary>
    /// A phase whose JSON leaves out its type keeps this zero value.
    /// </summary>
    [EnumMember(Value = "undefined")] Undefined = 0,
    [EnumMember(Value = "drop_mine")] DropMine = 10,
    [EnumMember(Value = "drop_obstacle")] DropObstacle = 20,
    [EnumMember(Value = "drop_puddle")] DropPuddle = 30,
    [EnumMember(Value = "shoot")] Shoot = 40,
    [EnumMember(Value = "change_offset")] ChangeOffset = 50,
    [EnumMember(Value = "change_line")] ChangeLine = 51,
    [EnumMember(Value = "idle")] Idle = 60,
    [EnumMember(Value = "shield")] Shield = 70,
}
