using System.Collections.Concurrent;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Client.Round.Level.Dressing;

/// <summary>The rules for what stands beside the road of one landscape: "desert", "frost" or "night".</summary>
public sealed class Landscape
{
    private static readonly Dictionary<string, Landscape> Known = [];

    [JsonProperty("rows")] public readonly List<Row> Rows = [];
    [JsonProperty("on_road")] public readonly Patches OnRoad = new();
    [JsonProperty("grass")] public readonly GrassRule Grass = new();
    [JsonProperty("bands")] public readonly List<Band> Bands = [];
    [JsonProperty("skyline")] public readonly SkylineRule Skyline = new();
    [JsonProperty("landmarks")] public readonly List<Landmark> Landmarks = [];
    [JsonProperty("clouds")] public readonly List<string> Clouds = [];
    [JsonProperty("to_player")] public readonly HashSet<string> ToPlayer = [];
    [JsonProperty("to_road")] public readonly HashSet<string> ToRoad = [];

    private ConcurrentDictionary<string, SceneryMeasures> _things = [];

    [JsonIgnore] public string Name { get; private set; } = "";

    public static Landscape Load(string name)
    {
        lock (Known)
        {
            if (!Known.TryGetValue(name, out Landscape? landscape))
            {
                string rules = Resources.ReadText("Models/scatter") ?? throw new FileNotFoundException("no rules for the scenery");
                landscape = JObject.Parse(rules)[name]?.ToObject<Landscape>() ?? throw new KeyNotFoundException($"no landscape \"{name}\"");
                landscape.Name = name;
                landscape._things = JsonConvert.DeserializeObject<ConcurrentDictionary<string, SceneryMeasures>>(Resources.ReadText($"Models/{name}/things")!)!;
                Known[name] = landscape;
            }
            return landscape;
        }
    }

    /// <summary>The measures of a model, by its short name; those of a small block when it is unknown.</summary>
    public SceneryMeasures Measure(string thing) => _things.GetOrAdd(thing, static (thing, landscape) =>
    {
        Log.Error($"the landscape \"{landscape}\" knows no \"{thing}\"");
        return new SceneryMeasures();
    }, Name);

    /// <summary>Models at equal distances along the road.</summary>
    public sealed class Row
    {
        [JsonProperty("things")] public readonly List<string> Things = [];
        [JsonProperty("wires")] public readonly string? Wires;
        [JsonProperty("across")] public readonly float Across;
        [JsonProperty("every")] public readonly float Every = 1;
        [JsonProperty("from")] public readonly float? From;

        /// <summary>Metres by which the row on the left side begins later.</summary>
        [JsonProperty("shift")] public readonly float Shift;

        /// <summary>Degrees by which the models are turned. One number: they stand on the right side only. Two: right and left.</summary>
        [JsonProperty("turned")] public readonly List<float> Turned = [];
    }

    /// <summary>Flat things that lie on the road, such as repaired places.</summary>
    public sealed class Patches
    {
        [JsonProperty("things")] public readonly List<string> Things = [];
        [JsonProperty("every")] public readonly float Every = 1;
    }

    /// <summary>Small plants at random places beside the road.</summary>
    public sealed class GrassRule
    {
        [JsonProperty("things")] public readonly List<string> Things = [];
        [JsonProperty("per_metre")] public readonly float PerMetre;
        [JsonProperty("spread")] public readonly float Spread;
    }

    /// <summary>
    /// Groups of three models at some distance from the road. The first of each group is placed first, the others beside it.
    /// </summary>
    public sealed class Band
    {
        [JsonProperty("name")] public readonly string Name = "";
        [JsonProperty("across")] public readonly float[] Across = [];
        [JsonProperty("every")] public readonly float[] Every = [];
        [JsonProperty("groups")] public readonly List<List<string>> Groups = [];
    }

    /// <summary>The mountains or buildings on the horizon.</summary>
    public sealed class SkylineRule
    {
        [JsonProperty("across")] public readonly float[] Across = [];
        [JsonProperty("every")] public readonly float[] Every = [];

        /// <summary>Metres from the kart to the skyline's parts that move along with it.</summary>
        [JsonProperty("ahead")] public readonly float[] Ahead = [];
        [JsonProperty("single")] public readonly List<string> Single = [];
        [JsonProperty("foot")] public readonly List<string> Foot = [];
        [JsonProperty("plates")] public readonly List<string> Plates = [];
        [JsonProperty("tops")] public readonly List<string> Tops = [];
        [JsonProperty("count")] public readonly int[] Count = [];
        [JsonProperty("shrink")] public readonly float Shrink = 1;
        [JsonProperty("turn")] public readonly float Turn;
        [JsonProperty("size")] public readonly float[] Size = [];
        [JsonProperty("horizon")] public readonly int Horizon;

        /// <summary>The range of directions, in degrees, that the skyline leaves free, because the sky glows there.</summary>
        [JsonProperty("open")] public readonly float[] Open = [];
        [JsonProperty("beside")] public readonly List<string> Beside = [];
    }

    /// <summary>The large building or rock at which the road seems to end.</summary>
    public sealed class Landmark
    {
        [JsonProperty("name")] public readonly string Name = "";
        [JsonProperty("across")] public readonly float Across;
        [JsonProperty("along")] public readonly float Along;
    }
}

/// <summary>Measures of a model that stands beside the road, in metres.</summary>
public sealed class SceneryMeasures
{
    [JsonProperty("size")] public readonly float[] Size = [1, 1, 1];

    /// <summary>The height at which another plate of the skyline can lie on this one.</summary>
    [JsonProperty("top")] public readonly float Top = 1;
}
