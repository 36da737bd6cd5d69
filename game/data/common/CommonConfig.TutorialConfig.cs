/*
 * Supplies the limits for the lobby tutorials and the values of the tutorial ride, read from the
 * tutorial_config section and exposed as CommonConfig.Tutorial. The class only carries numbers and
 * names; comparing them with the player's progress is left to its readers. Triples of time, path
 * and level come first, then the show counts, then the values of the ride. Numbers without a key
 * in the JSON stay 0.
 */
using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

public partial class CommonConfig
{
    /// <summary>
    /// When each tutorial of the lobby can begin: after a time and a distance of riding and a number of completed levels. All
    /// three must be reached.
    /// </summary>
    [JsonType("tutorial_config")]
    public class TutorialConfig
    {
        /// <summary>
        /// These three are met only together: with limits of 60, 500 and 2, a player who has
        /// reached 60 and 500 but completed one level still waits. A limit of 0 holds nothing back,
        /// so a triple whose keys are absent is met from the start.
        /// </summary>
        [JsonProperty("chest_condition_traveled_time")] public int ChestConditionTraveledTime;
        [JsonProperty("chest_condition_traveled_path")] public int ChestConditionTraveledPath;
        [JsonProperty("chest_condition_traveled_level")] public int ChestConditionTraveledLevel;

        [JsonProperty("equipment_condition_traveled_time")] public int EquipmentConditionTraveledTime;
        [JsonProperty("equipment_condition_traveled_path")] public int EquipmentConditionTraveledPath;
        [JsonProperty("equipment_condition_traveled_level")] public int EquipmentConditionTraveledLevel;

        [JsonProperty("merge_condition_traveled_time")] public int MergeConditionTraveledTime;
        [JsonProperty("merge_condition_traveled_path")] public int MergeConditionTraveledPath;
        [JsonProperty("merge_condition_traveled_level")] public int MergeConditionTraveledLevel;

        [JsonProperty("patrol_condition_traveled_time")] public int PatrolConditionTraveledTime;
        [JsonProperty("patrol_condition_traveled_path")] public int PatrolConditionTraveledPath;
        [JsonProperty("patrol_condition_traveled_level")] public int PatrolConditionTraveledLevel;

        [JsonProperty("rewards_condition_traveled_time")] public int RewardsConditionTraveledTime;
        [JsonProperty("rewards_condition_traveled_path")] public int RewardsConditionTraveledPath;
        [JsonProperty("rewards_condition_traveled_level")] public int RewardsConditionTraveledLevel;

        [JsonProperty("talents_condition_traveled_time")] public int TalentsConditionTraveledTime;
        [JsonProperty("talents_condition_traveled_path")] public int TalentsConditionTraveledPath;
        [JsonProperty("talents_condition_traveled_level")] public int TalentsConditionTraveledLevel;

        [JsonProperty("seasons_condition_traveled_time")] public int SeasonsConditionTraveledTime;
        [JsonProperty("seasons_condition_traveled_path")] public int SeasonsConditionTraveledPath;
        /// <summary>
        /// SeasonConfig.AvailableAfterCompletedLevel is a separate level number for seasons, so a
        /// change here leaves that one as it is.
        /// </summary>
        [JsonProperty("seasons_condition_traveled_level")] public int SeasonsConditionTraveledLevel;

        [JsonProperty("daily_condition_traveled_time")] public int DailyConditionTraveledTime;
        [JsonProperty("daily_condition_traveled_path")] public int DailyConditionTraveledPath;
        [JsonProperty("daily_condition_traveled_level")] public int DailyConditionTraveledLevel;

        /// <summary>
        /// The keys of the defeat triples lack the word "condition" that the triples above have. A
        /// key written in the other style would not match, and the limit would stay 0.
        /// </summary>
        [JsonProperty("defeat_talents_traveled_time")] public int DefeatTalentsTraveledTime;
        [JsonProperty("defeat_talents_traveled_path")] public int DefeatTalentsTraveledPath;
        [JsonProperty("defeat_talents_traveled_level")] public int DefeatTalentsTraveledLevel;

        [JsonProperty("defeat_chest_traveled_time")] public int DefeatChestTraveledTime;
        [JsonProperty("defeat_chest_traveled_path")] public int DefeatChestTraveledPath;
        [JsonProperty("defeat_chest_traveled_level")] public int DefeatChestTraveledLevel;

        [JsonProperty("defeat_reward_traveled_time")] public int DefeatRewardTraveledTime;
        [JsonProperty("defeat_reward_traveled_path")] public int DefeatRewardTraveledPath;
        [JsonProperty("defeat_reward_traveled_level")] public int DefeatRewardTraveledLevel;

        /// <summary>
        /// Each count goes by its name with one of the three defeat triples above. It has its own
        /// key, so filling in a triple alone leaves its count at 0.
        /// </summary>
        [JsonProperty("defeat_talents_show_count")] public int DefeatTalentsShowCount;
        [JsonProperty("defeat_chest_show_count")] public int DefeatChestShowCount;
        [JsonProperty("defeat_reward_show_count")] public int DefeatRewardShowCount;
        // The tutorial ride isn't repeated once the player has driven for so many seconds, or so many metres.
        [JsonProperty("round_condition_traveled_time")] public int RoundConditionTraveledTime;
        /// <summary>
        /// Reaching this or the time above is enough by itself, and no level counts, whereas in the
        /// triples one missed limit blocks the start.
        /// </summary>
        [JsonProperty("round_condition_traveled_path")] public int RoundConditionTraveledPath;
        // The id of a piece of equipment, with its grade in brackets.
        [JsonProperty("chest_equipment_reward")] public string ChestEquipmentReward = "";
        [JsonProperty("patrol_rewind_seconds")] public int PatrolRewindSeconds;
        /// <summary>
        /// Starts as an empty string and not as null, so an absent key doesn't force a null check
        /// on the reader.
        /// </summary>
        [JsonProperty("round_chunk_scene_name")] public string RoundChunkSceneName = "";
        [JsonProperty("round_chunk_experience_count")] public int RoundChunkExperienceCount;
        /// <summary>
        /// The endings common, rare and epic of these three match the experience pickups of
        /// CollectableType.
        /// </summary>
        [JsonProperty("round_chunk_experience_chance_common")] public float RoundChunkExperienceChanceCommon;
        [JsonProperty("round_chunk_experience_chance_rare")] public float RoundChunkExperienceChanceRare;
        [JsonProperty("round_chunk_experience_chance_epic")] public float RoundChunkExperienceChanceEpic;
        /// <summary>
        /// One preset with one count, where a sector in LevelConfig pairs whole lists of them.
        /// </summary>
        [JsonProperty("round_chunk_enemy_preset")] public string RoundChunkEnemyPreset = "";
        [JsonProperty("round_chunk_enemy_count")] public int RoundChunkEnemyCount;
    }
}
