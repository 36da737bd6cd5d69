using System.Numerics;

namespace Game.Client.Round;

/// <summary>The player's steering in this frame, and the road around the kart.</summary>
public struct KartMovementInput
{
    /// <summary>Whether something is pushing the kart aside.</summary>
    public bool IsStrafing;

    /// <summary>The throttle: 1 to accelerate, 0 to roll.</summary>
    public float Acceleration;

    /// <summary>Where the player wants the kart: a point beside the kart, across the road.</summary>
    public Vector3 TargetPosition;

    /// <summary>The way from the road's middle to the wanted place, at a point further ahead. It changes with limited speed.</summary>
    public Vector3 SmoothedOffsetFuture;

    public Vector3 TargetAbsolutePositionFuture;

    /// <summary>The point further ahead that the kart steers at.</summary>
    public Vector3 TargetSmoothedPositionFuture;

    public Vector3 SectorPositionFuture;
    public Vector3 SectorPosition;
    public Vector3 SectorDirection;
    public Vector3 SectorDirectionFuture;

    /// <summary>Metres from the road's middle to the kart; positive to the right.</summary>
    public float PlayerOffset;
    public float TargetOffset;
}
