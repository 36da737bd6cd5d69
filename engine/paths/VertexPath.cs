using System.Numerics;

namespace Engine;

/// <summary>
/// A smooth curve through given points, divided into pieces of equal length. A "time" is a place on it, from 0 at the start to 1
/// at the end. All results are positions in the world and follow the path's transform.
/// </summary>
public sealed class VertexPath
{
    /// <summary>The number of steps per piece in which the curve's length is measured.</summary>
    private const int StepsPerPiece = 16;

    private readonly Transform? _transform;
    private readonly Vector3[] _points;
    private readonly Vector3[] _tangents;

    /// <param name="controlPoints">At least two points in the transform's space. Neighbours must differ.</param>
    /// <param name="spacing">The approximate distance between two vertices in metres.</param>
    public VertexPath(ReadOnlySpan<Vector3> controlPoints, Transform? transform = null, float spacing = 1)
    {
        if (controlPoints.Length < 2)
            throw new ArgumentException("a path needs at least two points", nameof(controlPoints));
        _transform = transform;

        var fine = new Vector3[(controlPoints.Length - 1) * StepsPerPiece + 1];
        var distances = new float[fine.Length];
        for (int i = 0; i < fine.Length; i++)
        {
            fine[i] = OnCurve(controlPoints, i / (float)StepsPerPiece);
            if (i > 0)
                distances[i] = distances[i - 1] + Vector3.Distance(fine[i - 1], fine[i]);
        }

        int count = Math.Max(2, (int)MathF.Round(distances[^1] / spacing) + 1);
        _points = new Vector3[count];
        _tangents = new Vector3[count];
        for (int i = 0, at = 0; i < count; i++)
        {
            float distance = distances[^1] * i / (count - 1);
            while (at < fine.Length - 2 && distances[at + 1] < distance)
                at++;
            float share = Maths.InverseLerp(distances[at], distances[at + 1], distance);
            _points[i] = OnCurve(controlPoints, (at + share) / StepsPerPiece);
        }
        for (int i = 0; i < count; i++)
            _tangents[i] = (_points[Math.Min(i + 1, count - 1)] - _points[Math.Max(i - 1, 0)]).Normalized();
        for (int i = 1; i < count; i++)
            Length += Vector3.Distance(_points[i - 1], _points[i]);
    }

    /// <summary>The length in metres.</summary>
    public float Length { get; }

    /// <summary>The number of vertices.</summary>
    public int Count => _points.Length;

    public Vector3 GetPoint(int vertex) => ToWorld(_points[vertex]);

    /// <summary>The direction of the path at a vertex, with length 1.</summary>
    public Vector3 GetTangent(int vertex) => DirectionToWorld(_tangents[vertex]);

    public float GetTime(int vertex) => vertex / (float)(Count - 1);

    public Vector3 PointAt(float time)
    {
        int at = Find(time, out float share);
        return ToWorld(Vector3.Lerp(_points[at], _points[at + 1], share));
    }

    public Vector3 DirectionAt(float time)
    {
        int at = Find(time, out float share);
        return DirectionToWorld(Vector3.Lerp(_tangents[at], _tangents[at + 1], share).Normalized());
    }

    /// <summary>The rotation that looks along the path, without a sideways tilt.</summary>
    public Quaternion RotationAt(float time) => Maths.LookRotation(DirectionAt(time));

    public Vector3 ClosestPoint(Vector3 position)
    {
        Closest(position, out Vector3 point);
        return ToWorld(point);
    }

    public float ClosestTime(Vector3 position) => Closest(position, out _);

    private float Closest(Vector3 position, out Vector3 point)
    {
        if (_transform != null)
            position = _transform.InverseTransformPoint(position);
        float best = float.MaxValue, time = 0;
        point = _points[0];
        for (int i = 0; i < _points.Length - 1; i++)
        {
            Vector3 from = _points[i], piece = _points[i + 1] - from;
            float share = Maths.Clamp01(Vector3.Dot(position - from, piece) / piece.LengthSquared());
            Vector3 near = from + piece * share;
            float gap = (position - near).LengthSquared();
            if (gap >= best)
                continue;
            best = gap;
            point = near;
            time = (i + share) / (_points.Length - 1);
        }
        return time;
    }

    private int Find(float time, out float share)
    {
        float at = Maths.Clamp01(time) * (Count - 1);
        int index = Math.Min((int)at, Count - 2);
        share = at - index;
        return index;
    }

    private Vector3 ToWorld(Vector3 point) => _transform?.TransformPoint(point) ?? point;

    private Vector3 DirectionToWorld(Vector3 direction) => _transform?.TransformDirection(direction) ?? direction;

    /// <summary>A point of the curve, which goes through every control point and continues straight at its ends.</summary>
    private static Vector3 OnCurve(ReadOnlySpan<Vector3> control, float at)
    {
        int i = Math.Min((int)at, control.Length - 2);
        float t = at - i;
        Vector3 b = control[i], c = control[i + 1];
        Vector3 a = i > 0 ? control[i - 1] : b * 2 - c, d = i + 2 < control.Length ? control[i + 2] : c * 2 - b;

        // Takes the distances between the points into account, so that uneven ones don't lead to loops.
        float ab = Vector3.Distance(a, b), bc = Vector3.Distance(b, c), cd = Vector3.Distance(c, d);
        Vector3 slopeB = ((b - a) / ab * bc + (c - b) / bc * ab) / (ab + bc) * bc;
        Vector3 slopeC = ((c - b) / bc * cd + (d - c) / cd * bc) / (bc + cd) * bc;
        float t2 = t * t, t3 = t2 * t;
        return b * (2 * t3 - 3 * t2 + 1) + slopeB * (t3 - 2 * t2 + t) + c * (3 * t2 - 2 * t3) + slopeC * (t3 - t2);
    }
}
