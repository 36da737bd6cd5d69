using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>Hurts the kart when it enters, and again and again while it stays.</summary>
public sealed class ObstacleWetPuddle : ObstacleSpecialBehaviour
{
    private const float SplashAside = 1.6f;

    private readonly Collider[] _buffer = new Collider[1];
    private float _timer;
    private bool _isTriggered;
    private float _damage;
    private float _duration;

    public float Radius { get; private set; }

    /// <summary>The radius, in metres, at which the model is shown unscaled.</summary>
    public float DefaultRadius { get; set; } = 1;

    /// <summary>The part of the model that is scaled with the puddle's radius.</summary>
    public Transform Body { get; set; } = null!;

    public ParticleEffect Splash { get; set; } = null!;

    /// <summary>The size of the splashes around the kart.</summary>
    public float SplashScale { get; set; } = 0.8f;

    /// <param name="duration">Seconds between two hits.</param>
    public void Customize(float radius, float damage, float duration)
    {
        _isTriggered = false;
        _timer = 0;
        (Radius, _damage, _duration) = (radius, damage, duration);
        float scale = radius / DefaultRadius;
        Body.LocalScale = new Vector3(scale, MathF.Min(scale, 1.2f), scale);
        Vector3 normal = SectorRoadTool.GetRoadRaycastWithNormal(Transform.Position).normal;
        Transform.Rotation = Maths.Turn(Maths.Up, normal);
        AudioModule.SimplePlay(AudioType.BossWetSpawn);
        EffectModule.Play(Splash, Transform.Position, 1.3f);
    }

    protected override void OnUpdated()
    {
        float dt = Time.Delta;
        if (dt <= 0)
            return;
        _timer -= dt;
        int count = Physics.OverlapSphere(Transform.Position, Radius, 1 << LayersConfig.Vehicle.Id, _buffer);
        if (count > 0 && _buffer[0].Get<KartBehaviour>() is { } kart && (!_isTriggered || _timer <= 0))
            Hurt(kart);
        Array.Clear(_buffer);
    }

    private void Hurt(KartBehaviour kart)
    {
        _isTriggered = true;
        _timer = _duration;
        kart.Hero.ApplyDamage((int)_damage, DamageSource.Puddle);
        AudioModule.SimplePlay(AudioType.BossWetDamage);
        Vector3 aside = kart.Transform.Right * SplashAside;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            EffectModule.Play(Splash, kart.Transform.Position + aside * side, SplashScale, kart.Controller.Velocity);
    }
}
