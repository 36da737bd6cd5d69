using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>The player's points in the league, and the state of its simulated players.</summary>
    public class League
    {
        [JsonProperty("timestamp")] public long Timestamp; // last update, in milliseconds since 1970; 0 before the league has started
        [JsonProperty("ticks")] public int Ticks;
        [JsonProperty("points")] public int Points;
    }
}
