using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Presets;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;

namespace Game.Client.Round.Enemy;

/// <summary>Every enemy of the ride: makes them, uses them again, and counts who dies. Where they stand is up to the sectors.</summary>
public sealed class EnemyModule : IClientContextModule
{
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly TargetModule _targetModule = null!;

    private readonly Dictionary<string, Queue<EnemyBehaviour>> _pools = [];
    private readonly List<EnemyBehaviour> _enemies = [];
    private RoundContext _context = null!;

    /// <summary>Target, the damage it took, the damage of the hit, and its full health.</summary>
    public event Action<ITarget, int, int, int>? OnTargetDamage;

    /// <summary>Nobody may release an enemy in here.</summary>
    public event Action<EnemyBehaviour>? OnTargetDead;

    /// <summary>On the road now, alive or dead.</summary>
    public IReadOnlyList<EnemyBehaviour> Enemies => _enemies;

    /// <summary>Killed by the player.</summary>
    public int ScoreKills { get; private set; }

    public void Setup(IClientContext context) => _context = (RoundContext)context;

    /// <summary>Reads the models of all who will come: the first of a kind must not cost a frame of the ride.</summary>
    public Task Load()
    {
        PresetsConfigStorage presets = _context.GetPresetsConfigStorage();
        return ModelLibrary.Prepare(_context.Config.Sectors.SelectMany(sector => sector.EnemyPresets ?? []).Distinct()
            .SelectMany(preset => presets.GetEnemyConfig(preset).Skins).Distinct().Select(EnemyTemplates.GetModelName));
    }

    /// <summary>Nothing when there is no such enemy.</summary>
    public EnemyBehaviour? Spawn(Vector3 position, SectorBehaviour sector, PresetEnemyConfig? config)
    {
        if (config == null || Create(config, position) is not { } enemy)
            return null;
        enemy.Setup(_context, sector, config, position);
        enemy.Place(position, _heroModule.KartTransform);
        if (enemy is ITarget target)
            _targetModule.RegisterTarget(target);
        _enemies.Add(enemy);
        return enemy;
    }

    public void Release(EnemyBehaviour? enemy)
    {
        if (!enemy.Exists())
            return;
        enemy.Release();
        _enemies.Remove(enemy);
        enemy.Object.IsActive = false;
        if (enemy is ITarget target)
            _targetModule.DeregisteredTarget(target);
        _pools[enemy.PresetId].Enqueue(enemy);
    }

    public void IncrementKillScore() => ScoreKills++;

    public void OnEnemyDied(EnemyBehaviour enemy)
    {
        if (enemy is ITarget target)
            _targetModule.DeregisteredTarget(target);
        OnTargetDead?.Invoke(enemy);
    }

    public void OnEnemyDamaged(ITarget target, int clampedDamage, int realDamage, int maxHealth) =>
        OnTargetDamage?.Invoke(target, clampedDamage, realDamage, maxHealth);

    public void KillAllAround(Vector3 position, bool isHero, bool isAnimated, float radius) =>
        KillAllAround<EnemyBehaviour>(position, isHero, isAnimated, radius);

    public void KillAllVehiclesAround(Vector3 position, bool isHero, bool isAnimated, float radius) =>
        KillAllAround<EnemyVehicleBehaviour>(position, isHero, isAnimated, radius);

    private void KillAllAround<T>(Vector3 position, bool isHero, bool isAnimated, float radius) where T : EnemyBehaviour
    {
        // By index: whoever hears of a death may look through the list himself.
        for (int i = 0; i < _enemies.Count; i++)
        {
            if (_enemies[i] is T { IsDead: false } enemy && Vector3.Distance(enemy.Position, position) <= radius)
                enemy.Kill(AbilityId.Undefined, isHero, isAnimated);
        }
    }

    private EnemyBehaviour? Create(PresetEnemyConfig config, Vector3 position)
    {
        if (!_pools.TryGetValue(config.PresetId, out Queue<EnemyBehaviour>? pool))
            _pools.Add(config.PresetId, pool = new Queue<EnemyBehaviour>());
        if (pool.TryDequeue(out EnemyBehaviour? enemy))
        {
            enemy.Transform.Position = position;
            enemy.Object.IsActive = true;
            return enemy;
        }
        if (RoundTemplatesRegistry.Instance.GetEnemy(config.EnemyType, config.Skins) is not { } template)
            return null;
        enemy = Template.Make(() => template.Make(null)).Get<EnemyBehaviour>()!;
        enemy.SetupType(config.EnemyType);
        return enemy;
    }
}
