using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level.Dressing;

namespace Game.Client.Round.Level.Scenery;

/// <summary>The slopes beside a raised road, down to the plain around it.</summary>
internal static class RoadSlopes
{
    private const float Flat = 0.5f, Step = 8;

    private static readonly float[] Columns = [RoadGround.SlopeFrom, 58, 71, 84, RoadGround.SlopeTo];

    public static bool IsNeeded(RoadPiece road) => road.Points.Any(point => point[1] > Flat);

    public static void Fill(DynamicMesh mesh, RoadPiece road)
    {
        var ground = new RoadGround(road.Path);
        int rows = (int)(road.Path.Length / Step) + 1;
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        for (int side = -1; side <= 1; side += 2)
        {
            for (int row = 0; row < rows; row++)
            {
                float along = road.Path.Length * row / (rows - 1);
                for (int column = 0; column < Columns.Length; column++)
                {
                    // The outer edge lies below the plain, so that no gap shows.
                    float up = column == Columns.Length - 1 ? -1 : SceneryPlacer.GroundUp - 0.05f;
                    Vector3 place = ground.Point(along, side * Columns[column], up);
                    vertices.Add(new MeshVertex(place, Maths.Up, new Vector2(place.X, place.Z)));
                    if (row > 0 && column > 0)
                        AddQuad(indices, vertices.Count - 1, side);
                }
            }
        }
        mesh.Fill(vertices.ToArray(), indices.ToArray());
    }

    private static void AddQuad(List<int> indices, int corner, int side)
    {
        int near = corner - 1, back = corner - Columns.Length, nearBack = back - 1;
        // On the left side the columns run the other way, so the triangles are turned round too.
        indices.AddRange(side > 0 ? [nearBack, near, back, back, near, corner] : [nearBack, back, near, near, back, corner]);
    }
}
