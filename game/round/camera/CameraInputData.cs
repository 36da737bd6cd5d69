using System.Numerics;

namespace Game.Client.Round;

/// <summary>The road around the kart, as camera and light need it.</summary>
public struct CameraInputData
{
    public float RoadWidth;
    public Vector3 PlayerPosition;

    /// <summary>The road's middle beside the kart.</summary>
    public Vector3 Position;
    public Quaternion Rotation;

    /// <summary>Two places further along the road, and the ways there.</summary>
    public Vector3 FutureCurvePositionMin;
    public Vector3 FutureCurvePositionMax;
    public Vector3 FutureCurveDirectionMin;
    public Vector3 FutureCurveDirectionMax;

    /// <summary>Degrees to the far place; positive when the road bends to the right.</summary>
    public float FutureAngle;

    public float Offset2d;
    public int OffsetSide;
}
