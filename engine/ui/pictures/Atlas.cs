/*
 * Builds named sprites from a JSON description and hands them out by key. Load parses the JSON,
 * loads the texture named by its "atlas" property, and passes each entry that has "arts" to Read,
 * which turns it into a Sprite. The dictionary is filled only during Load, so later calls to Find
 * just look up.
 */
using System.Numerics;
using System.Text.Json;

namespace Engine.UI;

/// <summary>A texture with many sprites in named sections. A JSON file beside it describes them.</summary>
public sealed class Atlas
{
    private readonly Dictionary<string, Sprite> _sprites = [];

    private Atlas()
    {
    }

    /// <param name="path">The path below "resources", without extension.</param>
    public static Atlas Load(string path)
    {
        var atlas = new Atlas();
        // Keeps the trailing slash, so "ui/main" gives "ui/"; a path without a slash gives an
        // empty folder.
        string folder = path[..(path.LastIndexOf('/') + 1)];
        string text = Resources.ReadText(path) ?? throw new FileNotFoundException($"there is no atlas \"{path}\"");
        using JsonDocument file = JsonDocument.Parse(text);
        Texture shared = Texture.Load(folder + file.RootElement.GetProperty("atlas").GetString());
        foreach (JsonProperty section in file.RootElement.EnumerateObject())
        {
            // Root values such as the "atlas" string aren't sections.
            if (section.Value.ValueKind != JsonValueKind.Object)
                continue;
            foreach (JsonProperty entry in section.Value.EnumerateObject())
            {
                // The key joins section and entry, so a name may recur in different sections, but
                // a repeat within one makes Add throw.
                if (entry.Value.ValueKind == JsonValueKind.Object && entry.Value.TryGetProperty("arts", out JsonElement arts))
                    atlas._sprites.Add($"{section.Name}/{entry.Name}", Read(entry.Name, entry.Value, arts, shared, folder));
            }
        }
        // Begin to load the texture now, because the first frame needs it.
        if (GameWindow.IsOpen)
            Task.Run(shared.Preload);
        return atlas;
    }

    public Sprite? Find(string name) => _sprites.GetValueOrDefault(name);

    private static Sprite Read(string name, JsonElement entry, JsonElement arts, Texture shared, string folder)
    {
        JsonElement size = entry.GetProperty("size");
        string tile = Text("tile");
        // The arts keep their order in the JSON, which must be ascending by "up_to", because
        // ArtFor takes the first that is large enough.
        return new Sprite(name, new Vector2(size[0].GetSingle(), size[1].GetSingle()), [.. arts.EnumerateArray().Select(ReadArt)])
        {
            Slice = Sides("slice"),
            Out = Sides("out"),
            Pad = Sides("pad"),
            Radius = entry.TryGetProperty("radius", out JsonElement radius) ? radius.GetSingle() : 0,
            ScalesWithHeight = Text("scale") == "height",
            TilesAcross = tile.Contains('x'),
            TilesUp = tile.Contains('y'),
            IsHollow = entry.TryGetProperty("hollow", out _),
        };

        string Text(string key) => entry.TryGetProperty(key, out JsonElement value) ? value.GetString()! : "";

        Edges Sides(string key) => entry.TryGetProperty(key, out JsonElement e)
            ? new Edges(e[0].GetSingle(), e[1].GetSingle(), e[2].GetSingle(), e[3].GetSingle())
            : default;

        // Without "up_to" an art fits every size: after one with 64, size 50 takes the first and
        // 100 the second.
        SpriteArt ReadArt(JsonElement art)
        {
            JsonElement at = art.GetProperty("at");
            return new SpriteArt(
                art.TryGetProperty("up_to", out JsonElement upTo) ? upTo.GetSingle() : float.MaxValue,
                art.TryGetProperty("file", out JsonElement own) ? Texture.Load(folder + own.GetString()) : shared,
                new Box(at[0].GetSingle(), at[1].GetSingle(), at[2].GetSingle(), at[3].GetSingle()));
        }
    }
}
