/*
 * Creates the objects that a round needs from the start: camera rig, target markers, culling,
 * light and sky. The rig has two branches, one for the camera's place and one for its aim, and the
 * virtual camera follows the end of the first and looks at the end of the second. The camera
 * itself is made before the behaviours, because rig, light and sky each take a reference to it.
 */
using Engine;
using Engine.Drawing;
using Game.Client.Round.Culling;
using Game.Client.Round.Level.Dressing;
using Game.Client.Round.Weapon;

namespace Game.Client.Round;

/// <summary>Builds the round's scene before anything is loaded into it: camera, sun and sky.</summary>
public static class RoundScene
{
    public static void Build(Scene scene)
    {
        var rig = new SceneObject("camera_rig", scene);
        // Each of these three is a child of the one before, so CameraBehaviour can move along the
        // road, sideways and by preset without one motion overwriting another.
        var center = new SceneObject("center", rig);
        var offset = new SceneObject("offset", center);
        var position = new SceneObject("position", offset);
        var aim = new SceneObject("aim", rig);
        var aimLocal = new SceneObject("aim_local", aim);
        var eye = new SceneObject("camera", rig);
        // A narrow view from far behind makes a crowd look dense and still lets one see over it.
        WorldCamera camera = eye.Add<WorldCamera>(view => view.FieldOfView = 46);

        // CameraBehaviour uses these references without null checks, so they have to be set here.
        rig.Add<CameraBehaviour>(behaviour =>
        {
            behaviour.Camera = camera;
            behaviour.DummyCenter = center.Transform;
            behaviour.DummyOffset = offset.Transform;
            behaviour.TransformPosition = position.Transform;
            behaviour.TransformAimGlobal = aim.Transform;
            behaviour.TransformAimLocal = aimLocal.Transform;
            behaviour.VirtualCamera = eye.Add<VirtualCamera>(operatorOf =>
            {
                operatorOf.Follow = position.Transform;
                operatorOf.LookAt = aimLocal.Transform;
                operatorOf.Subject = offset.Transform;
            });
        });
        new SceneObject("target_markers", scene).Add<TargetMarkersBehaviour>();
        new SceneObject("culling", scene).Add<FrustumCulling>();
        new SceneObject("light", scene).Add<LightBehaviour>(light => light.Camera = camera);
        new SceneObject("sky", scene).Add<SkyboxBehaviour>(sky =>
        {
            sky.Camera = camera;
            foreach (Landscape landscape in Landscape.All)
            {
                // Stored by coloring: if two landscapes name the same one, the later landscape's
                // values remain.
                foreach (string coloring in landscape.Skies)
                    sky.Variants[coloring] = new SkyboxVariant(coloring, landscape.Dust, landscape.Air, landscape.IsVignetteDisabled);
            }
        });
    }
}
