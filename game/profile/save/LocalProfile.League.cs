using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>The player's points, and how far the simulated league has moved on.</summary>
    public class League
    {
        [JsonProperty("timestamp")] public long Timestamp; // Unix ms of the last tick; 0: not started
        [JsonProperty("ticks")] public int Ticks;
        [JsonProperty("points")] public int Points;
    }
}
