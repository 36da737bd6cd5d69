using System.Numerics;

namespace Game.Client.Round;

/// <summary>Fixed numbers of the ride. Lengths are metres, durations seconds, and places on a sector shares of its path.</summary>
public static class Constants
{
    /// <summary>Where the first sector begins. The kart waits at the world's origin, so that stays empty.</summary>
    public static readonly Vector3 LevelStartPosition = new(100, 0, 100);

    public const int MaxSectorsInScene = 3;

    /// <summary>The part of the sector's path by which the kart is put further ahead each time it is put onto the road.</summary>
    public const float SectorRewindTime = 0.03f;

    /// <summary>Seconds between two updates of a sector's enemies: in the sector that the kart is in, and in the others.</summary>
    public const float SimulationRateInSector = 0;
    public const float SimulationRateOutSector = 1;

    public const int RoadBoundGeneratorPrecision = 10;
    public const float RoadBoundEnemyOffset = 2;

    public const float VehicleDropdownDistance = 1;
    public const float InputSteeringVelocityFactor = 0.3f;

    /// <summary>Metres that a flying weapon may move in one step; on a longer way it could miss what lies between.</summary>
    public const int CollisionCastMaxDistance = 3;

    public const int MaxEnemySpawnInFrame = 3;

    /// <summary>Enemies whose height has changed by this much are put back onto the road's surface.</summary>
    public const float EnemyRoadMagnetiseThreshold = 0.3f;

    /// <summary>Metres in which enemies are removed around the kart when it is put onto the road, and when it has won.</summary>
    public const float HeroSpawnEnemySaveRadius = 20;
    public const float HeroSpawnEnemyVehicleSaveRadius = 40;
    public const float HeroVictoryEnemySaveRadius = 999;

    /// <summary>The largest share of a hit that armour can take away.</summary>
    public const float DamageSoftLockFactor = 0.5f;
}
