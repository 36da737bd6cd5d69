using System.Numerics;

namespace Core.Util;

public static class VectorExtensions
{
    /// <summary>The same position at height 0.</summary>
    public static Vector3 ToXOZ(this Vector3 v) => v with { Y = 0 };
}
