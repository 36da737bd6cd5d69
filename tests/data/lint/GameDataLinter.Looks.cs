/*
 * LintLooks walks vehicles, bosses, abilities, obstacles and landscapes and asks the engine's
 * resources for the files that their names lead to, mostly .glb models and .png pictures. Many
 * names are built from enum values and table entries, so renaming one of those means renaming
 * files. Landscapes go to LintLandscape and, if they have scatter rules, on to LintScenery, which
 * compares the rules with the list of things in both directions.
 */
using Core.Util;
using Game.Client;
using Game.Client.Ability;
using Game.Client.Round.Level;
using Game.Client.Round.Level.Dressing;
using Newtonsoft.Json.Linq;

namespace Tests.Data;

/// <summary>Checks that the models, pictures and sounds named in the game data exist.</summary>
public sealed partial class GameDataLinter
{
    private void LintLooks()
    {
        foreach (var vehicle in _vehicles.Keys)
        {
            // Files carry the enum's number in two digits: value 3 gives vehicle_03 and
            // vehicle_03_wreck.
            string name = $"vehicle_{(int)vehicle:00}";
            var at = At("config_vehicles", name);
            MustHaveModels(at, "vehicles", name, $"{name}_wreck");
            at.MustExist(global::Engine.Resources.Locate($"Icons/{name}", ".png") != null, "picture", name);
        }
        foreach (var (id, boss) in _bosses)
        {
            string skin = boss.BossSkinId.GetMemberDescription();
            MustHaveModels(At("config_bosses", id), "bosses", skin, $"{skin}_wreck");
        }

        // The atlas may map an ability to a picture of another name; an ability without an entry
        // there uses its own name.
        JToken icons = JObject.Parse(global::Engine.Resources.ReadText("Icons/atlas")!)["ids"]!["abilities"]!;
        foreach (var ability in Enum.GetValues<AbilityId>().Where(ability => ability != AbilityId.Undefined))
        {
            string name = ability.GetMemberDescription();
            MustHavePicture(At("config_abilities", ability), "picture", (string?)icons[name] ?? name);
        }
        foreach (var weapon in WeaponFamilies.All)
            At("config_abilities", weapon.Base).Must(weapon.Sound != AudioType.Void, "sound", "silent");

        // Has to stay ahead of the read of the registry below, which expects the templates to be
        // in place.
        ObstacleTemplates.Provide();
        var obstacles = RoundObstaclesRegistry.Instance.Obstacles;
        foreach (var obstacle in _presets.PresetObstacleConfigs)
            At("config_presets", obstacle.ObstacleType).Must(obstacles.ContainsKey(obstacle.ObstacleType), "models", "none");
        foreach (var (code, templates) in obstacles)
            MustHaveModels(At("obstacles", code), "obstacles", [.. templates.Select(template => template.Name)]);

        foreach (var landscape in Landscape.All)
            LintLandscape(At("landscapes", landscape.Name), landscape);
    }

    private static void LintLandscape(RecordLocation at, Landscape landscape)
    {
        // A sky needs a second record for the hangar: "dusk" also asks for "hangar_dusk".
        foreach (string sky in landscape.Skies.SelectMany(sky => (string[])[sky, $"hangar_{sky}"]))
            at.MustExist(ReadModels("sky").ContainsKey(sky), "sky.json", sky);
        at.MustExist(ReadModels("road/road").ContainsKey(landscape.Name), "road.json", landscape.Name);
        foreach (string texture in (string[])[$"ground_{landscape.Name}", $"lanes_{landscape.Name}_3", $"lanes_{landscape.Name}_4"])
            at.MustExist(global::Engine.Resources.Locate($"Models/road/{texture}", ".png") != null, "texture", texture);
        MustHaveModels(at, landscape.Name, landscape.LooseThings);
        MustBeScene(at, "road behind the hangar's gate", $"sector_{landscape.Name}_straight");
        at.MustExist(ReadModels("scatter").ContainsKey(landscape.Name), "scatter.json", landscape.Name);
        // A missing entry is reported above and does not match JObject, so LintScenery runs only
        // when there are rules to read.
        if (ReadModels("scatter")[landscape.Name] is JObject rules)
            LintScenery(at, landscape.Name, rules);
    }

    private static void LintScenery(RecordLocation at, string landscape, JObject rules)
    {
        JObject known = ReadModels($"{landscape}/things");
        // Collects the names that the rules mention; "plain" counts as used from the start. The
        // last loop drops "_right" before it looks a thing up, so "arrow_right" needs only "arrow"
        // in this set.
        var used = new HashSet<string> { "plain" };
        // Every text in these rules is the name of a model, except the names of the bands themselves.
        foreach (JValue thing in rules.Descendants().OfType<JValue>().Where(value => value.Type == JTokenType.String))
        {
            // Names of bands are text but no models, and would otherwise be reported as missing
            // files.
            if (thing.Path.Contains("bands") && thing.Parent is JProperty { Name: "name" })
                continue;
            MustHaveModels(at, landscape, $"{thing}");
            at.MustExist(known.ContainsKey($"{thing}"), thing.Path, thing);
            used.Add($"{thing}");
        }
        // The road itself takes the arrow that fits a bend: the one named in the rules, or its mirrored copy.
        foreach (string name in known.Properties().Select(thing => thing.Name))
            at.Must(used.Contains(name.Replace("_right", "")), name, "stands nowhere, since no rule names it");
    }

    private static void MustHaveModels(RecordLocation at, string folder, params string[] models)
    {
        foreach (string model in models)
            at.MustExist(global::Engine.Resources.Locate($"Models/{folder}/{model}", ".glb") != null, "model", $"{folder}/{model}");
    }

    /// <summary>
    /// A missing file reads as an empty object, so callers find the key absent and report that
    /// instead of failing here.
    /// </summary>
    private static JObject ReadModels(string file) => JObject.Parse(global::Engine.Resources.ReadText($"Models/{file}") ?? "{}");
}
