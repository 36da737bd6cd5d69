using System.Numerics;
using Engine;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>Hits everything in the path of a flying weapon. Whatever was hit can't be hit again for a while.</summary>
public sealed class SweepAttack
{
    private readonly List<(Collider Collider, float Age)> _spared = new(16);
    private Vector3 _last;

    public void Begin(Vector3 position)
    {
        _last = position;
        _spared.Clear();
    }

    /// <summary>Hits what lies between the last position and this one. To be called in each physics step.</summary>
    public void Step(AttackAbility ability, Vector3 position, float radius, float damageFactor, float spareTime, float dt)
    {
        for (int i = _spared.Count - 1; i >= 0; i--)
        {
            (Collider collider, float age) = _spared[i];
            if (age + dt >= spareTime)
                _spared.RemoveAt(i);
            else
                _spared[i] = (collider, age + dt);
        }
        foreach (Hit hit in ability.Sweep(position, _last, radius))
        {
            if (IsSpared(hit.Collider))
                continue;
            _spared.Add((hit.Collider, 0));
            if (hit.Body.Get<ITarget>() is not { } target)
                continue;
            ability.ShowHit(target.Position);
            ability.Damage(target, damageFactor);
        }
        _last = position;
    }

    private bool IsSpared(Collider collider)
    {
        foreach ((Collider spared, _) in _spared)
        {
            if (spared == collider)
                return true;
        }
        return false;
    }
}
