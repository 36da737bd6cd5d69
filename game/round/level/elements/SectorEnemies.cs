using Core.Client.Context;
using Game.Client.Presets;

namespace Game.Client.Round.Level;

/// <summary>The enemies of a sector. None come yet.</summary>
public sealed class SectorEnemies : SectorElement
{
    private SectorBehaviour _behaviour = null!;

    public override void Setup(IClientContext context, SectorBehaviour behaviour) => _behaviour = behaviour;

    public override Task Enable(bool isLoading) => Task.CompletedTask;

    public override Task Disable() => Task.CompletedTask;

    public override void Simulate(float dt)
    {
    }

    public Task Spawn(bool isLoading) => ProcessSpawn(_behaviour.EnemiesConfig, isLoading);

    public Task ProcessSpawn(IReadOnlyDictionary<PresetEnemyConfig, int> enemiesConfig, bool isLoading) => Task.CompletedTask;

    public void Despawn()
    {
    }

    public bool IsLineFree(int line, float time, SectorBehaviour next) => true;

    public List<int> GetFreeLines(float time, SectorBehaviour next) => [.. Enumerable.Range(0, _behaviour.Lines)];
}
