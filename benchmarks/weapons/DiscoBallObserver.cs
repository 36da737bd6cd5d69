using System.Numerics;
using Game.Client.Round;

namespace Benchmarks.Weapons;

/// <summary>Measures for how long each disco ball touches enemies, because the balls roll in random directions.</summary>
public sealed class DiscoBallObserver(TargetCrowd crowd)
{
    private readonly Dictionary<(AbilityDiscoBallItem Ball, int Enemy), int> _current = [];
    private readonly List<float> _touches = [];
    private AbilityDiscoBall? _disco;
    private float _flown;

    public void Begin(AbilityDiscoBall? disco)
    {
        (_disco, _flown) = (disco, 0);
        _current.Clear();
        _touches.Clear();
    }

    /// <summary>Measures one frame; to be called after it.</summary>
    public void Look(float dt)
    {
        foreach (AbilityDiscoBallItem ball in _disco?.Balls ?? [])
        {
            float reach = ball.Radius * _disco!.Config.CollisionRadiusExtended + crowd.Radius;
            _flown += ball.IsFlying ? dt : 0;
            int enemy = 0;
            foreach (Vector3 place in crowd.Places)
            {
                var key = (ball, enemy++);
                if (!ball.IsFlying || Vector3.Distance(ball.Position with { Y = place.Y }, place) > reach)
                {
                    _current.Remove(key);
                    continue;
                }
                if (!_current.ContainsKey(key))
                {
                    _current[key] = _touches.Count;
                    _touches.Add(0);
                }
                _touches[_current[key]] += dt;
            }
        }
    }

    /// <summary>How many enemies a ball touches, compared with a ball that always touches one.</summary>
    /// <param name="spareTime">Seconds after a hit in which the same enemy can't be hit again.</param>
    public float GetReach(float spareTime) => _touches.Sum(time => 1 + MathF.Floor(time / spareTime)) * spareTime / _flown;
}
