/*
 * Holds the recipes from which enemies on foot and vehicles are assembled. The lists hold only
 * names and factory lambdas; models are loaded and scene objects built when a template's Make
 * runs. An enemy gets a body and collider sized from its model, then a culled geometry node with
 * figure and shadow, and last the behaviour, which is handed references to these parts. EnemyKind
 * picks a template by comparing its name with a skin, so the names here must match the skins in
 * the presets.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Culling;
using Game.Client.Round.Level;

namespace Game.Client.Round.Enemy;

/// <summary>Builds the enemies. Each template is named like its model; presets choose skins by these names.</summary>
public static class EnemyTemplates
{
    /// <summary>
    /// The second argument of Range is a count, so the names run from walker_1 to walker_8.
    /// EnemyKind.ChooseFigure searches this list for other kinds too, which lets a preset give them
    /// a walker's skin.
    /// </summary>
    public static List<NamedTemplate> Walkers { get; } = [.. Enumerable.Range(1, 8).Select(number => OnFoot($"walker_{number}"))];

    public static List<NamedTemplate> Pushers { get; } = [OnFoot("pusher", KartEffects.Crash)];

    public static List<NamedTemplate> Wet { get; } = [OnFoot("wet")];

    public static List<NamedTemplate> Bombers { get; } = [Armed(OnFoot("bomber"))];

    public static List<NamedTemplate> Vehicles { get; } = [InVehicle("vehicle_large_1"), InVehicle("vehicle_large_2")];

    public static string GetModelName(string skin) => $"enemies/{skin}";

    private static NamedTemplate OnFoot(string skin, ParticleEffect? impact = null) => new(skin, parent =>
    {
        Model model = ModelLibrary.Load(GetModelName(skin));
        var enemy = new SceneObject(skin, parent) { Layer = LayersConfig.EnemyCommon.Id };
        RigidBody body = AddBody(enemy, 70);
        body.IsUpright = true;
        // The narrower side sets the radius, and the centre at half the height puts the capsule's
        // bottom at the object's origin. A model 0.8 wide, 0.5 deep and 1.8 high gets radius 0.25
        // and centre 0.9.
        CapsuleCollider capsule = enemy.Add<CapsuleCollider>(collider =>
        {
            collider.Radius = Math.Min(model.Size.X, model.Size.Z) / 2;
            collider.Height = model.Size.Y;
            collider.Center = Maths.Up * (model.Size.Y / 2);
        });
        (FrustumCullingObject culling, SceneObject geometry) = AddGeometry(enemy, model);
        EnemyFigure figure = geometry.Add<EnemyFigure>(figure => figure.Model = model);
        AddShadow(geometry, model);
        enemy.Add<EnemyCharacterBehaviour>(behaviour =>
        {
            (behaviour.Rigidbody, behaviour.Collider, behaviour.Geometry) = (body, capsule, geometry);
            (behaviour.FrustumCulling, behaviour.Figure, behaviour.TransformAim) = (culling, figure, AddAim(enemy, figure));
            // Without an impact of its own the template keeps the effect that the visual already
            // has.
            behaviour.Visual = enemy.Add<EnemyCharacterVisual>(
                visual => (visual.Figure, visual.Impact) = (figure, impact ?? visual.Impact));
        });
        return enemy;
    });

    /// <summary>
    /// Wraps a template and keeps its name, so that skins still find it. The inner Make has to run
    /// first, because the ring takes the EnemyBehaviour that it adds.
    /// </summary>
    private static NamedTemplate Armed(NamedTemplate template) => template with
    {
        Make = parent =>
        {
            SceneObject enemy = template.Make(parent);
            enemy.Add<BomberRing>(ring =>
            {
                ring.Bomber = enemy.Get<EnemyBehaviour>()!;
                ring.Ring = new SceneObject("ring", enemy).Add<DangerRing>();
            });
            return enemy;
        },
    };

    private static NamedTemplate InVehicle(string skin) => new(skin, parent =>
    {
        Model model = ModelLibrary.Load(GetModelName(skin));
        var enemy = new SceneObject(skin, parent) { Layer = LayersConfig.ObstacleDestroyable.Id };
        RigidBody body = AddBody(enemy, 4000);
        BoxCollider box = enemy.Add<BoxCollider>(collider =>
        {
            collider.Size = model.Size;
            // The middle of the model's bounds, so the box fits even if the model's origin is not
            // at its centre.
            collider.Center = (model.Min + model.Max) / 2;
        });
        (FrustumCullingObject culling, SceneObject geometry) = AddGeometry(enemy, model);
        geometry.Add<EnemyVehicleFigure>(figure =>
        {
            figure.Model = model;
            // The clip moves the whole truck, but EnemyVehicleFigure sets the wheels back to their
            // rest rotation in each pose.
            figure.Play("walk");
        });
        AddShadow(geometry, model);
        enemy.Add<EnemyVehicleBehaviour>(behaviour =>
        {
            behaviour.Rigidbody = body;
            behaviour.Collider = box;
            behaviour.Geometry = geometry;
            behaviour.FrustumCulling = culling;
            behaviour.Visual = enemy.Add<EnemyVehicleVisual>(visual => (visual.Model, visual.Geometry) = (model, geometry));
        });
        return enemy;
    });

    private static RigidBody AddBody(SceneObject enemy, float mass) =>
        enemy.Add<RigidBody>(body => (body.Mass, body.Friction) = (mass, 0.6f));

    /// <summary>When the camera doesn't see the enemy, only this node is switched off: the enemy goes on walking.</summary>
    private static (FrustumCullingObject, SceneObject) AddGeometry(SceneObject enemy, Model model)
    {
        // Culling and death need separate switches: culling works on "seen", while
        // EnemyVehicleVisual turns off its child "geometry".
        var seen = new SceneObject("seen", enemy);
        var top = new SceneObject("top", enemy);
        top.Transform.LocalPosition = Maths.Up * model.Size.Y;
        FrustumCullingObject culling = seen.Add<FrustumCullingObject>(culling => culling.Edges = [top.Transform, enemy.Transform]);
        return (culling, new SceneObject("geometry", seen));
    }

    /// <summary>The point that weapons aim at. It belongs to the enemy and not to its figure, which strolls around.</summary>
    private static Transform AddAim(SceneObject enemy, Figure figure)
    {
        var aim = new SceneObject("aim", enemy);
        // Only the height of the figure's mount is taken, relative to the enemy's origin; sideways
        // offsets are dropped. The figure must therefore exist before this is called.
        aim.Transform.LocalPosition = Maths.Up * (figure.Mount("aim").Position.Y - enemy.Transform.Position.Y);
        return aim.Transform;
    }

    /// <summary>
    /// 0.6 of the full size as half size makes the shadow a fifth larger than the model: 2 m of
    /// width give 2.4 m.
    /// </summary>
    private static void AddShadow(SceneObject geometry, Model model) =>
        geometry.Add<ShadowBehaviour>(shadow => shadow.HalfSize = new Vector2(model.Size.X, model.Size.Z) * 0.6f);
}
