using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>When the carnival comes and how long it stays.</summary>
    [JsonType("carnival_common_config")]
    public class CarnivalConfig
    {
        [JsonProperty("lifetime_enabled")] public bool IsLifeTimeEnabled;
        [JsonProperty("lifetime")] public int LifeTime; // seconds
        [JsonProperty("available_after_completed_level")] public int AvailableAfterCompletedLevel;
    }
}
