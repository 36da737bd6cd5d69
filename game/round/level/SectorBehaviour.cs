/*
 * Runs one reusable piece of road: Setup binds it to its loaded scene once, then Enable and
 * Disable frame each use. Enable works out lanes and widths, turns and moves the roots until the
 * entry anchor meets the previous sector's exit anchor, and starts the elements one after another.
 * While enabled, OnUpdated passes time to the elements in steps, and questions about the kart and
 * free lanes go to Player, the obstacles and the enemies. Player is set from the start of Enable,
 * whereas _isEnabled is set only after the elements have had their turn.
 */
using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Level;
using Game.Client.Presets;
using Game.Client.Round.Level.Dressing;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Round.Level;

/// <summary>
/// A piece of road in the ride. Loaded once, used many times: each use joins it to the end of the road so far, gives it the
/// width and lanes of its config, and fills it with what waits there.
/// </summary>
public sealed class SectorBehaviour : Component
{
    [FromContext] private readonly LevelModule _levelModule = null!;
    private readonly SectorTutorial _tutorial = new();
    private readonly SectorEnemies _enemies = new();
    private readonly SectorBoss _boss = new();
    private readonly SectorCollectables _collectables = new();
    private readonly SectorDecorations _decorations = new();
    private readonly SectorObstacles _obstacles = new();
    private readonly SectorCulling _culling = new();
    private readonly SectorDebug _debug = new();
    /// <summary>
    /// The same order serves Setup, Enable, Simulate and Disable, so moving an entry changes all
    /// four.
    /// </summary>
    private readonly List<SectorElement> _elements = [];
    private readonly Dictionary<PresetEnemyConfig, int> _enemiesConfig = [];
    private readonly Dictionary<string, int> _enemiesPresets = [];
    private readonly List<(CollectableType type, float position)> _collectablesConfig = [];
    private readonly List<(string mask, float position)> _obstaclesConfig = [];
    private SectorMeshRoad _markup = null!;
    private RoundContext _context = null!;
    private PresetsConfigStorage _presets = null!;
    private List<Transform> _roots = [];
    private RoadScenery? _scenery;
    private bool _isEnabled;
    /// <summary>
    /// Time gathered since the elements were last simulated.
    /// </summary>
    private float _timer;

    /// <summary>The sector is in use, or is being prepared for it.</summary>
    public bool IsValid => Player != null;

    public bool IsBoss => _boss.IsBoss;

    /// <summary>Which sector of the level this is, boss sectors not counted; a boss sector has the number of the next normal one.</summary>
    public int Index { get; private set; }

    public float Length => Path.Length;

    public float RoadFullWidth { get; private set; }

    /// <summary>Metres across the road on which the kart may drive.</summary>
    public float RoadMoveWidth { get; private set; }

    public int Lines { get; private set; }

    /// <summary>
    /// Taken from the full width, not the drivable one: 12 m with 3 lanes gives 4 m, even if the
    /// kart may use only 9 m.
    /// </summary>
    public float LineWidth { get; private set; }

    public VertexPath Path { get; private set; } = null!;

    /// <summary>
    /// Made anew by each Enable and dropped by Disable, so callers must allow for null outside that
    /// span.
    /// </summary>
    public SectorPlayer? Player { get; private set; }

    public Transform AnchorEnter => _markup.AnchorEnter;

    public Transform AnchorExit => _markup.AnchorExit;

    public string SceneName => Scene.Name;

    public Scene Scene { get; private set; } = null!;

    public LevelConfig Config { get; private set; } = new();

    public PresetRoadConfig RoadConfig { get; private set; } = new();

    public IReadOnlyList<Transform> Roots => _roots;

    /// <summary>The landscape around the road; null for a road without scenery.</summary>
    public Landscape? Landscape => _scenery?.Road.Landscape;

    public SectorEnemies Enemies => _enemies;

    public SectorBoss Boss => _boss;

    public SectorCollectables Collectables => _collectables;

    public SectorObstacles Obstacles => _obstacles;

    public SectorCulling Culling => _culling;

    public IReadOnlyDictionary<PresetEnemyConfig, int> EnemiesConfig => _enemiesConfig;

    public IReadOnlyList<(CollectableType type, float position)> CollectablesConfig => _collectablesConfig;

    public IReadOnlyList<(string mask, float position)> ObstaclesConfig => _obstaclesConfig;

    /// <summary>
    /// Values below 0.1 are raised to it: 0 gives 0.1, while 1.5 stays 1.5.
    /// </summary>
    public float DamageModifier => Math.Max(0.1f, Config.ModifierDamage);

    public float HealthModifier => Math.Max(0.1f, Config.ModifierHealth);

    /// <summary>Called once, when the sector's scene has been loaded.</summary>
    public void Setup(IClientContext context, Scene scene, List<Transform> rootTransforms)
    {
        context.Fill(this);
        _markup = Get<SectorMeshRoad>()!;
        // Setup accepts the general interface but needs a RoundContext; any other context makes
        // this cast throw.
        _context = (RoundContext)context;
        _presets = context.GetPresetsConfigStorage();
        // The list is kept, not copied, so a later change by the caller would also change which
        // objects are moved and switched.
        _roots = rootTransforms;
        // The first root with scenery wins. Without one the field stays null, and dressing and
        // appearing are skipped.
        _scenery = _roots.Select(root => root.Object.Get<RoadScenery>()).FirstOrDefault(part => part != null);
        Scene = scene;
        Path = _markup.Path;
        _elements.AddRange([_collectables, _enemies, _boss, _decorations, _obstacles, _tutorial, _culling, _debug]);
        foreach (SectorElement element in _elements)
        {
            // Injected fields are filled before the element's own Setup, which may therefore use
            // them.
            context.Fill(element);
            element.Setup(context, this);
        }
        // A loaded sector stays inactive until Enable has put it in its place.
        SetState(false);
    }

    /// <summary>Puts the sector onto the road behind another one, or at the start of the level.</summary>
    public async Task Enable(int index, LevelConfig config, SectorBehaviour? previousBehaviour, bool isLoading)
    {
        Index = index;
        Config = config;
        // Set before the first await, so IsValid already reports the sector as taken while it is
        // still being prepared.
        Player = new SectorPlayer(this, _context);
        // Comes before the scenery and the elements, because dressing needs RoadFullWidth and the
        // lanes follow from Lines and LineWidth.
        UpdateRoadConfig();
        UpdateConfigs();
        if (_scenery != null)
            await _scenery.Dress(RoadFullWidth);
        // Enemies keep off the boss's lane and are enabled before the boss, so the lane has to be known by now.
        _boss.ReadConfig();
        if (previousBehaviour.Exists())
            await Enable(previousBehaviour.AnchorExit.Position, previousBehaviour.AnchorExit.Rotation, isLoading);
        else
            await Enable(Constants.LevelStartPosition, Quaternion.Identity, isLoading);
        Player?.UpdateLastTime();
        // Set last: until here OnUpdated simulates nothing, UpdatePlayer returns false, and
        // GetNextOrCurrent of the sector before doesn't hand over to this one.
        _isEnabled = true;
    }

    /// <summary>Moves the sector so that its road begins there, then enables one element each frame.</summary>
    public async Task Enable(Vector3 enterPosition, Quaternion enterRotation, bool isLoading)
    {
        // Clears the rotation left from the previous use, so that the next line reads the anchor's
        // own angle within the sector.
        SetRotation(Quaternion.Identity);
        // For turns around the up axis this is a difference of angles: an entry anchor at 30
        // degrees that must face 90 turns the roots by 60.
        SetRotation(Quaternion.Inverse(AnchorEnter.Rotation) * enterRotation);
        // Must follow the rotation, which swings the anchor to another place. With the sector at z
        // = 0, its anchor at z = -5 and the entry at z = 100, the roots go to z = 105 and the
        // anchor lands on 100. All roots get this one position, so an offset between them would be
        // lost.
        Vector3 position = Transform.Position - AnchorEnter.Position + enterPosition;
        foreach (Transform root in _roots)
        {
            if (root.Object.Exists())
                root.Position = position;
        }
        // IsInSector tests positions against these bounds, so they are reloaded once the roots
        // have moved.
        _markup.Bounds.Reload();
        if (!isLoading)
            _scenery?.Appear();
        SetState(true);
        await Wait.NextFrame();
        foreach (SectorElement element in _elements)
        {
            try
            {
                await element.Enable(isLoading);
            }
            catch (Exception error)
            {
                // A mistake in the config may cost what it describes, but never the road.
                Log.Exception(error);
            }
            // Outside the try block, so a failed element is followed by a frame's pause too, and
            // the next one still gets its turn.
            await Wait.NextFrame();
        }
    }

    /// <summary>
    /// Clears Player and _isEnabled before the first await, so OnUpdated can't simulate elements
    /// that are being shut down. The roots are switched off only after the last element has
    /// finished.
    /// </summary>
    public async Task Disable()
    {
        Player = null;
        _isEnabled = false;
        foreach (SectorElement element in _elements)
            await element.Disable();
        SetState(false);
    }

    public void SetState(bool state)
    {
        foreach (Transform root in _roots)
            root.Object.IsActive = state;
    }

    public bool IsInSector(Vector3 position) => _markup.Bounds.IsInBounds(position);

    /// <summary>Updates the kart's place on this sector; true when the kart is in it.</summary>
    public bool UpdatePlayer(KartBehaviour kart, bool force) =>
        _isEnabled && Player!.UpdatePlayer(kart.Transform.Position, kart.Dynamics.Speed, force);

    /// <summary>
    /// Leaves data as the caller passed it while the sector isn't enabled.
    /// </summary>
    public void UpdateCamera(KartBehaviour kart, float timeMin, float timeMax, ref CameraInputData data)
    {
        if (_isEnabled)
            Player!.UpdateCamera(kart.Transform.Position, timeMin, timeMax, ref data);
    }

    public void Rewind() => Player?.Rewind();

    /// <summary>
    /// Stays with this sector when there is no player data, no next sector, or a next one that is
    /// still being enabled.
    /// </summary>
    public SectorBehaviour GetNextOrCurrent() => Player?.Next is { _isEnabled: true } next ? next : this;

    public bool IsLineFree(int line, float time)
    {
        SectorBehaviour current = GetNextOrCurrent();
        // The single & calls both checks, even when an obstacle already blocks the lane.
        return _obstacles.IsLineFree(line, time, current) & _enemies.IsLineFree(line, time, current);
    }

    public List<int> GetFreeLines(float time)
    {
        SectorBehaviour current = GetNextOrCurrent();
        List<int> obstacles = _obstacles.GetFreeLines(time, current), enemies = _enemies.GetFreeLines(time, current);
        // A lane must be free in both lists: obstacles leaving 0 and 2 and enemies leaving 1 and 2
        // give only 2.
        return [.. obstacles.Intersect(enemies)];
    }

    public void RespawnEnemies()
    {
        _enemies.Despawn();
        // Not awaited: the method returns while spawning may still be going on, and the caller
        // can't tell when it ends.
        _enemies.Spawn(false).Forget();
    }

    public void RespawnObstacles()
    {
        _obstacles.Despawn();
        _obstacles.Spawn();
    }

    public void RespawnCollectables()
    {
        _levelModule.Buffer.Release(this);
        _collectables.Despawn();
        _collectables.Spawn().Forget();
    }

    protected override void OnUpdated()
    {
        if (!_isEnabled)
            return;
        _timer += Time.Delta;
        // The step depends on whether the kart is in this sector. Elements receive the whole
        // gathered time, not the nominal step: with a limit of 0.1 and frames of 0.04, the third
        // frame passes 0.12, so no time is lost by resetting to zero.
        if (_timer < (Player!.Data.IsInSector ? Constants.SimulationRateInSector : Constants.SimulationRateOutSector))
            return;
        foreach (SectorElement element in _elements)
            element.Simulate(_timer);
        _timer = 0;
    }

    private void SetRotation(Quaternion rotation)
    {
        foreach (Transform root in _roots)
        {
            if (root.Object.Exists())
                root.Rotation = rotation;
        }
    }

    private void UpdateRoadConfig()
    {
        RoadConfig = _presets.GetRoadConfig(Config.RoadPresetId);
        Lines = RoadConfig.Lines;
        // LineWidth divides by Lines further down, so zero must not get that far.
        if (Lines == 0)
        {
            Lines = 3;
            Log.Error("lines can not be zero; reset to 3");
        }
        // Both widths must be set; if either is missing, both come from the mesh, so the two
        // always belong together.
        if (RoadConfig is { FullWidth: > 0, MoveWidth: > 0 })
        {
            RoadMoveWidth = RoadConfig.MoveWidth;
            RoadFullWidth = RoadConfig.FullWidth;
            _markup.UpdateRoadWidth(RoadFullWidth, RoadConfig.Style);
        }
        else
        {
            // The mesh may still have the width of an earlier use, so it is reset before being
            // measured. A mesh 12 m wide then leaves 9 m to drive on.
            _markup.ResetRoadWidth();
            RoadFullWidth = _markup.TotalRoadWidth;
            RoadMoveWidth = RoadFullWidth - 3;
            Log.Error($"road width [{RoadConfig.FullWidth}/{RoadConfig.MoveWidth}] not set; will use from road mesh");
        }
        LineWidth = RoadFullWidth / Lines;
    }

    private void UpdateConfigs()
    {
        Config.SetEnemies(_enemiesPresets);
        Config.SetObstacles(_obstaclesConfig);
        Config.SetCollectables(_collectablesConfig);
        // The sector is reused, so without this the enemies of its previous config would remain.
        // Should two preset names lead to the same key, the later count replaces the earlier one.
        _enemiesConfig.Clear();
        foreach ((string preset, int count) in _enemiesPresets)
            _enemiesConfig[_presets.GetEnemyConfig(preset)] = count;
    }
}
