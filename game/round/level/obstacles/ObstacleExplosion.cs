using System.Numerics;
using Engine;
using Game.Client.Round.Effects;
using Game.Client.Round.Enemy;

namespace Game.Client.Round.Level;

/// <summary>Hurts the kart and every enemy around, at once. What is left of it is soot on the road.</summary>
public sealed class ObstacleExplosion : ObstacleSpecialBehaviour
{
    private const int BufferSize = 16;

    /// <summary>Reaches a little beyond what one sees.</summary>
    private const float Reach = 1.1f;

    private const float EffectHeight = 1.2f;

    /// <summary>One bomb sets off the next in the same moment, but each is seen so much later (s), or they would look like one.</summary>
    private const float BetweenBombs = 0.1f, LongestChain = 1;

    /// <summary>When the latest bomb of a chain can be seen, while it goes off.</summary>
    private static float? _chain;

    private readonly Collider[] _buffer = new Collider[BufferSize];

    private float _radius, _ahead;

    public BlastMark Mark { get; set; } = null!;

    /// <summary>Seconds until it can be seen.</summary>
    public float Delay { get; private set; }

    /// <param name="explosionRadius">Of those it hurts.</param>
    /// <param name="strafeRadius">How far it pushes the kart aside.</param>
    /// <param name="delay">Seconds until it can be seen, at least.</param>
    /// <param name="ahead">Metres further along the road that it is seen, so that the kart doesn't leave it behind at once.</param>
    public void Customize(float explosionRadius, float strafeRadius, int damage, float delay = 0, float ahead = 0)
    {
        float? chain = _chain;
        _ahead = ahead;
        (_radius, Delay) = (explosionRadius, Math.Max(delay, Math.Min(LongestChain, chain + BetweenBombs ?? 0)));
        if (Delay == 0)
            Show();
        _chain = Delay;
        try
        {
            Hurt(explosionRadius * Reach, strafeRadius, damage);
        }
        finally
        {
            if (chain == null)
                _chain = null;
        }
    }

    protected override void OnUpdated()
    {
        if (Delay == 0)
            return;
        Delay = Math.Max(0, Delay - Time.Delta);
        if (Delay == 0)
            Show();
    }

    /// <summary>From a mine to a bomber. What reaches further shows it by its ring alone: more fire would hide the road.</summary>
    private static float GetSize(float radius) => Maths.Lerp(0.7f, 1.15f, Maths.InverseLerp(2.4f, 5, radius));

    private void Show()
    {
        Quaternion along = LevelModule.PlayerData.Rotation;
        EffectModule.Play(RoadEffects.Boom, Transform.Position + along.Rotate(new Vector3(0, EffectHeight, _ahead)), GetSize(_radius), rotation: along);
        AudioModule.SimplePlay(AudioType.AbilityExplosion);
        Mark.Play(_radius);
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
            // No bosses: one that an explosion killed would count as nobody's.
            else if (_buffer[i].Get<EnemyCharacterBehaviour>() is { } enemy)
            {
                enemy.Visual.Delay = Delay;
                // An enemy that blows up in turn is another explosion's matter.
                enemy.ApplyDamage(AbilityId.Undefined, damage);
                if (!enemy.IsDead)
                    enemy.Visual.Delay = 0;
            }
        }
        Array.Clear(_buffer, 0, count);
    }
}
