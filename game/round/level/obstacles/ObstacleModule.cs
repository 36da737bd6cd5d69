using System.Numerics;
using Core.Client.Context;

namespace Game.Client.Round.Level;

/// <summary>The obstacles on the road. None stand there yet.</summary>
public sealed class ObstacleModule : IClientContextModule
{
    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    public void KillAllObstaclesAround(Vector3 position, float radius)
    {
    }
}
