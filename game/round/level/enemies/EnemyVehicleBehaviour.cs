using Core.Client.Context;

namespace Game.Client.Round.Enemy;

/// <summary>
/// A parked truck that blocks a lane. Weapons don't aim at it; the kart breaks it by driving into it, and is slowed down.
/// </summary>
public sealed class EnemyVehicleBehaviour : EnemyBehaviour
{
    [FromContext] private readonly AudioModule _audioModule = null!;

    public override void OnCollided(KartBehaviour kartBehaviour)
    {
        Visual.Ram(kartBehaviour);
        kartBehaviour.Movement.SlowDown((int)Config.Braking);
        _audioModule.SimplePlay(AudioType.RoundObstacleImpact);
    }

    protected override void OnKilledByHero(AbilityId abilityId) => Kind.Remains?.Invoke(Sector.Obstacles, this);
}
