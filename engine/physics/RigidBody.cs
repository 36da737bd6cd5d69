using System.Numerics;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>
/// An object that moves by forces and collisions, with all colliders on it and below it. A kinematic one is moved by code and
/// pushes others. Its picture is drawn between the last two physics steps, so that it moves smoothly.
/// </summary>
public sealed class RigidBody : Component, ITransformListener
{
    private Jitter2.Dynamics.RigidBody? _solid;
    private KinematicDrive? _drive;
    private KinematicDrive? _ownDrive;
    private (Vector3 Position, Quaternion Rotation) _before;
    private (Vector3 Position, Quaternion Rotation) _now;
    private Vector3 _center;
    private bool _isPlaced;
    private bool _isWeighed;

    public float Mass
    {
        get;
        set
        {
            field = value;
            _isWeighed = false;
        }
    } = 1;

    public bool IsKinematic
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Switch();
        }
    }

    public bool HasGravity
    {
        get => Solid.AffectedByGravity;
        set => Solid.AffectedByGravity = value;
    }

    /// <summary>Whether collisions can't rotate it.</summary>
    public bool IsUpright
    {
        get => Solid.AllowedMotion == MotionAxes.Linear;
        set => Solid.AllowedMotion = value ? MotionAxes.Linear : MotionAxes.All;
    }

    /// <summary>The part of its speed that it loses in a second.</summary>
    public float Drag
    {
        get;
        set
        {
            field = value;
            Damp();
        }
    }

    public float AngularDrag
    {
        get;
        set
        {
            field = value;
            Damp();
        }
    } = 0.05f;

    public float Friction
    {
        get => Solid.Friction;
        set => Solid.Friction = value;
    }

    /// <summary>The centre of mass in the object's space; null for the middle of the colliders.</summary>
    public Vector3? CenterOfMass
    {
        get;
        set
        {
            field = value;
            RejoinColliders();
        }
    }

    public Vector3 Velocity
    {
        get => Solid.Velocity.FromSolver();
        set
        {
            if (IsLoose)
                Solid.Velocity = Solver.Checked(value).ToSolver();
        }
    }

    /// <summary>The rotation about each axis of the world in degrees per second.</summary>
    public Vector3 AngularVelocity
    {
        get => Solid.AngularVelocity.FromSolver() * Maths.RadToDeg;
        set
        {
            if (IsLoose)
                Solid.AngularVelocity = Solver.Checked(value * Maths.DegToRad).ToSolver();
        }
    }

    /// <summary>The body in the physics library, whose origin is the centre of mass.</summary>
    internal Jitter2.Dynamics.RigidBody Solid
    {
        get
        {
            if (_solid == null)
            {
                _solid = Solver.World.CreateRigidBody();
                _solid.Tag = this;
                _solid.MotionType = MotionType.Static;
                _ownDrive = new KinematicDrive(_solid);
                Damp();
            }
            return _solid;
        }
    }

    private bool IsLoose => Solid.MotionType == MotionType.Dynamic;

    private Vector3 WorldCenter => Solid.Position.FromSolver();

    void ITransformListener.TransformMoved()
    {
        if (!IsCarrying)
            Note();
    }

    public Vector3 VelocityAt(Vector3 point) =>
        Velocity + Vector3.Cross(Solid.AngularVelocity.FromSolver(), point - WorldCenter);

    /// <summary>Applies a force in newtons during the next physics step.</summary>
    public void AddForce(Vector3 force) => AddImpulse(force * Time.FixedDelta);

    public void AddForceAt(Vector3 force, Vector3 point) => AddImpulseAt(force * Time.FixedDelta, point);

    public void AddTorque(Vector3 torque)
    {
        if (!IsLoose)
            return;
        Weigh();
        Solid.SetActivationState(true);
        Jitter2.LinearMath.JVector push = Solver.Checked(torque * Time.FixedDelta).ToSolver();
        Jitter2.LinearMath.JVector local = Jitter2.LinearMath.JVector.ConjugatedTransform(push, Solid.Orientation);
        Jitter2.LinearMath.JVector turn = Jitter2.LinearMath.JVector.Transform(local, Solid.InverseInertia);
        Solid.AngularVelocity += Jitter2.LinearMath.JVector.Transform(turn, Solid.Orientation);
    }

    /// <summary>Accelerates the body during the next physics step, regardless of its mass.</summary>
    public void AddAcceleration(Vector3 acceleration)
    {
        if (!IsLoose)
            return;
        Solid.SetActivationState(true);
        Solid.Velocity += Solver.Checked(acceleration * Time.FixedDelta).ToSolver();
    }

    /// <summary>Changes the velocity at once, by the impulse divided by the mass.</summary>
    public void AddImpulse(Vector3 impulse)
    {
        if (!IsLoose)
            return;
        Weigh();
        Solid.ApplyImpulse(Solver.Checked(impulse).ToSolver());
    }

    public void AddImpulseAt(Vector3 impulse, Vector3 point)
    {
        if (!IsLoose)
            return;
        Sync();
        Weigh();
        Solid.ApplyImpulse(Solver.Checked(impulse).ToSolver(), Solver.Checked(point).ToSolver());
    }

    /// <summary>Whether the physics is just moving the object, and its colliders with it.</summary>
    internal bool IsCarrying { get; private set; }

    /// <summary>A collider's place relative to the centre of mass.</summary>
    internal (Vector3 Place, Quaternion Turn) SeatOf(Collider collider)
    {
        Vector3 place = collider.Center;
        Quaternion turn = Quaternion.Identity;
        for (Transform at = collider.Transform; at != Transform; at = at.Parent!)
        {
            place = at.LocalPosition + at.LocalRotation.Rotate(place * at.LocalScale);
            turn = at.LocalRotation * turn;
        }
        return (place * Transform.WorldScale - _center, Quaternion.Normalize(turn));
    }

    /// <summary>Called when a collider was added: the distribution of the mass has to be calculated again.</summary>
    internal void Reweigh() => _isWeighed = false;

    internal void Sync()
    {
        _isPlaced = false;
        if (!IsRunning || !Solver.IsPlace(Transform))
            return;
        _before = _now = (Transform.Position, Transform.Rotation);
        Solid.Position = (_now.Position + _now.Rotation.Rotate(_center)).ToSolver();
        Solid.Orientation = _now.Rotation.ToSolver();
    }

    internal void BeginStep()
    {
        Weigh();
        _drive?.Begin();
    }

    internal void EndStep()
    {
        if (_drive != null)
        {
            _drive.End();
            return;
        }
        _before = _now;
        if (!Solid.IsActive)
            return;
        Quaternion rotation = Solid.Orientation.FromSolver();
        _now = (Solid.Position.FromSolver() - rotation.Rotate(_center), rotation);
        Place(_now.Position, _now.Rotation);
    }

    /// <summary>Puts the object between its positions in the last two physics steps; 1 is the latest.</summary>
    internal void Show(float fraction)
    {
        if (_drive != null || _isPlaced || _before == _now)
            return;
        if (fraction >= 1)
            Place(_now.Position, _now.Rotation);
        else
            Place(Vector3.Lerp(_before.Position, _now.Position, fraction), Quaternion.Slerp(_before.Rotation, _now.Rotation, fraction));
    }

    protected internal override void OnCreated() => RejoinColliders();

    protected internal override void OnEnabled()
    {
        Transform.Listen(this);
        Solver.Add(this);
        Switch();
        Sync();
    }

    protected internal override void OnDisabled()
    {
        Transform.Unlisten(this);
        Solver.Remove(this);
        Switch();
    }

    protected internal override void OnDestroyed()
    {
        if (!Object.IsDestroyed)
            RejoinColliders();
        if (_solid is { IsValid: true })
            Solver.World.Remove(_solid);
    }

    private void Place(Vector3 position, Quaternion rotation)
    {
        IsCarrying = true;
        Transform.SetPose(position, rotation);
        // Read the position once, because a listener is only told about the first move after a read.
        _ = Transform.World;
        IsCarrying = false;
    }

    private void Switch()
    {
        MotionType motion = !IsRunning ? MotionType.Static : IsKinematic ? MotionType.Kinematic : MotionType.Dynamic;
        if (Solid.MotionType != motion)
        {
            Solid.MotionType = motion;
            if (motion != MotionType.Static)
                Solid.Velocity = Solid.AngularVelocity = default;
        }
        _drive = motion == MotionType.Kinematic ? _ownDrive : null;
        _drive?.Jump();
    }

    private void Damp()
    {
        // The library applies drag in each of its smaller steps.
        if (_solid != null)
            _solid.Damping = (Share(Drag), Share(AngularDrag));

        static float Share(float drag) => Math.Clamp(drag * Time.FixedDelta / Solver.Substeps, 0, 1);
    }

    private void RejoinColliders()
    {
        if (Object == null)
            return;
        var colliders = new List<Collider>();
        Object.GetInChildren(colliders, includeInactive: true);
        _center = CenterOfMass * Transform.WorldScale ?? Middle(colliders);
        foreach (Collider collider in colliders)
            collider.Rejoin();
        Note();
    }

    /// <summary>Code has moved the object; its body must follow before the next query.</summary>
    private void Note()
    {
        if (_isPlaced)
            return;
        _isPlaced = true;
        Solver.Note(this);
    }

    private void Weigh()
    {
        if (_isWeighed)
            return;
        Solver.Sync();
        _isWeighed = true;
        Solid.SetMassInertia(Math.Max(0.001f, Mass));
    }

    private Vector3 Middle(List<Collider> colliders)
    {
        _center = default;
        Vector3 sum = default;
        foreach (Collider collider in colliders)
            sum += SeatOf(collider).Place;
        return colliders.Count == 0 ? default : sum / colliders.Count;
    }
}
