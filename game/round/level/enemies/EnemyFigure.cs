using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Enemy;

/// <summary>How an enemy on foot looks alive: steps that fit its way, so that nobody slides, and a turn that takes its time.</summary>
public sealed class EnemyFigure : Figure
{
    private const float TurnRate = 7;

    /// <summary>Slower than this it stands.</summary>
    private const float StandingSpeed = 0.3f;

    private Gait _gait = null!;
    private bool _isWalking;

    public RigidBody Body { get; set; } = null!;

    /// <summary>Where it looks; zero leaves it as it stands.</summary>
    public Vector3 Direction { get; set; }

    public void Revive()
    {
        _isWalking = true;
        Direction = Vector3.Zero;
        Play("idle");
        Transform.SetLocalPose(Vector3.Zero, Maths.AngleAxis(Chance.Show.Range(-180f, 180f), Maths.Up));
        Transform.LocalScale = Vector3.One;
    }

    /// <summary>Was hit, and lives.</summary>
    public void Flinch()
    {
        Flash();
        PlayOnce("hit");
    }

    /// <summary>Somebody else moves it from now on.</summary>
    public void LetGo() => _isWalking = false;

    protected override void OnCreated() => _gait = Gait.Of(Model);

    protected override void OnLateUpdated()
    {
        if (_isWalking)
            Walk(Time.Delta);
        base.OnLateUpdated();
    }

    private void Walk(float delta)
    {
        Vector3 way = Body.Velocity with { Y = 0 };
        float speed = way.Length() / Transform.WorldScale.X;
        if (speed < StandingSpeed)
        {
            Play("idle");
            Speed = 1;
            way = Direction with { Y = 0 };
        }
        else
        {
            bool isRunning = speed > _gait.Change;
            Play(isRunning ? "run" : "walk");
            Speed = speed / (isRunning ? _gait.Running : _gait.Walking);
        }
        if (way.LengthSquared() > 0.01f)
            Transform.LocalRotation = Quaternion.Slerp(Transform.LocalRotation, Maths.LookRotation(way), Maths.Clamp01(TurnRate * delta));
    }
}
