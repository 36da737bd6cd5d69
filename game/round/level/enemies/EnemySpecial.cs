/*
 * Compares the kart's distance to the enemy on each simulated step and kills a suicidal enemy once
 * the kart is within its configured radius; Setup has to come before Simulate, which reads the
 * fields filled there.
 */
using System.Numerics;
using Core.Client.Context;

namespace Game.Client.Round.Enemy;

/// <summary>A bomber blows itself up beside the kart.</summary>
public sealed class EnemySpecial : EnemyElement
{
    [FromContext] private readonly HeroModule _heroModule = null!;
    private EnemyBehaviour _enemyBehaviour = null!;
    private float _specialRadiusSqr;

    public override void Setup(IClientContext context, EnemyBehaviour behaviour)
    {
        context.Fill(this);
        _enemyBehaviour = behaviour;
        // Squared once so that Simulate can compare squared distances: a radius of 3 gives 9.
        _specialRadiusSqr = behaviour.Config.SpecialRadius * behaviour.Config.SpecialRadius;
    }

    public override void Simulate(float dt)
    {
        if (dt == 0 || _enemyBehaviour.IsDead || !_enemyBehaviour.Kind.IsSuicidal)
            return;
        if (Vector3.DistanceSquared(_heroModule.Kart.Transform.Position, _enemyBehaviour.Position) <= _specialRadiusSqr)
            _enemyBehaviour.Kill(AbilityId.Undefined, true, true);
    }
}
