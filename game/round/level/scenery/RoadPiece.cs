using System.Numerics;
using Engine;
using Game.Client.Round.Level.Dressing;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Client.Round.Level.Scenery;

/// <summary>A piece of road as described in its file: its path and what stands beside it. It begins at the origin, towards +z.</summary>
public sealed class RoadPiece
{
    private const string Folder = "Scenes";

    /// <summary>Metres between two points of the road's mesh. Light is calculated at these points.</summary>
    private const float Spacing = 4;

    private Vector3[] _points = [];

    [JsonProperty("theme")] private readonly string _theme = "";

    /// <summary>Start value for all random scenery beside the road.</summary>
    [JsonProperty("seed")] public int Seed { get; private set; }

    [JsonProperty("bounds")] public float Bounds { get; private set; }

    /// <summary>How often the road's texture repeats along the piece.</summary>
    [JsonProperty("tiling")] public float Tiling { get; private set; }

    [JsonProperty("path")] public float[][] Points { get; private set; } = [];

    /// <summary>Models with a fixed place. Each entry: model, metres along the road, metres from its middle, degrees.</summary>
    [JsonProperty("things")] public JArray[] Things { get; private set; } = [];

    [JsonIgnore] public string Name { get; private set; } = "";

    [JsonIgnore] public Landscape Landscape { get; private set; } = null!;

    /// <summary>The middle line of the road in the piece's own space. Can be used from any thread.</summary>
    [JsonIgnore] public VertexPath Path { get; private set; } = null!;

    /// <summary>The names of all road files.</summary>
    public static IEnumerable<string> FindAll() =>
        Directory.EnumerateFiles(System.IO.Path.Combine(Resources.Root, Folder), "sector_*.json")
            .Select(file => System.IO.Path.GetFileNameWithoutExtension(file)).Order();

    public static RoadPiece Load(string name)
    {
        string text = Resources.ReadText($"{Folder}/{name}") ?? throw new FileNotFoundException($"no road \"{name}\"");
        RoadPiece piece = JsonConvert.DeserializeObject<RoadPiece>(text) ?? throw new InvalidDataException($"\"{name}\" is no road");
        piece.Name = name;
        piece.Landscape = Landscape.Load(piece._theme);
        piece._points = [.. piece.Points.Select(point => new Vector3(point[0], point[1], point[2]))];
        piece.Path = new VertexPath(piece._points, null, Spacing);
        return piece;
    }

    /// <summary>The same path, but following an object.</summary>
    public VertexPath MakePath(Transform transform) => new(_points, transform, Spacing);
}
