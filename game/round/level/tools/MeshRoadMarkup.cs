using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Tools;

/// <summary>Counts a mesh's vertices by their colour: roads are marked by colours.</summary>
public sealed class MeshRoadMarkup : Component
{
    public Model Mesh { get; set; } = null!;

    public Dictionary<string, int> TestMesh()
    {
        Dictionary<string, int> colors = Mesh.GetVertices()
            .GroupBy(vertex => vertex.Color.ToHex())
            .ToDictionary(group => group.Key, group => group.Count());
        foreach ((string color, int count) in colors)
            Log.Info($"a = [{color}, {count}]");
        return colors;
    }
}
