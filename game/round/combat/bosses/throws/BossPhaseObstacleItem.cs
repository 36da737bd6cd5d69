using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>Carries an obstacle through the air. After landing it belongs to the sector where it lies.</summary>
public sealed class BossPhaseObstacleItem : BossPhaseDropItem
{
    [FromContext] private readonly ObstacleModule _obstacleModule = null!;
    private ObstacleGroupBehaviour? _obstacle;

    /// <summary>The masks from which the obstacle is chosen, written as in a sector's config.</summary>
    public string[] Masks { get; set; } = ["x", "X"];

    public void CreateObstacle(IClientContext context)
    {
        if (_obstacle.Exists())
        {
            foreach (ObstacleDestroyable part in _obstacle.DestroyableBehaviours)
                part.Kill(_obstacle.Transform.Position);
            _obstacle.Object.SetParent(null);
        }
        _obstacle = null;
        if (LevelModule.CurrentSector?.GetNextOrCurrent() is not { } sector
            || _obstacleModule.SpawnSingle(sector, Chance.Pick(Masks)) is not { } obstacle)
            return;
        _obstacle = obstacle;
        obstacle.Object.SetParent(Object);
        obstacle.Transform.SetLocalPose(Vector3.Zero, Quaternion.Identity);
        obstacle.Transform.LocalScale = Vector3.One;
        sector.Obstacles.RegisterCustom(obstacle);
    }

    /// <summary>Puts the obstacle onto the road and stops carrying it.</summary>
    public void Detach()
    {
        if (!_obstacle.Exists())
            return;
        Vector3 position = Transform.Position;
        _obstacle.Object.SetParent(null);
        _obstacle.Transform.SetPose(position, LevelModule.GetClosestCombinedRotation(position));
        _obstacle.Transform.LocalScale = Vector3.One;
        _obstacle.AnimateAppear();
        _obstacle = null;
    }
}
