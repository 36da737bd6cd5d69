using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A danger that comes into being during the ride and lies there until its sector is taken back.</summary>
public abstract class ObstacleSpecialBehaviour : Component
{
    public ObstacleSpecialId ObstacleId { get; private set; }

    [FromContext] protected readonly AudioModule AudioModule = null!;
    [FromContext] protected readonly LevelModule LevelModule = null!;
    [FromContext] protected readonly EffectModule EffectModule = null!;
    [FromContext] protected readonly InputModule InputModule = null!;

    /// <summary>Once, when it is made.</summary>
    public void Setup(IClientContext context, ObstacleSpecialId obstacleId)
    {
        context.Fill(this);
        ObstacleId = obstacleId;
    }

    public void Place(Vector3 position, Quaternion rotation) => Transform.SetPose(position, rotation);

    /// <summary>Its sector gives it back.</summary>
    public virtual void Release()
    {
    }
}
