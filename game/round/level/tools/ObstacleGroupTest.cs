using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Tools;

/// <summary>Previews on the scene's road how a mask of obstacles would stand.</summary>
public sealed class ObstacleGroupTest : Component
{
    public string Code { get; set; } = "XXR";

    public int Lines { get; set; } = 3;

    /// <summary>Metres of road that are divided into lanes.</summary>
    public float Width { get; set; } = 15;

    /// <summary>The place along the road's path, 0 to 1.</summary>
    public float Time { get; set; } = 0.5f;

    public void Generate()
    {
        Reset();
        (string?[] codes, NamedTemplate?[] templates) = ObstacleStaticParser.ParseStaticCode(Code, Lines, null);
        SceneObject?[] objects = GetObjects(templates);
        for (int line = 0; line < objects.Length; line++)
        {
            if (objects[line] is not { } thing)
                continue;
            int width = codes[line]!.Length;
            (Vector3 position, Quaternion rotation) = GetLinePosition(line + (width - 1) / 2f, Time);
            thing.Transform.SetPose(position, rotation);
            line += width - 1;
        }
    }

    /// <summary>Removes the preview.</summary>
    public void Reset()
    {
        while (Object.Children.Count > 0)
            Object.Children[^1].Destroy();
    }

    public SceneObject?[] GetObjects(NamedTemplate?[] templates) =>
        [.. templates.Select(template => template == null ? null : Template.Make(() => template.Make(Object)))];

    public (Vector3 position, Quaternion rotation) GetLinePosition(float line, float time)
    {
        VertexPath path = Scenes.Find<SectorMeshRoad>(includeInactive: true)?.Path
            ?? throw new InvalidOperationException("there is no road in the scene");
        Quaternion rotation = path.GetRoadRotation(time);
        Vector3 left = Maths.AngleAxis(-90, Maths.Up).Rotate(rotation.Rotate(Maths.Forward).Normalized()).Normalized();
        float lane = Width / Lines;
        return (SectorRoadTool.GetRoadRaycast(path.PointAt(time) + left * (lane * ((Lines - 1) * 0.5f - line))), rotation);
    }

    /// <summary>Removes the preview when the scene is used in a ride.</summary>
    protected override void OnCreated() => Reset();
}
