using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>The experience needed for the levels of the player's account.</summary>
    [JsonType("player_experience_config")]
    public class PlayerExperienceConfig
    {
        [JsonProperty("experience_progression")] public List<int> ExperienceProgression = []; // for each level; the last entry repeats
    }
}
