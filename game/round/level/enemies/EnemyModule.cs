using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Round.Level;
using Game.Client.Round.Weapon;

namespace Game.Client.Round.Enemy;

/// <summary>Creates, reuses and counts all enemies of the ride. Where they stand is decided by the sectors.</summary>
public sealed class EnemyModule : IClientContextModule
{
    /// <summary>When many die at once, they burst from the middle outwards at this many metres per second.</summary>
    private const float BlastSpeed = 90;

    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly TargetModule _targetModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;

    private readonly Dictionary<string, Queue<EnemyBehaviour>> _pools = [];
    private readonly List<EnemyBehaviour> _enemies = [];
    private RoundContext _context = null!;

    /// <summary>Something was hit. Passes the target, the health it lost, the damage of the hit, and its full health.</summary>
    public event Action<ITarget, int, int, int>? OnTargetDamage;

    /// <summary>An enemy has died. Handlers must not give enemies back to their pool.</summary>
    public event Action<EnemyBehaviour>? OnTargetDead;

    /// <summary>All enemies on the road, alive or dead.</summary>
    public IReadOnlyList<EnemyBehaviour> Enemies => _enemies;

    /// <summary>The number of enemies killed by the player.</summary>
    public int ScoreKills { get; private set; }

    public void Setup(IClientContext context) => _context = (RoundContext)context;

    /// <summary>Creates as many enemies as can be on the road at once, so that none has to be created while driving.</summary>
    public async Task Load()
    {
        EnemyCharacterVisual.Prepare(_effectModule);
        Dictionary<PresetEnemyConfig, int> crowds = CountCrowds();
        await ModelLibrary.Prepare(crowds.Keys.SelectMany(preset => preset.Skins).Distinct().Select(EnemyTemplates.GetModelName));
        foreach ((PresetEnemyConfig preset, int count) in crowds)
        {
            Queue<EnemyBehaviour> pool = GetPool(preset);
            for (int i = 0; i < count && Make(preset) is { } enemy; i++)
            {
                enemy.Object.IsActive = false;
                pool.Enqueue(enemy);
            }
        }
    }

    /// <summary>Puts an enemy onto the road; null when the config knows no such enemy.</summary>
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
        // By index, because a handler may go through this list too.
        for (int i = 0; i < _enemies.Count; i++)
        {
            if (_enemies[i] is not T { IsDead: false } enemy
                || Vector3.Distance(enemy.Position, position) is var distance && distance > radius)
            {
                continue;
            }
            enemy.Visual.Delay = distance / BlastSpeed;
            enemy.Kill(AbilityId.Undefined, isHero, isAnimated);
        }
    }

    private EnemyBehaviour? Create(PresetEnemyConfig config, Vector3 position)
    {
        if (!GetPool(config).TryDequeue(out EnemyBehaviour? enemy))
            return Make(config);
        enemy.Transform.Position = position;
        enemy.Object.IsActive = true;
        return enemy;
    }

    private Queue<EnemyBehaviour> GetPool(PresetEnemyConfig config)
    {
        if (!_pools.TryGetValue(config.PresetId, out Queue<EnemyBehaviour>? pool))
            _pools.Add(config.PresetId, pool = new Queue<EnemyBehaviour>());
        return pool;
    }

    private static EnemyBehaviour? Make(PresetEnemyConfig config)
    {
        if (EnemyKind.Of(config.EnemyType).ChooseFigure(config.Skins) is not { } template)
            return null;
        EnemyBehaviour enemy = Template.Make(() => template.Make(null)).Get<EnemyBehaviour>()!;
        enemy.SetupType(config.EnemyType);
        return enemy;
    }

    /// <summary>For each kind, the most that sectors following each other hold together.</summary>
    private Dictionary<PresetEnemyConfig, int> CountCrowds()
    {
        PresetsConfigStorage presets = _context.GetPresetsConfigStorage();
        IReadOnlyList<LevelConfig> sectors = _context.Config.Sectors;
        var crowds = new Dictionary<PresetEnemyConfig, int>();
        var enemies = new Dictionary<string, int>();
        for (int i = 0; i < sectors.Count && !_context.IsEnemiesDisabled(); i++)
        {
            var here = new Dictionary<string, int>();
            foreach (LevelConfig sector in sectors.Skip(i).Take(Constants.MaxSectorsInScene))
            {
                sector.SetEnemies(enemies);
                foreach ((string preset, int count) in enemies)
                    here[preset] = here.GetValueOrDefault(preset) + count;
            }
            foreach ((string preset, int count) in here)
            {
                PresetEnemyConfig config = presets.GetEnemyConfig(preset);
                crowds[config] = Math.Max(crowds.GetValueOrDefault(config), count);
            }
        }
        return crowds;
    }
}
