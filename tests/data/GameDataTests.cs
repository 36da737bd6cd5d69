using System.ComponentModel;
using System.Diagnostics;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Core.Client.UI;
using Engine;
using Newtonsoft.Json.Linq;

namespace Tests.Data;

public class GameDataTests
{
    [Fact]
    public void The_built_in_data_is_sound()
    {
        var complaints = GameDataLinter.Lint(Read);
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));
    }

    /// <summary>Runs the script that makes the levels' file and compares the result. Skipped where Python isn't installed.</summary>
    [Fact]
    public void The_levels_are_those_of_their_script()
    {
        string script = Path.Combine(Path.GetDirectoryName(Resources.Root)!, "art", "campaign", "levels.py"), made = Path.GetTempFileName();
        try
        {
            using Process python = Process.Start("python3", [script, made]);
            python.WaitForExit();
            // On Windows it may be a stand-in that only tells where to get the real one.
            if (python.ExitCode == 9009)
                return;
            Assert.Equal(0, python.ExitCode);
            Assert.True(File.ReadAllText(made) == Read("config_levels"),
                "config_levels.json is made from art/campaign/levels.py: change that, and run: python3 art/campaign/levels.py");
        }
        catch (Win32Exception)
        {
            // Python isn't installed.
        }
        finally
        {
            File.Delete(made);
        }
    }

    [Theory]
    [InlineData("config_common", "data.round_common_config.coins_profit_level_multiplier", 40,
        "round_common_config / coins_profit_level_multiplier")]
    [InlineData("config_common", "data.player_experience_config.experience_progression[28]", 0,
        "player_experience_config / experience_progression")]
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
    [InlineData("config_boss_abilities", "data.charge.distance_min", 16, "boss_hot_rod / phases")]
    [InlineData("config_equipment", "data.equipment_engine_jet.icon_ids", "[]", "equipment_engine_jet / icon_ids")]
    [InlineData("config_shop", "data.special_road_boss.condition_reward_id", "reward_moon", "special_road_boss / condition_reward_id")]
    [InlineData("config_shop", "data.coins_trunk.receive_count[0]", 7500, "coins_trunk / receive_count")]
    [InlineData("config_shop", "data.coins_trunk.receive_items", "[]", "coins_trunk / receive_items: its card")]
    [InlineData("config_seasons", "data.season_01[3].points", 0, "season_01[3] / points")]
    [InlineData("config_seasons", "data.season_01", "[]", "season_01 / is_converter")]
    [InlineData("config_carnival_rewards", "data.carnival_50.items", "[]", "carnival_50 / items: an empty")]
    [InlineData("config_vehicles", "data.vehicle_01.v_tilt_side", -10, "vehicle_01 / v_tilt_side")]
    [InlineData("config_quest_tasks", "data.daily_kill_enemy.pionts", 5, "daily_kill_enemy / pionts")]
    [InlineData("config_localization_en", "data.['[equipment_talisman_duck]']", null, "equipment_talisman_duck / equipment_id")]
    [InlineData("config_localization_en", "data.['[task_round_kill_enemy]']", "Wreck {count}", "task_round_kill_enemy")]
    [InlineData("config_localization_en", "data.['[bonus_relative_health]']", "Health +{valeu|absolute_100}%", "bonus_relative_health")]
    [InlineData("config_localization_en", "data.['[ability_boomerang_description_02]']", "{damage|percent}% sharper",
        "ability_boomerang_description_02")]
    public void A_broken_value_is_named_with_its_file_record_and_field(string file, string path, object? value, string expected)
    {
        var complaints = GameDataLinter.Lint(id => id == file ? Break(Read(id), path, value) : Read(id));
        Assert.Contains(complaints, complaint => complaint.Contains(expected));
    }

    [Theory]
    [InlineData("\"price\": 60,", "\"price\": 60,,")]
    [InlineData("\"coins_trunk\": {", "\"coins_hubcap\": {")]
    public void A_comma_too_many_and_a_record_that_comes_twice_are_named_with_their_line(string text, string slip)
    {
        string complaint = Assert.Single(GameDataLinter.Lint(id => id == "config_shop" ? Read(id).Replace(text, slip) : Read(id)));
        Assert.Matches("^config_shop, line [1-9]", complaint);
    }

    /// <summary>Texts in brackets are keys. The compiled game lists all its texts, so that one test can look up every key.</summary>
    [Fact]
    public void Every_text_that_the_code_names_exists()
    {
        var texts = (JObject)JObject.Parse(Read("config_localization_en"))["data"]!;
        using var game = new PEReader(File.OpenRead(typeof(Game.Client.UI.NameWindow).Assembly.Location));
        MetadataReader code = game.GetMetadataReader();
        var missing = new List<string>();
        for (UserStringHandle at = MetadataTokens.UserStringHandle(1); !at.IsNil; at = code.GetNextHandle(at))
        {
            string text = code.GetUserString(at);
            if (Regex.IsMatch(text, @"^\[[a-z0-9_]+\]$") && !texts.ContainsKey(text))
                missing.Add(text);
        }
        Assert.Empty(missing);
    }

    [Theory]
    [InlineData("icons", @"(?:\bIcon = |new IconButton\(|new SideButton\(|Art\.Icon\()""(\w+)""")]
    [InlineData("surfaces", @"(?:new Surface\(|Art\.Surface\()""([\w-]+)""")]
    public void Every_picture_that_the_code_names_exists(string section, string use)
    {
        var pictures = (JObject)JObject.Parse(Resources.ReadText("Icons/atlas")!)[section]!;
        string code = Path.Combine(Path.GetDirectoryName(Resources.Root)!, "game");
        string[] names = [.. Directory.EnumerateFiles(code, "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), use)).Select(match => match.Groups[1].Value).Distinct()];
        Assert.NotEmpty(names);
        Assert.Empty(names.Except(pictures.Properties().Select(picture => picture.Name)));
    }

    [Fact]
    public void Every_window_says_what_kind_it_is()
    {
        Type[] unmarked = [.. typeof(Game.Client.UI.NameWindow).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(Window)) && !type.IsAbstract && !type.IsDefined(typeof(WindowAttribute), false))];
        Assert.Empty(unmarked);
    }

    private static string Read(string id) => Resources.ReadText($"Configs/{id}")!;

    private static string Break(string text, string path, object? value)
    {
        var json = JObject.Parse(text);
        JToken? replacement = value is "[]" ? new JArray() : value == null ? null : JToken.FromObject(value);
        if (json.SelectToken(path) is not { } token)
        {
            int dot = path.LastIndexOf('.');
            json.SelectToken(path[..dot])![path[(dot + 1)..]] = replacement;
        }
        else if (replacement == null)
            token.Parent!.Remove();
        else
            token.Replace(replacement);
        return json.ToString();
    }
}
