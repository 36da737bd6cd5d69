using Core.Client.Context;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>The bosses of the round. None comes yet, so the road of a boss is driven through once.</summary>
public sealed class BossModule : IClientContextModule
{
    /// <summary>The level's own boss, once it is there.</summary>
    public BossBehaviour? Boss { get; set; }

    /// <summary>While it lives, its road repeats.</summary>
    public bool IsBossAlive => Boss is { IsAlive: true };

    public void Setup(IClientContext context)
    {
    }

    public Task Load() => Task.CompletedTask;

    public Task Unload() => Task.CompletedTask;

    public void KillBoss()
    {
    }

    public void OnBossSectorCreated(SectorBehaviour sector)
    {
    }

    public void OnMiniBossSectorCreated(SectorBehaviour sector)
    {
    }

    public void OnNormalSectorCreated(SectorBehaviour sector)
    {
    }
}
