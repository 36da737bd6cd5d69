using System.Numerics;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>
/// Describes places on the road by metres ahead of the kart and metres right of the road's middle. Something at a constant place
/// of this kind moves along with the kart, through bends and from sector to sector.
/// </summary>
public sealed class RoadAhead(LevelModule level)
{
    /// <summary>Metres from the road's middle to its drivable edge.</summary>
    public float HalfWidth => level.CurrentSector is { } sector ? sector.RoadMoveWidth / 2 : 0;

    /// <summary>Metres from the road's middle to the kart; positive to the right.</summary>
    public float KartSide => level.PlayerData.Offset * level.PlayerData.OffsetSide;

    /// <summary>Metres from the road's middle to a lane.</summary>
    /// <param name="line">0 is the left lane; 1.5 lies between the second and the third.</param>
    public float SideOf(float line) => level.CurrentSector is { } sector ? sector.LineWidth * (line - (sector.Lines - 1) / 2f) : 0;

    /// <summary>
    /// A position and direction on the road's path, which can lie slightly above or below the surface. Also works a little behind
    /// the kart.
    /// </summary>
    public (Vector3 Position, Quaternion Rotation) At(float ahead, float side)
    {
        if (level.CurrentSector?.Player is not { } player)
            return (Vector3.Zero, Quaternion.Identity);
        float distance = level.PlayerData.SectorDistance + ahead, time = player.GetCombinedTime(Math.Max(0, distance));
        Quaternion rotation = player.GetCombinedRotation(time);
        Vector3 local = new(side, 0, Math.Min(0, distance));
        return (player.GetCombinedPosition(time) + rotation.Rotate(local), rotation);
    }

    /// <summary>A position on the road's surface.</summary>
    public Vector3 OnSurface(float ahead, float side) => SectorRoadTool.GetRoadRaycastWithFix(At(ahead, side).Position, level);
}
