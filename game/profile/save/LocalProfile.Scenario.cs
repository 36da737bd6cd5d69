using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>Messages shown between rounds in older versions. Kept so that their profiles can be read.</summary>
    public class Scenario
    {
        [JsonProperty("interruption_rate_shown_levels")] public List<string> InterruptionRateShownLevels = [];
        [JsonProperty("interruption_discord_shown_levels")] public List<string> InterruptionDiscordShownLevels = [];
        [JsonProperty("interruption_rate_disabled")] public bool InterruptionRateDisabled;
        [JsonProperty("interruption_discord_disabled")] public bool InterruptionDiscordDisabled;
    }
}
