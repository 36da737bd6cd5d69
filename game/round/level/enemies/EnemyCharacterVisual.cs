using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Enemy;

/// <summary>The death of an enemy on foot: it turns white and bursts, and its figure is thrown off the road.</summary>
public sealed class EnemyCharacterVisual : EnemyVisual
{
    private const float SwellTime = 0.1f;
    private const float Swollen = 1.18f;
    private const float DeathFlash = 0.65f;
    private const float Gravity = 26;
    private const float ChestHeight = 1.3f;

    /// <summary>Seconds after the throw at which the figure begins to shrink, and at which it is gone.</summary>
    private const float ShrinkFrom = 0.48f;
    private const float ShrinkTo = 0.6f;

    /// <summary>Seconds into the clip "fall" at which the flying figure stays.</summary>
    private const float FallPose = 0.25f;

    private const float SlowestKart = 12;
    private const float BumperAhead = 3.2f;
    private const float BumperWidth = 1.3f;

    /// <summary>When a crowd dies at once, only this many burst: more would hide the road.</summary>
    private const int MaxBursts = 8;
    private const int MaxHits = 3;
    private const int BurstEvery = 3;
    private const int MaxBits = 28;

    private static int _count;

    private Vector3 _velocity;
    private Vector3 _axis;
    private float _spin;
    private float _start;
    private bool _isThrown;

    public EnemyFigure Figure { get; set; } = null!;

    /// <summary>The effect shown at the kart's bumper when the kart hits this enemy.</summary>
    public ParticleEffect Impact { get; set; } = KartEffects.Hit;

    /// <summary>Creates enough effects in advance for a crowd that dies at once.</summary>
    public static void Prepare(EffectModule effects)
    {
        effects.Prepare(EnemyEffects.WalkerBits, MaxBits);
        effects.Prepare(EnemyEffects.WalkerBurst, MaxBursts);
        effects.Prepare(KartEffects.Hit, MaxHits);
    }

    protected override void OnDied(Vector3 along, Vector3 aside)
    {
        _start = Rammer == null ? SwellTime : 0;
        _isThrown = false;
        // A rammed enemy flies ahead of the kart; any slower, the player wouldn't see it.
        _velocity = Rammer != null
            ? along * (Math.Max(SlowestKart, Rammer.Dynamics.Speed) * Chance.Show.Range(1.15f, 1.4f))
                + aside * Chance.Show.Range(9f, 17f) + Maths.Up * Chance.Show.Range(9f, 15f)
            : along * 14 + aside * Chance.Show.Range(5f, 9f) + Maths.Up * Chance.Show.Range(9f, 13f);
        _axis = (Vector3.Cross(Maths.Up, _velocity).Normalized() + Chance.Show.OnUnitSphere() * 0.5f).Normalized();
        _spin = Chance.Show.Range(300f, 620f);
        Figure.LetGo();
        Figure.Flash(DeathFlash);
    }

    protected override bool Show(float delta)
    {
        Transform body = Figure.Transform;
        if (Age < _start)
        {
            body.LocalScale = new Vector3(Figure.Size * Maths.Lerp(1, Swollen, Age / _start));
            return true;
        }
        if (!_isThrown)
            Throw();
        float flight = Age - _start;
        _velocity.Y -= Gravity * delta;
        body.Position += _velocity * delta;
        body.Rotation = Maths.AngleAxis(_spin * delta, _axis) * body.Rotation;
        Figure.Speed = flight < FallPose ? 1 : 0;
        body.LocalScale = new Vector3(Figure.Size * (1 - Maths.InverseLerp(ShrinkFrom, ShrinkTo, flight)));
        Figure.Object.IsActive = flight < ShrinkTo;
        return flight < ShrinkTo;
    }

    /// <summary>Draws nothing: the figure itself is moved.</summary>
    protected override void Draw(World3D world)
    {
    }

    private void Throw()
    {
        _isThrown = true;
        Figure.Speed = 1;
        Figure.PlayOnce("fall");
        Vector3 chest = Transform.Position + Maths.Up * ChestHeight;
        if (Effects.Count(EnemyEffects.WalkerBits) < MaxBits)
            Effects.Play(EnemyEffects.WalkerBits, chest, velocity: _velocity);
        if (Rammer != null)
            ShowHit(Rammer.Transform);
        else if (_count++ % BurstEvery == 0 && Effects.Count(EnemyEffects.WalkerBurst) < MaxBursts)
            Effects.Play(EnemyEffects.WalkerBurst, chest);
    }

    /// <summary>Shows the impact at the kart's bumper, on the side where the enemy was hit.</summary>
    private void ShowHit(Transform kart)
    {
        if (Effects.Count(Impact) >= MaxHits)
            return;
        float aside = Math.Clamp(Vector3.Dot(Transform.Position - kart.Position, kart.Right), -BumperWidth, BumperWidth);
        Effects.PlayOn(kart, Impact, kart.Forward * BumperAhead + kart.Right * aside + Maths.Up * ChestHeight);
    }
}
