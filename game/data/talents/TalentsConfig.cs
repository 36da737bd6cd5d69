using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>One talent. Talents are learned one after another.</summary>
[JsonType("talents_config")]
public class TalentsConfig
{
    [JsonProperty("talent_id")] public string TalentId = "";
    [JsonProperty("type")] public TalentTypeId TalentType;
    [JsonProperty("value")] public int Value;
    [JsonProperty("price")] public int Price; // in coins
}
