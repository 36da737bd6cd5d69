/*
 * Gives the physics tests two named layers, the pairs of layers that are solid to each other, and
 * builders for roads, boxes and bare objects. xUnit makes a new instance for each test, so the
 * constructor sets the pairs before each one.
 */
using System.Numerics;
using Engine;

namespace Tests.Engine;

/// <summary>Helpers for physics tests: ground, walls, and names of what a query has found.</summary>
public abstract class PhysicsTest : EngineTest
{
    protected static readonly int Ground = Physics.Layer("TestGround");
    protected static readonly int Driver = Physics.Layer("TestDriver");

    protected PhysicsTest()
    {
        Physics.SetSolid(Driver, Ground);
        Physics.SetSolid(0, Ground);
        Physics.SetSolid(0, Driver);
    }

    /// <summary>A road 20 m wide. The points are pairs of z and y.</summary>
    protected static MeshCollider Road(params ReadOnlySpan<Vector2> profile)
    {
        var vertices = new List<Vector3>();
        var triangles = new List<int>();
        foreach (Vector2 point in profile)
        {
            int at = vertices.Count;
            // Three vertices for each point, at x -10, 0 and 10, so at - 3 to at - 1 are the row
            // before.
            vertices.AddRange([new Vector3(-10, point.Y, point.X), new Vector3(0, point.Y, point.X), new Vector3(10, point.Y, point.X)]);
            // The first row has nothing to join. Each later one adds four triangles, two for each
            // column, with their corners ordered so that the upper side is the one queries meet.
            if (at > 0)
                triangles.AddRange([at - 3, at, at - 2, at - 2, at, at + 1, at - 2, at + 1, at - 1, at - 1, at + 1, at + 2]);
        }
        return New("road", Ground, default).Add<MeshCollider>(mesh => mesh.SetMesh([.. vertices], [.. triangles]));
    }

    protected static SceneObject New(string name, int layer, Vector3 position) => new(name)
    {
        Layer = layer,
        Transform = { Position = position },
    };

    protected static BoxCollider Box(Vector3 position, Vector3 size, int layer = 0) =>
        New("box", layer, position).Add<BoxCollider>(box => box.Size = size);
}
