/*
 * Data of one rating window, filled from JSON; each button has a flag of its own, so the config
 * can combine them freely.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client.Rate;

/// <summary>The texts and buttons of the window that asks for a rating.</summary>
[JsonType("rate_window_config")]
public class RateWindowConfig
{
    [JsonProperty("rate_window_id")] public string RateWindowId = "";
    /// <summary>
    /// A flag that the JSON leaves out stays false, as for the other buttons, so each button has to
    /// be enabled explicitly.
    /// </summary>
    [JsonProperty("is_close_button")] public bool IsCloseButtonActive;
    [JsonProperty("is_continue_button")] public bool IsContinueButtonActive;
    [JsonProperty("is_later_button")] public bool IsLaterButtonActive;
    [JsonProperty("is_never_show_button")] public bool IsNeverShowButtonActive;
    [JsonProperty("is_rate_us_button")] public bool IsRateUsButtonActive;
    [JsonProperty("is_support_button")] public bool IsSupportButtonActive;
    [JsonProperty("main_text")] public string MainText = "";
    [JsonProperty("secondary_text")] public string SecondaryText = "";
}
