using System.Numerics;
using Engine;

namespace Core.Util;

public static class VectorExtensions
{
    /// <summary>The same place at height 0.</summary>
    public static Vector3 ToXOZ(this Vector3 v) => v with { Y = 0 };
}

public static class QuaternionExtensions
{
    /// <summary>The same rotation without roll.</summary>
    public static Quaternion XYO(this Quaternion rotation)
    {
        Vector3 euler = rotation.ToEuler();
        return Maths.Euler(euler.X, euler.Y, 0);
    }
}
