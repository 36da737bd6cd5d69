using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Connects the rigid body on its object to another one, or to a fixed place, until the force is too strong.</summary>
public sealed class BreakableJoint : Component
{
    private BallSocket? _hold;
    private FixedAngle? _angle;

    public RigidBody? ConnectedBody { get; set; }

    /// <summary>The force in newtons at which it breaks.</summary>
    public float BreakForce { get; set; } = float.PositiveInfinity;

    /// <summary>Called once, after the physics step in which it has broken.</summary>
    public Action? Broken { get; set; }

    internal void Check()
    {
        if (_hold is not { IsValid: true })
            return;
        float force = _hold.Impulse.FromSolver().Length() / (Time.FixedDelta / Solver.Substeps);
        if (force <= BreakForce)
            return;
        LetGo();
        try
        {
            Broken?.Invoke();
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }

    protected internal override void OnEnabled()
    {
        if (Object.Get<RigidBody>() is not { } body)
        {
            Log.Error($"the joint on {Name} has no body to hold");
            return;
        }
        Solver.Sync();
        Jitter2.Dynamics.RigidBody other = ConnectedBody.Exists() ? ConnectedBody.Solid : Solver.World.NullBody;
        _hold = Solver.World.CreateConstraint<BallSocket>(body.Solid, other);
        _hold.Initialize(body.Solid.Position);
        _angle = Solver.World.CreateConstraint<FixedAngle>(body.Solid, other);
        _angle.Initialize();
        Solver.Add(this);
    }

    protected internal override void OnDisabled() => LetGo();

    private void LetGo()
    {
        Solver.Remove(this);
        if (_hold is { IsValid: true })
            Solver.World.Remove(_hold);
        if (_angle is { IsValid: true })
            Solver.World.Remove(_angle);
        _hold = null;
        _angle = null;
    }
}
