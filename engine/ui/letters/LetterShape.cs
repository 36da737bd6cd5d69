using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Turns a letter's outline into distances from its edge. Offset lines of a plain distance get round corners; these stay
/// sharp, because beside a corner the distance to the edges' whole lines counts.
/// </summary>
internal static class LetterShape
{
    private const float Nearly = 1e-4f;

    /// <summary>A byte a texel, row by row from the top: 0 is so far inside, 255 so far outside.</summary>
    /// <param name="corner">The lower left corner in em.</param>
    public static byte[] Draw(List<Vector2[]> outline, Vector2 corner, int width, int height, float texelsPerEm, float inside, float outside)
    {
        List<Edge> all = Edges(outline), rim = Rim(all);
        // Only so far from an edge does it count.
        float reach = outside * 1.05f, far = reach * reach;
        var nearest = new float[width * height];
        var lines = new float[width * height];
        Array.Fill(nearest, far);
        Each((i, point, edge) => nearest[i] = Math.Min(nearest[i], edge.SquareTo(point)));
        Each((i, point, edge) =>
        {
            float limit = MathF.Sqrt(nearest[i]) + Nearly;
            if (edge.SquareTo(point) <= limit * limit)
                lines[i] = Math.Max(lines[i], edge.DistanceToLine(point));
        });

        var texels = new byte[width * height];
        for (int i = 0; i < texels.Length; i++)
        {
            float distance = MathF.Sqrt(nearest[i]);
            if (nearest[i] < far && Winding(PointOf(i), all) == 0)
                distance = Math.Max(lines[i], distance / 2);
            else if (nearest[i] < far || Winding(PointOf(i), all) != 0)
                distance = -distance;
            texels[i] = (byte)(Maths.Clamp01((distance + inside) / (inside + outside)) * 255 + 0.5f);
        }
        return texels;

        Vector2 PointOf(int i) => corner + new Vector2(i % width + 0.5f, height - i / width - 0.5f) / texelsPerEm;

        // Each edge with the texels it can reach.
        void Each(Action<int, Vector2, Edge> visit)
        {
            foreach (Edge edge in rim)
            {
                Vector2 min = (Vector2.Min(edge.A, edge.B) - new Vector2(reach) - corner) * texelsPerEm;
                Vector2 max = (Vector2.Max(edge.A, edge.B) + new Vector2(reach) - corner) * texelsPerEm;
                (int left, int right) = (Math.Max(0, (int)min.X), Math.Min(width, (int)max.X + 1));
                for (int y = Math.Max(0, (int)(height - max.Y)); y < Math.Min(height, height - min.Y); y++)
                {
                    for (int x = left; x < right; x++)
                        visit(y * width + x, PointOf(y * width + x), edge);
                }
            }
        }
    }

    private static List<Edge> Edges(List<Vector2[]> outline)
    {
        var edges = new List<Edge>();
        foreach (Vector2[] line in outline)
        {
            // Points that lie on each other are one, and the line stays closed.
            Vector2 from = line[^1];
            foreach (Vector2 to in line)
            {
                if (to == from)
                    continue;
                edges.Add(new Edge(from, to));
                from = to;
            }
        }
        return edges;
    }

    /// <summary>
    /// The font builds letters from pieces that overlap: edges are cut where they cross, and what then lies inside is left
    /// out, or hairlines would run through the letters.
    /// </summary>
    private static List<Edge> Rim(List<Edge> edges)
    {
        var rim = new List<Edge>();
        var cuts = new List<float>();
        foreach (Edge edge in edges)
        {
            cuts.Clear();
            cuts.Add(0);
            cuts.Add(1);
            foreach (Edge other in edges)
            {
                if (edge.Crosses(other, out float at))
                    cuts.Add(at);
            }
            cuts.Sort();
            for (int i = 1; i < cuts.Count; i++)
            {
                if (cuts[i] - cuts[i - 1] < 1e-5f)
                    continue;
                var piece = new Edge(edge.At(cuts[i - 1]), edge.At(cuts[i]));
                Vector2 middle = piece.At(0.5f), aside = piece.Normal * Nearly;
                if (Winding(middle + aside, edges) == 0 != (Winding(middle - aside, edges) == 0))
                    rim.Add(piece);
            }
        }
        return rim;
    }

    /// <summary>How often the outline goes round a point.</summary>
    private static int Winding(Vector2 point, List<Edge> edges)
    {
        int turns = 0;
        foreach (Edge edge in edges)
        {
            if (edge.A.Y <= point.Y == edge.B.Y <= point.Y)
                continue;
            float x = edge.A.X + (point.Y - edge.A.Y) / (edge.B.Y - edge.A.Y) * (edge.B.X - edge.A.X);
            if (x > point.X)
                turns += edge.B.Y > edge.A.Y ? 1 : -1;
        }
        return turns;
    }

    private readonly struct Edge(Vector2 a, Vector2 b)
    {
        public readonly Vector2 A = a, B = b;
        private readonly Vector2 _way = b - a;
        private readonly float _length = (b - a).Length();

        public Vector2 Normal => new Vector2(-_way.Y, _way.X) / _length;

        public Vector2 At(float t) => A + _way * t;

        public float SquareTo(Vector2 point)
        {
            Vector2 from = point - A;
            float t = Math.Clamp(Vector2.Dot(from, _way) / (_length * _length), 0, 1);
            return (from - _way * t).LengthSquared();
        }

        public float DistanceToLine(Vector2 point) => Math.Abs(Vector2.Dot(point - A, Normal));

        public bool Crosses(Edge other, out float at)
        {
            float cross = _way.X * other._way.Y - _way.Y * other._way.X;
            at = 0;
            if (Math.Abs(cross) < 1e-12f)
                return false;
            Vector2 gap = other.A - A;
            at = (gap.X * other._way.Y - gap.Y * other._way.X) / cross;
            float there = (gap.X * _way.Y - gap.Y * _way.X) / cross;
            return at is > 0 and < 1 && there is >= 0 and <= 1;
        }
    }
}
