using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Enemy;

/// <summary>
/// Animates an enemy on foot. Until it notices the kart it strolls and looks around, then it runs. Its steps match its real
/// speed, so that its feet don't slide. Only the picture is moved, not the enemy.
/// </summary>
public sealed class EnemyFigure : Figure
{
    private const float TurnRate = 7;

    /// <summary>Metres per second below which it is shown standing.</summary>
    private const float StandingSpeed = 0.35f;

    /// <summary>How many times faster than normal the walking and running clips play at most.</summary>
    private const float FastestSteps = 3.5f;

    private const float StrollRadius = 1.2f;
    private const float StrollSpeed = 0.9f;

    /// <summary>Height in metres and duration in seconds of the jump with which it notices the kart.</summary>
    private const float HopHeight = 0.45f;
    private const float HopTime = 0.3f;
    private const float SlowestStart = 0.5f;

    private const float StumbleTime = 0.7f;
    private const float StumbleLean = 48;

    private WalkingSpeeds _gait = null!;
    private int _body, _head;
    private Vector3 _last;
    private Vector3 _way;
    private Vector3 _goal;
    private float _untilStroll, _untilStumble, _hop, _stumble;
    private float _glance, _glanceGoal;
    private float _frozen;
    private bool _isWalking, _isAlert;

    /// <summary>The direction in which it looks while standing; zero leaves it as it is.</summary>
    public Vector3 Direction { get; set; }

    /// <summary>The figure's scale; each one differs a little.</summary>
    public float Size { get; private set; } = 1;

    /// <summary>Whether the enemy has noticed the kart; when it does, the figure jumps.</summary>
    public bool IsAlert
    {
        set
        {
            if (value && !_isAlert)
                _hop = -Chance.Show.Range(0, SlowestStart);
            _isAlert = value;
        }
    }

    public void Revive()
    {
        (_isWalking, _isAlert) = (true, false);
        _hop = HopTime;
        _stumble = StumbleTime;
        _glance = 0;
        _glanceGoal = 0;
        _frozen = 0;
        Direction = _way = _goal = Vector3.Zero;
        _untilStroll = Chance.Show.Range(0f, 4f);
        _untilStumble = Chance.Show.Range(2f, 12f);
        Size = Chance.Show.Range(0.92f, 1.1f);
        Transform.SetLocalPose(Vector3.Zero, Maths.AngleAxis(Chance.Show.Range(-180f, 180f), Maths.Up));
        Transform.LocalScale = new Vector3(Size);
        _last = Transform.Position;
        Play("idle");
    }

    /// <summary>Plays the reaction to a hit that didn't kill it.</summary>
    public void Flinch()
    {
        Flash();
        PlayOnce("hit");
    }

    /// <summary>Lets it stand still and white for this many seconds.</summary>
    public void Freeze(float seconds)
    {
        (_frozen, Speed) = (seconds, 0);
        Glare(seconds);
    }

    /// <summary>Stops the walking: from now on the death effect moves the figure.</summary>
    public void LetGo() => _isWalking = false;

    protected override void OnCreated()
    {
        _gait = WalkingSpeeds.Of(Model);
        (_body, _head) = (Model.Find("body"), Model.Find("head"));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _last = Transform.Position;
    }

    protected override void OnLateUpdated()
    {
        float delta = Time.Delta;
        _frozen -= delta;
        if (_isWalking && _frozen <= 0 && delta > 0)
        {
            Stroll(delta);
            Start(delta);
            Step(delta);
        }
        base.OnLateUpdated();
    }

    protected override void Adjust(Pose pose)
    {
        if (!_isWalking)
            return;
        if (_head >= 0)
            pose.Rotations[_head] *= Maths.AngleAxis(_glance, Maths.Up);
        if (_stumble < StumbleTime && _body >= 0)
            pose.Rotations[_body] *= Maths.AngleAxis(StumbleLean * MathF.Sin(_stumble / StumbleTime * MathF.PI), Maths.Right);
    }

    /// <summary>Strolls around its place. The enemy itself stays there; from far away the difference doesn't matter.</summary>
    private void Stroll(float delta)
    {
        _untilStroll -= delta;
        if (_isAlert)
        {
            (_goal, _glanceGoal) = (Vector3.Zero, 0);
        }
        else if (_untilStroll <= 0)
        {
            _untilStroll = Chance.Show.Range(2f, 7f);
            _glanceGoal = Chance.Show.Range(-55f, 55f);
            Vector2 goal = Chance.Show.InsideUnitCircle() * StrollRadius;
            _goal = new Vector3(goal.X, 0, goal.Y);
        }
        _glance = Maths.Lerp(_glance, _glanceGoal, 4 * delta);
        Vector3 place = Transform.LocalPosition with { Y = 0 };
        Transform.LocalPosition = Maths.MoveTowards(place, _goal, StrollSpeed * delta);
    }

    private void Start(float delta)
    {
        if (_hop >= HopTime)
            return;
        _hop += delta;
        float air = Maths.Clamp01(_hop / HopTime);
        Transform.LocalPosition += Maths.Up * (4 * HopHeight * air * (1 - air));
    }

    private void Step(float delta)
    {
        Vector3 place = Transform.Position;
        _way = Vector3.Lerp(_way, (place - _last) with { Y = 0 } / delta, Maths.Clamp01(10 * delta));
        _last = place;
        float speed = _way.Length() / Transform.WorldScale.X;
        Vector3 ahead = speed < StandingSpeed ? Direction with { Y = 0 } : _way;
        if (speed < StandingSpeed)
        {
            Play("idle");
            Speed = 1;
        }
        else
        {
            bool isRunning = speed > _gait.Change;
            Play(isRunning ? "run" : "walk");
            Speed = Math.Min(FastestSteps, speed / (isRunning ? _gait.Running : _gait.Walking));
            Stumble(delta);
        }
        if (ahead.LengthSquared() > 0.01f)
            Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, Maths.LookRotation(ahead), Maths.Clamp01(TurnRate * delta));
    }

    private void Stumble(float delta)
    {
        _stumble += delta;
        _untilStumble -= delta;
        if (_untilStumble > 0)
            return;
        (_stumble, _untilStumble) = (0, Chance.Show.Range(4f, 14f));
    }
}
