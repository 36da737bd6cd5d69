using System.Numerics;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>Runs the physics library: its world, its fixed steps, and the link between its bodies and our colliders.</summary>
internal static class Solver
{
    private static readonly List<Collider> Changed = [];
    private static readonly List<RigidBody> ChangedBodies = [];
    private static readonly List<RigidBody> Bodies = [];
    private static readonly List<BreakableJoint> Joints = [];
    private static readonly List<CharacterController> Characters = [];
    private static readonly List<WheelCollider> Wheels = [];
    private static readonly HashSet<(Collider, Collider)> Ignored = [];

    public const int Substeps = 2;

    private const float FarthestSquared = 1e12f;

    public static World World { get; private set; } = NewWorld();

    public static void Add(RigidBody body) => Bodies.Add(body);

    public static void Remove(RigidBody body) => Bodies.Remove(body);

    public static void Add(BreakableJoint joint) => Joints.Add(joint);

    public static void Remove(BreakableJoint joint) => Joints.Remove(joint);

    public static void Add(CharacterController character) => Characters.Add(character);

    public static void Remove(CharacterController character) => Characters.Remove(character);

    public static void Add(WheelCollider wheel) => Wheels.Add(wheel);

    public static void Remove(WheelCollider wheel) => Wheels.Remove(wheel);

    /// <summary>Marks a collider as changed; it is updated before the next query.</summary>
    public static void Note(Collider collider) => Changed.Add(collider);

    public static void Note(RigidBody body) => ChangedBodies.Add(body);

    /// <summary>Updates everything that has been moved, scaled or switched since the last call.</summary>
    public static void Sync()
    {
        if (ChangedBodies.Count > 0)
        {
            for (int i = 0; i < ChangedBodies.Count; i++)
                ChangedBodies[i].Sync();
            ChangedBodies.Clear();
        }
        if (Changed.Count > 0)
        {
            for (int i = 0; i < Changed.Count; i++)
                Changed[i].Sync();
            Changed.Clear();
        }
    }

    public static void Step()
    {
        Sync();
        for (int i = 0; i < Characters.Count; i++)
            Characters[i].Feel();
        for (int i = 0; i < Characters.Count; i++)
            Characters[i].Drive.Begin();
        for (int i = 0; i < Wheels.Count; i++)
            Wheels[i].Look();
        for (int i = 0; i < Wheels.Count; i++)
            Wheels[i].Push();
        for (int i = 0; i < Bodies.Count; i++)
            Bodies[i].BeginStep();

        World.Step(Time.FixedDelta, multiThread: false);

        for (int i = 0; i < Characters.Count; i++)
            Characters[i].Drive.End();
        for (int i = 0; i < Bodies.Count; i++)
            Bodies[i].EndStep();

        // Backwards, because a callback can destroy other joints.
        for (int i = Joints.Count - 1; i >= 0; i--)
        {
            if (i < Joints.Count)
                Joints[i].Check();
        }
        for (int i = Characters.Count - 1; i >= 0; i--)
        {
            if (i < Characters.Count)
                Characters[i].Tell();
        }
    }

    /// <summary>Moves all objects to where they are to be drawn, between the last two steps.</summary>
    public static void ShowSteps()
    {
        for (int i = 0; i < Bodies.Count; i++)
            Bodies[i].Show(1);
    }

    public static void ShowBetween(float fraction)
    {
        for (int i = 0; i < Bodies.Count; i++)
            Bodies[i].Show(fraction);
    }

    public static void Ignore(Collider a, Collider b, bool ignore)
    {
        if (ignore ? !Ignored.Add(Pair(a, b)) : !Ignored.Remove(Pair(a, b)))
            return;
        a.HasIgnored |= ignore;
        b.HasIgnored |= ignore;
        a.ForgetContacts();
        b.ForgetContacts();
    }

    public static void Forget(Collider collider)
    {
        if (collider.HasIgnored)
            Ignored.RemoveWhere(pair => pair.Item1 == collider || pair.Item2 == collider);
    }

    public static bool Stops(Collider a, Collider b) =>
        !a.IsTrigger && !b.IsTrigger && PhysicsLayers.IsSolid(a.Object.Layer, b.Object.Layer)
        && !(a.HasIgnored && b.HasIgnored && Ignored.Contains(Pair(a, b)));

    public static Collider OwnerOf(IDynamicTreeProxy proxy) =>
        proxy is BodyPart part ? part.Owner : (Collider)((RigidBodyShape)proxy).RigidBody!.Tag!;

    /// <summary>Rejects values that aren't numbers: they would spread to everything that the body touches and break all queries.</summary>
    public static Vector3 Checked(Vector3 value) =>
        value.LengthSquared() < FarthestSquared ? value : throw new ArgumentException($"{value} is nothing that a body can do");

    /// <summary>Whether the position consists of real numbers; otherwise the body stays where it was.</summary>
    public static bool IsPlace(Transform transform)
    {
        Matrix4x4 world = transform.World;
        if (world.Translation.LengthSquared() < FarthestSquared
            && transform.Rotation.LengthSquared() is > 0.5f and < 2
            && float.IsFinite(world.GetDeterminant()))
        {
            return true;
        }
        Log.Error($"{transform.Object} stands nowhere: {world}");
        return false;
    }

    public static void Reset()
    {
        Changed.Clear();
        ChangedBodies.Clear();
        Bodies.Clear();
        Joints.Clear();
        Characters.Clear();
        Wheels.Clear();
        Ignored.Clear();
        World.Dispose();
        World = NewWorld();
    }

    private static (Collider, Collider) Pair(Collider a, Collider b) => a.Number < b.Number ? (a, b) : (b, a);

    private static World NewWorld() => new()
    {
        SubstepCount = Substeps,
        // Without these additional contact points a crowd needs half of the time.
        EnableAuxiliaryContactPoints = false,
        BroadPhaseFilter = new SolidPairs(),
    };

    /// <summary>Tells the physics library which pairs of shapes can collide.</summary>
    private sealed class SolidPairs : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b)
        {
            Jitter2.Dynamics.RigidBody bodyA = ((RigidBodyShape)a).RigidBody!, bodyB = ((RigidBodyShape)b).RigidBody!;
            // The library also compares bodies that both sleep. In a crowd that waits for the kart, that is nearly all of its work.
            if (!bodyA.IsActive && !bodyB.IsActive)
                return false;
            return (bodyA.MotionType == MotionType.Dynamic || bodyB.MotionType == MotionType.Dynamic) && Stops(OwnerOf(a), OwnerOf(b));
        }
    }
}
