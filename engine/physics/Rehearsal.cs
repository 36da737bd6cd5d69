using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// Things fall, touch, are looked for and vanish in a world that nobody sees, so that the physics library's code is there
/// before the first enemy is hit. Much of it is made for each pair of shapes, and no list of methods names it.
/// </summary>
internal static class Rehearsal
{
    private const int StepsBetween = 5;
    private const float Step = 0.02f;

    public static void Run()
    {
        using var world = new World { SubstepCount = Solver.Substeps, EnableAuxiliaryContactPoints = false };
        Jitter2.Dynamics.RigidBody floor = Put(world, new BoxShape(20, 1, 20), -0.5f);
        floor.MotionType = MotionType.Static;
        RigidBodyShape[] shapes = [new BoxShape(1), new SphereShape(0.5f), new CapsuleShape(0.5f, 1), new CylinderShape(1, 0.5f), new BoxShape(1), new SphereShape(0.5f)];
        Jitter2.Dynamics.RigidBody[] heap = [.. shapes.Select((shape, i) => Put(world, shape, 0.45f + i))];
        foreach (Jitter2.Dynamics.RigidBody body in heap)
        {
            for (int i = 0; i < StepsBetween; i++)
                world.Step(Step, multiThread: false);
            Look(world.DynamicTree);
            world.Remove(body);
        }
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
