using System.Numerics;
using Engine;

namespace Game.Client.Round.Level.Tools;

/// <summary>Random places inside an outline, kept apart from each other.</summary>
public sealed class RandomEnemyGroup : EnemyGroup
{
    private const int Tries = 500;

    private Vector2[] _points = [];

    public int Count { get; set; } = 10;

    /// <summary>Metres around each enemy that stay free.</summary>
    public float Radius { get; set; } = 2;

    public SectorBounds Bounds { get; set; } = null!;

    public override IReadOnlyList<Vector3> GetPoints()
    {
        Generate();
        return [.. _points.Where(point => point != Vector2.Zero).Select(SectorRoadTool.GetRoadRaycast)];
    }

    public void Generate()
    {
        _points = new Vector2[Count];
        Bounds.Reload();
        for (int i = 0; i < Count; i++)
            _points[i] = PolygonTools.GeneratePointInsidePolygon(Bounds.GetPolygon2d(), _points[..i], Radius, Tries);
    }

    /// <summary>Moves the outline's corners up or down onto the road.</summary>
    public void RaycastToRoad()
    {
        foreach (SceneObject corner in Bounds.Object.Children)
            corner.Transform.Position = SectorRoadTool.GetRoadRaycast(corner.Transform.Position);
    }
}
