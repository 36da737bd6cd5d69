using Core.Client.Json;
using Newtonsoft.Json;

namespace Game.Client;

/// <summary>All numbers of the game that don't belong to a list of records. Each section is a class in a file of its own.</summary>
[JsonType("common_config")]
public partial class CommonConfig
{
    [JsonProperty("retention_config")] public RetentionConfig Retention = new();
    [JsonProperty("tutorial_config")] public TutorialConfig Tutorial = new();
    [JsonProperty("round_debug_config")] public DebugConfig RoundDebug = new();
    [JsonProperty("round_common_config")] public RoundConfig RoundCommon = new();
    [JsonProperty("round_enemy_config")] public RoundEnemyConfig RoundEnemy = new();
    [JsonProperty("round_shake_config")] public RoundShakeConfig RoundShake = new();
    [JsonProperty("round_experience_config")] public RoundExperienceConfig RoundExperience = new();
    [JsonProperty("player_experience_config")] public PlayerExperienceConfig PlayerExperience = new();
    [JsonProperty("default_config")] public DefaultConfig Default = new();
    [JsonProperty("lottery_config")] public LotteryConfig Lottery = new();
    [JsonProperty("economy_config")] public EconomyConfig Economy = new();
    [JsonProperty("patrol_config")] public PatrolConfig Patrol = new();
    [JsonProperty("league_config")] public LeagueConfig League = new();
    [JsonProperty("chest_config")] public ChestConfig Chest = new();
    [JsonProperty("quest_config")] public QuestConfig Quest = new();
    [JsonProperty("season_config")] public SeasonConfig Season = new();
    [JsonProperty("carnival_config")] public CarnivalConfig Carnival = new();
    // What a new player starts with.
    [JsonProperty("default_inventory_items")] public Dictionary<InventoryItemId, int> DefaultInventoryItems = [];
    // Every how many openings the best grade is certain; 0 or absent: never.
    [JsonProperty("chest_max_equipment_on_open")] public Dictionary<InventoryItemId, int> ChestMaxEquipmentOnOpen = [];
    // The same for the rare equipment that exists only from a high grade on.
    [JsonProperty("chest_s_grade_equipment_on_open")] public Dictionary<InventoryItemId, int> ChestSGradeEquipmentOnOpen = [];
    [JsonProperty("chest_epic_drop_rate")] public Dictionary<GradeId, int> ChestEpicDropRate = [];
    [JsonProperty("chest_common_drop_rate")] public Dictionary<GradeId, int> ChestCommonDropRate = [];
    // The weight of super equipment, compared with those in ChestEpicDropRate.
    [JsonProperty("chest_epic_drop_rate_s")] public int ChestEpicDropRateSuperGrade;
    // The evolved form of each ability.
    [JsonProperty("ability_evolve_progression")] public Dictionary<AbilityId, AbilityId> AbilityEvolveProgression = [];
    // Evolved form to the ability that must be owned as well.
    [JsonProperty("ability_evolve_requirements")] public Dictionary<AbilityId, AbilityId> AbilityEvolveRequirements = [];
}
