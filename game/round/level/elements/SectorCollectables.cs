using System.Numerics;
using Core.Client.Context;
using Engine;
using Game.Client.Presets;

namespace Game.Client.Round.Level;

/// <summary>The pickups of a sector: those its config lays out, and what enemies and bosses drop there.</summary>
public sealed class SectorCollectables : SectorElement
{
    private const int LineTries = 10;

    /// <summary>From this many gems on, collected ones are reused at once instead of when the sector is removed.</summary>
    private const int ManyGems = 32;

    [FromContext] private readonly CollectablesModule _collectablesModule = null!;
    [FromContext] private readonly LevelModule _levelModule = null!;

    private readonly List<CollectableBehaviour> _collectableBonuses = [];
    private readonly List<CollectableBehaviour> _collectableExperiences = new(4 * ManyGems);
    private readonly Dictionary<int, List<int>> _linesHash = [];
    private readonly List<(float time, int line, CollectableType type)> _positions = [];
    private IClientContext _context = null!;
    private SectorBehaviour _behaviour = null!;
    private CommonConfig.RoundConfig _config = null!;

    /// <summary>The sector's bonuses and items, collected ones included.</summary>
    public int Count => _collectableBonuses.Count;

    /// <summary>The sector's gems, collected ones included.</summary>
    public IReadOnlyList<CollectableBehaviour> CollectableExperiences => _collectableExperiences;

    /// <summary>Where the config has placed pickups; enemy vehicles keep away from there.</summary>
    public IReadOnlyList<(float time, int line, CollectableType type)> Positions => _positions;

    public override void Setup(IClientContext context, SectorBehaviour behaviour)
    {
        _context = context;
        _behaviour = behaviour;
        _config = context.GetCommonConfig().RoundCommon;
    }

    public override Task Enable(bool isLoading)
    {
        ForgetLines();
        return _context.IsCollectablesDisabled() || _levelModule.IsBoss(_behaviour.Config) ? Task.CompletedTask : Spawn();
    }

    public override Task Disable()
    {
        Despawn();
        return Task.CompletedTask;
    }

    public Task Spawn()
    {
        foreach ((CollectableType type, float position) in _behaviour.CollectablesConfig)
            ProcessSpawn(type, position);
        return Task.CompletedTask;
    }

    /// <summary>Lays a pickup at a place along the road, on a random lane that is free there.</summary>
    public void ProcessSpawn(CollectableType collectableType, float position)
    {
        if (collectableType == CollectableType.None || !Enum.IsDefined(collectableType))
        {
            Log.Error($"sector {_behaviour.SceneName} :: no pickup of type {collectableType}");
            return;
        }
        if (TakeLine((int)(position * 10)) is not { } line)
            return;
        int count = GetCollectableCount(collectableType), spread = GetCollectableSpread(collectableType);
        for (int i = 0; i < count; i++)
        {
            float time = _levelModule.TimePlusDistance(_behaviour, position, i * spread);
            _collectableBonuses.Add(_collectablesModule.SpawnBonus(collectableType, _behaviour, time, line, null));
            _positions.Add((time, line, collectableType));
        }
    }

    /// <summary>How many pickups are laid in a row: several for coins, one of everything else.</summary>
    public int GetCollectableCount(CollectableType type) => type.IsCoins() ? _config.CollectableCoinsCount : 1;

    /// <summary>Metres between two pickups of a row.</summary>
    public int GetCollectableSpread(CollectableType type) => type.IsCoins() ? _config.CollectableCoinsSpread : 1;

    /// <summary>Drops what an enemy of this kind leaves behind, if anything.</summary>
    public void SpawnCollectable(Vector3 position, PresetEnemyConfig config, Transform? relativeTarget) =>
        SpawnCollectable(position, CreateRandomCollectable(config.DropItems, config.DropWeights), relativeTarget);

    public CollectableType CreateRandomCollectable(IReadOnlyList<CollectableType>? collectableTypes, IReadOnlyList<int>? weights)
    {
        if (collectableTypes is not { Count: > 0 })
            return CollectableType.None;
        int index = WeightTool.GetRandomWeightedIndex(weights);
        return index >= 0 && index < collectableTypes.Count ? collectableTypes[index] : CollectableType.None;
    }

    /// <param name="relativeTarget">The object that the pickup flies out of, if any.</param>
    public void SpawnCollectable(Vector3 position, CollectableType type, Transform? relativeTarget)
    {
        if (type == CollectableType.None || !Enum.IsDefined(type))
            return;
        Quaternion rotation = _levelModule.GetClosestCombinedRotation(position);
        if (type.IsExperience())
            ReleaseCollected();
        (type.IsExperience() ? _collectableExperiences : _collectableBonuses)
            .Add(_collectablesModule.Spawn(type, position, rotation, relativeTarget));
    }

    /// <param name="chances">The chances of a common, a rare and an epic gem.</param>
    public void SpawnExperience(Vector3 position, Transform? relativeTarget, float[] chances)
    {
        float common = chances.Length > 0 ? chances[0] : 1;
        float rare = chances.Length > 1 ? chances[1] : 0;
        float epic = chances.Length > 2 ? chances[2] : 0;
        ReleaseCollected();
        if (_collectablesModule.SpawnExperience(position, common, rare, epic, relativeTarget) is { } gem)
            _collectableExperiences.Add(gem);
    }

    /// <summary>At the end of the ride time stands still: all rewards that are still flying to the kart are collected now.</summary>
    public void FinishRewards()
    {
        foreach (CollectableBehaviour pickup in _collectableBonuses)
        {
            if (pickup.IsTaken && (pickup.Type.IsCoins() || pickup.Type.IsItem()) && pickup.Finish())
                pickup.Disable();
        }
    }

    /// <summary>
    /// Takes all pickups back. Those on their way to the kart count as collected. Gems left on the road have been counted before.
    /// </summary>
    public void Despawn()
    {
        // By index, because the list can grow: collecting a bomb kills enemies, which drop more.
        for (int i = 0; i < _collectableBonuses.Count; i++)
        {
            _collectableBonuses[i].Finish();
            _collectablesModule.Release(_collectableBonuses[i]);
        }
        foreach (CollectableBehaviour gem in _collectableExperiences)
            _collectablesModule.Release(gem);
        _collectableBonuses.Clear();
        _collectableExperiences.Clear();
        ForgetLines();
    }

    private void ReleaseCollected()
    {
        for (int i = _collectableExperiences.Count >= ManyGems ? _collectableExperiences.Count - 1 : -1; i >= 0; i--)
        {
            if (_collectableExperiences[i].Object.IsActive)
                continue;
            _collectablesModule.Release(_collectableExperiences[i]);
            _collectableExperiences.RemoveAt(i);
        }
    }

    private void ForgetLines()
    {
        foreach (List<int> lines in _linesHash.Values)
            lines.Clear();
        _positions.Clear();
    }

    private int? TakeLine(int key)
    {
        if (!_linesHash.TryGetValue(key, out List<int>? taken))
            _linesHash.Add(key, taken = []);
        for (int i = 0; i < LineTries; i++)
        {
            int line = Chance.Range(0, _behaviour.Lines);
            if (taken.Contains(line))
                continue;
            taken.Add(line);
            return line;
        }
        return null;
    }
}
