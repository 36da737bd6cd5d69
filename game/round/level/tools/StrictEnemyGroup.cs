/*
 * Lays enemies out in a grid centred on the group's position and turned with it; GetPoints runs
 * Generate on every call, so changed settings or a moved group take effect, and returns the points
 * at height 0.
 */
using System.Numerics;

namespace Game.Client.Round.Level.Tools;

/// <summary>Places in straight rows.</summary>
public sealed class StrictEnemyGroup : EnemyGroup
{
    private Vector2[] _points = [];

    public int Rows { get; set; } = 3;

    public int Columns { get; set; } = 4;

    /// <summary>Metres between two enemies, across and along the road.</summary>
    public Vector2 Offset { get; set; } = new(3, 3);

    public override IReadOnlyList<Vector3> GetPoints()
    {
        Generate();
        return [.. _points.Where(point => point != Vector2.Zero).Select(point => new Vector3(point.X, 0, point.Y))];
    }

    public void Generate()
    {
        _points = new Vector2[Rows * Columns];
        for (int i = 0; i < _points.Length; i++)
        {
            // Whole-number division fills one column after another: with 3 rows and 4 columns,
            // index 4 gives column -0.5 and row 0.
            float column = i / Rows - (Columns - 1) / 2f, row = i % Rows - (Rows - 1) / 2f;
            Vector3 place = Transform.Position + Transform.TransformDirection(new Vector3(Offset.X * column, 0, Offset.Y * row));
            _points[i] = new Vector2(place.X, place.Z);
        }
    }
}
