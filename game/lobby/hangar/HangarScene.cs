/*
 * Puts the hangar together from separate scene objects that refer to each other, so the order
 * matters. The turntable comes first because the room is joined to its transform and the vehicle
 * is placed under it. HangarModule and LobbyCameraModule later find the components by type.
 */
using Engine;
using Engine.Drawing;
using Game.Client.Round;

namespace Game.Client.Lobby;

/// <summary>Builds the hangar, which is visible behind the lobby's interface.</summary>
public static class HangarScene
{
    public const string Room = "hangar/hangar";

    public static void Build(Scene scene)
    {
        var turntable = new SceneObject("turntable", scene);
        turntable.Add<Turntable>();
        new SceneObject("hangar", scene).Add<Figure>(room =>
        {
            room.Model = ModelLibrary.Load(Room);
            room.Join("turntable", turntable.Transform);
        }).Play("idle");
        turntable.Add<HangarBehaviour>(hangar => hangar.ContainerVehicle = turntable.Transform);
        new SceneObject("interface_camera", scene).Add<LobbyInterfaceCamera>();

        var eye = new SceneObject("camera", scene);
        WorldCamera view = eye.Add<WorldCamera>(view =>
        {
            view.FieldOfView = 38;
            view.World.ShadowReach = 60;
            view.World.IsCloseUp = true;
        });
        eye.Add<LobbyHangarCamera>(camera =>
        {
            camera.ParticleUpgrade = new SceneObject("upgrade", scene).Add<ParticlesVisual>(effect => effect.Effect = KartEffects.LevelUp);
            camera.Camera = view;
        });
        // Needs the camera's world, into which it writes the light of the road, and so follows the
        // camera.
        new SceneObject("gate_view", scene).Add<GateView>(gate => gate.World = view.World);
    }
}
