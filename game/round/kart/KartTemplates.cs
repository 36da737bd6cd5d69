/*
 * Registers a factory and an icon for the vehicles, and assembles a kart in code around a loaded
 * model. Provide fills the registry; its factories lead to Make, which builds the tree of objects,
 * adds the components and hands the parts that move to KartBehaviour through KartMarkup. The
 * helpers find guns, wheels and smoke by the names of the model's nodes, so those names are a
 * contract between this code and the model files. Where an object hangs in the tree decides which
 * of KartVisual's motions it takes part in.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client.Round;
using Game.Client.Round.Weapon;

namespace Game.Client.Vehicle;

/// <summary>Builds the karts from the vehicles' models.</summary>
public static class KartTemplates
{
    /// <summary>
    /// Each name serves twice: for the new object and for the model's node that it is joined to, so
    /// it must match the model exactly.
    /// </summary>
    private static readonly (KartMarkup.WheelLocation Location, string Node)[] Wheels =
    [
        (KartMarkup.WheelLocation.FrontLeft, "wheel_front_left"), (KartMarkup.WheelLocation.FrontRight, "wheel_front_right"),
        (KartMarkup.WheelLocation.RearLeft, "wheel_rear_left"), (KartMarkup.WheelLocation.RearRight, "wheel_rear_right"),
    ];

    /// <summary>
    /// The radius of the kart's collider as a part of the model's width. Less than half, because spikes and pipes stick out.
    /// </summary>
    private const float HitWidth = 0.45f;

    private static IEnumerable<VehicleId> Ids => Enum.GetValues<VehicleId>().Where(id => id != VehicleId.Undefined);

    /// <summary>The names of the vehicle's model and of its wreck.</summary>
    public static string[] ModelsOf(VehicleId id) => [$"vehicles/vehicle_{(int)id:00}", $"vehicles/vehicle_{(int)id:00}_wreck"];

    /// <summary>
    /// Icons are loaded for all vehicles as soon as the registry is built, but a model only when
    /// its factory runs. Numbers have at least two digits: an id with the value 3 gives
    /// Icons/vehicle_03. Two ids with the same value would make ToDictionary throw.
    /// </summary>
    public static void Provide() => VehiclesRegistry.Provide(() => new VehiclesRegistry
    {
        Vehicles = Ids.ToDictionary(id => id, id => new VehicleRegistryItem(parent => Make(id, parent))),
        Icons = Ids.ToDictionary(id => id, id => new Sprite(Texture.Load($"Icons/vehicle_{(int)id:00}"))),
    });

    private static SceneObject Make(VehicleId id, SceneObject? parent)
    {
        Model model = ModelLibrary.Load(ModelsOf(id)[0]);
        var kart = new SceneObject("kart", parent) { Layer = LayersConfig.Vehicle.Id };
        CharacterController controller = kart.Add<CharacterController>(controller =>
        {
            // The collider is as wide as the kart looks.
            controller.Radius = model.Size.X * HitWidth;
            // With the centre one radius up, the collider's lowest point lies at the kart's
            // origin. A model 2 metres wide gives a radius of 0.9, a height of 1.8 and a centre at
            // 0.9.
            controller.Height = controller.Radius * 2;
            controller.Center = new Vector3(0, controller.Radius, 0);
        });

        // KartVisual gives each level one motion: drift turns about the vertical axis, root tilts
        // with the slope, body leans and bounces. A child inherits the motions of the levels above
        // it, so moving an object to another parent changes how it behaves.
        var drift = new SceneObject("drift", kart);
        var root = new SceneObject("root", drift);
        var body = new SceneObject("body", root);
        VehicleVisual visual = root.Add<VehicleVisual>(visual =>
        {
            // The model has to be set before MakeWheel runs further down, because JoinWheel looks
            // up its nodes in it.
            visual.Model = model;
            visual.Join("body", body.Transform);
        });
        root.Add<ShadowBehaviour>(shadow =>
        {
            // A factor of 0.5 would fit the model exactly; this one reaches a tenth further. A
            // model of 2 by 4 metres gets half sizes of 1.1 and 2.2.
            shadow.HalfSize = new Vector2(model.Size.X, model.Size.Z) * 0.55f;
            shadow.TargetVisual = root;
        });
        // Guns lean with the body; auras and other abilities stay upright.
        var mounts = new SceneObject("mounts", body);
        MakeMounts(model, mounts);

        kart.Add<KartBehaviour>(behaviour =>
        {
            behaviour.Controller = controller;
            behaviour.Markup = kart.Add<KartMarkup>(markup =>
            {
                markup.Drift = drift.Transform;
                markup.Root = root.Transform;
                markup.Body = body.Transform;
                markup.Mounts = mounts.Transform;
                markup.Abilities = new SceneObject("abilities", kart).Transform;
                markup.Visual = visual;
                // Wheels hang on root, not on body, so they follow the slope but don't lean or
                // bounce. They also turn with drift, which is why KartVisual subtracts the drift
                // from their steering angle.
                markup.Wheels = [.. Wheels.Select(wheel => MakeWheel(root, visual, wheel.Location, wheel.Node))];
                markup.Death = MakeWreck(id, root);
                markup.DeathEffect = new SceneObject("death_effect", root) { Transform = { LocalPosition = new Vector3(0, 1, 0) } }
                    .Add<ParticlesVisual>(effect => effect.Effect = Explosions.Kart);
                // KartVisual restarts this effect when the kart touches down during a started
                // ride.
                markup.LandingEffect = new SceneObject("landing_effect", root)
                    .Add<ParticlesVisual>(effect => effect.Effect = KartEffects.Landing);
            });
            behaviour.Debug = kart.Add<KartDebug>(debug =>
            {
                debug.Aim = MakeMarker(kart, "aim", RideColors.Debug);
                debug.Line = MakeMarker(kart, "line", Color.Hex("40FFFF"));
            });
        });
        new SceneObject("hero", kart).Add<HeroBehaviour>();
        return kart;
    }

    /// <summary>Creates an object at each node of the model where a gun or a grenade launcher can be mounted.</summary>
    private static void MakeMounts(Model model, SceneObject parent)
    {
        for (int i = 0; i < model.Nodes.Count; i++)
        {
            string name = model.Nodes[i].Name;
            if (!name.StartsWith("platform_", StringComparison.Ordinal) && !name.StartsWith("ejector_", StringComparison.Ordinal))
                continue;
            Matrix4x4 rest = model.RestOf(i);
            var mount = new SceneObject(name, parent);
            // Only position and rotation are taken over. The matrix must be free of scale, because
            // CreateFromRotationMatrix reads it as a pure rotation.
            mount.Transform.SetLocalPose(rest.Translation, Quaternion.CreateFromRotationMatrix(rest));
            if (name.StartsWith("ejector_", StringComparison.Ordinal))
                mount.Add<AbilityGrenadeEjector>();
            if (name.StartsWith("platform_", StringComparison.Ordinal))
                mount.Add<WeaponPlatform>(platform => platform.AbilityIds = GunLook.Guns);
        }
    }

    private static KartMarkup.WheelConfiguration MakeWheel(SceneObject root, VehicleVisual visual,
        KartMarkup.WheelLocation location, string node)
    {
        var wheel = new SceneObject(node, root);
        visual.JoinWheel(node, wheel.Transform);
        // Front wheels get neither trail nor particles. KartVisual still sets marks and dust on
        // them, which works because SkidEffect accepts null for both.
        if (location is KartMarkup.WheelLocation.FrontLeft or KartMarkup.WheelLocation.FrontRight)
            return new KartMarkup.WheelConfiguration(location, wheel.Transform, null, null);

        // Tyre marks and dust begin where the wheel touches the road.
        int index = visual.Model.Find(node);
        var foot = new SceneObject("skid", root);
        // The wheel's height is replaced by 2 centimetres: a node at (0.8, 0.4, -1.2) puts the
        // foot at (0.8, 0.02, -1.2). If the model lacks the node, the foot stays at root's origin.
        if (index >= 0)
            foot.Transform.LocalPosition = visual.Model.RestOf(index).Translation with { Y = 0.02f };
        // The trail starts switched off; KartVisual turns it on and off through IsMarking as the
        // wheel skids.
        return new KartMarkup.WheelConfiguration(location, wheel.Transform,
            foot.Add<TrailVisual>(trail => trail.Trail = new Trail(64)
            {
                Width = 0.55f, Life = 1.6f, Step = 0.8f, IsOnGround = true, IsEmitting = false, Color = RideColors.TyreMark,
            }),
            foot.Add<ParticlesVisual>());
    }

    private static SceneObject MakeWreck(VehicleId id, SceneObject root)
    {
        var wreck = new SceneObject("death", root);
        Model model = ModelLibrary.Load(ModelsOf(id)[1]);
        wreck.Add<ModelVisual>(visual => visual.Model = model);
        for (int i = 0; i < model.Nodes.Count; i++)
        {
            if (!model.Nodes[i].Name.StartsWith("smoke_", StringComparison.Ordinal))
                continue;
            // Unlike a gun's mount, the smoke takes only the node's position and ignores its
            // rotation.
            var smoke = new SceneObject(model.Nodes[i].Name, wreck) { Transform = { LocalPosition = model.RestOf(i).Translation } };
            smoke.Add<ParticlesVisual>(burning =>
            {
                burning.Effect = KartEffects.Burning;
                burning.PlaysOnEnable = true;
            });
        }
        return wreck;
    }

    /// <summary>
    /// Markers hang on the kart itself, so drift, tilt and lean don't move them.
    /// </summary>
    private static Transform MakeMarker(SceneObject kart, string name, Color color)
    {
        var marker = new SceneObject($"debug_{name}", kart);
        marker.Add<ModelVisual>(visual =>
        {
            visual.Model = Shapes.Ball;
            visual.Look = Look.Plain with { Tint = color, OwnLight = 1 };
        });
        return marker.Transform;
    }
}
