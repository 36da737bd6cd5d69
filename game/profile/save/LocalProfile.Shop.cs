using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>What was bought how often and when, by offer. Times in Unix seconds. "Buffer" is the present cooldown cycle.</summary>
    public class Shop
    {
        [JsonProperty("purchase_last_time")] public Dictionary<string, long> PurchaseLastTime = [];
        [JsonProperty("purchase_buffer_time")] public Dictionary<string, long> PurchaseBufferTime = [];
        [JsonProperty("purchase_total_count")] public Dictionary<string, int> PurchaseTotalCount = [];
        [JsonProperty("purchase_buffer_count")] public Dictionary<string, int> PurchaseBufferCount = [];
    }
}
