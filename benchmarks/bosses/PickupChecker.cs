using System.Numerics;
using Engine;
using Game.Client;
using Game.Client.Round;
using Game.Client.Round.Boss;
using Game.Client.Round.Level;

namespace Benchmarks.Bosses;

/// <summary>Watches all pickups of a ride in each frame: each one that flies into the kart must have its effect exactly once.</summary>
public sealed class PickupChecker
{
    private readonly Dictionary<CollectableBehaviour, CollectableType> _flying = [];
    private readonly Dictionary<CollectableType, int> _counted = [], _saved = [], _arrived = [];
    private readonly List<CollectableBehaviour> _pickups = [];
    private readonly HashSet<CollectableBehaviour> _dropped = [];
    private readonly Dictionary<CoinRain, int> _rained = [];
    private readonly IDisposable _watch;
    private readonly SceneObject _root, _stream;
    private readonly RoundContext _round;
    private readonly CommonConfig.RoundConfig _worth;
    private readonly CommonConfig.RoundExperienceConfig _growth;
    private readonly ScoreModule _score;
    private readonly ExperienceModule _experience;
    private readonly StatisticModule _statistic;
    private readonly HashSet<string> _faults;
    private int[] _values = new int[3];
    private int _coins, _learnt;
    private bool _isLearning, _isStreaming;

    public PickupChecker(RoundContext round, HashSet<string> faults)
    {
        (_round, _faults) = (round, faults);
        (_worth, _growth) = (round.GetCommonConfig().RoundCommon, round.GetCommonConfig().RoundExperience);
        (_score, _experience, _statistic) = (round.Get<ScoreModule>()!, round.Get<ExperienceModule>()!, round.Get<StatisticModule>()!);
        _root = Find("pickups");
        _stream = Find("fake_experiences");
        Look();
        _watch = round.Scheduler.ScheduleUpdate(_ => Look());
    }

    /// <summary>The boss whose drops are counted separately.</summary>
    public BossBehaviour? Boss { get; set; }

    /// <summary>How many pickups that boss has dropped.</summary>
    public int Drops { get; private set; }

    /// <summary>All pickups that had their effect, by kind.</summary>
    public Dictionary<CollectableType, int> Credited { get; } = [];

    /// <summary>Whether the boss has dropped this pickup.</summary>
    public bool IsDropped(CollectableBehaviour pickup) => _dropped.Contains(pickup);

    /// <summary>Makes the final checks when the ride ends.</summary>
    /// <param name="isPaid">Whether the ride pays its rewards; then no pickup may still be on its way.</param>
    public void Close(bool isPaid)
    {
        _watch.Dispose();
        Look();
        if (isPaid && _flying.Values.Any(type => type.IsCoins() || type.IsItem()))
            _faults.Add($"still flying when the ride paid: {string.Join(", ", _flying.Values)}");
    }

    private static SceneObject Find(string name) => Scenes.Loaded.Append(Scenes.Persistent).SelectMany(scene => scene.Roots)
        .First(root => root.Name == name);

    private void Look()
    {
        _arrived.Clear();
        foreach ((CollectableBehaviour pickup, CollectableType type) in _flying)
        {
            if (pickup.IsTaken && pickup.Object.IsActive)
                continue;
            _arrived[type] = _arrived.GetValueOrDefault(type) + 1;
            _flying.Remove(pickup);
        }
        foreach (CollectableType type in Enum.GetValues<CollectableType>())
            Compare(type);
        CompareWorth();
        _pickups.Clear();
        _root.GetInChildren(_pickups);
        _dropped.RemoveWhere(pickup => !pickup.Object.IsActive);
        foreach (CollectableBehaviour pickup in _pickups)
        {
            const float near = 2;
            bool isFlyingOut = !pickup.IsTaken && !pickup.Collider.IsEnabled;
            if (isFlyingOut && Boss.Exists() && Vector3.Distance(pickup.Transform.Position, Boss.Position) < near && _dropped.Add(pickup))
                Drops++;
            if (pickup.IsTaken)
                _flying.TryAdd(pickup, pickup.Type);
        }
    }

    private void Compare(CollectableType type)
    {
        int all = _statistic.Collects.GetValueOrDefault(type), counted = all - _counted.GetValueOrDefault(type);
        int arrived = _arrived.GetValueOrDefault(type);
        int saved = _round.Get<LevelModule>()!.Buffer.SavedCollectables[type], left = saved - _saved.GetValueOrDefault(type);
        (_counted[type], _saved[type]) = (all, saved);
        Credited[type] = Credited.GetValueOrDefault(type) + counted;
        _arrived[type] = counted;
        // If a gem's sector is removed while the gem flies to the kart, the gem is saved for the next magnet.
        if (counted > arrived || counted < arrived && !(type.IsExperience() && arrived - counted <= left))
            _faults.Add($"{type}: {arrived} came, {counted} counted");
    }

    /// <summary>Checks that this frame's pickups have brought the right amount of coins and experience.</summary>
    private void CompareWorth()
    {
        const float rounding = 1.01f;
        SettingsModifiers modifiers = _round.Get<SettingsModule>()!.Modifiers;
        _arrived[CollectableType.Coins01] += CountRain();
        float coins = modifiers.GetCoins(_arrived[CollectableType.Coins01] * _values[0]
            + _arrived[CollectableType.Coins02] * _values[1]
            + _arrived[CollectableType.Coins03] * _values[2]);
        int experience = _arrived[CollectableType.ExperienceCommon] * _growth.ExperienceForCommonItem
            + _arrived[CollectableType.ExperienceRare] * _growth.ExperienceForRareItem
            + _arrived[CollectableType.ExperienceEpic] * _growth.ExperienceForEpicItem;
        if (coins > 0 && Math.Abs(_score.Coins - _coins - coins) > rounding)
            _faults.Add($"coins worth {coins} brought {_score.Coins - _coins}");
        float learnt = modifiers.GetExperience(experience);
        // Experience can't be compared while a magnet brings back gems, nor when the ride has ended and gives none.
        if (experience > 0 && _isLearning && !_isStreaming && Math.Abs(_experience.Experience - _learnt - learnt) > rounding)
            _faults.Add($"gems worth {learnt} brought {_experience.Experience - _learnt}");
        (_coins, _learnt) = (_score.Coins, _experience.Experience);
        // Kept for the next frame: when the ride pays its last coins, it also counts the level as completed, which makes later
        // ones worth more.
        int[] worth = [_worth.CoinsAmount01, _worth.CoinsAmount02, _worth.CoinsAmount03];
        _values = [.. worth.Select(_score.GetCoinsWithCompletedLevelsProfit)];
        LiveModule live = _round.Get<LiveModule>()!;
        _isLearning = live is { IsAlive: true, IsCompleted: false } && !live.IsLevelPathAlmostTraveled();
        _isStreaming = _stream.Children.Any(gem => gem.IsActive);

        // The coins that burst out of a boss are no pickups, but are worth as much as the smallest.
        int CountRain()
        {
            int count = 0;
            IEnumerable<SceneObject> things = Scenes.Loaded.Append(Scenes.Persistent).SelectMany(scene => scene.Roots);
            foreach (CoinRain rain in things.Select(root => root.Get<CoinRain>()).OfType<CoinRain>())
            {
                count += rain.TakenCount - _rained.GetValueOrDefault(rain);
                _rained[rain] = rain.TakenCount;
            }
            return count;
        }
    }
}
