using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>What holds before the player has chosen.</summary>
    [JsonType("default_config")]
    public class DefaultConfig
    {
        [JsonProperty("audio_volume_base_factor")] public float AudioVolumeBaseFactor;
        [JsonProperty("audio_volume_extra_delta")] public float AudioVolumeExtraDelta;

        /// <summary>The vehicle of a new player.</summary>
        [JsonIgnore] public VehicleId DefaultVehicleId => VehicleId.Vehicle02;
    }
}
