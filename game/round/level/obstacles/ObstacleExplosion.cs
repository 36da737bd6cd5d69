using System.Numerics;
using Engine;
using Game.Client.Round.Enemy;

namespace Game.Client.Round.Level;

/// <summary>An explosion: hurts the kart and all enemies in reach at once, then leaves soot on the road.</summary>
public sealed class ObstacleExplosion : ObstacleSpecialBehaviour
{
    private const int BufferSize = 16;

    /// <summary>How much further than the visible ring the explosion hurts.</summary>
    private const float Reach = 1.1f;

    private const float EffectHeight = 1.2f;

    /// <summary>Bombs that set each other off hurt in the same moment, but are shown one after another, this many seconds apart.</summary>
    private const float BetweenBombs = 0.1f, LongestChain = 1;

    /// <summary>While bombs set each other off: the time at which the latest of them is shown.</summary>
    private static float? _chain;

    private readonly Collider[] _buffer = new Collider[BufferSize];

    private float _radius, _ahead;

    public BlastMark Mark { get; set; } = null!;

    /// <summary>Seconds until the explosion is shown.</summary>
    public float Delay { get; private set; }

    /// <param name="explosionRadius">Metres in which it hurts.</param>
    /// <param name="strafeRadius">Metres by which it pushes the kart aside.</param>
    /// <param name="delay">Seconds after which it is shown, at the earliest.</param>
    /// <param name="ahead">Metres ahead of its real place at which it is shown, so that the kart doesn't pass it at once.</param>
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

    /// <summary>
    /// The size of the fire, between a mine's and a bomber's. A larger explosion only has a larger ring: more fire would hide the
    /// road.
    /// </summary>
    private static float GetSize(float radius) => Maths.Lerp(0.7f, 1.15f, Maths.InverseLerp(2.4f, 5, radius));

    private void Show()
    {
        Quaternion along = LevelModule.PlayerData.Rotation;
        Vector3 place = Transform.Position + along.Rotate(new Vector3(0, EffectHeight, _ahead));
        EffectModule.Play(Explosions.Enemy, place, GetSize(_radius));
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
            // Bosses aren't hurt: nobody would be credited for a boss that an explosion killed.
            else if (_buffer[i].Get<EnemyCharacterBehaviour>() is { } enemy)
            {
                enemy.Visual.Delay = Delay;
                // If this enemy explodes too, that is a new explosion.
                enemy.ApplyDamage(AbilityId.Undefined, damage);
                if (!enemy.IsDead)
                    enemy.Visual.Delay = 0;
            }
        }
        Array.Clear(_buffer, 0, count);
    }
}
