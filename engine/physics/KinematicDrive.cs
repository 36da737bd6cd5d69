using System.Numerics;

namespace Engine;

/// <summary>
/// Lets an object that is moved by code push loose things on its way. The first step, and any after a <see cref="Jump"/>, pushes
/// nothing, because the object was only put there.
/// </summary>
internal sealed class KinematicDrive(Jitter2.Dynamics.RigidBody body)
{
    /// <summary>Metres in one step from which on the object counts as put elsewhere, which pushes nothing.</summary>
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
