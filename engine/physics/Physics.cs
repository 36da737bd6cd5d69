using System.Numerics;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Finds objects by rays and shapes, and sets which layers collide. Queries allocate no memory, find triggers too, and take
/// changes of the same frame into account.
/// </summary>
public static class Physics
{
    public const int EveryLayer = ~0;

    private static readonly SphereShape Ball = new(1);
    private static readonly CapsuleShape Pill = new(1, 1);
    private static readonly BoxShape Box = new(1);
    private static readonly CylinderShape Core = new(1, 1);
    private static readonly DynamicTree.RayCastFilterPre RayWants = Wants;
    private static readonly DynamicTree.RayCastFilterPost RayEnters = static result => result.Lambda > 0 || result.Normal != default;
    private static readonly DynamicTree.SweepCastFilterPre SweepWants = Wants;
    private static readonly DynamicTree.SweepCastFilterPost Collects = Collect;
    private static readonly DynamicTree.RayCastFilterPre RayStops = Stops;
    private static readonly DynamicTree.SweepCastFilterPre SweepStops = Stops;
    private static readonly DynamicTree.SweepCastFilterPre SweepListens = Listens;
    private static readonly DynamicTree.SweepCastFilterPost IsWall = Blocks;
    private static readonly List<RigidBodyShape> Near = [];

    private static int _mask;
    private static Collider? _asker;
    private static float _steepest;
    private static Vector3 _way;
    private static JVector _middle;
    private static Hit[] _hits = new Hit[64];
    private static int _hitLimit;
    private static int _hitCount;

    /// <summary>The index of a layer. 0 is "Default"; a new name gets the next free index.</summary>
    public static int Layer(string name) => PhysicsLayers.Index(name);

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers)
            mask |= 1 << layer;
        return mask;
    }

    /// <summary>Sets whether objects of two layers collide. Queries find objects regardless of this.</summary>
    public static void SetSolid(int layerA, int layerB, bool solid = true) => PhysicsLayers.Set(layerA, layerB, solid);

    /// <summary>Lets two colliders pass through each other, or ends that.</summary>
    public static void Ignore(Collider a, Collider b, bool ignore = true) => Solver.Ignore(a, b, ignore);

    /// <summary>
    /// Finds the nearest object on a ray. Objects in which the ray starts are ignored. The direction can have any length.
    /// </summary>
    public static bool Raycast(Vector3 origin, Vector3 direction, float distance, int mask, out Hit hit)
    {
        hit = default;
        Solver.Sync();
        Vector3 way = direction.Normalized();
        if (way == Vector3.Zero || distance <= 0 || !Enters(origin, way, out float skipped) || skipped >= distance)
            return false;
        _mask = mask;
        // Start where the ray reaches the first possible object, because long rays are less precise.
        Vector3 start = origin + way * skipped;
        if (!Solver.World.DynamicTree.RayCast(start.ToSolver(), way.ToSolver(), distance - skipped, RayWants, RayEnters,
                out IDynamicTreeProxy? proxy, out JVector normal, out float lambda))
            return false;
        hit = new Hit(Solver.OwnerOf(proxy!), start + way * lambda, normal.FromSolver(), skipped + lambda);
        return true;
    }

    /// <summary>Finds the nearest object that a moving sphere hits.</summary>
    public static bool SphereCast(Vector3 origin, float radius, Vector3 direction, float distance, int mask, out Hit hit)
    {
        hit = default;
        return SphereCast(origin, radius, direction, distance, mask, new Span<Hit>(ref hit)) > 0;
    }

    /// <summary>
    /// Finds all objects that a moving sphere hits, each once, the nearest first. If there are too many for the buffer, the
    /// nearest are kept.
    /// </summary>
    public static int SphereCast(Vector3 origin, float radius, Vector3 direction, float distance, int mask, Span<Hit> hits)
    {
        Solver.Sync();
        _mask = mask;
        _hitCount = 0;
        _hitLimit = hits.Length;
        if (_hits.Length < hits.Length)
            _hits = new Hit[hits.Length];
        Vector3 way = direction.Normalized() * Math.Max(0, distance);
        float length = way.Length();
        Solver.World.DynamicTree.SweepCastSphere(Math.Max(0.0001f, radius), origin.ToSolver(), way.ToSolver(), 1, SweepWants, Collects,
            out _, out _, out _, out _, out _);
        for (int i = 0; i < _hitCount; i++)
        {
            Hit hit = _hits[i];
            hits[i] = hit.Distance > 0 ? hit with { Distance = hit.Distance * length } : hit with { Point = origin };
        }
        Array.Clear(_hits, 0, _hitCount);
        return _hitCount;
    }

    /// <summary>Finds the colliders that touch a sphere, in any order. If there are too many for the buffer, some are left out.</summary>
    public static int OverlapSphere(Vector3 center, float radius, int mask, Span<Collider> found)
    {
        Ball.Radius = Math.Max(0.0001f, radius);
        return Overlap(Ball, center, Quaternion.Identity, mask, found);
    }

    /// <param name="from">The centre of one of the capsule's round ends.</param>
    public static int OverlapCapsule(Vector3 from, Vector3 to, float radius, int mask, Span<Collider> found)
    {
        Pill.Radius = Math.Max(0.0001f, radius);
        Pill.Length = Vector3.Distance(from, to);
        // The capsule lies along y, but a look rotation turns z.
        Quaternion rotation = Maths.LookRotation(to - from) * Maths.AngleAxis(90, Maths.Right);
        return Overlap(Pill, (from + to) / 2, rotation, mask, found);
    }

    public static int OverlapBox(Vector3 center, Vector3 size, Quaternion rotation, int mask, Span<Collider> found)
    {
        Box.Size = Vector3.Max(size, new Vector3(0.0001f)).ToSolver();
        return Overlap(Box, center, rotation, mask, found);
    }

    /// <summary>Finds the highest ground on which a character can stand at a place.</summary>
    internal static bool FindGround(CharacterController character, Vector3 at, float above, float below, out float height)
    {
        Vector3 origin = at with { Y = at.Y + above };
        bool isFound = FindGround(character, origin, -Vector3.UnitY, above + below, out _, out float distance);
        height = origin.Y - distance;
        return isFound;
    }

    /// <summary>Finds the first fixed object on a ray that collides with this collider.</summary>
    internal static bool FindGround(Collider asker, Vector3 origin, Vector3 direction, float reach, out Vector3 normal, out float distance)
    {
        Solver.Sync();
        _asker = asker;
        bool isFound = Solver.World.DynamicTree.RayCast(origin.ToSolver(), direction.ToSolver(), reach, RayStops, RayEnters,
            out _, out JVector found, out distance);
        _asker = null;
        normal = found.FromSolver();
        return isFound;
    }

    /// <summary>Finds the first wall in a character's way: its horizontal direction, and the part of the way up to it.</summary>
    internal static bool FindWall(CharacterController character, Vector3 at, Vector3 way, out Vector3 normal, out float share)
    {
        Solver.Sync();
        (_asker, _steepest) = (character, MathF.Cos(character.MaxSlope * Maths.DegToRad));
        _way = way;
        float half = Math.Max(0.05f, (character.Height - character.StepHeight) / 2);
        _middle = (at with { Y = at.Y + character.StepHeight + half }).ToSolver();
        Core.Radius = character.Radius * 0.8f;
        Core.Height = half * 1.6f;
        bool isFound = Solver.World.DynamicTree.SweepCastCylinder(character.Radius, half, JQuaternion.Identity, _middle, way.ToSolver(), 1,
            SweepStops, IsWall, out IDynamicTreeProxy? proxy, out _, out _, out JVector found, out share);
        _asker = null;
        normal = isFound ? (Outward(proxy!, found) with { Y = 0 }).Normalized() : default;
        return isFound;
    }

    /// <summary>Finds everything that a character touches on its way and that has a contact listener.</summary>
    internal static int FindListeners(CharacterController character, Vector3 from, Vector3 to, Span<Hit> hits)
    {
        _asker = character;
        _hitCount = 0;
        _hitLimit = hits.Length;
        float half = Math.Max(0, character.Height / 2 - character.Radius);
        Solver.World.DynamicTree.SweepCastCapsule(character.Radius + 0.05f, half, JQuaternion.Identity,
            (from + character.Center).ToSolver(), (to - from).ToSolver(), 1,
            SweepListens, Collects, out _, out _, out _, out _, out _);
        _asker = null;
        _hits.AsSpan(0, _hitCount).CopyTo(hits);
        Array.Clear(_hits, 0, _hitCount);
        return _hitCount;
    }

    private static bool Stops(IDynamicTreeProxy proxy)
    {
        Collider owner = Solver.OwnerOf(proxy);
        return owner != _asker && owner.Body == null && Solver.Stops(_asker!, owner);
    }

    private static bool Listens(IDynamicTreeProxy proxy)
    {
        Collider owner = Solver.OwnerOf(proxy);
        return owner != _asker && (owner.Get<IContactListener>() != null || owner.Body?.Get<IContactListener>() != null);
    }

    /// <summary>Whether something is ahead and too steep to drive on.</summary>
    private static bool Blocks(DynamicTree.SweepCastResult result)
    {
        Vector3 normal = Outward(result.Entity!, result.Normal);
        return normal.Y < _steepest && Vector3.Dot(normal, _way) < -1e-4f * _way.Length();
    }

    private static Vector3 Outward(IDynamicTreeProxy proxy, JVector contactNormal)
    {
        // Use the triangle's own direction: at its edge, the direction of the contact can be anything.
        if (proxy is TriangleShape triangle)
        {
            triangle.GetWorldVertices(out JVector a, out JVector b, out JVector c);
            return JVector.Cross(b - a, c - a).FromSolver().Normalized();
        }
        if (contactNormal != default)
            return -contactNormal.FromSolver();

        // Something touched from the beginning has no direction, so take that from the character's middle. The character may
        // always move out of it.
        var shape = (RigidBodyShape)proxy;
        Jitter2.Dynamics.RigidBody body = shape.RigidBody!;
        bool isApart = NarrowPhase.Distance(Core, shape, JQuaternion.Identity, body.Orientation, _middle, body.Position,
            out JVector own, out JVector other, out _, out _);
        return isApart ? (own - other).FromSolver().Normalized() : default;
    }

    private static int Overlap<T>(T shape, Vector3 center, Quaternion rotation, int mask, Span<Collider> found) where T : RigidBodyShape
    {
        Solver.Sync();
        JVector place = center.ToSolver();
        JQuaternion turn = rotation.ToSolver();
        shape.CalculateBoundingBox(turn, place, out JBoundingBox bounds);
        var near = new NearShapes(mask);
        Solver.World.DynamicTree.Query(ref near, bounds);
        int count = 0;
        foreach (RigidBodyShape other in Near)
        {
            if (count == found.Length)
                break;
            Collider owner = Solver.OwnerOf(other);
            if (found[..count].Contains(owner))
                continue;
            Jitter2.Dynamics.RigidBody body = other.RigidBody!;
            if (NarrowPhase.Overlap(shape, other, turn, body.Orientation, place, body.Position))
                found[count++] = owner;
        }
        Near.Clear();
        return count;
    }

    private static bool Wants(IDynamicTreeProxy proxy) => (_mask & 1 << Solver.OwnerOf(proxy).Object.Layer) != 0;

    /// <summary>Adds a hit to the sorted results. Returns false so that the search continues.</summary>
    private static bool Collect(DynamicTree.SweepCastResult result)
    {
        Collider collider = Solver.OwnerOf(result.Entity!);
        int at = _hitCount;
        for (int i = 0; i < _hitCount; i++)
        {
            if (_hits[i].Collider != collider)
                continue;
            if (_hits[i].Distance <= result.Lambda)
                return false;
            Array.Copy(_hits, i + 1, _hits, i, _hitCount - i - 1);
            at = --_hitCount;
            break;
        }
        while (at > 0 && _hits[at - 1].Distance > result.Lambda)
            at--;
        if (at == _hitLimit)
            return false;
        _hitCount = Math.Min(_hitCount + 1, _hitLimit);
        Array.Copy(_hits, at, _hits, at + 1, _hitCount - at - 1);
        _hits[at] = new Hit(collider, result.PointB.FromSolver(), -result.Normal.FromSolver(), result.Lambda);
        return false;
    }

    /// <summary>The distance at which a ray reaches the area that contains objects; false if it never does.</summary>
    private static bool Enters(Vector3 origin, Vector3 way, out float distance)
    {
        distance = 0;
        DynamicTree tree = Solver.World.DynamicTree;
        if (tree.Root == DynamicTree.NullNode)
            return false;
        if (!tree.Nodes[tree.Root].ExpandedBox.RayIntersect(origin.ToSolver(), way.ToSolver(), out distance))
            return false;
        distance = Math.Max(0, distance - 1);
        return true;
    }

    /// <summary>Collects the shapes on the wanted layers.</summary>
    private readonly struct NearShapes(int mask) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy proxy)
        {
            if ((mask & 1 << Solver.OwnerOf(proxy).Object.Layer) != 0)
                Near.Add((RigidBodyShape)proxy);
        }
    }
}
