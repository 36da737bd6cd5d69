using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>Interruptions shown between rounds. Older profiles carry it; nothing changes it any more.</summary>
    public class Scenario
    {
        [JsonProperty("interruption_rate_shown_levels")] public List<string> InterruptionRateShownLevels = [];
        [JsonProperty("interruption_discord_shown_levels")] public List<string> InterruptionDiscordShownLevels = [];
        [JsonProperty("interruption_rate_disabled")] public bool InterruptionRateDisabled;
        [JsonProperty("interruption_discord_disabled")] public bool InterruptionDiscordDisabled;
    }
}
