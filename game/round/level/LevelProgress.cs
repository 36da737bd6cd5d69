using Core.Client.Context;
using Game.Client.Level;

namespace Game.Client.Round.Level;

/// <summary>Walks the level's list of sectors while they are created, and measures how far the kart has come.</summary>
public sealed class LevelProgress
{
    /// <summary>The ride ends this many metres behind the end of the level's last sector.</summary>
    public const int AdditionalLevelLength = 20;

    [FromContext] private readonly LevelModule _levelModule = null!;
    private readonly RoundConfig _config;
    private readonly int _sectorCount;
    private int _spawnCounter;
    private float _currentSectorTime;
    private float _progress;
    private float _totalLength;
    private float _delta;
    private bool _isStarted;
    private int _lastSectorId = -1;
    private float _lastSectorLength;
    private float _pathTraveled;

    public LevelProgress(IClientContext context, RoundConfig config)
    {
        context.Fill(this);
        _config = config;
        _sectorCount = config.Sectors.Count(sector => !_levelModule.IsBoss(sector));
    }

    public int SpawnCounter => _spawnCounter;

    /// <summary>The part of the level's sectors that has been driven, 0 to 1; boss sectors don't count, and it never falls.</summary>
    public float Progress => _progress;

    /// <summary>Metres of road that already lay behind the kart when the ride began.</summary>
    public float UncountableLength => _delta;

    public float TotalTraveled => _pathTraveled + _lastSectorLength * _currentSectorTime;

    public float PathTraveled => _isStarted ? TotalTraveled - _delta : 0;

    /// <summary>Metres to drive until the ride is won. Boss sectors and the road behind the level's end don't count.</summary>
    public float TotalLength => _totalLength - _delta + AdditionalLevelLength;

    public List<string> GetDistinctScenes() => [.. _config.Sectors.Select(sector => sector.SceneName).Distinct()];

    /// <summary>How many instances of each scene can be on the road at once.</summary>
    public Dictionary<string, int> GetScenesMaxSequence()
    {
        IReadOnlyList<LevelConfig> sectors = _config.Sectors;
        var counts = new Dictionary<string, int>();
        for (int i = 0; i + Constants.MaxSectorsInScene <= sectors.Count; i++)
        {
            foreach (var scene in sectors.Skip(i).Take(Constants.MaxSectorsInScene).GroupBy(sector => sector.SceneName))
                counts[scene.Key] = Math.Max(counts.GetValueOrDefault(scene.Key), scene.Count());
        }
        // A boss's sectors repeat for as long as the boss lives.
        foreach (LevelConfig sector in sectors.Where(_levelModule.IsBoss))
            counts[sector.SceneName] = Constants.MaxSectorsInScene;
        // Behind the level's end its last scene repeats.
        if (sectors.Count > 0 && counts.ContainsKey(sectors[^1].SceneName))
            counts[sectors[^1].SceneName] += 2;
        return counts;
    }

    public void CalculateTotalLength(IReadOnlyDictionary<string, float> sceneLengths) =>
        _totalLength = _config.Sectors
            .Where(sector => !_levelModule.IsBoss(sector))
            .Sum(sector => sceneLengths.GetValueOrDefault(sector.SceneName));

    /// <summary>The next sector of the level's list; after the last one, an empty copy of it.</summary>
    public LevelConfig GetNextSectorConfig(bool incrementIndex)
    {
        if (_spawnCounter >= _config.Sectors.Count)
            return _config.Sectors[^1].GetAsLast();
        return _config.Sectors[incrementIndex ? _spawnCounter++ : _spawnCounter];
    }

    /// <summary>Goes back to the first sector of the boss that was created last, and returns it; null when there is none.</summary>
    public LevelConfig? GetRollBackBossSectorConfig(string bossId)
    {
        int index = _spawnCounter;
        while (index > 0 && _config.Sectors[index - 1].BossId == bossId)
            index--;
        if (index == _spawnCounter)
            return null;
        _spawnCounter = index + 1;
        return _config.Sectors[index];
    }

    /// <summary>Skips the boss's remaining sectors: the next one created is the first without a boss.</summary>
    public void SkipBoss()
    {
        for (int i = _spawnCounter; i < _config.Sectors.Count; i++)
        {
            if (_levelModule.IsBoss(_config.Sectors[i]))
                continue;
            _spawnCounter = i;
            return;
        }
    }

    public void UpdateProgress(int sectorIndex, float sectorLength, float sectorProgress)
    {
        if (sectorIndex != _lastSectorId)
        {
            _pathTraveled += _lastSectorLength;
            _lastSectorId = sectorIndex;
            _lastSectorLength = sectorLength;
        }
        _currentSectorTime = sectorProgress;
        // A level of boss sectors alone has no progress to measure.
        if (_sectorCount > 0)
            _progress = Math.Clamp((sectorIndex + sectorProgress) / _sectorCount, _progress, 1);
    }

    /// <summary>The kart has started to drive: distances are counted from here.</summary>
    public void Start()
    {
        _isStarted = true;
        _delta = TotalTraveled;
    }
}
