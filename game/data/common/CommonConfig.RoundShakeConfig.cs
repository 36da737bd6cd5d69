/*
 * Carries the camera shake settings that CommonConfig exposes as RoundShake; a key that is absent
 * from the JSON leaves its field at the value set here, such as 0.15 for the duration.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>How the camera shakes.</summary>
    [JsonType("round_shake_config")]
    public class RoundShakeConfig
    {
        [JsonProperty("intensity")] public float Intensity = 1f;
        [JsonProperty("frequency")] public float Frequency = 0.5f;
        [JsonProperty("duration")] public float Duration = 0.15f;
        [JsonProperty("offset_x")] public float OffsetX = 1f;
        [JsonProperty("offset_z")] public float OffsetZ = 1f;
    }
}
