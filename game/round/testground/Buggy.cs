/*
 * Assembles a drivable vehicle from a model and physics parts. Make creates the root, joins the
 * model's body to an object of its own, adds the collider and rigid body, and then fills the
 * configuration that refers to them all. MakeWheel supplies each wheel's physics, visible part and
 * skid effects, and MakeNitro the exhaust flames. The visual must have its model before the wheels
 * are made, because they read their places from it.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round;

namespace Game.Client.Vehicle.Development;

/// <summary>Builds the buggy of the test ground, which drives on real springs.</summary>
public static class Buggy
{
    /// <summary>
    /// At rest each wheel carries 1200 * 9.81 / 4 = 2943 N, which presses its spring in by 2943 /
    /// 35 000 = 0.084 m and leaves a Hang of about 0.316 m. Changing any of the three therefore
    /// moves the wheel mounts as well.
    /// </summary>
    private const float Mass = 1200, Travel = 0.4f, Spring = 35_000;

    /// <summary>Metres by which the wheels hang down when the buggy stands.</summary>
    private const float Hang = Travel - Mass * 9.81f / 4 / Spring;

    public static VehicleBehaviour Make(Scene scene)
    {
        Model model = ModelLibrary.Load("vehicles/vehicle_06");
        var buggy = new SceneObject("buggy", scene) { Layer = LayersConfig.Vehicle.Id };
        var body = new SceneObject("body", buggy);
        VehicleVisual visual = buggy.Add<VehicleVisual>(visual =>
        {
            visual.Model = model;
            visual.Join("body", body.Transform);
        });
        // A round collider like a roll cage, with all weight at the bottom: the buggy always falls back onto its wheels.
        var cage = new SceneObject("cage", buggy)
        {
            Transform = { LocalPosition = new Vector3(0, 1.9f, 0), LocalRotation = Maths.Euler(90, 0, 0) },
        };
        // The quarter turn lays the capsule down lengthwise, so its underside is 1.9 - 1.35 = 0.55
        // m above the buggy's origin, clear of the ground when the wheels carry it.
        CapsuleCollider hull = cage.Add<CapsuleCollider>(hull => (hull.Radius, hull.Height) = (1.35f, 4.8f));

        RigidBody rigidbody = buggy.Add<RigidBody>();
        buggy.Add<VehicleConfiguration>(configuration =>
        {
            configuration.MovementConfig = new VehicleMovementConfig
            {
                BodyMass = Mass, MaxSpeedForward = 30, AccelerationForceForward = 4000, AccelerationForceBackward = 3000,
                BrakeForce = 12_000, HandBrakeForce = 3000,
            };
            configuration.Rigidbody = rigidbody;
            configuration.BodyCollider = hull;
            configuration.BodyTransform = body.Transform;
            configuration.Wheels =
            [
                MakeWheel(buggy, visual, WheelLocation.FrontLeft, "wheel_front_left"),
                MakeWheel(buggy, visual, WheelLocation.FrontRight, "wheel_front_right"),
                MakeWheel(buggy, visual, WheelLocation.RearLeft, "wheel_rear_left"),
                MakeWheel(buggy, visual, WheelLocation.RearRight, "wheel_rear_right"),
            ];
            configuration.NitroEffect = MakeNitro(model, body);
        });
        buggy.Add<VehicleDynamics>();
        buggy.Add<VehicleStabilizer>();
        return buggy.Add<VehicleBehaviour>();
    }

    /// <summary>
    /// The node name must be that of a wheel in the model: it gives the rest position and selects
    /// the part that is joined to the moving wheel.
    /// </summary>
    private static WheelConfiguration MakeWheel(SceneObject buggy, VehicleVisual visual, WheelLocation location, string node)
    {
        Vector3 place = visual.Model.RestOf(visual.Model.Find(node)).Translation;
        // Mounted higher by Hang, so that the wheel, hanging down by as much under the standing
        // buggy's weight, ends up where the model shows it.
        var mount = new SceneObject(node, buggy) { Transform = { LocalPosition = place + Maths.Up * Hang } };
        var suspension = new SceneObject("suspension", buggy);
        // Moves the model's wheel as far as the physics has moved the real one from its rest position.
        var rest = new SceneObject("rest", buggy) { Transform = { LocalPosition = place } };
        var wheel = new SceneObject("wheel", rest);
        visual.Join(node, wheel.Transform);
        // The wheel's height in the model also serves as its radius, so this point lies one radius
        // less 2 cm below the suspension: a height of 0.5 gives -0.48.
        var foot = new SceneObject("skid", suspension) { Transform = { LocalPosition = new Vector3(0, 0.02f - place.Y, 0) } };
        return new WheelConfiguration
        {
            WheelLocation = location,
            WheelCollider = mount.Add<WheelCollider>(
                collider => (collider.Radius, collider.Travel, collider.Spring) = (place.Y, Travel, Spring)),
            Suspension = suspension.Transform,
            WheelTransform = wheel.Transform,
            SkidMarkRenderer = foot.Add<TrailVisual>(trail => trail.Trail = new Trail(128)
            {
                Width = 0.5f, Life = 5, Step = 0.8f, IsOnGround = true, IsEmitting = false, Color = RideColors.TyreMark,
            }),
            SkidSmokeParticles = foot.Add<ParticlesVisual>(smoke => smoke.Effect = RoadEffects.Dust(RideColors.Sand)),
        };
    }

    /// <summary>
    /// Both flames are children of one object and play when enabled, so activating or deactivating
    /// that object switches them together. It hangs on the body, so the flames follow the body's
    /// movement.
    /// </summary>
    private static SceneObject MakeNitro(Model model, SceneObject body)
    {
        var nitro = new SceneObject("nitro", body);
        foreach (string exhaust in (string[])["exhaust_1", "exhaust_2"])
        {
            var flame = new SceneObject(exhaust, nitro);
            flame.Transform.SetLocalPose(model.RestOf(model.Find(exhaust)).Translation, Maths.Euler(-90, 0, 0));
            flame.Add<ParticlesVisual>(burning => (burning.Effect, burning.PlaysOnEnable) = (KartEffects.Burning, true));
        }
        return nitro;
    }
}
