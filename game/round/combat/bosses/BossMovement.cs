using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Boss;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>
/// Moves a boss: it approaches the kart, drives ahead of it, and slides aside when it is beaten. A small boss stops after a set
/// distance and stays behind.
/// </summary>
public sealed class BossMovement : BossElement
{
    private const float DeadTime = 1;
    private const float StopDeadTime = 5;

    /// <summary>How far a wreck slides aside, in metres for a boss of scale 1, and how far it turns, in degrees.</summary>
    private const float SwerveWidth = 7, SwerveAngle = 130;

    /// <summary>Seconds for which a wreck stays in its lane, so that its coins land on the road.</summary>
    private const float SwerveDelay = 0.3f;

    [FromContext] private readonly LevelModule _levelModule = null!;

    private BossBehaviour _behaviour = null!;
    private BossConfig _config = null!;
    private float _lastAliveDistance, _lastAliveLine;
    private float _stopTimer, _approachTimer, _traveledDistance;
    private Vector3 _lastPosition;
    private bool _isApproaching;
    private float _swerve;
    private float _deadTime = -1;

    public bool IsStopped { get; private set; }

    /// <summary>The sector in which the boss was last driving, and its place on that sector's path.</summary>
    public SectorBehaviour? LastSector { get; private set; }

    public float LastTime { get; private set; }

    public override void Setup(IClientContext context, BossBehaviour behaviour) =>
        (_behaviour, _config) = (behaviour, behaviour.SummaryConfig.Config);

    public override void Reset() => _lastPosition = _behaviour.Position;

    public void Simulate(float dt)
    {
        bool wasAlive = _behaviour.IsAlive;
        CalculateDistance(dt);
        bool isTriggered = _behaviour.Trigger.IsTriggered;
        if (!isTriggered)
            Approach(dt);
        else if (!wasAlive)
            Slide(dt);
        else if (!IsStopped)
            Drive(_behaviour.Phase.DistanceToHero);
    }

    private void CalculateDistance(float dt)
    {
        if (IsStopped)
        {
            _stopTimer += dt;
            if (_stopTimer >= StopDeadTime && _behaviour.IsAlive)
                _behaviour.Gameplay.Kill(AbilityId.Undefined);
            return;
        }
        if (_behaviour.Trigger.IsTriggered)
            _traveledDistance += Vector3.Distance(_lastPosition, _behaviour.Position);
        _lastPosition = _behaviour.Position;
        IsStopped = _behaviour.IsMini && _traveledDistance >= _config.MaxDistance;
    }

    private void Drive(float distance)
    {
        if (_levelModule.CurrentSector is not { Player: not null } sector)
            return;
        LastTime = _levelModule.TimePlusDistance(sector, _levelModule.PlayerData.SectorTime, distance);
        LastSector = sector;
        (_lastAliveDistance, _lastAliveLine) = (distance, _behaviour.Phase.RoadLine);
        Place(_lastAliveLine, LastTime, sector);
    }

    private void Approach(float dt)
    {
        if (_levelModule.CurrentSector != _behaviour.StartSector || !_behaviour.StartSector.IsValid)
            return;
        if (_isApproaching)
            _approachTimer += dt;
        float way = Maths.Clamp01(1 - BossPhaseBase.EaseInSine(Maths.Clamp01(_approachTimer / _config.ApproachTime)));
        float gap = _config.ApproachDistance * way + _behaviour.Phase.DistanceToHero;
        if (!_isApproaching)
        {
            float place = _levelModule.GetTimeAndDistanceAtPosition(_behaviour.StartSector, _behaviour.Position).distance;
            _isApproaching = place - _levelModule.PlayerData.SectorDistance <= gap;
        }
        if (_isApproaching)
            Drive(gap);
    }

    /// <summary>Moves the wreck back and aside until the kart has passed it.</summary>
    private void Slide(float dt)
    {
        if (_deadTime < 0)
            (_deadTime, _swerve) = (0, FindSwerve());
        _deadTime += dt;
        float time = _deadTime;
        if (time >= DeadTime || LastSector is not { Player: not null } || _levelModule.CurrentSector is not { Player: not null } sector)
            return;
        float way = Ease.OutSine.Apply(Maths.Clamp01((time - SwerveDelay) / (DeadTime - SwerveDelay)));
        Place(_lastAliveLine + way * _swerve * SwerveWidth * _behaviour.Markup.Scale / sector.LineWidth,
            _levelModule.TimePlusDistance(sector, _levelModule.PlayerData.SectorTime, _lastAliveDistance * (1 - time)), sector);
        _behaviour.Transform.Rotation *= Maths.AngleAxis(way * _swerve * SwerveAngle, Maths.Up);
    }

    /// <summary>
    /// The side to which the wreck slides: away from the kart, or to the nearer edge if the kart is right behind. 1 is right, -1
    /// left.
    /// </summary>
    private float FindSwerve()
    {
        const float clear = 0.6f; // in widths of a lane
        float gap = _lastAliveLine - _levelModule.GetPlayerCurrentLine();
        return Math.Abs(gap) > clear ? Math.Sign(gap) : _lastAliveLine > ((_levelModule.CurrentSector?.Lines ?? 1) - 1) / 2f ? 1 : -1;
    }

    private void Place(float line, float time, SectorBehaviour sector)
    {
        (Vector3 position, Quaternion rotation) = _levelModule.GetLinePosition(line, time, sector, true);
        _behaviour.Transform.SetPose(position, rotation.XYO());
    }
}
