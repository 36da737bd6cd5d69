using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>How long this player has been playing.</summary>
    public class Analytics
    {
        [JsonProperty("is_first_start_date_initialized")] public bool IsFirstStartDateInitialized;
        [JsonProperty("first_start_date_ticks")] public long FirstStartDateTicks; // ticks of a date in local time
        [JsonProperty("playtime")] public float Playtime;
        [JsonProperty("session_index")] public int SessionIndex = -1;
    }
}
