using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Boss;
using Game.Client.Level;
using Game.Client.Round.Boss;
using Game.Client.Round.Level.Dressing;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Round.Level;

/// <summary>
/// The streamed road: at most three sectors end to end, made ahead of the kart and taken back behind it. Answers where on the
/// road things are.
/// </summary>
public sealed class LevelModule : IClientContextModule
{
    /// <summary>The sector behind the kart is removed once the kart has driven this share of the next one's path.</summary>
    private const float ClearingTime = 0.1f;

    [FromContext] private readonly BossModule _bossModule = null!;
    [FromContext] private readonly HeroModule _heroModule = null!;
    [FromContext] private readonly LiveModule _liveModule = null!;
    private readonly List<SectorBehaviour> _queue = [];
    private RoundContext _context = null!;
    private BossConfigStorage _bossConfigStorage = null!;
    private SectorSpawner _sectorSpawner = null!;
    private SectorBehaviour? _lastCreatedBehaviour;
    private SectorBehaviour? _lastEnteredBehaviour;
    private SectorPlayerData _lastPlayerData;
    private Task _updating = Task.CompletedTask;
    private bool _flagSectorChanged;
    private bool _flagSectorClearing;
    private bool _isUnloading;
    private bool _isRoadEnded;
    private int _sectorCounter;

    /// <summary>The kart's place on the road, as last updated.</summary>
    public SectorPlayerData PlayerData => _lastPlayerData;

    public LevelProgress Progress { get; private set; } = null!;

    public SectorBuffer Buffer { get; private set; } = null!;

    public bool IsLoaded { get; private set; }

    public SectorBehaviour? CurrentSector => _lastEnteredBehaviour.Exists() ? _lastEnteredBehaviour : _queue.FirstOrDefault();

    /// <summary>The sectors on the road, the oldest first.</summary>
    public IReadOnlyList<SectorBehaviour> Sectors => _queue;

    /// <summary>Metres to drive until the ride is won.</summary>
    public float LevelTotalLength => Progress.TotalLength;

    public void Setup(IClientContext context)
    {
        _context = (RoundContext)context;
        _bossConfigStorage = context.GetBossConfigStorage();
        Buffer = new SectorBuffer();
        _sectorSpawner = new SectorSpawner(context);
        Progress = new LevelProgress(context, _context.Config);
    }

    public async Task Load()
    {
        await _sectorSpawner.Preload(Progress.GetDistinctScenes(), Progress.GetScenesMaxSequence());
        Progress.CalculateTotalLength(_sectorSpawner.SceneLengths);
        while (await HandleSpawn(true))
        {
        }
        if (_queue.Count == 0)
            throw new InvalidOperationException("there is no road");
        AddBackdrop();
        _context.AddDisposable(_context.Scheduler.ScheduleUpdate(OnUpdate));
        _context.AddDisposable(_context.Scheduler.ScheduleFixedUpdate(OnUpdate));
        IsLoaded = true;
    }

    public async Task Unload()
    {
        IsLoaded = false;
        _isUnloading = true;
        // A sector that is being created right now isn't in the queue yet: wait for it, then remove it like the others.
        await _updating;
        while (_queue.Count > 0)
            await _sectorSpawner.Release(TakeFirst());
        await _sectorSpawner.Unload();
    }

    public bool IsBoss(LevelConfig config) => IsKnownBoss(config.BossId);

    public bool IsMiniBoss(LevelConfig config) => IsKnownBoss(config.MiniBossId);

    /// <summary>Finds the kart's sector and its place on that sector's path. To be called after every move of the kart.</summary>
    public void UpdatePlayersSector()
    {
        if (!_heroModule.IsHeroExist)
            return;
        KartBehaviour kart = _heroModule.Kart;
        if (_lastEnteredBehaviour != null && _lastEnteredBehaviour.UpdatePlayer(kart, false))
        {
            _lastPlayerData = _lastEnteredBehaviour.Player!.Data;
            return;
        }
        foreach (SectorBehaviour sector in _queue)
        {
            if (!sector.UpdatePlayer(kart, false))
                continue;
            _flagSectorChanged = _flagSectorClearing = true;
            _lastPlayerData = sector.Player!.Data;
            _lastEnteredBehaviour = sector;
            new SectorBehaviourChangedEvent(sector).Launch();
            return;
        }
    }

    public void UpdateCamera(ref CameraInputData cameraInputData, float timeMin, float timeMax) =>
        _lastEnteredBehaviour?.UpdateCamera(_heroModule.Kart, timeMin, timeMax, ref cameraInputData);

    /// <summary>Moves the place where the kart is put back onto the road a little further along the sector.</summary>
    public void RewindPlayerData()
    {
        if (_queue.Count == 0)
        {
            Log.Error("no any sector to initialize player data");
            return;
        }
        if (_lastEnteredBehaviour == null)
        {
            _lastEnteredBehaviour = _queue[0];
            new SectorBehaviourChangedEvent(_lastEnteredBehaviour).Launch();
        }
        _lastEnteredBehaviour.Rewind();
        _lastPlayerData = _lastEnteredBehaviour.Player!.Data;
    }

    /// <param name="line">0 is the left lane; 1.5 lies between the second and the third.</param>
    /// <param name="isCast">Whether the place is moved up or down onto the road's surface.</param>
    public (Vector3 position, Quaternion rotation) GetLinePosition(float line, float time, SectorBehaviour sector, bool isCast) =>
        GetLinePosition(line, sector.Player!.GetCombinedPosition(time), sector.Player.GetCombinedRotation(time), sector, isCast);

    public (Vector3 position, Quaternion rotation) GetLinePosition(
        float line, Vector3 position, Quaternion rotation, SectorBehaviour sector, bool isCast)
    {
        Vector3 left = Maths.AngleAxis(-90, Maths.Up).Rotate(rotation.Rotate(Maths.Forward).Normalized()).Normalized();
        position += left * (sector.LineWidth * ((sector.Lines - 1) * 0.5f - line));
        return (isCast ? SectorRoadTool.GetRoadRaycastWithFix(position, this) : position, rotation);
    }

    /// <summary>Position and direction of a lane so many metres ahead of the kart.</summary>
    public (Vector3 position, Quaternion rotation) GetCurrentLinePositionDistance(int line, float offsetDistance, bool isCast) =>
        _lastEnteredBehaviour is { Player: { } player } sector
            ? GetLinePosition(line, player.GetCombinedTime(_lastPlayerData.SectorDistance + offsetDistance), sector, isCast)
            : (Vector3.Zero, Quaternion.Identity);

    public (Vector3 position, Quaternion rotation) GetCurrentLinePositionTime(int line, float offsetTime, bool isCast) =>
        _lastEnteredBehaviour is { Player: { } player } sector
            ? GetLinePosition(line, player.Data.SectorTime + offsetTime, sector, isCast)
            : (Vector3.Zero, Quaternion.Identity);

    public Vector3 GetNextPositionOffset(float offsetDistance, bool isCast)
    {
        if (_lastEnteredBehaviour?.Player is not { } player)
            return Vector3.Zero;
        Vector3 position = player.GetCombinedPosition(player.GetCombinedTime(_lastPlayerData.SectorDistance + offsetDistance));
        return isCast ? SectorRoadTool.GetRoadRaycastWithFix(position, this) : position;
    }

    /// <summary>The place on a sector's path that is closest to a position: as a share of the path, and in metres from its start.</summary>
    public (float time, float distance) GetTimeAndDistanceAtPosition(SectorBehaviour? sector, Vector3 position)
    {
        if (sector is not { IsValid: true })
            return (0, 0);
        float time = sector.Path.ClosestTime(position);
        return (time, time * sector.Length);
    }

    public (Vector3 position, Quaternion rotation, float time) GetClosestCombinedData(Vector3 position) =>
        _lastEnteredBehaviour?.Player?.GetClosestCombinedData(position) ?? (Vector3.Zero, Quaternion.Identity, 0);

    public Quaternion GetClosestCombinedRotation(Vector3 position) => GetClosestCombinedData(position).rotation;

    public float TimePlusDistance(float time, float distance) => TimePlusDistance(_lastEnteredBehaviour!, time, distance);

    public float TimePlusDistance(SectorBehaviour sector, float time, float distance) =>
        distance == 0 ? time : sector.Player!.TimePlusDistance(time, distance);

    /// <summary>The lane that the kart is in; a fraction while it changes lanes.</summary>
    public float GetPlayerCurrentLine()
    {
        if (CurrentSector is not { } sector)
            return 0;
        float across = sector.RoadFullWidth / 2 + _lastPlayerData.Offset * _lastPlayerData.OffsetSide;
        return Math.Clamp(across, 0, sector.RoadMoveWidth) / sector.LineWidth - 0.5f;
    }

    /// <summary>Adds the distant landscape to the round's scene, with which it is also removed.</summary>
    private void AddBackdrop()
    {
        if (_queue.FirstOrDefault()?.Landscape is not { } landscape)
            return;
        Template.Make(() => new SceneObject("backdrop").Add<RoadBackdrop>(backdrop =>
        {
            backdrop.Level = this;
            backdrop.Build(landscape, _context.Config.DescriptionConfig.SortIndex / 10);
        }));
    }

    private bool IsKnownBoss(string? bossId) => !string.IsNullOrEmpty(bossId) && _bossConfigStorage.GetConfig(bossId) != null;

    private void OnUpdate(float dt)
    {
        if (!IsLoaded)
            return;
        if (_lastEnteredBehaviour is { IsBoss: false } entered)
            Progress.UpdateProgress(entered.Index, entered.Length, _lastPlayerData.SectorTime);
        // If the kart enters a sector while others are being created, the update waits until that is done.
        if (_flagSectorChanged && _updating.IsCompleted)
        {
            _flagSectorChanged = false;
            _updating = UpdateSectors();
        }
        if (_flagSectorClearing && ClearSectors())
            _flagSectorClearing = false;
    }

    /// <summary>Removes the sectors far behind the kart and creates new ones ahead.</summary>
    private async Task UpdateSectors()
    {
        try
        {
            while (_lastEnteredBehaviour != null && _queue.Count > 1
                && _queue[0] != _lastEnteredBehaviour && _queue[1] != _lastEnteredBehaviour)
            {
                await ReleaseFirst();
            }
            while (await HandleSpawn(false))
            {
            }
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    /// <summary>Removes the sector that the kart has just left; true when nothing is left to remove.</summary>
    private bool ClearSectors()
    {
        if (_lastEnteredBehaviour == null || !_liveModule.IsAlive || _lastPlayerData.SectorTime <= ClearingTime)
            return false;
        if (_queue.Count > 1 && _queue[1] == _lastEnteredBehaviour)
            ReleaseFirst().Forget();
        return true;
    }

    private Task ReleaseFirst()
    {
        SectorBehaviour sector = TakeFirst();
        Buffer.Release(sector);
        return _sectorSpawner.Release(sector);
    }

    private SectorBehaviour TakeFirst()
    {
        SectorBehaviour sector = _queue[0];
        _queue.RemoveAt(0);
        return sector;
    }

    /// <summary>Creates one sector; false when the road is long enough.</summary>
    private async Task<bool> HandleSpawn(bool isLoading)
    {
        if (_queue.Count >= Constants.MaxSectorsInScene || _isUnloading || _isRoadEnded)
            return false;

        LevelConfig config = GetNextConfig();
        SectorBehaviour? sector = await _sectorSpawner.Create(config.SceneName);
        if (sector == null && !config.IsLast)
            return true; // this sector's scene could not be loaded: go on with the next
        if (sector == null && _lastCreatedBehaviour != null)
        {
            // Behind the level's end an empty copy of the last sector will do.
            config = _lastCreatedBehaviour.Config.GetAsLast();
            sector = await _sectorSpawner.Create(config.SceneName);
        }
        if (sector == null)
        {
            Log.Error($"no road in level {_context.Config.LevelId}");
            _isRoadEnded = true;
            return false;
        }
        await sector.Enable(_sectorCounter, config, _lastCreatedBehaviour, isLoading);

        if (IsBoss(config))
        {
            _bossModule.OnBossSectorCreated(sector);
        }
        else
        {
            _sectorCounter++;
            if (IsMiniBoss(config))
                _bossModule.OnMiniBossSectorCreated(sector);
            else
                _bossModule.OnNormalSectorCreated(sector);
        }
        _lastCreatedBehaviour?.Player?.SetNext(sector);
        _queue.Add(sector);
        _lastCreatedBehaviour = sector;
        return true;
    }

    private LevelConfig GetNextConfig()
    {
        if (_lastCreatedBehaviour is not { IsBoss: true } last || !_bossModule.IsBossAlive)
            return Progress.GetNextSectorConfig(true);
        // While a boss lives, its sectors repeat: after the last one comes the first again.
        string bossId = last.Boss.BossId;
        if (Progress.GetNextSectorConfig(false).BossId == bossId)
            return Progress.GetNextSectorConfig(true);
        return Progress.GetRollBackBossSectorConfig(bossId) ?? Progress.GetNextSectorConfig(true);
    }
}
