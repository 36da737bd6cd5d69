using Game.Client;
using Game.Client.Level;

namespace Benchmarks.Bosses;

/// <summary>Shortens a level's road to the sectors around one of its bosses.</summary>
public sealed class BossRoad
{
    private readonly List<LevelConfig> _ridden, _whole;

    public BossRoad(string level)
    {
        _ridden = Application.Instance!.GlobalContext.GetLevelConfigStorage().Data[level];
        _whole = [.. _ridden];
        Bosses = [.. Enumerable.Range(1, _whole.Count - 1).Where(i =>
            !string.IsNullOrEmpty(_whole[i].MiniBossId)
            || !string.IsNullOrEmpty(_whole[i].BossId) && _whole[i].BossId != _whole[i - 1].BossId)];
    }

    /// <summary>The indexes of the sectors that have a boss.</summary>
    public IReadOnlyList<int> Bosses { get; }

    /// <summary>From now on rides begin one sector before this boss.</summary>
    /// <param name="after">How many sectors follow the boss's own.</param>
    public void Cut(int boss, int after = int.MaxValue)
    {
        Restore();
        _ridden.RemoveRange(0, boss - 1);
        if (after < _ridden.Count - 2)
            _ridden.RemoveRange(2 + after, _ridden.Count - 2 - after);
    }

    public void Restore()
    {
        _ridden.Clear();
        _ridden.AddRange(_whole);
    }
}
