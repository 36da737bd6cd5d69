using System.Numerics;

namespace Game.Client.Round;

/// <summary>The road around the kart, as the camera and the sun need it.</summary>
public struct CameraInputData
{
    public float RoadWidth;
    public Vector3 PlayerPosition;

    /// <summary>The middle of the road beside the kart.</summary>
    public Vector3 Position;
    public Quaternion Rotation;

    /// <summary>Two points further along the road, and the directions to them.</summary>
    public Vector3 FutureCurvePositionMin;
    public Vector3 FutureCurvePositionMax;
    public Vector3 FutureCurveDirectionMin;
    public Vector3 FutureCurveDirectionMax;

    /// <summary>Degrees from the road's present direction to the further point; positive in a bend to the right.</summary>
    public float FutureAngle;

    public float Offset2d;
    public int OffsetSide;
}
