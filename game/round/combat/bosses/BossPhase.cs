using System.Numerics;
using Core.Client.Context;
using Core.Util;
using Engine;
using Game.Client.Boss;

namespace Game.Client.Round.Boss;

/// <summary>
/// Decides what a boss does: the phases of its config in a loop, with lane changes in between. Also holds its distance to the
/// kart and its lane.
/// </summary>
public sealed class BossPhase : BossElement
{
    /// <summary>Seconds for which every attack is announced before it begins.</summary>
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

    /// <summary>Metres that the boss keeps ahead of the kart.</summary>
    public float HeroOffset { get; private set; }

    /// <summary>Metres added to that while the kart is slow.</summary>
    public float SpeedOffset { get; private set; }

    public float DistanceToHero => HeroOffset + SpeedOffset;

    /// <summary>The boss's lane: 0 is the leftmost; a fraction while it changes lanes.</summary>
    public float RoadLine { get; private set; }

    public bool IsCanShot => IsCanShotSpeedRation && _speed > _config.SpeedMinActivity;

    public bool IsCanShotSpeedRation => _heroModule.Kart.Dynamics.SpeedRatio >= _config.SpeedFactorActivity;

    /// <summary>The next phase and the seconds until it begins; null while a phase is going on.</summary>
    public (BossAbilityConfig Config, float Seconds)? Coming =>
        _currentPhase == null && _emergencyPhase == null && _sleepTimer.IsRunning && Phases.Count > 0 && !IsLineChangeDue
            ? (Phases[(_phaseIndex + 1) % Phases.Count], SleepLeft)
            : null;

    /// <summary>The attack that is being announced; null when there is none.</summary>
    public BossAbilityConfig? Announced => Coming is { Seconds: <= AnnouncementTime } coming ? coming.Config : null;

    /// <summary>The present phase, lane changes included; null in the breaks between.</summary>
    public BossAbilityConfig? Current { get; private set; }

    /// <summary>Seconds until the boss throws something; <see cref="float.MaxValue"/> when it is not going to.</summary>
    public float SecondsToThrow =>
        _currentPhase is BossPhaseDropBase throwing ? throwing.SecondsToThrow
        : Coming is { } coming && IsThrow(coming.Config.BossAbilityTypeId) ? coming.Seconds
        : float.MaxValue;

    /// <summary>Seconds until the boss begins to fire a burst; <see cref="float.MaxValue"/> when it is not going to.</summary>
    public float SecondsToShoot =>
        _currentPhase is BossPhaseShoot shooting ? shooting.SecondsToBurst
        : Coming is { Config.BossAbilityTypeId: BossAbilityTypeId.Shoot } coming ? coming.Seconds
        : float.MaxValue;

    private IReadOnlyList<BossAbilityConfig> Phases => _behaviour.SummaryConfig.Phases;

    private float SleepLeft => Math.Max(0, _config.SleepTime - _sleepTimer.ElapsedSeconds());

    /// <summary>Whether the boss changes its lane after the present break. Never when an attack has been announced.</summary>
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

    /// <param name="target">The lane that the boss is changing to.</param>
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
        // The boss's break goes on while the game is paused, but the warning doesn't: so an attack may have to wait for its full warning.
        if (Phases.Count == 0 || Announced != null && _announced < Math.Min(AnnouncementTime, _config.SleepTime) - WarningTolerance)
            return;
        _announced = 0;
        _phaseIndex++;
        Start(Phases[_phaseIndex % Phases.Count]);
    }

    private static bool IsThrow(BossAbilityTypeId type) =>
        type is BossAbilityTypeId.DropMine or BossAbilityTypeId.DropObstacle or BossAbilityTypeId.DropPuddle;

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

    /// <summary>
    /// Measures the boss's own speed. When the kart slows down, the boss draws away; when it speeds up again, the distance shrinks
    /// slowly.
    /// </summary>
    private void MeasureSpeed(float dt)
    {
        _speed = Vector3.Distance(_behaviour.Position, _lastPosition) / dt;
        _lastPosition = _behaviour.Position;
        KartDynamics kart = _heroModule.Kart.Dynamics;
        float target = Maths.Clamp01(1 - kart.SpeedRatio) * _config.SpeedFactorDistance;
        SpeedOffset = Math.Max(Maths.Lerp(SpeedOffset, target, 3 * dt), SpeedOffset - kart.Speed * dt);
    }

    /// <summary>Lets a small boss change lanes when an obstacle blocks its own.</summary>
    private void UpdateEmergencyPhase()
    {
        if (!_behaviour.IsMini || _emergencyTimer.ElapsedSeconds() < EmergencySleepTime
            || _behaviour.Movement.LastSector is not { IsValid: true } sector
            || sector.IsLineFree((int)_roadTargetLine, _behaviour.Movement.LastTime)
            || !_phases.TryGetValue(BossAbilityTypeId.ChangeLine, out BossPhaseBase? swerve))
            return;
        if (_currentPhase is BossPhaseChangeLine)
            _currentPhase = swerve;
        else
            _emergencyPhase = swerve;
        swerve.Enable(_lineChangeEmergencyConfig);
        _emergencyTimer.Restart();
    }

    /// <summary>Carries out such a lane change; true when the normal phases have to wait. Shooting and throwing go on meanwhile.</summary>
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
