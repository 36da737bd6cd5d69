using Engine;
using Game.Client.Round.Effects;
using Game.Client.Round.Weapon;

namespace Game.Client.Round.Level;

/// <summary>Hurts the kart and every enemy around, at once. What is left of it is soot on the road.</summary>
public sealed class ObstacleExplosion : ObstacleSpecialBehaviour
{
    private const int BufferSize = 16;

    /// <summary>Reaches a little beyond what one sees.</summary>
    private const float Reach = 1.1f;

    /// <summary>The blast's own radius at scale 1, and how high its middle is.</summary>
    private const float EffectRadius = 4.35f, EffectHeight = 1.2f;

    private readonly Collider[] _buffer = new Collider[BufferSize];

    public BlastMark Mark { get; set; } = null!;

    /// <param name="explosionRadius">Of those it hurts.</param>
    /// <param name="strafeRadius">How far it pushes the kart aside.</param>
    public void Customize(float explosionRadius, float strafeRadius, int damage)
    {
        EffectModule.Play(RoadEffects.Boom, Transform.Position + Maths.Up * EffectHeight, explosionRadius / EffectRadius,
            rotation: LevelModule.PlayerData.Rotation);
        AudioModule.SimplePlay(AudioType.AbilityExplosion);
        Mark.Play(explosionRadius);
        Hurt(explosionRadius * Reach, strafeRadius, damage);
    }

    private void Hurt(float radius, float strafeRadius, int damage)
    {
        int mask = Physics.Mask(LayersConfig.Vehicle.Id, LayersConfig.EnemyCommon.Id, LayersConfig.EnemySpecial.Id);
        int count = Physics.OverlapSphere(Transform.Position, radius, mask, _buffer);
        for (int i = 0; i < count; i++)
        {
            if (_buffer[i].Get<KartBehaviour>() is { } kart)
            {
                kart.Hero.ApplyDamage(damage, DamageSource.Explosion);
                InputModule.Strafe(strafeRadius);
            }
            else if (_buffer[i].Object.GetInParents<ITarget>() is { } target)
            {
                // An enemy that blows up in turn is another explosion's matter.
                target.ApplyDamage(AbilityId.Undefined, damage);
            }
        }
        Array.Clear(_buffer, 0, count);
    }
}
