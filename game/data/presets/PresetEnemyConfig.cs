using Core.Client.Json;
using Game.Client.Round;
using Newtonsoft.Json;

namespace Game.Client.Presets;

/// <summary>
/// A kind of enemy. Each enemy gets random values between a minimum and a maximum; a whole number never reaches the maximum.
/// </summary>
[JsonType("preset_enemy_config")]
public class PresetEnemyConfig
{
    [JsonProperty("preset_id")] public string PresetId = "";
    [JsonProperty("enemy_type")] public EnemyType EnemyType;
    [JsonProperty("health_min")] public int HealthMin;
    [JsonProperty("health_max")] public int HealthMax;
    [JsonProperty("damage_min")] public int DamageMin;
    [JsonProperty("damage_max")] public int DamageMax;
    [JsonProperty("reaction_distance")] public float ReactionDistance;
    [JsonProperty("special_radius")] public float SpecialRadius; // of its puddle or explosion; a bomber sets it off that near the kart
    [JsonProperty("strafe_radius")] public float StrafeRadius; // metres by which it pushes the kart aside
    [JsonProperty("braking")] public float Braking; // metres per second that the kart loses when it runs into it
    [JsonProperty("spread")] public float Spread; // metres between two rows
    [JsonProperty("max_vehicles_horizontally")] public int MaxVehicleHorizontally;
    [JsonProperty("speed_min")] public float SpeedMin = 1f;
    [JsonProperty("speed_max")] public float SpeedMax = 1f;
    [JsonProperty("move_rule_hero_offset")] public float MoveRuleHeroOffset = 1f;
    [JsonProperty("move_rule_hero_weight")] public int MoveRuleHeroWeight = 1;
    [JsonProperty("move_rule_forward_weight")] public int MoveRuleForwardWeight = 1;
    [JsonProperty("move_rule_random_weight")] public int MoveRuleRandomWeight = 1;
    [JsonProperty("is_random_spread")] public bool IsRandomSpread;
    [JsonProperty("is_reverse_rotation")] public bool IsReverseRotation;
    [JsonProperty("special_damage")] public float SpecialDamage; // of its explosion or puddle
    [JsonProperty("special_timer")] public float SpecialTimer; // seconds between two hits of its puddle
    [JsonProperty("skin_scale")] public float SkinScale;
    [JsonProperty("skins")] public List<string> Skins = [];
    [JsonProperty("drop_items")] public List<CollectableType> DropItems = [];
    [JsonProperty("drop_weights")] public List<int> DropWeights = []; // one weight for each pickup that it can drop
}
