using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Boss;

namespace Game.Client.Round.Boss;

/// <summary>
/// What a boss does, in the order of its config and round again, with lane changes in between; and from moment to moment how
/// far ahead of the kart it is, and on which lane.
/// </summary>
public sealed class BossPhase : BossElement
{
    /// <summary>Nothing comes without so many seconds of warning.</summary>
    public const float AnnouncementTime = 0.6f;

    private const float WarningTolerance = 0.05f;
    private const float EmergencySleepTime = 0.5f;
    private const float EmergencyLineTime = 0.7f;

    private readonly Stopwatch _sleepTimer = new();
    private readonly Stopwatch _lineTimer = new();
    private readonly Stopwatch _emergencyTimer = Stopwatch.StartNew();
    private readonly Dictionary<BossAbilityTypeId, BossPhaseBase> _phases = [];

    [FromContext] private readonly HeroModule _heroModule = null!;

    private BossBehaviour _behaviour = null!;
    private BossConfig _config = null!;
    private BossAbilityConfig _lineChangeHeroConfig = null!, _lineChangeRandomConfig = null!, _lineChangeEmergencyConfig = null!;
    private BossPhaseBase? _currentPhase, _emergencyPhase;
    private int _phaseIndex = -1;
    private float _roadTargetLine;
    private float _lineTime;
    private float _speed, _announced;
    private Vector3 _lastPosition;

    /// <summary>Metres ahead of the kart.</summary>
    public float HeroOffset { get; private set; }

    /// <summary>And so many more while the kart is slow.</summary>
    public float SpeedOffset { get; private set; }

    public float DistanceToHero => HeroOffset + SpeedOffset;

    /// <summary>0 is the left edge lane; in between two while it changes.</summary>
    public float RoadLine { get; private set; }

    public bool IsCanShot => IsCanShotSpeedRation && _speed > _config.SpeedMinActivity;

    public bool IsCanShotSpeedRation => _heroModule.Kart.Dynamics.SpeedRatio >= _config.SpeedFactorActivity;

    /// <summary>What comes next and in how many seconds, so that it can be announced; nothing during a phase.</summary>
    public (BossAbilityConfig Config, float Seconds)? Coming =>
        _currentPhase == null && _emergencyPhase == null && _sleepTimer.IsRunning && Phases.Count > 0 && !IsLineChangeDue
            ? (Phases[(_phaseIndex + 1) % Phases.Count], SleepLeft)
            : null;

    /// <summary>The attack that is about to begin.</summary>
    public BossAbilityConfig? Announced => Coming is { Seconds: <= AnnouncementTime } coming ? coming.Config : null;

    /// <summary>What it does now, lane changes included.</summary>
    public BossAbilityConfig? Current { get; private set; }

    /// <summary>Until something leaves its hand.</summary>
    public float SecondsToThrow =>
        _currentPhase is BossPhaseDropBase throwing ? throwing.SecondsToThrow
        : Coming is { Config.BossAbilityTypeId: BossAbilityTypeId.DropMine or BossAbilityTypeId.DropObstacle or BossAbilityTypeId.DropPuddle } coming ? coming.Seconds
        : float.MaxValue;

    /// <summary>Until the first shot of a burst.</summary>
    public float SecondsToShoot =>
        _currentPhase is BossPhaseShoot shooting ? shooting.SecondsToBurst
        : Coming is { Config.BossAbilityTypeId: BossAbilityTypeId.Shoot } coming ? coming.Seconds
        : float.MaxValue;

    private IReadOnlyList<BossAbilityConfig> Phases => _behaviour.SummaryConfig.Phases;

    private float SleepLeft => Math.Max(0, _config.SleepTime - _sleepTimer.ElapsedSeconds());

    /// <summary>When the pause is over: what has been announced is not put off.</summary>
    private bool IsLineChangeDue => _announced == 0 && _lineTimer.ElapsedSeconds() + SleepLeft >= _lineTime
        && (Phases.Count == 0 || Phases[(_phaseIndex + 1) % Phases.Count].BossAbilityTypeId != BossAbilityTypeId.ChangeLine);

    public override void Setup(IClientContext context, BossBehaviour behaviour)
    {
        (_behaviour, _config) = (behaviour, behaviour.SummaryConfig.Config);
        HeroOffset = _config.StartOffset;
        RoadLine = _roadTargetLine = _config.StartLine;
        _lineChangeHeroConfig = MakeLineChange("_line_hero", _config.LineChangeTime, true);
        _lineChangeRandomConfig = MakeLineChange("_line_random", _config.LineChangeTime, false);
        _lineChangeEmergencyConfig = MakeLineChange("_line_emergency", EmergencyLineTime, false);
        foreach (BossAbilityConfig phase in Phases)
            Create(phase.BossAbilityTypeId, context);
        Create(BossAbilityTypeId.ChangeLine, context);
    }

    public override void Reset() => _lastPosition = _behaviour.Position;

    public void SetHeroOffset(float value) => HeroOffset = value;

    /// <param name="target">The lane it is heading for.</param>
    public void SetLine(float value, float target) => (RoadLine, _roadTargetLine) = (value, target);

    public void Simulate(float dt)
    {
        MeasureSpeed(dt);
        if (!_behaviour.Trigger.IsTriggered || !_behaviour.IsAlive)
            return;
        if (_behaviour.IsStopped && _currentPhase is null or BossPhaseShoot)
        {
            (_currentPhase, Current) = (null, null);
            _sleepTimer.Reset();
            return;
        }
        UpdateEmergencyPhase();
        if (SimulateEmergency(dt))
            return;
        if (!_lineTimer.IsRunning)
            ScheduleLineChange();
        if (_currentPhase != null)
        {
            _currentPhase.Simulate(dt);
            if (!_currentPhase.IsComplete)
                return;
            _currentPhase.Reset();
            (_currentPhase, Current) = (null, null);
            _sleepTimer.Restart();
        }
        _announced = Announced == null ? 0 : _announced + dt;
        if (_sleepTimer.IsRunning && _sleepTimer.ElapsedSeconds() < _config.SleepTime)
            return;
        if (IsLineChangeDue)
        {
            Start(Chance.Value <= _config.LineChangeHeroLineChance ? _lineChangeHeroConfig : _lineChangeRandomConfig);
            return;
        }
        // A pause of the game lets the boss's own pass, but not its warning.
        if (Phases.Count == 0 || Announced != null && _announced < Math.Min(AnnouncementTime, _config.SleepTime) - WarningTolerance)
            return;
        _announced = 0;
        _phaseIndex++;
        Start(Phases[_phaseIndex % Phases.Count]);
    }

    private static BossAbilityConfig MakeLineChange(string id, float time, bool isAimHero) =>
        new() { BossAbilityId = id, BossAbilityTypeId = BossAbilityTypeId.ChangeLine, Time = time, IsAimHero = isAimHero };

    private void Create(BossAbilityTypeId type, IClientContext context)
    {
        if (_phases.ContainsKey(type))
            return;
        if (BossRegistry.Instance.Create<BossPhaseBase>(type, _behaviour.Markup.Abilities.Object) is not { } phase)
        {
            Log.Error($"no boss phase for {type}");
            return;
        }
        context.Fill(phase);
        phase.Setup(context, _behaviour);
        _phases.Add(type, phase);
    }

    /// <summary>A slowing kart lets the boss pull away; when it speeds up again, the gap closes no faster than it drives.</summary>
    private void MeasureSpeed(float dt)
    {
        _speed = Vector3.Distance(_behaviour.Position, _lastPosition) / dt;
        _lastPosition = _behaviour.Position;
        KartDynamics kart = _heroModule.Kart.Dynamics;
        float target = Maths.Clamp01(1 - kart.SpeedRatio) * _config.SpeedFactorDistance;
        SpeedOffset = Math.Max(Maths.Lerp(SpeedOffset, target, 3 * dt), SpeedOffset - kart.Speed * dt);
    }

    /// <summary>A small boss swerves when its lane ahead is blocked.</summary>
    private void UpdateEmergencyPhase()
    {
        if (!_behaviour.IsMini || _emergencyTimer.ElapsedSeconds() < EmergencySleepTime
            || _behaviour.Movement.LastSector is not { IsValid: true } sector || sector.IsLineFree((int)_roadTargetLine, _behaviour.Movement.LastTime)
            || !_phases.TryGetValue(BossAbilityTypeId.ChangeLine, out BossPhaseBase? swerve))
            return;
        if (_currentPhase is BossPhaseChangeLine)
            _currentPhase = swerve;
        else
            _emergencyPhase = swerve;
        swerve.Enable(_lineChangeEmergencyConfig);
        _emergencyTimer.Restart();
    }

    /// <summary>True when there is nothing else to do in this frame. What it shoots or throws goes on beside the swerve.</summary>
    private bool SimulateEmergency(float dt)
    {
        if (_emergencyPhase == null)
            return false;
        _emergencyPhase.Simulate(dt);
        _lineTimer.Restart();
        if (!_emergencyPhase.IsComplete)
            return _currentPhase is null or BossPhaseChangeLine or { IsComplete: true };
        _emergencyPhase.Reset();
        _emergencyPhase = null;
        return false;
    }

    private void ScheduleLineChange()
    {
        _lineTimer.Restart();
        _lineTime = Chance.Range(_config.LineChangeTimeMin, _config.LineChangeTimeMax);
    }

    private void Start(BossAbilityConfig config)
    {
        if (config.BossAbilityTypeId == BossAbilityTypeId.ChangeLine)
            ScheduleLineChange();
        if (!_phases.TryGetValue(config.BossAbilityTypeId, out BossPhaseBase? phase))
            return;
        (_currentPhase, Current) = (phase, config);
        phase.Enable(config);
    }
}
