using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>The ground that belongs to a sector: a polygon whose corners are the object's children.</summary>
public sealed class SectorBounds : Component
{
    private Vector2[] _polygon2d = [];
    private Vector3[] _polygon3d = [];

    public Vector2[] Polygon => [.. _polygon2d];

    public static SectorBounds CreateTest(Vector2[] polygon)
    {
        var bounds = new SceneObject("test_bounds").Add<SectorBounds>();
        foreach (Vector2 point in polygon)
            new SceneObject("point", bounds.Object).Transform.Position = new Vector3(point.X, 0, point.Y);
        bounds.Reload();
        return bounds;
    }

    public bool IsInBounds(Vector3 position) => PolygonTools.IsPointInPolygon(position.Flat(), _polygon2d);

    public bool IsInBounds(Transform target) => IsInBounds(target.Position);

    public Vector2[] GetPolygon2d() => _polygon2d;

    public Vector3[] GetPolygon3d() => _polygon3d;

    /// <summary>Takes over the corners' present places; until the next call the polygon stays as it is.</summary>
    public void Reload()
    {
        int count = Object.Children.Count;
        if (_polygon3d.Length != count)
            (_polygon2d, _polygon3d) = (new Vector2[count], new Vector3[count]);
        for (int i = 0; i < count; i++)
        {
            _polygon3d[i] = Object.Children[i].Transform.Position;
            _polygon2d[i] = _polygon3d[i].Flat();
        }
    }

    /// <summary>Makes the bounds a rectangle from one anchor to the other that reaches this far to both sides.</summary>
    public void Markup(Transform anchorStart, Transform anchorEnd, float offset)
    {
        while (Object.Children.Count > 0)
            Object.Children[^1].Destroy();
        AddCorner("aa", anchorStart, -offset);
        AddCorner("ab", anchorStart, offset);
        AddCorner("ba", anchorEnd, offset);
        AddCorner("bb", anchorEnd, -offset);
    }

    private void AddCorner(string name, Transform anchor, float offset) =>
        new SceneObject(name, Object).Transform.Position = anchor.Position + anchor.Right * offset;
}
