using System.Numerics;

namespace Engine;

/// <summary>
/// A smooth curve through control points, cut into short straight pieces. Times run from 0 to 1 by length; times outside stop
/// at the ends. All answers are in the world, through the present place of the path's transform.
/// </summary>
public sealed class VertexPath
{
    /// <param name="controlPoints">In the transform's space.</param>
    /// <param name="spacing">Metres between two vertices, about.</param>
    public VertexPath(ReadOnlySpan<Vector3> controlPoints, Transform? transform = null, float spacing = 1) => throw new NotImplementedException();

    /// <summary>Metres.</summary>
    public float Length { get; }

    public int Count { get; }

    public Vector3 GetPoint(int vertex) => throw new NotImplementedException();

    /// <summary>Unit vector along the path.</summary>
    public Vector3 GetTangent(int vertex) => throw new NotImplementedException();

    /// <summary>Unit vector to the right, horizontal.</summary>
    public Vector3 GetNormal(int vertex) => throw new NotImplementedException();

    public float GetTime(int vertex) => throw new NotImplementedException();

    public Vector3 PointAt(float time) => throw new NotImplementedException();

    public Vector3 DirectionAt(float time) => throw new NotImplementedException();

    /// <summary>Looks along the path with the world's up, so it never rolls.</summary>
    public Quaternion RotationAt(float time) => throw new NotImplementedException();

    public Vector3 ClosestPoint(Vector3 position) => throw new NotImplementedException();

    public float ClosestTime(Vector3 position) => throw new NotImplementedException();
}
