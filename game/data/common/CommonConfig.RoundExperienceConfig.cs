using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>What the kart learns within a ride.</summary>
    [JsonType("round_experience_config")]
    public class RoundExperienceConfig
    {
        [JsonProperty("experience_for_common_item")] public int ExperienceForCommonItem;
        [JsonProperty("experience_for_rare_item")] public int ExperienceForRareItem;
        [JsonProperty("experience_for_epic_item")] public int ExperienceForEpicItem;
        [JsonProperty("experience_progression")] public List<int> ExperienceProgression = []; // the cost of each level; the last one repeats
    }
}
