/*
 * Checks that GameDataLinter finds slips in the game's data and says where they are. Lint receives
 * a function that returns the text of a file by its id, so a test can pass the real files with one
 * of them altered and write nothing to disk. Break changes a value in the parsed JSON, while slips
 * in the JSON syntax itself are made by replacing text. The complaints are then searched for the
 * place that should be named.
 */
using Engine;
using Newtonsoft.Json.Linq;

namespace Tests.Data;

/// <summary>Tests the check of the game's data. They are apart from it, so that it names a slip alone.</summary>
public class DataLinterTests
{
    /// <summary>
    /// Each row gives a file, the JSON path of a value, its replacement and a part of the expected
    /// complaint. Null removes the field and "[]" puts an empty list there. The complaint may name
    /// another record than the changed one, where the two no longer fit together: a damage of 6 for
    /// volley in config_boss_abilities is reported at level_04[11] / modifier_damage.
    /// </summary>
    [Theory]
    [InlineData("config_common", "data.round_common_config.coins_profit_level_multiplier", 40,
        "round_common_config / coins_profit_level_multiplier")]
    [InlineData("config_common", "data.player_experience_config.experience_progression[28]", 0,
        "player_experience_config / experience_progression")]
    [InlineData("config_common", "data.player_experience_config.experience_progression[2]", 56, "progression: a higher level is cheaper")]
    [InlineData("config_common", "data.economy_config.energy_max", 4, "economy_config / energy_max")]
    [InlineData("config_common", "data.tutorial_config.chest_equipment_reward", "equipment_wheels_wagon",
        "tutorial_config / chest_equipment_reward")]
    [InlineData("config_common", "data.ability_evolve_progression.ability_rocket", null,
        "ability_evolve_progression / ability_rocket_evolve")]
    [InlineData("config_levels", "data.level_03[4].scene_name", "sector_moon", "level_03[4] / scene_name")]
    [InlineData("config_levels", "data.level_03[1].enemy_preset_id[0]", "nobody", "level_03[1] / enemy_preset_id")]
    [InlineData("config_level_descriptions", "data.level_02.icon_id", "level-moon", "level_02 / icon_id")]
    [InlineData("config_level_descriptions", "data.level_07.sort_index", 15, "level_07 / sort_index")]
    [InlineData("config_presets", "data.preset_enemy[?(@.preset_id == 'strider_desert')].skin_scale", 0, "strider_desert / skin_scale")]
    [InlineData("config_presets", "data.preset_enemy[?(@.preset_id == 'strider_desert')].skin_scale", null, "strider_desert / skin_scale")]
    [InlineData("config_presets", "data.preset_enemy[?(@.preset_id == 'strider_desert')].skins[0]", "nobody", "strider_desert / skins")]
    [InlineData("config_bosses", "data.boss_buggy.phases[2]", "sing", "boss_buggy / phases")]
    [InlineData("config_bosses", "data.boss_robber.max_distance", 2000, "level_05[6] / mini_boss_id")]
    [InlineData("config_boss_abilities", "data.volley.damage", 6, "level_04[11] / modifier_damage")]
    [InlineData("config_boss_abilities", "data.mines.cooldown_repeat", 1, "level_11[11] / modifier_damage")]
    [InlineData("config_boss_abilities", "data.volley.count", -4, "volley / count")]
    [InlineData("config_boss_abilities", "data.charge.distance_min", 16, "boss_hot_rod / phases")]
    [InlineData("config_boss_abilities", "data.shield.time", 30, "shield / time")]
    [InlineData("config_abilities", "data.ability_passive_armor[0].factor", 12, "ability_passive_armor[0] / Factor")]
    [InlineData("config_equipment", "data.equipment_engine_jet.icon_ids", "[]", "equipment_engine_jet / icon_ids")]
    [InlineData("config_shop", "data.special_road_boss.condition_reward_id", "reward_moon", "special_road_boss / condition_reward_id")]
    [InlineData("config_shop", "data.coins_trunk.receive_count[0]", 7500, "coins_trunk / receive_count")]
    [InlineData("config_shop", "data.coins_trunk.receive_items", "[]", "coins_trunk / receive_items: its card")]
    [InlineData("config_shop", "data.coins_trunk.receive_count[0]", 0, "coins_trunk / receive_count: gives nothing")]
    [InlineData("config_shop", "data.coins_trunk.price", null, "coins_trunk / price")]
    [InlineData("config_shop", "data.special_starter.receive_grade[0]", 30, "special_starter / receive_grade")]
    [InlineData("config_seasons", "data.season_01[3].points", 0, "season_01[3] / points")]
    [InlineData("config_seasons", "data.season_01", "[]", "season_01 / is_converter")]
    [InlineData("config_carnival_rewards", "data.carnival_50.items", "[]", "carnival_50 / items: an empty")]
    [InlineData("config_common", "data.carnival_config.lifetime", 7, "carnival_config / lifetime")]
    [InlineData("config_rewards", "data.reward_level_01_b.condition", 34000, "level_01 / condition: the road ends")]
    [InlineData("config_leagues", "data.league_iron.percentile_min", 8, "league_iron / percentile_min")]
    [InlineData("config_vehicles", "data.vehicle_01.v_tilt_side", -10, "vehicle_01 / v_tilt_side")]
    [InlineData("config_quest_tasks", "data.daily_kill_enemy.pionts", 5, "daily_kill_enemy / pionts")]
    [InlineData("config_localization_en", "data.['[equipment_talisman_duck]']", null, "equipment_talisman_duck / equipment_id")]
    [InlineData("config_localization_en", "data.['[task_round_kill_enemy]']", "Wreck {count}", "task_round_kill_enemy")]
    [InlineData("config_localization_en", "data.['[bonus_relative_health]']", "Health +{valeu|absolute_100}%", "bonus_relative_health")]
    [InlineData("config_localization_en", "data.['[bonus_gold]']", "Coins <color=#2F7A17>+{value|absolute_100}%<color>", "bonus_gold")]
    [InlineData("config_localization_en", "data.['[ability_boomerang_description_02]']", "{damage|percent}% sharper",
        "ability_boomerang_description_02")]
    public void A_broken_value_is_named_with_its_file_record_and_field(string file, string path, object? value, string expected)
    {
        var complaints = GameDataLinter.Lint(id => id == file ? Break(Read(id), path, value) : Read(id));
        // One slip may break several rules, so further complaints are allowed as long as one names
        // the expected place.
        Assert.Contains(complaints, complaint => complaint.Contains(expected));
    }

    /// <summary>
    /// The second row renames coins_trunk to coins_hubcap, an id the shop already has, so that this
    /// key occurs twice.
    /// </summary>
    [Theory]
    [InlineData("\"coins_trunk\": {", "\"coins_trunk\": {,")]
    [InlineData("\"coins_trunk\": {", "\"coins_hubcap\": {")]
    public void A_comma_too_many_and_a_record_that_comes_twice_are_named_with_their_line(string text, string slip)
    {
        // Works on the raw text, because a JObject cannot hold a key twice or a stray comma.
        // Single also demands that the slip causes no further complaints.
        string complaint = Assert.Single(GameDataLinter.Lint(id => id == "config_shop" ? Read(id).Replace(text, slip) : Read(id)));
        Assert.Matches("^config_shop, line [1-9]", complaint);
    }

    private static string Read(string id) => Resources.ReadText($"Configs/{id}")!;

    /// <summary>
    /// Returns the text with the value at the path replaced, removed or added. It parses the text
    /// anew on each call, so no row sees the change of another.
    /// </summary>
    private static string Break(string text, string path, object? value)
    {
        var json = JObject.Parse(text);
        // Attributes accept only constants, so the string "[]" stands for an empty array, which
        // could not be written in a row.
        JToken? replacement = value is "[]" ? new JArray() : value == null ? null : JToken.FromObject(value);
        // A field that exists is replaced, or removed through its parent, the property. Null
        // therefore suits only fields: the parent of an array item is the whole array.
        if (json.SelectToken(path) is not { } token)
        {
            // A missing field is added to the record before the last dot. For
            // "data.daily_kill_enemy.pionts" the record is "data.daily_kill_enemy" and the new
            // field "pionts", which is how a misspelt name gets into the data.
            int dot = path.LastIndexOf('.');
            // The record itself must exist; if it does not, SelectToken returns null and the test
            // fails here instead of checking unchanged data.
            json.SelectToken(path[..dot])![path[(dot + 1)..]] = replacement;
        }
        else if (replacement == null)
            token.Parent!.Remove();
        else
            token.Replace(replacement);
        return json.ToString();
    }
}
