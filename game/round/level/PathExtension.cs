using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

public static class PathExtension
{
    /// <summary>The path's rotation without its roll.</summary>
    public static Quaternion GetRoadRotation(this VertexPath path, float time) => DisableTiltingSide(path.RotationAt(time));

    public static Quaternion DisableTiltingSide(Quaternion quaternion)
    {
        Vector3 euler = quaternion.ToEuler();
        return Maths.Euler(euler.X, euler.Y, 0);
    }
}
