using System.Numerics;

namespace Game.Client.Round.Level;

/// <summary>The kart as its sector's road sees it.</summary>
public struct SectorPlayerData
{
    public int Index;
    public bool IsInSector;

    /// <summary>Metres looked ahead; more the faster the kart is.</summary>
    public float FutureDistance;

    public float Width;

    /// <summary>0 at the sector's entry, 1 at its exit.</summary>
    public float SectorTime;

    public float SectorDistance;

    /// <summary>Horizontal metres off the middle line, and the side: +1 right, -1 left, 0 very close to the line.</summary>
    public float Offset;
    public int OffsetSide;

    /// <summary>On the road, a hundredth of the path ahead of the kart.</summary>
    public Vector3 Position;
    public Vector3 PositionFuture;
    public Quaternion Rotation;
    public Quaternion RotationFuture;
}
