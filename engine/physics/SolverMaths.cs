using System.Numerics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>Converts between our vectors and those of the physics library, which have the same layout.</summary>
internal static class SolverMaths
{
    public static JVector ToSolver(this Vector3 v) => JVector.UnsafeFrom(v);

    public static JQuaternion ToSolver(this Quaternion q) => JQuaternion.UnsafeFrom(q);

    public static Vector3 FromSolver(this JVector v) => v.UnsafeAs<Vector3>();

    public static Quaternion FromSolver(this JQuaternion q) => q.UnsafeAs<Quaternion>();
}
