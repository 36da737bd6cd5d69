using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Game.Client;

/// <summary>The kinds of enemies. Bosses are only listed so that their deaths can be counted; they aren't placed like the others.</summary>
[JsonConverter(typeof(StringEnumConverter))]
public enum EnemyType
{
    [EnumMember(Value = "enemy_common")] EnemyCommon = 0,
    [EnumMember(Value = "enemy_pusher")] EnemyPusher = 1,
    [EnumMember(Value = "enemy_wet")] EnemyWet = 2,
    [EnumMember(Value = "enemy_bomber")] EnemyBomber = 3,
    [EnumMember(Value = "enemy_vehicle_large")] EnemyVehicleLarge = 4,
    [EnumMember(Value = "enemy_boss")] EnemyBoss = 100,
    [EnumMember(Value = "enemy_mini_boss")] EnemyMiniBoss = 101,
}
