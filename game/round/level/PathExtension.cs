using System.Numerics;
using Core.Util;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>The direction of a road, without its tilt to the side.</summary>
public static class PathExtension
{
    /// <summary>The path's direction at a time, without its sideways tilt.</summary>
    public static Quaternion GetRoadRotation(this VertexPath path, float time) => DisableTiltingSide(path.RotationAt(time));

    public static Quaternion DisableTiltingSide(Quaternion quaternion) => quaternion.XYO();
}
