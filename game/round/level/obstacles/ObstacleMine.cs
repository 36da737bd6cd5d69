using System.Numerics;
using Engine;

namespace Game.Client.Round.Level;

/// <summary>A mine: explodes once when the kart drives over it.</summary>
public sealed class ObstacleMine : ObstacleSpecialBehaviour
{
    private const float TriggerHeight = 2;
    private const float GrowTime = 0.35f;

    /// <summary>The bounce of a mine that has landed: its scales, and the seconds to reach each.</summary>
    private static readonly (float Scale, float Time)[] Pop = [(0.8f, 0.1f), (1.2f, 0.15f), (1, 0.1f)];

    private readonly Collider[] _buffer = new Collider[1];
    private bool _isTriggered;
    private int _damage;
    private float _age;

    public float Radius { get; private set; }

    public bool IsArmed => !_isTriggered;

    /// <summary>The radius, in metres, at which the model is shown unscaled.</summary>
    public float DefaultRadius { get; set; } = 1;

    /// <summary>The part of the model that is scaled with the mine's radius.</summary>
    public Transform Body { get; set; } = null!;

    public DangerRing Ring { get; set; } = null!;

    public void Customize(float radius, int damage)
    {
        _isTriggered = false;
        Radius = radius;
        _damage = damage;
        _age = 0;
        Ring.Radius = radius;
        Body.Object.IsActive = true;
        Grow();
    }

    protected override void OnUpdated()
    {
        float dt = Time.Delta;
        if (dt <= 0 || _isTriggered)
            return;
        _age += dt;
        Grow();
        Simulate();
    }

    private void Simulate()
    {
        Vector3 place = Transform.Position;
        int count = Physics.OverlapCapsule(place, place + Maths.Up * TriggerHeight, Radius, 1 << LayersConfig.Vehicle.Id, _buffer);
        if (count == 0 || _buffer[0].Get<KartBehaviour>() is not { } kart)
            return;
        _isTriggered = true;
        Body.Object.IsActive = false;
        kart.Hero.ApplyDamage(_damage, DamageSource.Mine);
        InputModule.Strafe(Radius);
        LevelModule.CurrentSector?.Obstacles.SpawnVisualExplosion(place, Radius);
    }

    private void Grow()
    {
        float pop = 1, from = 1, begin = 0;
        foreach ((float scale, float time) in Pop)
        {
            if (_age < begin + time)
            {
                pop = Maths.Lerp(from, scale, Ease.OutSine.Apply((_age - begin) / time));
                break;
            }
            (from, begin) = (scale, begin + time);
        }
        Body.LocalScale = new Vector3(Ease.OutBack.Apply(Maths.Clamp01(_age / GrowTime)) * pop * Radius / DefaultRadius);
    }
}
