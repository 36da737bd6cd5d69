using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Simulates falling and colliding objects in a separate world, so that the code of the physics library is compiled before the
/// first ride needs it.
/// </summary>
internal static class PhysicsWarmup
{
    private const int StepsBetween = 5;
    private const int CrowdSize = 100, Row = 10, Rounds = 12, StepsInRound = 40, Rest = 250; // milliseconds
    private const float Step = 0.02f;

    public static void Run()
    {
        using var world = new World { SubstepCount = Solver.Substeps, EnableAuxiliaryContactPoints = false };
        Jitter2.Dynamics.RigidBody floor = Put(world, new BoxShape(20, 1, 20), -0.5f);
        floor.MotionType = MotionType.Static;
        RigidBodyShape[] shapes =
        [
            new BoxShape(1), new SphereShape(0.5f), new CapsuleShape(0.5f, 1),
            new CylinderShape(1, 0.5f), new BoxShape(1), new SphereShape(0.5f),
        ];
        Jitter2.Dynamics.RigidBody[] heap = [.. shapes.Select((shape, i) => Put(world, shape, 0.45f + i))];
        foreach (Jitter2.Dynamics.RigidBody body in heap)
        {
            for (int i = 0; i < StepsBetween; i++)
                world.Step(Step, multiThread: false);
            Look(world.DynamicTree);
            world.Remove(body);
        }
        Crowd(world);
    }

    /// <summary>
    /// Simulates a crowd that stands on a road. .NET compiles frequently used loops a second time, which would interrupt the first
    /// ride; here it can happen in the background. It only does so for calls that come after a moment of rest.
    /// </summary>
    private static void Crowd(World world)
    {
        JVector[] corners =
        [
            new(-CrowdSize, 0, -CrowdSize), new(-CrowdSize, 0, CrowdSize),
            new(CrowdSize, 0, CrowdSize), new(CrowdSize, 0, -CrowdSize),
        ];
        var mesh = new TriangleMesh(corners, [0, 1, 2, 0, 2, 3], true);
        Jitter2.Dynamics.RigidBody ground = world.CreateRigidBody();
        ground.MotionType = MotionType.Static;
        ground.AddShapes([new MeshTriangle(mesh, 0), new MeshTriangle(mesh, 1)], MassInertiaUpdateMode.Preserve);
        for (int i = 0; i < CrowdSize; i++)
        {
            Jitter2.Dynamics.RigidBody body = Put(world, new CapsuleShape(0.5f, 1), 1);
            body.Position = new JVector(i % Row, 1, i / Row);
            (body.AllowedMotion, body.DeactivationTime) = (MotionAxes.Linear, TimeSpan.FromHours(1));
        }
        for (int i = 0; i < Rounds * StepsInRound; i++)
        {
            if (i % StepsInRound == 0)
            {
                Thread.Sleep(Rest);
                // The search for objects is another frequently used loop.
                Look(world.DynamicTree);
            }
            world.Step(Step, multiThread: false);
        }
        Jitter2.Dynamics.RigidBody road = world.CreateRigidBody();
        road.AddShapes(Enumerable.Range(0, CrowdSize).Select(_ => new SphereShape(1)), MassInertiaUpdateMode.Preserve);
        road.ClearShapes(MassInertiaUpdateMode.Preserve);
    }

    private static Jitter2.Dynamics.RigidBody Put(World world, RigidBodyShape shape, float height)
    {
        Jitter2.Dynamics.RigidBody body = world.CreateRigidBody();
        body.AddShape(shape);
        body.Position = new JVector(0, height, 0);
        return body;
    }

    private static void Look(DynamicTree tree)
    {
        JVector from = new(0, 12, 0), down = new(0, -12, 0);
        tree.RayCast(from, down, null, null, out _, out _, out _);
        tree.SweepCastSphere(1, from, down, 1, null, static _ => false, out _, out _, out _, out _, out _);
        tree.SweepCastCapsule(1, 1, JQuaternion.Identity, from, down, 1, null, static _ => false, out _, out _, out _, out _, out _);
        tree.SweepCastCylinder(1, 1, JQuaternion.Identity, from, down, 1, null, static _ => false, out _, out _, out _, out _, out _);
    }
}
