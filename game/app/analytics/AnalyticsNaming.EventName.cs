/*
 * Supplies the texts by which events are told apart once they are sent. They are compile-time
 * constants, so the class holds no state and needs no setup. The text is what leaves the game, not
 * the C# identifier: an identifier can be renamed without any effect on reports, while a changed
 * text begins a new event there and cuts it off from the data collected so far. The texts consist
 * of lower-case letters and underscores, and no two are equal, since equal texts would merge two
 * events into one.
 */
namespace Game.Client.Analytics;

public static partial class AnalyticsNaming
{
    /// <summary>The names under which events are sent.</summary>
    public static class EventName
    {
        /// <summary>
        /// GameAnalyticsModule launches the event of this name while loading, and only if the
        /// session counter is 0 after being raised.
        /// </summary>
        public const string InitialLaunch = "initial_launch";
        public const string ConfigsStartLoad = "configs_start_load";
        public const string ConfigsFinishLoad = "configs_finish_load";
        public const string PrivacyShown = "privacy_shown";
        public const string PrivacyAccepted = "privacy_accepted";
        public const string SceneLoaded = "scene_loaded";
        public const string LobbyReady = "lobby_ready";
        public const string RoundReady = "round_ready";
        public const string RoundPlay = "round_play";
        public const string AccountLevelUp = "account_level_up";
        /// <summary>
        /// The event is sent as "rate", while EventParam.RateResult is "rate_result". The two
        /// constants share an identifier but not a text, so they can't stand in for each other.
        /// </summary>
        public const string RateResult = "rate";

        public const string EquipmentGet = "equipment_get";
        public const string EquipmentMerge = "equipment_merge";
        public const string EquipmentUse = "equipment_use";
        public const string EquipmentLevelUp = "equipment_level_up";
        public const string ChestOpen = "chest_open";
        /// <summary>
        /// ItemsAnalyticsModule adds up gains and payments before it sends them, so the number of
        /// these events is not the number of gains or payments. To count items, add up the
        /// item_amount parameter.
        /// </summary>
        public const string ItemsEarn = "items_earn";
        public const string ItemsSpend = "items_spend";

        /// <summary>
        /// Here and in the next constant the identifier ends in Show but the text doesn't. Search
        /// reports for the text.
        /// </summary>
        public const string AdvertisementStartShow = "advertisement_start";
        public const string AdvertisementFinishShow = "advertisement_finish";
        /// <summary>
        /// This is the same text as EventParam.Playtime, once as an event and once as a parameter.
        /// The keys in AdjustHashes have the minutes attached, such as "playtime_5", so this bare
        /// name finds no token there.
        /// </summary>
        public const string Playtime = "playtime";

        public const string RoundLoadedFirstTime = "round_loaded_first_time";
        public const string RoundJoystickUse = "round_joystick_use";
        public const string RoundLevelUpShow = "round_level_up_show";
        public const string RoundLevelUpHide = "round_level_up_hide";
        /// <summary>
        /// Each way for a round to end has a name of its own, so the results can be counted without
        /// reading a parameter.
        /// </summary>
        public const string RoundResultVictory = "round_result_victory";
        public const string RoundResultDefeat = "round_result_defeat";
        public const string RoundResultExit = "round_result_exit";
        public const string TutorialRoundRideLoad = "tutorial_round_ride_loaded";
        public const string TutorialRoundRideStared = "tutorial_round_ride_started";
        public const string TutorialRoundExperienceCollected = "tutorial_round_experience_collected";
        public const string TutorialRoundSectorCompleted = "tutorial_round_sector_completed";
        public const string TutorialRoundAbilitySelected = "tutorial_round_ability_selected";
        public const string TutorialRoundConditionCompleted = "tutorial_round_condition_completed";
        public const string TutorialRoundExited = "tutorial_round_exited";

        /// <summary>
        /// The tutorials from here on share the form tutorial, topic, step. The steps differ by
        /// topic: this one has no select step, while patrol, rewards, seasons and talents have
        /// start, select, finish and skip.
        /// </summary>
        public const string TutorialChestStart = "tutorial_chest_start";
        public const string TutorialChestFinish = "tutorial_chest_finish";
        public const string TutorialChestSkip = "tutorial_chest_skip";
        public const string TutorialChestCompletedBack = "tutorial_chest_completed_back";
        public const string TutorialEquipmentStart = "tutorial_equipment_start";
        public const string TutorialEquipmentSelect = "tutorial_equipment_select";
        /// <summary>
        /// This topic has no finish step. A report that compares tutorials by their finish events
        /// has to treat this one separately.
        /// </summary>
        public const string TutorialEquipmentEquipped = "tutorial_equipment_equipped";
        public const string TutorialEquipmentNavigatedBack = "tutorial_equipment_navigated_back";
        public const string TutorialEquipmentSkip = "tutorial_equipment_skip";
        public const string TutorialMergeStart = "tutorial_merge_start";
        public const string TutorialMergeFinish = "tutorial_merge_finish";
        public const string TutorialMergeSkip = "tutorial_merge_skip";
        public const string TutorialPatrolStart = "tutorial_patrol_start";
        public const string TutorialPatrolSelect = "tutorial_patrol_select";
        public const string TutorialPatrolFinish = "tutorial_patrol_finish";
        public const string TutorialPatrolSkip = "tutorial_patrol_skip";
        public const string TutorialRewardsStart = "tutorial_rewards_start";
        public const string TutorialRewardsSelect = "tutorial_rewards_select";
        public const string TutorialRewardsFinish = "tutorial_rewards_finish";
        public const string TutorialRewardsSkip = "tutorial_rewards_skip";
        public const string TutorialRewardsCompletedBack = "tutorial_rewards_completed_back";
        public const string TutorialSeasonsStart = "tutorial_seasons_start";
        public const string TutorialSeasonsSelect = "tutorial_seasons_select";
        public const string TutorialSeasonsFinish = "tutorial_seasons_finish";
        public const string TutorialSeasonsSkip = "tutorial_seasons_skip";
        public const string TutorialTalentsStart = "tutorial_talents_start";
        public const string TutorialTalentsSelect = "tutorial_talents_select";
        public const string TutorialTalentsFinish = "tutorial_talents_finish";
        public const string TutorialTalentsSkip = "tutorial_talents_skip";
    }
}
