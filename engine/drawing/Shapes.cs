/*
 * Builds four small meshes once and shares them through static properties. The Make methods yield
 * loose corners, three to a triangle, without regard to winding. Build groups them, turns the
 * triangles outwards, gives them flat normals and white colour, and wraps the result in a model
 * with a single node. Block and Cog both come from Prism and differ only in corner count, radius
 * and half height.
 */
using System.Numerics;

namespace Engine.Drawing;

/// <summary>Simple white models for particles. They have a radius of about 1 and point along z.</summary>
public static class Shapes
{
    /// <summary>A ball of 80 triangles.</summary>
    public static Model Ball { get; } = Build("ball", MakeBall());

    /// <summary>A spike from the origin, where its radius is 0.12, to a point 1 ahead.</summary>
    public static Model Spike { get; } = Build("spike", MakeSpike());

    /// <summary>
    /// A square prism with its corners on the x and y axes at radius 1, reaching from z = -0.6 to
    /// 0.6.
    /// </summary>
    public static Model Block { get; } = Build("block", MakeBlock());

    public static Model Cog { get; } = Build("cog", MakeCog());

    private static IEnumerable<Vector3> MakeBall()
    {
        // With the golden ratio, the 12 points are the corners of an icosahedron, whose 20 faces
        // are split into four triangles apiece.
        float t = (1 + MathF.Sqrt(5)) / 2;
        Vector3[] p =
        [
            new(-1, t, 0), new(1, t, 0), new(-1, -t, 0), new(1, -t, 0), new(0, -1, t), new(0, 1, t),
            new(0, -1, -t), new(0, 1, -t), new(t, 0, -1), new(t, 0, 1), new(-t, 0, -1), new(-t, 0, 1),
        ];
        int[] faces =
        [
            0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8,
            3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1,
        ];
        for (int i = 0; i < faces.Length; i += 3)
        {
            Vector3 a = Vector3.Normalize(p[faces[i]]), b = Vector3.Normalize(p[faces[i + 1]]), c = Vector3.Normalize(p[faces[i + 2]]);
            // Normalizing pushes the edge midpoints out to the sphere; without it the ball would
            // keep the icosahedron's flat faces.
            Vector3 ab = Vector3.Normalize(a + b), bc = Vector3.Normalize(b + c), ca = Vector3.Normalize(c + a);
            foreach (Vector3 corner in (Vector3[])[a, ab, ca, ab, b, bc, ca, bc, c, ab, bc, ca])
                yield return corner;
        }
    }

    private static IEnumerable<Vector3> MakeSpike()
    {
        for (int i = 0; i < 5; i++)
        {
            yield return Rim(i, 5, 0.12f, 0);
            yield return Rim(i + 1, 5, 0.12f, 0);
            yield return Vector3.UnitZ;
        }
    }

    private static IEnumerable<Vector3> MakeBlock() => Prism(4, i => 1, 0.6f);

    /// <summary>
    /// The radii go in pairs, 1, 1, 0.72, 0.72, so 16 corners make four teeth.
    /// </summary>
    private static IEnumerable<Vector3> MakeCog() => Prism(16, i => i / 2 % 2 == 0 ? 1 : 0.72f, 0.22f);

    private static IEnumerable<Vector3> Prism(int corners, Func<int, float> radius, float half)
    {
        for (int i = 0; i < corners; i++)
        {
            // Wrapping to 0 closes the ring on exactly the first corner, with no gap from
            // rounding.
            int next = (i + 1) % corners;
            Vector3 a = Rim(i, corners, radius(i), -half), b = Rim(next, corners, radius(next), -half);
            Vector3 c = Rim(next, corners, radius(next), half), d = Rim(i, corners, radius(i), half);
            foreach (Vector3 corner in (Vector3[])[a, b, c, a, c, d, d, c, new(0, 0, half), b, a, new(0, 0, -half)])
                yield return corner;
        }
    }

    private static Vector3 Rim(int i, int of, float radius, float z)
    {
        (float sin, float cos) = MathF.SinCos(i * MathF.Tau / of);
        return new Vector3(cos * radius, sin * radius, z);
    }

    /// <summary>Creates a model from triangles, all of which are made to face outwards.</summary>
    private static Model Build(string name, IEnumerable<Vector3> corners)
    {
        List<ModelVertex> vertices = [];
        List<int> indices = [];
        foreach (Vector3[] triangle in corners.Chunk(3))
        {
            (Vector3 a, Vector3 b, Vector3 c) = (triangle[0], triangle[1], triangle[2]);
            Vector3 normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            // The sum of the corners points from the origin towards the triangle's middle, so a
            // negative product means that the normal looks inwards; swapping b and c reverses the
            // winding to match. This relies on shapes whose faces look away from the origin.
            if (Vector3.Dot(normal, a + b + c) < 0)
                (b, c, normal) = (c, b, -normal);
            foreach (Vector3 corner in (Vector3[])[a, b, c])
            {
                // Triangles share no vertices, so each keeps its own normal and the edges look
                // hard.
                indices.Add(vertices.Count);
                vertices.Add(new ModelVertex
                {
                    Place = corner,
                    NormalX = (sbyte)(normal.X * 127),
                    NormalY = (sbyte)(normal.Y * 127),
                    NormalZ = (sbyte)(normal.Z * 127),
                    Red = ushort.MaxValue,
                    Green = ushort.MaxValue,
                    Blue = ushort.MaxValue,
                    Open = ushort.MaxValue,
                });
            }
        }
        // 1.2 is enough for the block's furthest corners, which lie √(1 + 0.36) ≈ 1.17 from the
        // origin.
        var mesh = new ModelMesh([.. vertices], [.. indices], indices.Count, [new PartBounds(Vector3.Zero, 1.2f)]);
        return new Model(name, [new ModelNode(name, -1, Vector3.Zero, Quaternion.Identity, Vector3.One, 0)], [], mesh);
    }
}
