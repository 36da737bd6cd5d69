using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>The distances in metres that enemy vehicles keep from other things in their lane.</summary>
    [JsonType("round_enemy_config")]
    public class RoundEnemyConfig
    {
        [JsonProperty("vehicle_offset_collectables")] public float VehicleOffsetCollectables = 1f;
        [JsonProperty("vehicle_offset_coins")] public float VehicleOffsetCoins = 1f;
        [JsonProperty("vehicle_offset_ramps")] public float VehicleOffsetRamps = 1f;
        [JsonProperty("vehicle_offset_walls")] public float VehicleOffsetWalls = 1f;
        [JsonProperty("vehicle_offset_tunnel")] public float VehicleOffsetTunnel = 1f;
    }
}
