using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>What the account level costs.</summary>
    [JsonType("player_experience_config")]
    public class PlayerExperienceConfig
    {
        [JsonProperty("experience_progression")] public List<int> ExperienceProgression = []; // the cost of each level; the last one repeats
    }
}
