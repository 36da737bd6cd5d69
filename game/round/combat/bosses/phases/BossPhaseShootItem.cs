using System.Numerics;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>A shot at the kart. It is carried along as far as the kart drives, so it comes as fast whatever the speed.</summary>
public sealed class BossPhaseShootItem : Component
{
    private readonly Hit[] _buffer = new Hit[2];
    private BossPhaseShoot _phase = null!;
    private KartBehaviour _hero = null!;
    private LevelModule _levelModule = null!;
    private Vector3 _startHeroPosition, _startPosition, _endPosition, _lastCastPosition;
    private float _timer, _time, _up, _altitude, _altitudeTime, _radius;
    private bool _isTriggered;

    public void Setup(BossPhaseShoot phase, KartBehaviour hero, LevelModule levelModule, Vector3 ejector, Vector3 target, BossAbilityConfig config)
    {
        (_phase, _hero, _levelModule) = (phase, hero, levelModule);
        (_startHeroPosition, _startPosition, _endPosition) = (hero.Transform.Position, ejector, target);
        Transform.Position = _lastCastPosition = ejector;
        _up = Vector3.Distance(ejector, SectorRoadTool.GetRoadRaycastWithFix(ejector, levelModule));
        (_timer, _time, _altitude, _altitudeTime, _radius) = (0, config.Time, config.Altitude, config.AltitudeTime, config.Size / 2);
        Transform.LocalScale = new Vector3(config.Size);
        _isTriggered = false;
    }

    protected override void OnUpdated()
    {
        if (Time.Delta == 0)
            return;
        _timer += Time.Delta;
        float t = Maths.Clamp01(_timer / _time);
        Vector3 place = Maths.Lerp(_startPosition, _endPosition, t);
        place += (_startPosition - _endPosition).Normalized() * Vector3.Distance(_hero.Transform.Position, _startHeroPosition);
        float height = Maths.Lerp(_up, _altitude, _timer / _altitudeTime);
        Transform.Position = SectorRoadTool.GetRoadRaycastWithFix(place, _levelModule) + Maths.Up * height;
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
            kart.Hero.ApplyDamage(_phase.Damage, DamageSource.Boss);
            _phase.OnProjectileDestroyed(this, kart);
        }
        Array.Clear(_buffer);
    }
}
