using System.Numerics;
using Core.Client.Context;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A danger that appears during the ride, such as a puddle, and stays until its sector is removed.</summary>
public abstract class ObstacleSpecialBehaviour : Component
{
    public ObstacleSpecialId ObstacleId { get; private set; }

    [FromContext] protected readonly AudioModule AudioModule = null!;
    [FromContext] protected readonly LevelModule LevelModule = null!;
    [FromContext] protected readonly EffectModule EffectModule = null!;
    [FromContext] protected readonly InputModule InputModule = null!;

    /// <summary>Called once, when the object is created.</summary>
    public void Setup(IClientContext context, ObstacleSpecialId obstacleId)
    {
        context.Fill(this);
        ObstacleId = obstacleId;
    }

    public void Place(Vector3 position, Quaternion rotation) => Transform.SetPose(position, rotation);

    /// <summary>Called when its sector gives it back.</summary>
    public virtual void Release()
    {
    }
}
