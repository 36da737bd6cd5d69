using System.Numerics;
using Engine;
using Game.Client.Boss;

namespace Game.Client.Round.Boss;

/// <summary>
/// A boss's shot. Its place is measured from the moving kart, so it always takes the same time to reach the kart, whatever its
/// speed.
/// </summary>
public sealed class BossPhaseShootItem : Component
{
    private readonly Hit[] _buffer = new Hit[2];
    private BossPhaseShoot _phase = null!;
    private RoadAhead _road = null!;
    private Vector2 _start, _end;
    private Vector3 _lastCastPosition;
    private float _timer, _time, _up, _altitude, _altitudeTime, _radius;
    private int _damage;
    private bool _isTriggered;

    /// <summary>The index of the shot's line in <see cref="BossShotLines"/>.</summary>
    public int Line { get; private set; }

    /// <summary>Metres ahead of the kart.</summary>
    public float Ahead => Maths.Lerp(_start.Y, _end.Y, _timer / _time);

    /// <param name="start">
    /// Where it starts: metres right of the road's middle, and metres ahead of the kart. The same for <paramref name="end"/>.
    /// </param>
    public void Setup(BossPhaseShoot phase, RoadAhead road, Vector3 ejector, Vector2 start, Vector2 end, int line, BossAbilityConfig config)
    {
        _phase = phase;
        _road = road;
        _start = start;
        _end = end;
        Line = line;
        Transform.Position = _lastCastPosition = ejector;
        _up = Vector3.Distance(ejector, road.OnSurface(start.Y, start.X));
        _timer = 0;
        _time = config.Time;
        _altitude = config.Altitude;
        _altitudeTime = config.AltitudeTime;
        _radius = config.Size / 2;
        Transform.LocalScale = new Vector3(config.Size);
        (_damage, _isTriggered) = (phase.Damage, false);
    }

    protected override void OnUpdated()
    {
        if (Time.Delta == 0)
            return;
        _timer += Time.Delta;
        float t = Maths.Clamp01(_timer / _time);
        Vector3 road = _road.OnSurface(Ahead, Maths.Lerp(_start.X, _end.X, t));
        Transform.Position = road + Maths.Up * Maths.Lerp(_up, _altitude, _timer / _altitudeTime);
        HitTest();
        if (t >= 1 && !_isTriggered)
            _phase.OnProjectileDestroyed(this, null);
    }

    private void HitTest()
    {
        Vector3 place = Transform.Position, way = _lastCastPosition - place;
        int count = Physics.SphereCast(place, _radius, way.Normalized(), way.Length(), 1 << LayersConfig.Vehicle.Id, _buffer);
        _lastCastPosition = place;
        for (int i = 0; i < count && !_isTriggered; i++)
        {
            if (_buffer[i].Object.Get<KartBehaviour>() is not { } kart)
                continue;
            _isTriggered = true;
            kart.Hero.ApplyDamage(_damage, DamageSource.Boss);
            AudioEvent.Play(AudioType.RoundObstacleImpact);
            _phase.OnProjectileDestroyed(this, kart);
        }
        Array.Clear(_buffer);
    }
}
