using System.Numerics;

namespace Game.Client.Round.Level;

/// <summary>Where the kart is on its sector's road.</summary>
public struct SectorPlayerData
{
    public int Index;
    public bool IsInSector;

    /// <summary>Metres to the point ahead that the "future" fields describe; the faster the kart, the further.</summary>
    public float FutureDistance;

    public float Width;

    /// <summary>The kart's place along the road: 0 at the sector's beginning, 1 at its end.</summary>
    public float SectorTime;

    public float SectorDistance;

    /// <summary>
    /// Metres from the road's middle line to the kart, and the side it is on: +1 right, -1 left, 0 very close to the line.
    /// </summary>
    public float Offset;
    public int OffsetSide;

    /// <summary>On the road's middle, a hundredth of the path ahead of the kart.</summary>
    public Vector3 Position;
    public Vector3 PositionFuture;
    public Quaternion Rotation;
    public Quaternion RotationFuture;
}
