using System.Collections.Concurrent;
using Engine;
using Engine.Drawing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Client.Round.Level.Dressing;

/// <summary>
/// A landscape around the road. Its effects and skies stand here; the rules for what stands beside the road are in
/// resources/Models/scatter.json and read when the landscape is first needed.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Landscape
{
    private static readonly Lock Reading = new();

    public static IReadOnlyList<Landscape> All { get; } =
    [
        new("desert")
        {
            Skies = ["desert", "desert_noon", "desert_dust", "desert_dusk", "desert_hard", "desert_doom"],
            Dust = RoadEffects.Dust(RideColors.Sand), Air = null,
            Fountain = RoadEffects.Fountain(Color.Hex("8E5A3C"), Color.Hex("E8C48C")),
            LooseThings = ["barrel_red", "barrel_teal", "crates"],
        },
        new("frost")
        {
            Skies = ["frost", "frost_noon", "frost_blizzard", "frost_aurora"], IsVignetteDisabled = true,
            Dust = RoadEffects.Dust(Color.Hex("D6E6FF")), Air = RoadEffects.Snow,
            Fountain = RoadEffects.Fountain(Color.Hex("6E86A8"), Color.Hex("E8F2FF")),
            LooseThings = ["barrel_red", "barrel_amber", "tyres"],
        },
        new("night")
        {
            Skies = ["night", "night_toxic", "night_moon", "night_fire"],
            Dust = RoadEffects.Dust(Color.Hex("F4D4DC")), Air = RoadEffects.Fireflies,
            Fountain = RoadEffects.Fountain(Color.Hex("5A3A6E"), Color.Hex("C8A0C0")),
            LooseThings = ["barrel_pink", "barrel_acid", "tyres"],
        },
    ];

    [JsonProperty("rows")] public readonly List<Row> Rows = [];
    [JsonProperty("on_road")] public readonly Patches OnRoad = new();
    [JsonProperty("grass")] public readonly GrassRule Grass = new();
    [JsonProperty("bands")] public readonly List<Band> Bands = [];
    [JsonProperty("skyline")] public readonly SkylineRule Skyline = new();
    [JsonProperty("landmarks")] public readonly List<Landmark> Landmarks = [];
    [JsonProperty("clouds")] public readonly List<string> Clouds = [];
    [JsonProperty("to_player")] public readonly HashSet<string> ToPlayer = [];
    [JsonProperty("to_road")] public readonly HashSet<string> ToRoad = [];

    private ConcurrentDictionary<string, SceneryMeasures>? _things;

    private Landscape(string name) => Name = name;

    public string Name { get; }

    /// <summary>The skies under which levels show this landscape, as resources/Models/sky.json names them.</summary>
    public required string[] Skies { get; init; }

    public bool IsVignetteDisabled { get; init; }

    /// <summary>What wheels throw up.</summary>
    public required ParticleEffect Dust { get; init; }

    /// <summary>What floats in the air, if anything.</summary>
    public required ParticleEffect? Air { get; init; }

    /// <summary>The earth that a grenade throws up.</summary>
    public required ParticleEffect Fountain { get; init; }

    /// <summary>The models at the road's edges that the kart can scatter.</summary>
    public required string[] LooseThings { get; init; }

    /// <summary>A landscape with its rules. Can be called from any thread.</summary>
    public static Landscape Load(string name)
    {
        Landscape landscape = All.FirstOrDefault(known => known.Name == name) ?? throw new KeyNotFoundException($"no landscape \"{name}\"");
        lock (Reading)
        {
            if (landscape._things == null)
                landscape.ReadRules();
        }
        return landscape;
    }

    /// <summary>The measures of a model, by its short name; those of a small block when it is unknown.</summary>
    public SceneryMeasures Measure(string thing) => _things!.GetOrAdd(thing, static (thing, landscape) =>
    {
        Log.Error($"the landscape \"{landscape}\" knows no \"{thing}\"");
        return new SceneryMeasures();
    }, Name);

    private void ReadRules()
    {
        string rules = Resources.ReadText("Models/scatter") ?? throw new FileNotFoundException("no rules for the scenery");
        JToken own = JObject.Parse(rules)[Name] ?? throw new KeyNotFoundException($"no rules for the landscape \"{Name}\"");
        using (JsonReader reader = own.CreateReader())
            JsonSerializer.CreateDefault().Populate(reader, this);
        string things = Resources.ReadText($"Models/{Name}/things")!;
        _things = JsonConvert.DeserializeObject<ConcurrentDictionary<string, SceneryMeasures>>(things)!;
    }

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
