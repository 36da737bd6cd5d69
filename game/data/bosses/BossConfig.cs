using Core.Client.Json;
using Game.Client.Round;
using Newtonsoft.Json;

namespace Game.Client.Boss;

/// <summary>A boss: its body, its driving, what it drops and the phases it plays in turn. Metres and seconds.</summary>
[JsonType("boss_config")]
public class BossConfig
{
    [JsonProperty("boss_id")] public string BossId = "";
    [JsonProperty("boss_skin_id")] public BossSkinId BossSkinId;
    [JsonProperty("health")] public int Health;
    [JsonProperty("damage")] public int Damage;
    [JsonProperty("aim_altitude")] public float AimAltitude;
    [JsonProperty("start_distance")] public float StartDistance;
    [JsonProperty("start_line")] public float StartLine; // 0 is the left lane
    [JsonProperty("start_offset")] public float StartOffset; // metres that the boss stays ahead of the kart
    [JsonProperty("line_change_time_min")] public float LineChangeTimeMin;
    [JsonProperty("line_change_time_max")] public float LineChangeTimeMax;
    [JsonProperty("line_change_time")] public float LineChangeTime;
    // Chance to change to the kart's lane instead of a random one.
    [JsonProperty("line_change_hero_line_chance")] public float LineChangeHeroLineChance;
    [JsonProperty("sleep_time")] public float SleepTime;
    [JsonProperty("speed_factor_distance")] public float SpeedFactorDistance;
    // The boss attacks only while the kart drives at least at this part of its top speed.
    [JsonProperty("speed_factor_activity")] public float SpeedFactorActivity;
    [JsonProperty("speed_min_activity")] public float SpeedMinActivity;
    [JsonProperty("drop_hp_factor")] public float DropHpFactor; // the boss drops a pickup each time it has lost this part of its health
    [JsonProperty("drop_hp_item")] public CollectableType DropHpItem;
    [JsonProperty("drop_death_item")] public CollectableType DropDeathItem;
    [JsonProperty("drop_distance")] public float DropDistance;
    [JsonProperty("max_distance")] public float MaxDistance;
    [JsonProperty("scale")] public float Scale;
    [JsonProperty("phases")] public List<string> Phases = []; // ids of BossAbilityConfig
    [JsonProperty("approach_time")] public float ApproachTime;
    [JsonProperty("approach_distance")] public float ApproachDistance;

    /// <summary>Where the boss waits in its first sector, in metres: far enough ahead to approach the kart.</summary>
    public float GetStartDistance() =>
        MathF.Max(StartDistance, StartOffset + ApproachDistance + SpeedFactorDistance * 0.15f);
}
