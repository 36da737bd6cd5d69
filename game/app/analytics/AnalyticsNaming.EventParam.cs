/*
 * Supplies the keys under which values are stored in an event's Parameters dictionary.
 * GameAnalyticsModule fills the first group with the player's state, and ItemsAnalyticsEvent fills
 * the keys for item, amount and source. A key occurs once per event, so writing it again through
 * the indexer replaces the earlier value.
 */
namespace Game.Client.Analytics;

public static partial class AnalyticsNaming
{
    /// <summary>The names of the events' parameters.</summary>
    public static class EventParam
    {
        /// <summary>
        /// Whole minutes, rounded to the nearest and at a half to the even number: 90 seconds give
        /// 2, and 150 seconds also give 2.
        /// </summary>
        public const string Playtime = "playtime";
        public const string Playday = "playday";
        /// <summary>
        /// Counts loads of GameAnalyticsModule, which raises it before any event gets it as a
        /// parameter.
        /// </summary>
        public const string SessionIndex = "session_index";
        public const string AccountLevel = "account_level";
        public const string ItemEnergyCount = "item_energy_count";
        public const string ItemGemsCount = "item_gems_count";
        public const string ItemCoinsCount = "item_coins_count";
        /// <summary>
        /// This and the next two come from the same buffered equipment summary, so they describe
        /// the same set of equipment.
        /// </summary>
        public const string EquipmentHp = "equipment_hp";
        public const string EquipmentAttack = "equipment_attack";
        public const string EquipmentPower = "equipment_power";
        public const string SelectedVehicle = "selected_vehicle";
        public const string CompletedLevels = "completed_levels";

        public const string RoundTimeMinutes = "round_time_minutes";
        public const string RoundTimeSeconds = "round_time_seconds";
        public const string RoundLevelIndex = "round_level_index";
        public const string RoundKills = "round_kills";
        public const string RoundExperience = "round_experience";
        public const string RoundAttempts = "round_attempts";
        public const string RoundCollisionObstaclesCount = "round_collision_obstacles_count";
        public const string RoundCollisionObstaclesMax = "round_collision_obstacles_max";
        public const string RoundCollisionVehicleCount = "round_collision_vehicle_count";
        public const string RoundCollisionVehicleMax = "round_collision_vehicle_max";
        public const string RoundTouchCounter = "round_touch_counter";
        public const string RoundTouchTimerSum = "round_touch_timer_sum";

        public const string SceneName = "scene_name";
        public const string AbilityId = "ability_id";
        public const string AbilityLevel = "ability_level";
        public const string EquipmentId = "equipment_id";
        public const string EquipmentLevel = "equipment_level";
        public const string EquipmentGrade = "equipment_grade";
        /// <summary>
        /// Holds the description text of the enum member, not its number. The same goes for the
        /// source, so a changed description changes the reported value.
        /// </summary>
        public const string ItemId = "item_id";
        public const string ItemAmount = "item_amount";
        public const string Source = "source";
        public const string ChestId = "chest_id";
        public const string RateId = "rate_id";
        public const string RateCondition = "rate_condition";
        public const string RateResult = "rate_result";
        public const string RateStars = "rate_stars";
    }
}
