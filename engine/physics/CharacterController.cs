using System.Numerics;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>
/// Moves an object with a capsule shape by code instead of forces, such as the kart. Horizontal and vertical movement are
/// calculated separately, so that slopes don't slow it down. Fixed objects stop it; loose ones are pushed aside.
/// </summary>
public sealed class CharacterController : CapsuleCollider
{
    /// <summary>Metres after which the ground is searched again during a movement.</summary>
    private const float Stride = 0.5f;

    /// <summary>Metres above the ground that still count as standing on it.</summary>
    private const float Skin = 0.02f;

    /// <summary>Four more places, as parts of the radius, where the ground is searched if the middle is above a crack.</summary>
    private static readonly Vector3[] Feet = [new(0, 0, 0.25f), new(0, 0, -0.25f), new(0.25f, 0, 0), new(-0.25f, 0, 0)];

    private readonly List<Collider> _touching = [];
    private readonly Hit[] _felt = new Hit[32];
    private int _feltCount;
    private Vector3 _feltFrom;
    private KinematicDrive? _drive;

    /// <summary>The steepest ground in degrees; anything steeper is a wall.</summary>
    public float MaxSlope { get; set; } = 50;

    /// <summary>The greatest height of an edge that it can drive over.</summary>
    public float StepHeight { get; set; } = 0.3f;

    /// <summary>Whether it stood on the ground after the last move.</summary>
    public bool IsGrounded { get; private set; }

    /// <summary>The real speed of the last move in metres per second, which obstacles can have reduced.</summary>
    public Vector3 Velocity { get; private set; }

    internal KinematicDrive Drive => _drive ??= new KinematicDrive(Solo);

    private protected override MotionType Motion => MotionType.Kinematic;

    private protected override bool CanJoinBody => false;

    /// <summary>Moves the object by so many metres, as far as nothing is in its way.</summary>
    public void Move(Vector3 displacement)
    {
        if (!IsActiveAndEnabled || !displacement.IsFinite())
            return;
        Vector3 start = Transform.Position, at = start;
        float rise = Math.Max(0, displacement.Y), fall = Math.Max(0, -displacement.Y);
        at.Y += rise;
        bool isStanding = IsGrounded && rise == 0;

        Vector3 way = displacement with { Y = 0 };
        int strides = Math.Max(1, (int)MathF.Ceiling(way.Length() / Stride));
        Vector3 stride = way / strides;
        for (int left = strides; left > 0; left--)
        {
            Walk(ref at, ref stride);
            float slope = stride.Length() * MathF.Tan(MaxSlope * Maths.DegToRad);
            float drop = left == 1 ? fall : 0, reach = isStanding ? Math.Max(drop, slope + Skin) : drop;
            if (FindGround(at, Math.Max(StepHeight, slope), reach + Skin, out float ground) && ground >= at.Y - reach)
            {
                at.Y = rise > 0 ? Math.Max(at.Y, ground) : ground;
                isStanding = rise == 0;
            }
            else
            {
                at.Y -= drop;
                isStanding = false;
            }
        }

        IsGrounded = isStanding;
        Velocity = Time.Delta > 0 ? (at - start) / Time.Delta : Vector3.Zero;
        Transform.Position = at;
    }

    /// <summary>Finds everything that it has touched since the last physics step, before that is pushed away.</summary>
    internal void Feel()
    {
        Vector3 from = _feltFrom, to = Transform.Position;
        _feltFrom = to;
        // An object that was put elsewhere touches nothing on the way.
        if ((to - from).LengthSquared() > KinematicDrive.JumpDistance * KinematicDrive.JumpDistance)
            from = to;
        _feltCount = Physics.FindListeners(this, from, to, _felt);
    }

    /// <summary>Calls the listeners of things that it has begun or ceased to touch.</summary>
    internal void Tell()
    {
        for (int i = _touching.Count - 1; i >= 0; i--)
        {
            Collider other = _touching[i];
            if (IsFelt(other))
                continue;
            _touching.RemoveAt(i);
            if (other.Exists())
                Tell(other, static (listener, contact) => listener.OnContactEnded(contact));
        }
        for (int i = 0; i < _feltCount; i++)
        {
            Collider other = _felt[i].Collider;
            if (_touching.Contains(other) || !other.Exists())
                continue;
            _touching.Add(other);
            Tell(other, static (listener, contact) => listener.OnContactBegan(contact));
        }
        Array.Clear(_felt, 0, _feltCount);
        _feltCount = 0;
    }

    private void Tell(Collider other, Action<IContactListener, Contact> tell)
    {
        var contact = new Contact(this, other, Velocity - (other.Body?.Velocity ?? Vector3.Zero));
        TellAll(other.Object);
        if (other.Body.Exists() && other.Body.Object != other.Object)
            TellAll(other.Body.Object);

        void TellAll(SceneObject target)
        {
            for (int i = 0; i < target.Components.Count; i++)
            {
                if (target.Components[i] is not IContactListener listener || !target.Components[i].IsActiveAndEnabled)
                    continue;
                try
                {
                    tell(listener, contact);
                }
                catch (Exception error)
                {
                    Log.Exception(error);
                }
            }
        }
    }

    private bool IsFelt(Collider other)
    {
        for (int i = 0; i < _feltCount; i++)
        {
            if (_felt[i].Collider == other)
                return true;
        }
        return false;
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Velocity = Vector3.Zero;
        IsGrounded = false;
        _feltFrom = Transform.Position;
        Drive.Jump();
        Solver.Add(this);
    }

    protected internal override void OnDisabled()
    {
        Solver.Remove(this);
        base.OnDisabled();
    }

    /// <summary>
    /// Moves one part of the way, along walls if there are any. The loss of speed at a wall also applies to the remaining parts.
    /// </summary>
    private void Walk(ref Vector3 at, ref Vector3 stride)
    {
        Vector3 left = stride;
        for (int bounce = 0; bounce < 3 && left != Vector3.Zero; bounce++)
        {
            if (!Physics.FindWall(this, at, left, out Vector3 normal, out float share))
            {
                at += left;
                return;
            }
            share = Math.Max(0, share - Skin / left.Length());
            at += left * share;
            left = Along(left * (1 - share), normal);
            stride = Along(stride, normal);
        }
    }

    private static Vector3 Along(Vector3 way, Vector3 wall) => way - wall * Math.Min(0, Vector3.Dot(way, wall));

    private bool FindGround(Vector3 at, float above, float below, out float height)
    {
        if (Physics.FindGround(this, at, above, below, out height))
            return true;
        bool isFound = false;
        height = float.MinValue;
        foreach (Vector3 foot in Feet)
        {
            if (!Physics.FindGround(this, at + foot * Radius, above, below, out float found))
                continue;
            height = Math.Max(height, found);
            isFound = true;
        }
        return isFound;
    }
}
