/*
 * Supplies a level with obstacles and keeps used ones in pools. Setup must run before Load, which
 * fills the pools through the same take and release paths that are used while driving. A mask is
 * parsed into codes and templates per lane, Take finds or builds an object for each template, and
 * an ObstacleGroupBehaviour places them; releasing the group sends them back. Special obstacles
 * such as mines have their own pool by id and belong to no group. The module also passes on damage
 * and death of targets as events.
 */
using System.Numerics;
using Core;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Presets;
using Game.Client.Round.Weapon;

namespace Game.Client.Round.Level;

/// <summary>Puts obstacles onto the road, takes them back and reuses them.</summary>
public sealed class ObstacleModule : IClientContextModule
{
    /// <summary>How many explosions are created in advance, because bombs can set each other off.</summary>
    private const int LongestChain = 8;

    [FromContext] private readonly TargetModule _targetModule = null!;
    [FromContext] private readonly EffectModule _effectModule = null!;

    private readonly List<ObstacleGroupBehaviour> _groups = [];
    /// <summary>
    /// Remembers the template that each static obstacle was built from, so that PutBack finds the
    /// right queue.
    /// </summary>
    private readonly Dictionary<SceneObject, NamedTemplate> _hashStatic = [];
    private readonly Dictionary<NamedTemplate, Queue<SceneObject>> _poolStatic = [];
    private readonly Dictionary<ObstacleSpecialId, Queue<ObstacleSpecialBehaviour>> _poolSpecials = [];
    private IClientContext _context = null!;
    private PresetsConfigStorage _presets = null!;
    private string[] _sortedStaticObstacles = [];
    /// <summary>
    /// Once set it stays set, and special obstacles are no longer returned to their pool.
    /// </summary>
    private bool _isApplicationDestroying;

    public event Action<ITarget, int, int, int>? OnTargetDamage;

    public event Action<ITarget>? OnTargetDead;

    /// <summary>All obstacles on the road.</summary>
    public IReadOnlyList<ObstacleGroupBehaviour> Groups => _groups;

    public void Setup(IClientContext context)
    {
        _context = context;
        _presets = context.GetPresetsConfigStorage();
        _sortedStaticObstacles = ObstacleStaticParser.SortedStaticObstacles();
    }

    public async Task Load()
    {
        _context.AddDisposable(new EventObserver<ApplicationDestroyEvent>(OnApplicationDestroy));
        RoundObstaclesRegistry registry = RoundObstaclesRegistry.Instance;
        await ModelLibrary.Prepare(registry.ModelNames);
        foreach (ParticleEffect effect in (ParticleEffect[])[RoadEffects.Splinters, KartEffects.Crash])
            _effectModule.Prepare(effect, 2);
        _effectModule.Prepare(Explosions.Enemy, LongestChain);
        // One of each is created in advance, so that nothing is built for the first time while driving.
        foreach (NamedTemplate template in registry.Obstacles.Values.SelectMany(templates => templates))
            PutBack(Take(template)!);
        // CreateSpecial also adds the id's queue, without which Release would refuse the obstacle.
        foreach (ObstacleSpecialId id in registry.Specials.Keys)
            Release(CreateSpecial(id)!);
    }

    /// <summary>Puts the obstacles of a mask at a place along the sector's path.</summary>
    public ObstacleGroupBehaviour Spawn(SectorBehaviour sector, string mask, float position)
    {
        (string?[] codes, NamedTemplate?[] templates) = ObstacleStaticParser.ParseStaticCode(mask, sector.Lines, _sortedStaticObstacles);
        // The three arrays share the lane as index. Take answers null for an empty lane, so the
        // entries stay aligned; a code of length 2 in lane 1 makes the group block lanes 1 and 2
        // and stand at 1.5.
        SceneObject?[] objects = [.. templates.Select(Take)];
        PresetObstacleConfig?[] configs = [.. codes.Select(_presets.GetObstacleConfig)];
        ObstacleGroupBehaviour group = AddGroup(mask);
        group.Setup(_context, codes, objects, configs, sector, position);
        return group;
    }

    /// <summary>One obstacle for a boss to carry; null when the mask names none.</summary>
    public ObstacleGroupBehaviour? SpawnSingle(SectorBehaviour sector, string mask)
    {
        (string?[] codes, NamedTemplate?[] templates) = ObstacleStaticParser.ParseStaticCode(mask, 1, _sortedStaticObstacles);
        // The code is checked first, so nothing is taken from a pool when the mask is empty. The
        // group is added only afterwards, so a failure leaves no empty group in the list.
        if (codes[0] is not { } code || Take(templates[0]) is not { } thing)
        {
            Log.Error($"no obstacle in mask \"{mask}\"");
            return null;
        }
        ObstacleGroupBehaviour group = AddGroup(mask);
        group.Setup(_context, code, thing, _presets.GetObstacleConfig(code), sector);
        return group;
    }

    /// <summary>
    /// T must match what the id's template holds, otherwise the cast throws. The result is null
    /// when the id has no template.
    /// </summary>
    public T? SpawnSpecial<T>(ObstacleSpecialId specialId, Vector3 position, Quaternion rotation) where T : ObstacleSpecialBehaviour
    {
        ObstacleSpecialBehaviour? special = CreateSpecial(specialId);
        special?.Place(position, rotation);
        return (T?)special;
    }

    public ObstacleSpecialBehaviour? CreateSpecial(ObstacleSpecialId id)
    {
        if (!_poolSpecials.TryGetValue(id, out Queue<ObstacleSpecialBehaviour>? pool))
            _poolSpecials.Add(id, pool = []);
        // An idle one already has its context and id from its first creation, so it only needs to
        // be activated.
        if (pool.TryDequeue(out ObstacleSpecialBehaviour? idle))
        {
            idle.Object.IsActive = true;
            return idle;
        }
        if (RoundObstaclesRegistry.Instance.GetSpecialTemplate(id) is not { } template)
        {
            Log.Error($"no template for special obstacle {id}");
            return null;
        }
        ObstacleSpecialBehaviour special = Template.Make(() => template.Make(null)).Get<ObstacleSpecialBehaviour>()!;
        special.Setup(_context, id);
        return special;
    }

    public void Release(ObstacleGroupBehaviour behaviour)
    {
        _groups.Remove(behaviour);
        // The group detaches its obstacles as it hands them over, so they outlive the destruction
        // of its object below. Entries are null for empty lanes, and those are skipped along with
        // obstacles that no longer exist.
        foreach (SceneObject? thing in behaviour.Release())
        {
            if (thing.Exists())
                PutBack(thing);
        }
        behaviour.Object.Destroy();
    }

    public void Release(ObstacleSpecialBehaviour behaviour)
    {
        if (_isApplicationDestroying)
            return;
        if (!_poolSpecials.TryGetValue(behaviour.ObstacleId, out Queue<ObstacleSpecialBehaviour>? pool))
        {
            Log.Error($"no special pool for id = {behaviour.ObstacleId}");
            return;
        }
        behaviour.Release();
        // Checked after the behaviour's own Release, so that one which is gone by then never
        // enters the queue.
        if (!behaviour.Exists())
            return;
        behaviour.Object.IsActive = false;
        pool.Enqueue(behaviour);
    }

    /// <summary>Breaks all obstacles and closes all holes around the place where the kart is put back onto the road.</summary>
    public void KillAllObstaclesAround(Vector3 position, float radius)
    {
        foreach (ObstacleGroupBehaviour group in _groups)
        {
            foreach (ObstacleDestroyable obstacle in group.DestroyableBehaviours)
            {
                // The distance is measured to the middle that the obstacle stored at its Setup,
                // and the limit is included: with radius 10, one at exactly 10 breaks. Kill is
                // called directly, so no health is counted down and neither damage nor death event
                // is raised here.
                if (Vector3.Distance(position, obstacle.Position) <= radius)
                    obstacle.Kill(position);
            }
            foreach (ObstacleHole hole in group.Holes)
            {
                if (Vector3.Distance(position, hole.Transform.Position) <= radius)
                    hole.Close();
            }
        }
    }

    public void OnObstacleDamaged(ITarget target, int clampedDamage, int realDamage, int maxHealth) =>
        OnTargetDamage?.Invoke(target, clampedDamage, realDamage, maxHealth);

    public void OnObstacleDied(ITarget target)
    {
        // Deregistered before the event, so listeners run when the target is already out of the
        // target module.
        _targetModule.DeregisteredTarget(target);
        OnTargetDead?.Invoke(target);
    }

    private ObstacleGroupBehaviour AddGroup(string mask)
    {
        ObstacleGroupBehaviour group = new SceneObject($"obstacle_group_{mask}").Add<ObstacleGroupBehaviour>();
        _groups.Add(group);
        return group;
    }

    private void PutBack(SceneObject thing)
    {
        thing.IsActive = false;
        // Only works for objects that came from Take, which records the template and creates its
        // queue; for others the lookup throws.
        _poolStatic[_hashStatic[thing]].Enqueue(thing);
    }

    private SceneObject? Take(NamedTemplate? template)
    {
        if (template == null)
            return null;
        if (!_poolStatic.TryGetValue(template, out Queue<SceneObject>? pool))
            _poolStatic.Add(template, pool = []);
        // Objects can be destroyed while they wait in the queue, so dead ones are dropped until a
        // living one turns up or the queue is empty.
        while (pool.TryDequeue(out SceneObject? idle))
        {
            if (!idle.Exists())
                continue;
            // Activating it runs OnEnabled, where a broken obstacle gets back its picture and
            // colliders and a closed hole opens again.
            idle.IsActive = true;
            return idle;
        }
        SceneObject thing = Template.Make(() => template.Make(null));
        _hashStatic.Add(thing, template);
        return thing;
    }

    private void OnApplicationDestroy(ApplicationDestroyEvent e) => _isApplicationDestroying = true;
}
