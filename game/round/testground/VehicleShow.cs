using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client.Round;
using Game.Client.Round.Level.Dressing;
using Game.Client.Round.Level.Scenery;

namespace Game.Client.Vehicle.Development;

/// <summary>
/// The scene "show_vehicle", for development: a buggy with real wheel physics, ramps, and a panel to adjust the buggy and the
/// camera.
/// </summary>
public sealed class VehicleShow : Component
{
    private static readonly Vector3 Start = new(0, 1, 0);

    private VehicleBehaviour _vehicle = null!;

    public static void Register() => Scenes.Register("show_vehicle", Build);

    /// <summary>A vehicle that has driven off the edge is put back to the start.</summary>
    protected override void OnUpdated()
    {
        if (_vehicle.Dynamics.Position.Y < -5)
            _vehicle.Place(Start, Quaternion.Identity);
    }

    private static void Build(Scene scene)
    {
        TestGround.Make(scene);
        new SceneObject("backdrop", scene).Add<RoadBackdrop>().Build(Landscape.Load("desert"), 2);

        VehicleBehaviour vehicle = Buggy.Make(scene);
        vehicle.Transform.Position = Start;
        vehicle.Object.Add<ShadowBehaviour>(shadow => shadow.HalfSize = new Vector2(2, 2.8f));
        new SceneObject("show", scene).Add<VehicleShow>(show => show._vehicle = vehicle);

        var rig = new SceneObject("rig", scene);
        rig.Add<FollowingRig>(following => following.Target = vehicle.Transform);
        new SceneObject("camera", rig) { Transform = { LocalPosition = new Vector3(0, 9, -15), LocalRotation = Maths.Euler(20, 0, 0) } }
            .Add<WorldCamera>(camera => camera.World.Atmosphere = Atmosphere.Load("desert"));

        UIObject canvas = Canvas.Make("canvas_vehicle", scene);
        var pad = new UIObject("pad") { Anchor = Anchor.Fill, CatchesTouches = true };
        pad.Add<TestDriver>(driver => driver.Vehicle = vehicle);
        canvas.Content.Add(pad);
        CustomizeWidget.Make(canvas);
    }
}
