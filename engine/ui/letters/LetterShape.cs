using System.Numerics;

namespace Engine.UI;

/// <summary>
/// Calculates the picture of a letter from its outline: each pixel contains the distance to the edge. Corners stay sharp even in
/// thick outlines.
/// </summary>
internal static class LetterShape
{
    private const float Nearly = 1e-4f;

    /// <summary>Calculates one byte for each pixel, row by row from the top: 0 is far inside, 255 far outside.</summary>
    /// <param name="corner">The lower left corner, as multiples of the letters' size.</param>
    public static byte[] Draw(List<Vector2[]> outline, Vector2 corner, int width, int height,
        float texelsPerEm, float inside, float outside)
    {
        List<Edge> all = Edges(outline);
        Edge[] rim = [.. Rim(all)];
        // Pixels further away than this aren't influenced by an edge.
        float reach = outside * 1.05f, far = reach * reach;
        int[] turns = Turns(all, corner, width, height, texelsPerEm);
        var nearest = new float[width * height];
        Array.Fill(nearest, far);
        foreach (Edge edge in rim)
            Approach(edge, nearest);

        // Outside of the letter the nearest edges count as if they were endless, which keeps corners sharp.
        var limits = new float[width * height];
        for (int i = 0; i < limits.Length; i++)
        {
            float limit = MathF.Sqrt(nearest[i]) + Nearly;
            limits[i] = turns[i] == 0 && nearest[i] < far ? limit * limit : -1;
        }
        var lines = new float[width * height];
        foreach (Edge edge in rim)
            Lengthen(edge, limits, lines);

        var texels = new byte[width * height];
        for (int i = 0; i < texels.Length; i++)
        {
            float distance = MathF.Sqrt(nearest[i]);
            if (turns[i] != 0)
                distance = -distance;
            else if (nearest[i] < far)
                distance = Math.Max(lines[i], distance / 2);
            texels[i] = (byte)(Maths.Clamp01((distance + inside) / (inside + outside)) * 255 + 0.5f);
        }
        return texels;

        void Approach(in Edge edge, float[] nearest)
        {
            (int left, int right, int top, int bottom) = Around(edge);
            for (int y = top; y < bottom; y++)
            {
                float pointY = corner.Y + (height - y - 0.5f) / texelsPerEm;
                for (int x = left; x < right; x++)
                {
                    float square = edge.SquareTo(corner.X + (x + 0.5f) / texelsPerEm, pointY);
                    if (square < nearest[y * width + x])
                        nearest[y * width + x] = square;
                }
            }
        }

        void Lengthen(in Edge edge, float[] limits, float[] lines)
        {
            (int left, int right, int top, int bottom) = Around(edge);
            for (int y = top; y < bottom; y++)
            {
                float pointY = corner.Y + (height - y - 0.5f) / texelsPerEm;
                for (int x = left; x < right; x++)
                {
                    float pointX = corner.X + (x + 0.5f) / texelsPerEm;
                    if (edge.SquareTo(pointX, pointY) <= limits[y * width + x])
                        lines[y * width + x] = Math.Max(lines[y * width + x], edge.DistanceToLine(pointX, pointY));
                }
            }
        }

        // The pixels that an edge influences.
        (int Left, int Right, int Top, int Bottom) Around(in Edge edge)
        {
            Vector2 min = (Vector2.Min(edge.A, edge.B) - new Vector2(reach) - corner) * texelsPerEm;
            Vector2 max = (Vector2.Max(edge.A, edge.B) + new Vector2(reach) - corner) * texelsPerEm;
            return (Math.Max(0, (int)min.X), Math.Min(width, (int)max.X + 1),
                Math.Max(0, (int)(height - max.Y)), Math.Min(height, (int)MathF.Ceiling(height - min.Y)));
        }
    }

    /// <summary>For each pixel, how often the outline goes round it; 0 for outside.</summary>
    private static int[] Turns(List<Edge> edges, Vector2 corner, int width, int height, float texelsPerEm)
    {
        var turns = new int[width * height];
        for (int y = 0; y < height; y++)
        {
            float pointY = corner.Y + (height - y - 0.5f) / texelsPerEm;
            foreach (Edge edge in edges)
            {
                int turn = edge.TurnAt(pointY, out float crossing);
                for (int x = 0; turn != 0 && x < width && corner.X + (x + 0.5f) / texelsPerEm < crossing; x++)
                    turns[y * width + x] += turn;
            }
        }
        return turns;
    }

    private static List<Edge> Edges(List<Vector2[]> outline)
    {
        var edges = new List<Edge>();
        foreach (Vector2[] line in outline)
        {
            // Points at the same place are combined; the line stays closed.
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
    /// The outer edges of a letter. Fonts build letters from overlapping pieces, whose inner edges would be visible as thin
    /// lines, so these are removed.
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
            int turn = edge.TurnAt(point.Y, out float crossing);
            if (crossing > point.X)
                turns += turn;
        }
        return turns;
    }

    /// <summary>A straight piece of a letter's outline.</summary>
    private readonly struct Edge(Vector2 a, Vector2 b)
    {
        public readonly Vector2 A = a, B = b;
        private readonly Vector2 _way = b - a;
        private readonly float _length = (b - a).Length(), _perSquare = 1 / (b - a).LengthSquared();

        public Vector2 Normal => new Vector2(-_way.Y, _way.X) / _length;

        public Vector2 At(float t) => A + _way * t;

        public float SquareTo(float x, float y)
        {
            float fromX = x - A.X, fromY = y - A.Y, t = (fromX * _way.X + fromY * _way.Y) * _perSquare;
            t = t < 0 ? 0 : t > 1 ? 1 : t;
            fromX -= _way.X * t;
            fromY -= _way.Y * t;
            return fromX * fromX + fromY * fromY;
        }

        public float DistanceToLine(float x, float y) => Math.Abs((y - A.Y) * _way.X - (x - A.X) * _way.Y) / _length;

        /// <summary>Whether the edge crosses a height upwards (1), downwards (−1) or not at all (0), and where.</summary>
        public int TurnAt(float y, out float x)
        {
            x = 0;
            if (A.Y <= y == B.Y <= y)
                return 0;
            x = A.X + (y - A.Y) / _way.Y * _way.X;
            return _way.Y > 0 ? 1 : -1;
        }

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
