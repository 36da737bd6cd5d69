using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>When reminders are shown to players who are away. In minutes.</summary>
    [JsonType("retention_config")]
    public class RetentionConfig
    {
        // Only players below this total playtime are reminded to return.
        [JsonProperty("notification_return_till_playtime")] public int NotificationReturnTillPlaytime = 5;
        [JsonProperty("notification_return_sleep_time")] public int NotificationReturnSleepTime = 1;
        [JsonProperty("notification_sleep_min_time")] public int NotificationSleepMinTime = 1;
    }
}
