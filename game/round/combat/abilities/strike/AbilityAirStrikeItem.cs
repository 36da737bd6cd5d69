/*
 * Flies one plane along its lane and drops its bombs. Launch stores the config and snaps the plane
 * to its start; Simulate then derives the phase from a single timer: approach, hold, bombing run,
 * climb. Fly turns the phase's distance ahead of the kart into a position, and DropAhead compares
 * it with the previous step to predict where bombs must land. After the climb the plane resets
 * itself and reports to the strike through Release. Bomb objects are reused from a list that grows
 * on demand.
 */
using System.Numerics;
using Engine;
using Game.Client.Ability;

namespace Game.Client.Round;

/// <summary>One plane: it overtakes the kart, stays ahead of it for a moment, bombs its lane, and climbs away.</summary>
public sealed class AbilityAirStrikeItem(AbilityAirStrike strike, AudioSource audioSource)
{
    /// <summary>Metres ahead of the kart at which the plane appears; negative, so it comes from behind.</summary>
    private const float InitOffset = -16;

    /// <summary>How many bomb objects a plane has from the start; more are created if it needs them.</summary>
    private const int UsualBombs = 12;

    private readonly List<AbilityAirStrikeBomb> _bombs = [.. Enumerable.Range(0, UsualBombs).Select(_ => new AbilityAirStrikeBomb(strike))];
    /// <summary>
    /// The config taken at launch, so a Setup during the flight doesn't replace it; FlyTime and
    /// FlyDistance, however, are read from the strike at each step.
    /// </summary>
    private AbilityAirStrikeConfig _config = new();
    private Vector3 _lastTarget, _lastPosition;
    private Vector3? _lastBombPosition, _lastCrater;
    private bool _isJumping;
    private float _timer, _volume;
    private int _line;

    public bool IsFlying { get; private set; }

    public Vector3 Position { get; private set; }

    public Quaternion Rotation { get; private set; } = Quaternion.Identity;

    public bool IsMuted
    {
        set => audioSource.IsMuted = value;
    }

    /// <summary>The point of the road below the plane.</summary>
    public Vector3 Ground { get; private set; }

    public float Scale { get; private set; }

    public IReadOnlyList<AbilityAirStrikeBomb> Bombs => _bombs;

    /// <summary>
    /// Doesn't call Release, so whoever stops a flying plane must also correct the strike's count,
    /// as the strike's own Reset does.
    /// </summary>
    public void Reset()
    {
        (IsFlying, _timer) = (false, 0);
        foreach (AbilityAirStrikeBomb bomb in _bombs)
            bomb.Reset();
        audioSource.Stop();
    }

    public void Launch(int line)
    {
        Reset();
        _config = strike.Config;
        IsFlying = true;
        _line = line;
        Scale = 1;
        _isJumping = true;
        _lastBombPosition = null;
        _lastCrater = null;
        audioSource.Prepare(AudioType.AbilityAirStrikeFlight, strike.IsEvolved);
        audioSource.IsLooping = true;
        // Keeps the volume that is set after Prepare, because the fades in and out are shares of
        // it.
        _volume = audioSource.Volume;
        audioSource.Volume = 0;
        audioSource.Play();
        // Gives the plane a valid position at once; a step of 0 moves no timer and drops no bomb.
        Simulate(0);
    }

    public void Simulate(float dt)
    {
        if (!IsFlying)
            return;
        // Bombs advance only while their plane flies, and the Reset at the end of the climb
        // removes them. A climb shorter than a second therefore cuts the last crater's push short.
        foreach (AbilityAirStrikeBomb bomb in _bombs)
            bomb.Simulate(dt);
        _timer += dt;
        float prepare = _config.LaunchPrepareTime, hold = _config.LaunchOffset + InitOffset;
        float fly = strike.FlyTime, distance = strike.FlyDistance;
        // With a prepare time of 1, a delay of 0.5 and a fly time of 2, the approach ends at 1 s,
        // the hold at 1.5, the run at 3.5 and the climb at 5.5.
        float run = _timer - prepare - _config.LaunchDelayTime, away = run - fly;
        if (_timer <= prepare)
        {
            float share = AttackAbility.Share(_timer, prepare);
            audioSource.Volume = _volume * share;
            Fly(_config.LaunchOffset * share + InitOffset, 0, dt);
        }
        else if (run <= 0)
        {
            Fly(hold, 0, dt);
        }
        else if (away <= 0)
        {
            float share = AttackAbility.Share(run, fly);
            // The squared share makes the run start slowly and speed up: with a distance of 40 and
            // a hold of 4, the plane is 14 ahead at half time and 44 at the end, where the climb
            // takes over.
            Fly(share * share * distance + hold, 0, dt);
        }
        else if (away <= fly)
        {
            float share = AttackAbility.Share(away, fly), climb = Ease.InSine.Apply(share);
            audioSource.Volume = _volume * (1 - share);
            Scale = 1 - climb;
            Fly((1 + climb) * distance + hold, climb, dt);
        }
        else
        {
            Reset();
            strike.Release();
            return;
        }
        // The window is shifted by the fall time, so bombs land between the start and the end of
        // the run. DropAhead divides by dt, hence the check for 0.
        if (run >= -AbilityAirStrikeBomb.FallTime && run <= fly - AbilityAirStrikeBomb.FallTime && dt > 0)
            DropAhead(dt);
        (_lastTarget, _lastPosition) = (Ground, Position);
    }

    private void Fly(float ahead, float climb, float dt)
    {
        (Vector3 road, Quaternion rotation) = strike.LevelModule.GetCurrentLinePositionDistance(_line, ahead, false);
        Vector3 goal = road + Maths.Up * (_config.FlyAltitude * (1 + 2 * climb));
        Ground = road;
        // On the first step after a launch there is no earlier position to smooth from or to
        // calculate a speed with, so all of them start at the goal.
        if (_isJumping)
        {
            Position = goal;
            Rotation = rotation;
            _lastTarget = road;
            _lastPosition = goal;
            _isJumping = false;
        }
        Position = Maths.Lerp(Position, goal, dt * 10);
        Quaternion noseUp = Maths.Euler(-90, rotation.ToEuler().Y, rotation.ToEuler().Z);
        Rotation = climb > 0
            ? Quaternion.Slerp(Rotation, noseUp, Maths.Clamp01(dt * 0.5f))
            : Quaternion.Slerp(Rotation, rotation, Maths.Clamp01(dt * 10));
    }

    /// <summary>Drops bombs early by the time that they take to fall: so they land below the plane, which has flown on.</summary>
    private void DropAhead(float dt)
    {
        // The number of steps in a fall: at a dt of 0.02 it is 8, so a ground point moving 0.5 per
        // step is predicted 4 ahead.
        float soon = AbilityAirStrikeBomb.FallTime / dt, spread = _config.ExplosionSpread;
        Vector3 target = Ground + (Ground - _lastTarget) * soon, place = Position + (Position - _lastPosition) * soon;
        if (_lastBombPosition is not { } last)
            DropAt(target);
        // Bombs have equal distances, whatever the speed and the frame rate.
        else if (_config.ExplosionSpacing > 0)
        {
            // With a spacing of 3 and a gap of 7, two bombs drop, at 3 and 6, and the remaining 1
            // counts towards the next step. A spacing of 0 would never end this loop, so it is
            // excluded above and leaves only the first bomb.
            while (Vector3.Distance(last, target) >= _config.ExplosionSpacing)
                DropAt(last = Maths.MoveTowards(last, target, _config.ExplosionSpacing));
        }

        void DropAt(Vector3 ground)
        {
            _lastBombPosition = ground;
            // The random spread shifts only the landing place, not _lastBombPosition, so it never
            // adds up along the row.
            Drop(place + ground - target + new Vector3(Chance.Range(-spread, spread), 0, Chance.Range(-spread, spread)));
        }
    }

    private void Drop(Vector3 place)
    {
        AbilityAirStrikeBomb bomb = TakeBomb();
        bomb.Drop(Position, place, _lastCrater, _config);
        _lastCrater = bomb.Crater;
    }

    private AbilityAirStrikeBomb TakeBomb()
    {
        if (_bombs.Find(static bomb => !bomb.IsActive) is { } idle)
            return idle;
        _bombs.Add(new AbilityAirStrikeBomb(strike));
        return _bombs[^1];
    }
}
