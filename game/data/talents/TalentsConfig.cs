using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>One rung of the talent ladder.</summary>
[JsonType("talents_config")]
public class TalentsConfig
{
    [JsonProperty("talent_id")] public string TalentId = "";
    [JsonProperty("type")] public TalentTypeId TalentType;
    [JsonProperty("value")] public int Value;
    [JsonProperty("price")] public int Price; // coins
}
