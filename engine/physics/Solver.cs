using System.Numerics;
using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>The one physics world behind colliders, bodies and queries, and its fixed step.</summary>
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

    /// <summary>The collider is brought up to date before anybody looks.</summary>
    public static void Note(Collider collider) => Changed.Add(collider);

    public static void Note(RigidBody body) => ChangedBodies.Add(body);

    /// <summary>Brings everything that moved, grew or was switched since the last look to where it is now.</summary>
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

        // Whoever is told may destroy what comes next.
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

    /// <summary>Fixed steps work with where bodies are; drawing shows them between two steps.</summary>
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
        !a.IsTrigger && !b.IsTrigger && PhysicsLayers.IsSolid(a.Object.Layer, b.Object.Layer) &&
        !(a.HasIgnored && b.HasIgnored && Ignored.Contains(Pair(a, b)));

    public static Collider OwnerOf(IDynamicTreeProxy proxy) =>
        proxy is BodyPart part ? part.Owner : (Collider)((RigidBodyShape)proxy).RigidBody!.Tag!;

    /// <summary>One speed or place that is no number would spread to all that touches it, and no ray would find the road again.</summary>
    public static Vector3 Checked(Vector3 value) =>
        value.LengthSquared() < FarthestSquared ? value : throw new ArgumentException($"{value} is nothing that a body can do");

    /// <summary>What is nowhere stays where it was.</summary>
    public static bool IsPlace(Transform transform)
    {
        Matrix4x4 world = transform.World;
        if (world.Translation.LengthSquared() < FarthestSquared && transform.Rotation.LengthSquared() is > 0.5f and < 2 && float.IsFinite(world.GetDeterminant()))
            return true;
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
        // Contacts gather over a few steps anyway; a crowd costs half without them.
        EnableAuxiliaryContactPoints = false,
        BroadPhaseFilter = new SolidPairs(),
    };

    private sealed class SolidPairs : IBroadPhaseFilter
    {
        public bool Filter(IDynamicTreeProxy a, IDynamicTreeProxy b)
        {
            Jitter2.Dynamics.RigidBody bodyA = ((RigidBodyShape)a).RigidBody!, bodyB = ((RigidBodyShape)b).RigidBody!;
            return (bodyA.MotionType == MotionType.Dynamic || bodyB.MotionType == MotionType.Dynamic) && Stops(OwnerOf(a), OwnerOf(b));
        }
    }
}
