using System.Numerics;
using Engine;

namespace Core.Util;

public static class QuaternionExtensions
{
    /// <summary>The same rotation without its sideways tilt.</summary>
    public static Quaternion XYO(this Quaternion rotation)
    {
        Vector3 euler = rotation.ToEuler();
        return Maths.Euler(euler.X, euler.Y, 0);
    }
}
