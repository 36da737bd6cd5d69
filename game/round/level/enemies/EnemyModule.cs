using System.Numerics;
using Core.Client.Context;

namespace Game.Client.Round.Enemy;

/// <summary>The enemies of the ride. None come yet.</summary>
public sealed class EnemyModule : IClientContextModule
{
    /// <summary>Killed by the player.</summary>
    public int ScoreKills => 0;

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    public void KillAllAround(Vector3 position, bool isHero, bool isAnimated, float radius)
    {
    }

    public void KillAllVehiclesAround(Vector3 position, bool isHero, bool isAnimated, float radius)
    {
    }
}
