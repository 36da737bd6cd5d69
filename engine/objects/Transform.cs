/*
 * Holds an object's pose relative to its parent and works out its world matrix and rotation only
 * when they are read. Setters change the local values and call MarkMoved, which flags the subtree
 * and tells listeners. Reading World or Rotation then runs Refresh, which brings the parents up to
 * date too and clears the flag. World-space setters convert their value to the parent's space and
 * store it as a local one.
 */
using System.Numerics;

namespace Engine;

/// <summary>Is told when a transform has moved; the next time only after its position has been read.</summary>
internal interface ITransformListener
{
    void TransformMoved();
}

/// <summary>The position, rotation and scale of an object, relative to its parent.</summary>
public class Transform
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private Quaternion _rotation = Quaternion.Identity;
    /// <summary>
    /// True while _world and _rotation are out of date. Because it starts true, moves before the
    /// first read tell no listener.
    /// </summary>
    private bool _isMoved = true;
    private List<ITransformListener>? _listeners;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    public Transform? Parent => Object.Parent?.Transform;

    public virtual Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            _localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            MarkMoved();
        }
    }

    public Vector3 LocalEuler
    {
        get => LocalRotation.ToEuler();
        set => LocalRotation = Maths.Euler(value);
    }

    /// <summary>The matrix that converts from this object's space to the world.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (_isMoved)
                Refresh();
            return _world;
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        // With an unrotated parent at (10, 0, 0) and scale 2, the value (14, 0, 0) is stored as
        // (2, 0, 0).
        set => LocalPosition = Parent is { } parent ? parent.InverseTransformPoint(value) : value;
    }

    public Quaternion Rotation
    {
        get
        {
            if (_isMoved)
                Refresh();
            return _rotation;
        }
        // Undoes the parent's rotation, the reverse of the product in Refresh; normalizing keeps
        // rounding errors from adding up.
        set => LocalRotation = Parent is { } parent ? Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value) : value;
    }

    public Vector3 Euler
    {
        get => Rotation.ToEuler();
        set => Rotation = Maths.Euler(value);
    }

    /// <summary>The scale in the world. Not exact if a parent is both rotated and scaled unevenly.</summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * _localScale : _localScale;

    public Vector3 Forward => Rotation.Rotate(Vector3.UnitZ);

    public Vector3 Up => Rotation.Rotate(Vector3.UnitY);

    public Vector3 Right => Rotation.Rotate(Vector3.UnitX);

    public void SetPose(Vector3 position, Quaternion rotation)
    {
        Rotation = rotation;
        Position = position;
    }

    public void SetLocalPose(Vector3 position, Quaternion rotation)
    {
        // Sets the field directly, since the LocalPosition setter below marks the move for both
        // values.
        _localRotation = rotation;
        LocalPosition = position;
    }

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 TransformDirection(Vector3 local) => Rotation.Rotate(local);

    /// <summary>
    /// A scale of 0 on any axis makes the matrix impossible to invert, and the result is then zero.
    /// </summary>
    public Vector3 InverseTransformPoint(Vector3 world) =>
        Matrix4x4.Invert(World, out Matrix4x4 inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    public Vector3 InverseTransformDirection(Vector3 world) => Quaternion.Inverse(Rotation).Rotate(world);

    public void LookAt(Vector3 target) => Rotation = Maths.LookRotation(target - Position);

    internal void Listen(ITransformListener listener) => (_listeners ??= []).Add(listener);

    internal void Unlisten(ITransformListener listener) => _listeners?.Remove(listener);

    /// <summary>
    /// Marks this and everything below it as moved. Objects whose position hasn't been read since their last move are skipped.
    /// </summary>
    protected internal void MarkMoved()
    {
        // Refreshing a child also refreshes its parents, so everything below a moved transform is
        // already marked and can be skipped.
        if (_isMoved)
            return;
        // Set before the listeners are called, so one that reads World gets the new pose.
        // Listeners must not call Listen or Unlisten on this transform from there, as changing the
        // list breaks the loop.
        _isMoved = true;
        if (_listeners != null)
        {
            foreach (ITransformListener listener in _listeners)
                listener.TransformMoved();
        }
        foreach (SceneObject child in Object.ChildList)
            child.Transform.MarkMoved();
    }

    private void Refresh()
    {
        Matrix4x4 local = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        // Reads the virtual property, not the field, so that an override's position counts.
        local.Translation = LocalPosition;
        if (Parent is { } parent)
        {
            // Matrices apply from left to right, local first, but quaternions from right to left,
            // hence the opposite order below.
            _world = local * parent.World;
            _rotation = Quaternion.Normalize(parent.Rotation * _localRotation);
        }
        else
        {
            _world = local;
            _rotation = _localRotation;
        }
        _isMoved = false;
    }
}
