using System.Numerics;

namespace Game.Client.Round;

/// <summary>What the driver wants in this frame, and the road around.</summary>
public struct KartMovementInput
{
    /// <summary>Something pushes the kart aside.</summary>
    public bool IsStrafing;

    /// <summary>The throttle: 1, or 0 to coast.</summary>
    public float Acceleration;

    /// <summary>Where on the road's breadth the kart shall be.</summary>
    public Vector3 TargetPosition;

    /// <summary>The sideways way from the middle line to there, further ahead, at a limited speed.</summary>
    public Vector3 SmoothedOffsetFuture;

    public Vector3 TargetAbsolutePositionFuture;

    /// <summary>The point the kart steers at.</summary>
    public Vector3 TargetSmoothedPositionFuture;

    public Vector3 SectorPositionFuture;
    public Vector3 SectorPosition;
    public Vector3 SectorDirection;
    public Vector3 SectorDirectionFuture;

    /// <summary>Metres off the middle line, right is positive.</summary>
    public float PlayerOffset;
    public float TargetOffset;
}
