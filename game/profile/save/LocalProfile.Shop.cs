using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>
    /// For each offer, how often and when it was bought. Times are seconds since 1970. "Buffer" counts the purchases since the
    /// last cooldown.
    /// </summary>
    public class Shop
    {
        [JsonProperty("purchase_last_time")] public Dictionary<string, long> PurchaseLastTime = [];
        [JsonProperty("purchase_buffer_time")] public Dictionary<string, long> PurchaseBufferTime = [];
        [JsonProperty("purchase_total_count")] public Dictionary<string, int> PurchaseTotalCount = [];
        [JsonProperty("purchase_buffer_count")] public Dictionary<string, int> PurchaseBufferCount = [];
    }
}
