using Engine;

namespace Game.Client.Round;

/// <summary>The physics layers of the ride, and useful groups of them.</summary>
public static class LayersConfig
{
    public static int DamageableLayerMask => Physics.Mask(EnemyCommon.Id);

    public static int DamageableAndRoadLayerMask => Physics.Mask(EnemyCommon.Id, ObstacleDestroyable.Id, Road.Id);

    /// <summary>Sets once for the whole program which layers collide. Queries can find objects regardless of this.</summary>
    public static void Provide()
    {
        const int scenery = 0;
        foreach (int ground in (int[])[Road.Id, Ramp.Id])
        {
            Physics.SetSolid(Vehicle.Id, ground);
            Physics.SetSolid(EnemyCommon.Id, ground);
            Physics.SetSolid(EnemySpecial.Id, ground);
            // Enemy vehicles are on this layer too.
            Physics.SetSolid(ObstacleDestroyable.Id, ground);
        }
        // Enemies on foot walk around walls and trucks, not through them.
        Physics.SetSolid(EnemyCommon.Id, Obstacle.Id);
        Physics.SetSolid(EnemyCommon.Id, ObstacleDestroyable.Id);
        Physics.SetSolid(Vehicle.Id, Obstacle.Id);
        Physics.SetSolid(EnemyCommon.Id, EnemyCommon.Id);
        Physics.SetSolid(EnemyCommon.Id, EnemySpecial.Id);
        Physics.SetSolid(EnemySpecial.Id, EnemySpecial.Id);
        Physics.SetSolid(scenery, Road.Id);
        Physics.SetSolid(scenery, Vehicle.Id);
        Physics.SetSolid(Push.Id, EnemyCommon.Id);
    }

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

    /// <summary>Enemies that weapons hit and that the kart can run into.</summary>
    public static class EnemyCommon
    {
        public static readonly int Id = Physics.Layer("EnemyCommon");
    }

    /// <summary>Auras and blasts that push enemies. No query looks for this layer.</summary>
    public static class Push
    {
        public static readonly int Id = Physics.Layer("Push");
    }

    /// <summary>Enemies that bullets and blasts hit, but that weapons don't aim at.</summary>
    public static class EnemySpecial
    {
        public static readonly int Id = Physics.Layer("EnemySpecial");
    }
}
