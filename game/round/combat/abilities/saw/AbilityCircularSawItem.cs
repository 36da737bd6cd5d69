using System.Numerics;
using Engine;
using Game.Client.Ability;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>One blade of the ring: it grows, circles the kart, and shrinks away.</summary>
public sealed class AbilityCircularSawItem(AbilityCircularSaw saw)
{
    private const float GrowTime = 0.3f;

    private AbilityCircularSawConfig _config = new();
    private Collider? _lastHit;
    private Vector3 _lastPosition;
    private float _timer, _age;

    public bool IsShown { get; private set; }

    /// <summary>The blade's place on the ring, in degrees.</summary>
    public float Angle { get; private set; }

    public Vector3 Position { get; private set; }

    /// <summary>The blade's scale, 0 to 1: it grows at the beginning and shrinks at the end.</summary>
    public float Size => Ease.InOutSine.Apply(Maths.Clamp01(Math.Min(_age, _timer + GrowTime) / GrowTime));

    public void Reset() => IsShown = false;

    public void Launch(float angle)
    {
        _config = saw.Config;
        IsShown = true;
        Angle = angle;
        _timer = saw.LifeTime;
        _age = 0;
        _lastHit = null;
        Place();
        _lastPosition = Position;
    }

    public void SimulateUpdate(float dt)
    {
        _age += dt;
        _timer -= dt;
        Angle += _config.SpanSpeed * dt;
        Place();
        if (_timer > -GrowTime)
            return;
        IsShown = false;
        saw.ReleaseShot();
    }

    /// <summary>Hits what the blade has touched. The same enemy is hit again only after the blade has touched something else.</summary>
    public void SimulateCollisions()
    {
        foreach (Hit hit in saw.Sweep(Position, _lastPosition, _config.ItemRadius))
        {
            if (hit.Collider == _lastHit)
                continue;
            _lastHit = hit.Collider;
            if (hit.Body.Get<ITarget>() is not { } target)
                continue;
            Vector3 way = (Position - Middle).Normalized();
            saw.EffectModule.Play(WeaponEffects.Cut, target.Position, rotation: Maths.LookRotation(Vector3.Cross(Maths.Up, way)));
            saw.Damage(target, _config.Damage);
        }
        _lastPosition = Position;
    }

    private Transform Root => saw.Kart.Markup.Root;

    private Vector3 Middle => Root.Position + Root.Forward * _config.ForwardOffset + Maths.Up * _config.HeightOffset;

    private void Place() =>
        Position = Middle + Root.Rotation.Rotate(Maths.AngleAxis(Angle, Maths.Up).Rotate(Maths.Forward)) * _config.SpanRadius;
}
