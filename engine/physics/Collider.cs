using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>
/// Base of all collision shapes. A collider follows its object and can be found by queries while it is switched on. Below a <see
/// cref="RigidBody"/> it is a part of that.
/// </summary>
public abstract class Collider : Component, ITransformListener
{
    private static int _count;

    private readonly List<RigidBodyShape> _shapes = [];
    private Jitter2.Dynamics.RigidBody? _solo;
    private Jitter2.Dynamics.RigidBody? _carrier;
    private BodyPart? _part;
    private bool _isNoted;
    private bool _isReshaped = true;
    private Vector3 _scale;
    private (Vector3 Place, Quaternion Turn) _seat;

    /// <summary>Whether it can be found and touched but doesn't stop anything.</summary>
    public bool IsTrigger
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ForgetContacts();
        }
    }

    /// <summary>The middle of the shape in the object's space.</summary>
    public Vector3 Center
    {
        get;
        set
        {
            field = value;
            Reshape();
        }
    }

    /// <summary>The rigid body that it is a part of; null if there is none.</summary>
    public RigidBody? Body { get; private set; }

    internal int Number { get; } = ++_count;

    /// <summary>Whether it has ever been told to ignore another collider.</summary>
    internal bool HasIgnored { get; set; }

    /// <summary>Its own body in the physics library, while it isn't part of another one.</summary>
    private protected Jitter2.Dynamics.RigidBody Solo
    {
        get
        {
            if (_solo == null)
            {
                _solo = Solver.World.CreateRigidBody();
                _solo.Tag = this;
                _solo.MotionType = Motion;
            }
            return _solo;
        }
    }

    private protected virtual MotionType Motion => MotionType.Static;

    private protected virtual bool CanJoinBody => true;

    void ITransformListener.TransformMoved()
    {
        if (Body is not { IsCarrying: true })
            Note();
    }

    /// <summary>Forgets present contacts. Needed when the rules for collisions change, because existing contacts would continue.</summary>
    internal void ForgetContacts() => _carrier?.ClearContactCache();

    /// <summary>Moves the shape to the object's present place.</summary>
    internal void Sync()
    {
        _isNoted = false;
        if (!IsRunning)
            return;
        Vector3 scale = Transform.WorldScale;
        // It can also have been moved or scaled within its rigid body.
        (Vector3 Place, Quaternion Turn) seat = Body?.SeatOf(this) ?? default;
        bool isChanged = _isReshaped || scale != _scale || seat != _seat;
        if ((isChanged || Body == null) && !Solver.IsPlace(Transform))
            return;
        if (isChanged)
        {
            Leave();
            (_scale, _seat) = (scale, seat);
            _isReshaped = false;
            Shape(Vector3.Max(Vector3.Abs(scale), new Vector3(0.001f)), _shapes);
            if (Body != null)
                _shapes[0] = PartAt(seat);
        }
        if (Body == null)
        {
            Vector3 place = Vector3.Transform(Center, Transform.World);
            Quaternion rotation = Transform.Rotation;
            if (Solo.Position.FromSolver() != place)
                Solo.Position = place.ToSolver();
            if (Solo.Orientation.FromSolver() != rotation)
                Solo.Orientation = rotation.ToSolver();
        }
        Enter();
    }

    /// <summary>Finds the rigid body that it belongs to now.</summary>
    internal void Rejoin()
    {
        if (!IsRunning)
            return;
        Join();
        Note();
    }

    /// <summary>Prepared at creation, so that switching on an object from a pool is fast.</summary>
    protected internal override void OnCreated()
    {
        if (!CanJoinBody || Object.GetInParents<RigidBody>() == null)
            _ = Solo;
    }

    protected internal override void OnEnabled()
    {
        Transform.Listen(this);
        Join();
        Note();
    }

    protected internal override void OnDisabled()
    {
        Transform.Unlisten(this);
        Leave();
    }

    protected internal override void OnDestroyed()
    {
        Solver.Forget(this);
        if (_solo is { IsValid: true })
            Solver.World.Remove(_solo);
        _solo = null;
    }

    private protected void Reshape()
    {
        _isReshaped = true;
        Note();
    }

    /// <summary>Fills the list with the shapes for a scale. Reuses those already in it where possible.</summary>
    private protected abstract void Shape(Vector3 scale, List<RigidBodyShape> shapes);

    private void Note()
    {
        if (_isNoted || !IsRunning)
            return;
        _isNoted = true;
        Solver.Note(this);
    }

    private void Join()
    {
        RigidBody? body = CanJoinBody ? Object.GetInParents<RigidBody>() : null;
        if (body == Body && body == null)
            return;
        Leave();
        Body = body;
        _isReshaped = true;
    }

    /// <summary>The shape at its place within the rigid body; created anew only if the shape has changed.</summary>
    private BodyPart PartAt((Vector3 Place, Quaternion Turn) seat)
    {
        if (_part?.OriginalShape != _shapes[0])
            _part = new BodyPart(this, _shapes[0]);
        _part.Sit(seat);
        return _part;
    }

    private void Enter()
    {
        if (_carrier != null || _shapes.Count == 0)
            return;
        _carrier = Body?.Solid ?? Solo;
        // The frequent case of a single shape, which needs no new list.
        if (_shapes.Count == 1)
            _carrier.AddShape(_shapes[0], MassInertiaUpdateMode.Preserve);
        else
            _carrier.AddShapes(_shapes, MassInertiaUpdateMode.Preserve);
        Body?.Reweigh();
    }

    private void Leave()
    {
        if (_carrier is { IsValid: true })
        {
            if (_shapes.Count > 1)
                _carrier.ClearShapes(MassInertiaUpdateMode.Preserve);
            else
                _carrier.RemoveShape(_shapes[0], MassInertiaUpdateMode.Preserve);
        }
        _carrier = null;
    }
}
