using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>Calculates where things thrown by a boss land: always on the road, and never below the boss itself.</summary>
public static class BossPhaseDropTools
{
    /// <summary>Metres beside the boss where nothing lands.</summary>
    private const float BossWidth = 5;

    /// <summary>A throw by more than this many degrees counts as one to the side.</summary>
    private const float AngleToleration = 70;

    /// <returns>The place in the boss's own space: x to the right, z forward.</returns>
    public static Vector3 GetLocalDrop(IClientContext context, BossBehaviour boss, BossAbilityConfig config)
    {
        LevelModule level = context.Get<LevelModule>()!;
        SectorBehaviour sector = level.CurrentSector ?? boss.StartSector;
        float range = Chance.Range(config.DistanceMin, config.DistanceMax);
        float angle = ClampAngle(config.AimAngle + Chance.Range(-config.Spread / 2, config.Spread / 2));
        float? heroLine = config.IsAimHero ? level.GetPlayerCurrentLine() : null;
        return Place(sector.LineWidth, sector.Lines, boss.Phase.RoadLine, range, angle, config.IsOnLine, heroLine);
    }

    /// <param name="aim">The lane to hit, regardless of the angle; null to go by the angle.</param>
    public static Vector3 Place(float lineWidth, int lines, float bossLine, float range, float angle, bool isOnLine, float? aim)
    {
        float last = lines - 1, left = lineWidth * bossLine, right = lineWidth * last - left;
        float across = -range * MathF.Sin(angle * Maths.DegToRad), back = -range * MathF.Cos(angle * Maths.DegToRad);
        float room = angle >= 0 ? left : right;
        float side = (angle > 0 ? -1 : 1) * Math.Min(room, room * Math.Abs(across));
        bool isSideways = Math.Abs(angle) > AngleToleration;
        if (isSideways && Math.Abs(side) < BossWidth)
        {
            float missing = BossWidth - Math.Abs(side);
            if (room > missing + BossWidth)
                side += (angle > 0 ? -1 : 1) * missing;
            else
                side += (left > right ? -1 : 1) * (missing + BossWidth);
        }
        if (aim is { } line)
            side = lineWidth * (isOnLine ? MathF.Round(Math.Max(0, line)) : Math.Max(0, line)) - left;
        if (isOnLine)
        {
            float target = Math.Clamp(MathF.Round(Math.Abs(side + left) / lineWidth), 0, last);
            if (isSideways && last > 0 && target == MathF.Round(bossLine))
                target += last - target > target ? 1 : -1;
            side = lineWidth * target - left;
        }
        return new Vector3(side, 0, back);
    }

    /// <summary>Brings an angle into the range from -180 to 180 degrees.</summary>
    public static float ClampAngle(float angle)
    {
        if (angle > 180)
            angle = Math.Abs(180 - angle) - 180;
        return angle < -180 ? 180 - Math.Abs(-180 - angle) : angle;
    }
}
