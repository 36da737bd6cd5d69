/*
 * Holds switches that start as true, so one whose key is missing from the saved JSON stays on
 * after reading.
 */
using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>What the player has switched on and off.</summary>
    public class Settings
    {
        [JsonProperty("vibration")] public bool VibrationEnabled = true;
        [JsonProperty("music")] public bool MusicEnabled = true;
        [JsonProperty("sound")] public bool SoundEnabled = true;
        [JsonProperty("ads_enabled")] public bool AdsEnabled = true;
    }
}
