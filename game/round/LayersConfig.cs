using Engine;

namespace Game.Client.Round;

/// <summary>The physics layers of the ride, and what belongs together.</summary>
public static class LayersConfig
{
    public static int DamageableLayerMask => Physics.Mask(EnemyCommon.Id);

    public static int DamageableAndRoadLayerMask => Physics.Mask(EnemyCommon.Id, ObstacleDestroyable.Id, Road.Id);

    public static bool IsVehicle(SceneObject thing) => thing.Layer == Vehicle.Id;

    public static bool IsCollectable(SceneObject thing) => thing.Layer == Collectable.Id;

    public static bool IsRoad(int layer) => layer == Road.Id;

    public static bool IsEnemy(int layer) => layer == EnemyCommon.Id || layer == EnemySpecial.Id;

    public static bool IsObstacle(int layer) => layer == Obstacle.Id || layer == ObstacleDestroyable.Id;

    public static class Collectable
    {
        public static readonly int Id = Physics.Layer("Collectable");
    }

    public static class ObstacleDestroyable
    {
        public static readonly int Id = Physics.Layer("ObstacleDestroyable");
    }

    public static class Obstacle
    {
        public static readonly int Id = Physics.Layer("Obstacle");
    }

    public static class Vehicle
    {
        public static readonly int Id = Physics.Layer("Vehicle");
    }

    public static class Road
    {
        public static readonly int Id = Physics.Layer("Road");
    }

    public static class Ramp
    {
        public static readonly int Id = Physics.Layer("Ramp");
    }

    /// <summary>What weapons hit and the kart touches.</summary>
    public static class EnemyCommon
    {
        public static readonly int Id = Physics.Layer("EnemyCommon");
    }

    /// <summary>Hit by bullets and blasts, but not aimed at.</summary>
    public static class EnemySpecial
    {
        public static readonly int Id = Physics.Layer("EnemySpecial");
    }
}
