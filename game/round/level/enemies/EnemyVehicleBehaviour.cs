using Core.Client.Context;

namespace Game.Client.Round.Enemy;

/// <summary>A truck that stands in a lane. No weapon aims at it; the kart breaks it, and is slowed.</summary>
public sealed class EnemyVehicleBehaviour : EnemyBehaviour
{
    [FromContext] private readonly AudioModule _audioModule = null!;

    public override void OnCollided(KartBehaviour kartBehaviour)
    {
        Visual.Ram(kartBehaviour);
        kartBehaviour.Movement.SlowDown((int)Config.Braking);
        _audioModule.SimplePlay(AudioType.RoundObstacleImpact);
    }

    protected override void OnHeroKilled(AbilityId abilityId) => Kind.Remains?.Invoke(Sector.Obstacles, this);
}
