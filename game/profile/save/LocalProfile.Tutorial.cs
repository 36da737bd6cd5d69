/*
 * Holds the saved state of the tutorials as plain values: sums for rides, flags for what is
 * finished, and counters. Nothing here has an initial value, so a new profile, or one whose JSON
 * lacks a key, starts with 0 or false.
 */
using Newtonsoft.Json;

namespace Game.Client;

public partial class LocalProfile
{
    /// <summary>
    /// The finished tutorials. Distances are metres and times seconds; "current" belongs to the present round, "total" to all
    /// earlier ones.
    /// </summary>
    public class Tutorial
    {
        /// <summary>
        /// These four are whole numbers, unlike the float distances in User and CampaignItem, so
        /// fractions of a second or metre can't be kept.
        /// </summary>
        [JsonProperty("round_total_ride_time")] public int RoundTotalRideTime;
        [JsonProperty("round_current_ride_time")] public int RoundCurrentRideTime;
        [JsonProperty("round_total_ride_path")] public int RoundTotalRidePath;
        [JsonProperty("round_current_ride_path")] public int RoundCurrentRidePath;
        /// <summary>
        /// Saved values are found by the JSON name. The field can be renamed freely, but with
        /// another JSON name a finished tutorial would read as unfinished.
        /// </summary>
        [JsonProperty("is_completed_rewards")] public bool IsCompletedRewards;
        [JsonProperty("is_completed_patrol")] public bool IsCompletedPatrol;
        [JsonProperty("is_completed_equipment")] public bool IsCompletedEquipment;
        [JsonProperty("is_completed_merge")] public bool IsCompletedMerge;
        [JsonProperty("is_completed_talents")] public bool IsCompletedTalents;
        [JsonProperty("is_completed_seasons")] public bool IsCompletedSeasons;
        [JsonProperty("is_completed_chest")] public bool IsCompletedChest;
        [JsonProperty("is_completed_league")] public bool IsCompletedLeague;
        [JsonProperty("is_completed_first_ride")] public bool IsCompletedFirstRide;
        /// <summary>
        /// Numbers instead of flags, so they can tell the first time from later ones.
        /// </summary>
        [JsonProperty("counter_weapon_equipped")] public int CounterWeaponEquipped;
        [JsonProperty("counter_chest_opened")] public int CounterChestOpened;
        [JsonProperty("counter_merge_completed")] public int CounterMergeCompleted;
        [JsonProperty("counter_patrol_claimed")] public int CounterPatrolClaimed;
        [JsonProperty("counter_defeat_chest")] public int CounterDefeatChest; // how often a hint was shown after a lost ride
        [JsonProperty("counter_defeat_talents")] public int CounterDefeatTalents;
        [JsonProperty("counter_defeat_rewards")] public int CounterDefeatRewards;
    }
}
