using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>What a new player has until he chooses something else.</summary>
    [JsonType("default_config")]
    public class DefaultConfig
    {
        [JsonProperty("audio_volume_base_factor")] public float AudioVolumeBaseFactor;
        [JsonProperty("audio_volume_extra_delta")] public float AudioVolumeExtraDelta;

        /// <summary>The vehicle of a new player.</summary>
        [JsonIgnore] public VehicleId DefaultVehicleId => VehicleId.Vehicle02;
    }
}
