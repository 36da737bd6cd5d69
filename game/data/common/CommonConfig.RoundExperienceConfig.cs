using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>The experience that the kart gains during a ride, and that its levels need.</summary>
    [JsonType("round_experience_config")]
    public class RoundExperienceConfig
    {
        [JsonProperty("experience_for_common_item")] public int ExperienceForCommonItem;
        [JsonProperty("experience_for_rare_item")] public int ExperienceForRareItem;
        [JsonProperty("experience_for_epic_item")] public int ExperienceForEpicItem;
        [JsonProperty("experience_progression")] public List<int> ExperienceProgression = []; // for each level; the last entry repeats
    }
}
