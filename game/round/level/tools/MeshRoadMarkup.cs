using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Tools;

/// <summary>Tells in which colours a mesh is painted: roads are marked by them.</summary>
public sealed class MeshRoadMarkup : Component
{
    public Model Mesh { get; set; } = null!;

    public Dictionary<Color, int> TestMesh()
    {
        Dictionary<Color, int> colors = Count(Mesh);
        foreach ((Color color, int count) in colors)
            Log.Info($"a = [{color.ToHex()}, {count}]");
        return colors;
    }

    internal static Dictionary<Color, int> Count(Model mesh) =>
        mesh.GetVertices().GroupBy(vertex => vertex.Color).ToDictionary(group => group.Key, group => group.Count());
}
