/*
 * Fills the road with enemies, simulates the living ones and tells which lanes vehicles leave
 * open. Enable measures the road's outline and, outside boss sectors, starts ProcessSpawn, which
 * puts characters at scattered points and then vehicles on grid places; both go through the public
 * Spawn, which enters the enemy in two lists. A death takes it out of the active list and drops
 * its loot, while Despawn releases living and dead together. Vehicle places are kept by lane in
 * _occupyLinesBuffer, from which IsLineFree and GetFreeLines answer, asking the next sector about
 * what lies beyond this one.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Presets;
using Game.Client.Round.Culling;
using Game.Client.Round.Enemy;

namespace Game.Client.Round.Level;

/// <summary>The enemies of a sector: walkers anywhere on the road, vehicles in lanes where nothing else stands.</summary>
public sealed class SectorEnemies : SectorElement
{
    private const int FreeLineCheckDistance = 30;
    private const float FreeLineCheckBackTime = 0.02f;
    private const int PointTries = 500;
    private const int VehicleTries = 20;

    /// <summary>The kart is put onto the road a few metres ahead of its place on the path.</summary>
    private const float StartMargin = 5;

    [FromContext] private readonly EnemyModule _enemyModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    [FromContext] private readonly StatisticModule _statisticModule = null!;
    [FromContext] private readonly FrustumCullingModule _frustumCullingModule = null!;

    private readonly List<int> _freeLinesBuffer = [];
    /// <summary>
    /// Maps a lane to the path times of the vehicles placed on it. Characters are not entered, so
    /// they never block a lane.
    /// </summary>
    private readonly Dictionary<int, List<float>> _occupyLinesBuffer = [];
    /// <summary>
    /// Holds dead enemies too, until Despawn releases them; _activeEnemies holds just those that
    /// are still simulated.
    /// </summary>
    private readonly List<EnemyBehaviour> _enemies = [];
    private readonly List<EnemyBehaviour> _activeEnemies = [];
    private readonly Restartable _spawning = new();
    private IClientContext _context = null!;
    private SectorBehaviour _behaviour = null!;
    private CommonConfig.RoundEnemyConfig _config = null!;
    private Vector2[] _roadBounds = [];

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        _context = context;
        _behaviour = behaviour;
        _config = context.GetCommonConfig().RoundEnemy;
    }

    /// <summary>Enemies appear over several frames; the sector can be used before all are there.</summary>
    public override Task Enable(bool isLoading)
    {
        if (_context.IsEnemiesDisabled())
            return Task.CompletedTask;
        _enemyModule.OnTargetDead += OnTargetDeregistered;
        // Must come before Spawn, because ProcessSpawn gives up while the outline is empty and
        // characters are placed inside it.
        _roadBounds = GenerateRoadBounds();
        _occupyLinesBuffer.Clear();
        if (!_levelModule.IsBoss(_behaviour.Config))
            Spawn(isLoading).Forget();
        return Task.CompletedTask;
    }

    public override Task Disable()
    {
        _enemyModule.OnTargetDead -= OnTargetDeregistered;
        Despawn();
        return Task.CompletedTask;
    }

    public Task Spawn(bool isLoading) => ProcessSpawn(_behaviour.EnemiesConfig, isLoading);

    public async Task ProcessSpawn(IReadOnlyDictionary<PresetEnemyConfig, int> enemiesConfig, bool isLoading)
    {
        if (_roadBounds.Length == 0)
            return;
        // Stops when the sector is removed or filled again before all enemies are there.
        CancellationToken token = _spawning.Restart();
        // Two passes over the same config, so that walkers of all kinds are placed before the
        // first vehicle, whatever the dictionary's order.
        foreach ((PresetEnemyConfig config, int count) in enemiesConfig)
        {
            if (!EnemyKind.Of(config.EnemyType).IsVehicle)
                await SpawnCharacters(config, count, isLoading, token);
        }
        foreach ((PresetEnemyConfig config, int count) in enemiesConfig)
        {
            if (EnemyKind.Of(config.EnemyType).IsVehicle)
                await SpawnVehicles(config, count, isLoading, token);
        }
    }

    /// <summary>Adds one enemy to the sector.</summary>
    public EnemyBehaviour? Spawn(PresetEnemyConfig config, Vector3 position)
    {
        if (_enemyModule.Spawn(position, _behaviour, config) is not { } enemy)
            return null;
        _enemies.Add(enemy);
        _activeEnemies.Add(enemy);
        _frustumCullingModule.Register(enemy.FrustumCulling);
        return enemy;
    }

    public void Despawn()
    {
        // Comes first, so that a run waiting for its next frame does not go on to add enemies to
        // the emptied lists.
        _spawning.Cancel();
        foreach (EnemyBehaviour enemy in _enemies)
        {
            _enemyModule.Release(enemy);
            Deregister(enemy);
        }
        _enemies.Clear();
        _activeEnemies.Clear();
        _occupyLinesBuffer.Clear();
    }

    /// <summary>
    /// Runs backwards and never past the list's end: if the call at index 5 leaves 3 enemies, the
    /// next index is Min(5, 3) - 1 = 2.
    /// </summary>
    public override void Simulate(float dt)
    {
        // An exploding enemy removes itself and those around it from the list during this loop.
        for (int i = _activeEnemies.Count - 1; i >= 0; i = Math.Min(i, _activeEnemies.Count) - 1)
            _activeEnemies[i].Simulate(dt);
    }

    /// <param name="next">The next sector, or this one when there is none yet.</param>
    public bool IsLineFree(int line, float time, SectorBehaviour next) =>
        !IsOccupied(line, time) && (time <= 1 || next == _behaviour || next.IsLineFree(line, time - 1));

    /// <summary>The lanes on which no enemy stands. The list is reused by the next call.</summary>
    public List<int> GetFreeLines(float time, SectorBehaviour next)
    {
        _freeLinesBuffer.Clear();
        for (int line = 0; line < _behaviour.Lines; line++)
        {
            if (!IsOccupied(line, time))
                _freeLinesBuffer.Add(line);
        }
        // Metres ahead become path time through the sector's length. An end of 1.1 reaches 0.1
        // into the next sector's path, hence the subtraction of 1 below.
        float end = time + FreeLineCheckDistance / _behaviour.Length;
        if (end > 1 && next != _behaviour)
        {
            List<int> free = next.GetFreeLines(end - 1);
            // Lanes blocked in the next sector cost at most one lane here, the highest: with 0, 1
            // and 2 free here and only 1 free there, lane 2 is dropped, and 0 and 1 remain.
            int blocked = _freeLinesBuffer.FindLastIndex(line => !free.Contains(line));
            if (blocked >= 0)
                _freeLinesBuffer.RemoveAt(blocked);
        }
        return _freeLinesBuffer;
    }

    /// <summary>The outline of the road, seen from above: its right edge, then its left one backwards.</summary>
    public Vector2[] GenerateRoadBounds()
    {
        const int last = Constants.RoadBoundGeneratorPrecision;
        var bounds = new Vector2[2 * (last + 1)];
        for (int i = 0; i <= last; i++)
        {
            float time = (float)i / last;
            Vector3 position = _behaviour.Player!.GetCombinedPosition(time);
            Vector3 forward = _behaviour.Player.GetCombinedRotation(time).Rotate(Maths.Forward);
            Vector3 right = Maths.AngleAxis(90, Maths.Up).Rotate(forward) * (_behaviour.RoadFullWidth / 2);
            bounds[i] = (position + right).Flat();
            // Filling from the end makes the outline go round instead of jumping back: with last =
            // 2 the right edge takes indices 0, 1, 2 and the left one 5, 4, 3.
            bounds[^(i + 1)] = (position - right).Flat();
        }
        return bounds;
    }

    private async Task SpawnCharacters(PresetEnemyConfig config, int count, bool isLoading, CancellationToken token)
    {
        if (count <= 0)
            return;
        _statisticModule.OnEnemySpawned(config.EnemyType, count);
        // Nobody stands in an obstacle, nor on a row of coins: those show the way through a crowd.
        List<Vector2> taken = [.. GetObstaclePlaces(), .. GetCoinPlaces()];
        // The taken places come first, then one empty slot per enemy. The whole array goes into
        // each search, so points found earlier are known to the later searches.
        Vector2[] points = [.. taken, .. new Vector2[count]];
        for (int i = taken.Count; i < points.Length; i++)
            points[i] = PolygonTools.GeneratePointInsidePolygon(_roadBounds, points, Constants.RoadBoundEnemyOffset, PointTries);
        for (int i = 0; i < count; i++)
        {
            Vector2 point = points[taken.Count + i];
            // A zero point is read as no place found, and that enemy is left out.
            if (point == Vector2.Zero)
                continue;
            Vector3 place = SectorRoadTool.GetRoadRaycastWithFix(new Vector3(point.X, 0, point.Y), _levelModule);
            if (!IsKeptFree(place, Constants.HeroSpawnEnemySaveRadius) && Spawn(config, place) != null)
                await Pause(i, isLoading, token);
        }
    }

    /// <summary>Enemies around the kart's start would be cleared away, so they aren't placed at all: they would leave loot.</summary>
    private bool IsKeptFree(Vector3 place, float radius) =>
        _behaviour.Index == 0 && !_liveModule.IsStarted
        && Vector3.Distance(place, _behaviour.Player!.GetCombinedPosition(Constants.SectorRewindTime)) <= radius + StartMargin;

    /// <summary>
    /// A mask has one character per lane, and '-' means a gap: "-X-" gives lane 1 only. Characters
    /// beyond the road's lanes are ignored.
    /// </summary>
    private List<Vector2> GetObstaclePlaces()
    {
        var places = new List<Vector2>();
        foreach ((string mask, float time) in _behaviour.ObstaclesConfig)
        {
            for (int line = 0; line < Math.Min(mask.Length, _behaviour.Lines); line++)
            {
                if (mask[line] != '-')
                    places.Add(_levelModule.GetLinePosition(line, time, _behaviour, false).position.Flat());
            }
        }
        return places;
    }

    /// <summary>
    /// Sees only pickups that are already laid. The first walkers read it while Enable is still
    /// running, so the sector's collectables must be enabled before its enemies.
    /// </summary>
    private IEnumerable<Vector2> GetCoinPlaces() =>
        from pickup in _behaviour.Collectables.Positions
        where pickup.type.IsCoins()
        select _levelModule.GetLinePosition(pickup.line, pickup.time, _behaviour, false).position.Flat();

    private async Task SpawnVehicles(PresetEnemyConfig config, int count, bool isLoading, CancellationToken token)
    {
        if (count <= 0)
            return;
        var grid = new VehicleGrid(_behaviour, _config, config);
        for (int i = 0; i < count; i++)
        {
            if (FindPlace(grid, config) is not var (line, time))
                continue;
            (Vector3 position, Quaternion rotation) = _levelModule.GetLinePosition(line, time, _behaviour, true);
            // Notes the place for IsOccupied, which both lane queries use; a lane gets its list
            // with its first vehicle.
            if (!_occupyLinesBuffer.TryGetValue(line, out List<float>? times))
                _occupyLinesBuffer.Add(line, times = []);
            times.Add(time);
            if (IsKeptFree(position, Constants.HeroSpawnEnemyVehicleSaveRadius) || Spawn(config, position) is not { } enemy)
                continue;
            // Reversed vehicles are turned half round about the up axis, so they face against the
            // path's direction.
            enemy.Rotate(config.IsReverseRotation ? rotation * Maths.AngleAxis(180, Maths.Up) : rotation);
            _statisticModule.OnEnemySpawned(config.EnemyType, 1);
            await Pause(i, isLoading, token);
        }
    }

    private (int Line, float Time)? FindPlace(VehicleGrid grid, PresetEnemyConfig config)
    {
        // Only an empty draw counts as a try, so the loop header has no increment; a place on the
        // boss's lane is passed over without using up a try.
        for (int tries = 0; tries < VehicleTries;)
        {
            if (grid.Take() is not var (line, row))
            {
                tries++;
                continue;
            }
            float time = grid.TimeOf(row);
            if (!_behaviour.Boss.IsOccupy(line, time))
                return (line, config.IsRandomSpread ? grid.RandomTimeOf(row) : time);
        }
        return null;
    }

    /// <summary>During the ride only a few enemies are created in each frame.</summary>
    private static async Task Pause(int index, bool isLoading, CancellationToken token)
    {
        // Waits after the last enemy of each batch: with a limit of 4, after indices 3, 7 and 11.
        // While loading it does not wait at all.
        if (!isLoading && index % Constants.MaxEnemySpawnInFrame == Constants.MaxEnemySpawnInFrame - 1)
            await Wait.NextFrame(token);
    }

    private bool IsOccupied(int line, float time)
    {
        if (!_occupyLinesBuffer.TryGetValue(line, out List<float>? times))
            return false;
        float end = time + FreeLineCheckDistance / _behaviour.Length;
        foreach (float taken in times)
        {
            // A vehicle slightly behind still blocks: for time 0.5 and end 0.8, one at 0.49 counts
            // and one at 0.47 does not.
            if (taken >= time - FreeLineCheckBackTime && taken <= end)
                return true;
        }
        return false;
    }

    /// <summary>Each sector is told of every enemy's death, not only of its own.</summary>
    private void OnTargetDeregistered(EnemyBehaviour enemy)
    {
        // False for another sector's enemy or one already removed, so an enemy drops its loot here
        // once at most.
        if (!_activeEnemies.Remove(enemy))
            return;
        _behaviour.Collectables.SpawnCollectable(enemy.Position, enemy.Config, null);
        Deregister(enemy);
    }

    private void Deregister(EnemyBehaviour enemy)
    {
        if (enemy.FrustumCulling is { } culling)
            _frustumCullingModule.Deregister(culling);
    }
}
