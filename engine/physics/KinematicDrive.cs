using System.Numerics;

namespace Engine;

/// <summary>
/// Lets something that is put where it is by others push what is loose: within a step the solver moves it from its last
/// place to the present one. Its first step, and the first after <see cref="Jump"/>, pushes nothing: it was put there.
/// </summary>
internal sealed class KinematicDrive(Jitter2.Dynamics.RigidBody body)
{
    /// <summary>Farther than this in one step is a jump, which pushes nothing.</summary>
    public const float JumpDistance = 5;

    private Vector3? _last;
    private Vector3 _target;

    public void Begin()
    {
        _target = body.Position.FromSolver();
        Vector3 last = _last ?? _target, way = _target - last;
        if (way == Vector3.Zero || way.LengthSquared() > JumpDistance * JumpDistance)
        {
            if (body.Velocity != default)
                body.Velocity = default;
            return;
        }
        body.Position = last.ToSolver();
        body.Velocity = (way / Time.FixedDelta).ToSolver();
    }

    public void End()
    {
        _last = _target;
        if (body.Position.FromSolver() != _target)
            body.Position = _target.ToSolver();
    }

    public void Jump() => _last = null;
}
