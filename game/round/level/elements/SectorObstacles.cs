using System.Numerics;
using Core.Client.Context;
using Game.Client.Presets;
using Game.Client.Round.Enemy;

namespace Game.Client.Round.Level;

/// <summary>
/// The obstacles of a sector: those of its config, those that bosses drop, and the puddles, mines and explosions of the fight.
/// Tells which lanes are free.
/// </summary>
public sealed class SectorObstacles : SectorElement
{
    /// <summary>Metres ahead in which an obstacle blocks its lane, and the part of the path behind it that still counts.</summary>
    private const float FreeLineCheckDistance = 80;
    private const float FreeLineCheckBackTime = 0.02f;

    /// <summary>Metres ahead of a vehicle at which its explosion is shown.</summary>
    private const float VehicleBlastAhead = 4;

    [FromContext] private readonly ObstacleModule _obstacleModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;

    private readonly List<ObstacleGroupBehaviour> _obstacleGroups = [];
    private readonly List<ObstacleSpecialBehaviour> _obstacleSpecials = [];
    private readonly List<int> _freeLinesBuffer = [];
    private IClientContext _context = null!;
    private SectorBehaviour _behaviour = null!;

    /// <summary>The obstacles of the sector's config and those that a boss has dropped.</summary>
    public IReadOnlyList<ObstacleGroupBehaviour> Groups => _obstacleGroups;

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        _context = context;
        _behaviour = behaviour;
    }

    public override Task Enable(bool isLoading)
    {
        if (!_context.IsObstaclesDisabled() && !_levelModule.IsBoss(_behaviour.Config))
            Spawn();
        return Task.CompletedTask;
    }

    public override Task Disable()
    {
        Despawn();
        return Task.CompletedTask;
    }

    /// <summary>Puts the obstacles of the sector's config onto the road.</summary>
    public void Spawn()
    {
        foreach ((string mask, float position) in _behaviour.ObstaclesConfig)
            Spawn(mask, position);
    }

    public void Spawn(string mask, float position)
    {
        if (!string.IsNullOrEmpty(mask))
            RegisterCustom(_obstacleModule.Spawn(_behaviour, mask, position));
    }

    /// <summary>Adds obstacles that a boss has dropped in this sector.</summary>
    public void RegisterCustom(ObstacleGroupBehaviour obstacle)
    {
        _obstacleGroups.Add(obstacle);
        _statisticModule.OnObstacleSpawned();
    }

    public void Despawn()
    {
        foreach (ObstacleGroupBehaviour group in _obstacleGroups)
            _obstacleModule.Release(group);
        foreach (ObstacleSpecialBehaviour special in _obstacleSpecials)
            _obstacleModule.Release(special);
        _obstacleGroups.Clear();
        _obstacleSpecials.Clear();
    }

    public T? SpawnSpecial<T>(ObstacleSpecialId specialId, Vector3 position, Quaternion rotation) where T : ObstacleSpecialBehaviour
    {
        T? special = _obstacleModule.SpawnSpecial<T>(specialId, position, rotation);
        if (special != null)
            _obstacleSpecials.Add(special);
        return special;
    }

    /// <summary>Leaves a puddle where a wet enemy has died.</summary>
    public void SpawnWetPuddle(EnemyBehaviour enemyBehaviour)
    {
        PresetEnemyConfig config = enemyBehaviour.Config;
        SpawnOnRoad<ObstacleWetPuddle>(ObstacleSpecialId.WetPuddle, enemyBehaviour.Transform.Position)
            ?.Customize(config.SpecialRadius, config.SpecialDamage * _behaviour.DamageModifier, config.SpecialTimer);
    }

    /// <summary>Adds a puddle that a boss has thrown.</summary>
    /// <param name="timer">Seconds between two hits.</param>
    public void SpawnWetPuddleSimple(Vector3 position, float radius, float baseDamage, float timer) =>
        SpawnOnRoad<ObstacleWetPuddle>(ObstacleSpecialId.WetPuddleSimple, position)?.Customize(radius, Scale(baseDamage), timer);

    public void SpawnMine(Vector3 position, float radius, float baseDamage) =>
        SpawnSpecial<ObstacleMine>(ObstacleSpecialId.Mine, FindRoad(position), _levelModule.GetClosestCombinedRotation(position))
            ?.Customize(radius, Scale(baseDamage));

    /// <summary>An enemy explodes: it hurts at once, and the enemy's own death is shown together with the explosion.</summary>
    public void SpawnExplosion(EnemyBehaviour enemyBehaviour)
    {
        if (SpawnOnRoad<ObstacleExplosion>(ObstacleSpecialId.Explosion, enemyBehaviour.Transform.Position) is not { } explosion)
            return;
        PresetEnemyConfig config = enemyBehaviour.Config;
        explosion.Customize(config.SpecialRadius, config.StrafeRadius, Scale(config.SpecialDamage),
            enemyBehaviour.Visual.Delay, enemyBehaviour is EnemyVehicleBehaviour ? VehicleBlastAhead : 0);
        enemyBehaviour.Visual.Delay = explosion.Delay;
    }

    /// <summary>Shows an explosion that hurts nobody.</summary>
    public void SpawnVisualExplosion(Vector3 position, float radius) =>
        SpawnOnRoad<ObstacleExplosion>(ObstacleSpecialId.Explosion, position)?.Customize(radius, 0, 0);

    /// <param name="time">The place on this sector's path; above 1 it lies in the next sector.</param>
    /// <param name="next">The next sector; this one when there is none yet.</param>
    public bool IsLineFree(int line, float time, SectorBehaviour next)
    {
        foreach (ObstacleGroupBehaviour group in _obstacleGroups)
        {
            if (IsInWindow(group, time) && Contains(group.Lines, line))
                return false;
        }
        return time <= 1 || next == _behaviour || next.IsLineFree(line, time - 1);
    }

    /// <summary>The lanes that no obstacle blocks. The list is reused by the next call.</summary>
    public List<int> GetFreeLines(float time, SectorBehaviour next)
    {
        _freeLinesBuffer.Clear();
        for (int line = 0; line < _behaviour.Lines; line++)
            _freeLinesBuffer.Add(line);
        foreach (ObstacleGroupBehaviour group in _obstacleGroups)
        {
            if (!IsInWindow(group, time))
                continue;
            foreach (int line in group.Lines)
                _freeLinesBuffer.Remove(line);
        }
        float end = time + FreeLineCheckDistance / _behaviour.Length;
        if (end <= 1 || next == _behaviour)
            return _freeLinesBuffer;

        // Obstacles of the next sector leave only one lane less: there is time to change lanes again.
        List<int> free = next.GetFreeLines(end - 1);
        for (int i = _freeLinesBuffer.Count - 1; i >= 0; i--)
        {
            if (free.Contains(_freeLinesBuffer[i]))
                continue;
            _freeLinesBuffer.RemoveAt(i);
            break;
        }
        return _freeLinesBuffer;
    }

    private static bool Contains(IReadOnlyList<int> lines, int line)
    {
        for (int i = 0; i < lines.Count; i++)
        {
            if (lines[i] == line)
                return true;
        }
        return false;
    }

    private bool IsInWindow(ObstacleGroupBehaviour group, float time) =>
        group.IsStatic && group.Time >= time - FreeLineCheckBackTime && group.Time <= time + FreeLineCheckDistance / _behaviour.Length;

    private int Scale(float damage) => (int)(damage * _behaviour.DamageModifier);

    private Vector3 FindRoad(Vector3 position) => SectorRoadTool.GetRoadRaycastWithFix(position, _levelModule);

    private T? SpawnOnRoad<T>(ObstacleSpecialId id, Vector3 position) where T : ObstacleSpecialBehaviour =>
        SpawnSpecial<T>(id, FindRoad(position), Quaternion.Identity);
}
