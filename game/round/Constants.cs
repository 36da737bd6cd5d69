using System.Numerics;

namespace Game.Client.Round;

/// <summary>Fixed numbers of the ride, in metres, seconds and shares of a sector's path.</summary>
public static class Constants
{
    /// <summary>Where the first sector begins. The kart waits at the world's origin, which stays empty.</summary>
    public static readonly Vector3 LevelStartPosition = new(100, 0, 100);

    public const int MaxSectorsInScene = 3;

    /// <summary>So much further the kart is put onto the road each time.</summary>
    public const float SectorRewindTime = 0.03f;

    /// <summary>Seconds between two simulations of what a sector holds.</summary>
    public const float SimulationRateInSector = 0;
    public const float SimulationRateOutSector = 1;

    public const int RoadBoundGeneratorPrecision = 10;
    public const float RoadBoundEnemyOffset = 2;

    public const float VehicleDropdownDistance = 1;
    public const float InputSteeringVelocityFactor = 0.3f;

    /// <summary>The longest sweep of a flying weapon in one step.</summary>
    public const int CollisionCastMaxDistance = 3;

    public const int MaxEnemySpawnInFrame = 3;

    /// <summary>An enemy so far off the road's height is put back onto it.</summary>
    public const float EnemyRoadMagnetiseThreshold = 0.3f;

    /// <summary>What is cleared around the kart when it is put onto the road, and when it has won.</summary>
    public const float HeroSpawnEnemySaveRadius = 20;
    public const float HeroSpawnEnemyVehicleSaveRadius = 40;
    public const float HeroVictoryEnemySaveRadius = 999;

    /// <summary>Armour never takes more than this share of a hit.</summary>
    public const float DamageSoftLockFactor = 0.5f;
}
