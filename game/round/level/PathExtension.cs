using System.Numerics;
using Core.Util;
using Engine;

namespace Game.Client.Round.Level;

public static class PathExtension
{
    /// <summary>The path's rotation without its roll.</summary>
    public static Quaternion GetRoadRotation(this VertexPath path, float time) => DisableTiltingSide(path.RotationAt(time));

    public static Quaternion DisableTiltingSide(Quaternion quaternion) => quaternion.XYO();
}
