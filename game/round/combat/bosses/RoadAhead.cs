using System.Numerics;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>
/// Addresses the road by metres ahead of the kart and metres right of the road's middle. What keeps such a place travels with
/// the kart through bends and from one sector to the next.
/// </summary>
public sealed class RoadAhead(LevelModule level)
{
    /// <summary>Half of the drivable road.</summary>
    public float HalfWidth => level.CurrentSector is { } sector ? sector.RoadMoveWidth / 2 : 0;

    /// <summary>The kart's own place across.</summary>
    public float KartSide => level.PlayerData.Offset * level.PlayerData.OffsetSide;

    /// <param name="line">0 is the left lane; may lie between two.</param>
    public float SideOf(float line) => level.CurrentSector is { } sector ? sector.LineWidth * (line - (sector.Lines - 1) / 2f) : 0;

    /// <summary>On the road's path, so not quite on its surface. Also a little way behind the kart.</summary>
    public (Vector3 Position, Quaternion Rotation) At(float ahead, float side)
    {
        if (level.CurrentSector?.Player is not { } player)
            return (Vector3.Zero, Quaternion.Identity);
        float distance = level.PlayerData.SectorDistance + ahead, time = player.GetCombinedTime(Math.Max(0, distance));
        Quaternion rotation = player.GetCombinedRotation(time);
        Vector3 local = new(side, 0, Math.Min(0, distance));
        return (player.GetCombinedPosition(time) + rotation.Rotate(local), rotation);
    }

    /// <summary>The same on the surface.</summary>
    public Vector3 OnSurface(float ahead, float side) => SectorRoadTool.GetRoadRaycastWithFix(At(ahead, side).Position, level);
}
