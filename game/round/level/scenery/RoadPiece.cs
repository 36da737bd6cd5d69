using System.Numerics;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Game.Client.Round.Level.Scenery;

/// <summary>A piece of road as its file tells it: where it goes and what lies beside it. Its entry is at zero, towards +z.</summary>
public sealed class RoadPiece
{
    private const string Folder = "Scenes";

    /// <summary>Metres between two vertices of the road: light is worked out there.</summary>
    private const float Spacing = 4;

    private Vector3[] _points = [];

    /// <summary>The landscape.</summary>
    [JsonProperty("theme")] public string Theme { get; private set; } = "";

    /// <summary>Of all that is scattered beside the road.</summary>
    [JsonProperty("seed")] public int Seed { get; private set; }

    [JsonProperty("bounds")] public float Bounds { get; private set; }

    /// <summary>Repeats of the road's picture along the piece.</summary>
    [JsonProperty("tiling")] public float Tiling { get; private set; }

    [JsonProperty("path")] public float[][] Points { get; private set; } = [];

    /// <summary>What stands at a place of its own: model, metres along and across, degrees.</summary>
    [JsonProperty("things")] public JArray[] Things { get; private set; } = [];

    [JsonIgnore] public string Name { get; private set; } = "";

    /// <summary>The road's middle in its own space. Any thread may ask it.</summary>
    [JsonIgnore] public VertexPath Path { get; private set; } = null!;

    /// <summary>The names of all pieces there are.</summary>
    public static IEnumerable<string> FindAll() =>
        Directory.EnumerateFiles(System.IO.Path.Combine(Resources.Root, Folder), "sector_*.json")
            .Select(file => System.IO.Path.GetFileNameWithoutExtension(file)).Order();

    public static RoadPiece Load(string name)
    {
        string text = Resources.ReadText($"{Folder}/{name}") ?? throw new FileNotFoundException($"no road \"{name}\"");
        RoadPiece piece = JsonConvert.DeserializeObject<RoadPiece>(text) ?? throw new InvalidDataException($"\"{name}\" is no road");
        piece.Name = name;
        piece._points = [.. piece.Points.Select(point => new Vector3(point[0], point[1], point[2]))];
        piece.Path = new VertexPath(piece._points, null, Spacing);
        return piece;
    }

    /// <summary>The same road wherever an object goes.</summary>
    public VertexPath MakePath(Transform transform) => new(_points, transform, Spacing);
}
