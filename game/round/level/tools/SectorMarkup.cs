using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Tools;

/// <summary>Turns a scene with an imported road mesh into a sector.</summary>
public sealed class SectorMarkup : Component
{
    /// <summary>The middle line of the road.</summary>
    public VertexPath Path { get; set; } = null!;

    public SectorBounds Bounds { get; set; } = null!;

    public Transform AnchorEnter { get; set; } = null!;

    public Transform AnchorExit { get; set; } = null!;

    public Transform AnchorRoot => Transform;

    /// <summary>The road's mesh; null until <see cref="Markup"/> has found it.</summary>
    public ModelVisual? Mesh { get; private set; }

    /// <summary>Turns the scene into a sector; false when it has no road mesh.</summary>
    public bool Markup()
    {
        foreach (SceneObject root in Object.Scene!.Roots)
            Align(root);
        Mesh = Object.Children.Select(child => child.Get<ModelVisual>()).FirstOrDefault(visual => visual?.Model != null);
        if (Mesh == null)
        {
            Log.Error("could not find the mesh filter in child objects");
            return false;
        }
        Align(Mesh.Object);
        foreach (Component part in Object.Components.Where(part => part is not SectorMarkup).ToList())
            part.Destroy();
        foreach (SceneObject child in Object.Children.Where(child => child != Mesh.Object).ToList())
            child.Destroy();

        Mesh.Object.Layer = LayersConfig.Road.Id;
        if (Mesh.Get<MeshCollider>() == null)
            Mesh.Add<MeshCollider>().SetMesh([.. Mesh.Model!.GetVertices().Select(vertex => vertex.Place)], Mesh.Model.GetTriangles());
        Object.Add<SectorBehaviour>();
        // Cameras that the scene's author used for a preview must not be active in a ride.
        foreach (SceneObject root in Object.Scene.Roots.Where(IsCamera))
        {
            if (root.Get<AutoDisabler>() == null)
                Template.Make(() => root.Add<AutoDisabler>());
        }
        return true;
    }

    private static void Align(SceneObject thing)
    {
        if (thing.Transform.Position != Vector3.Zero)
        {
            Log.Info($"markup: object {thing.Name} not in zero coordinates, reset");
            thing.Transform.Position = Vector3.Zero;
        }
        if (Math.Abs(Quaternion.Dot(thing.Transform.Rotation, Quaternion.Identity)) > 0.999999f || IsCamera(thing))
            return;
        Log.Info($"markup: object {thing.Name} not in identity rotation, reset");
        thing.Transform.Rotation = Quaternion.Identity;
    }

    private static bool IsCamera(SceneObject thing) => thing.Get<WorldCamera>() != null || thing.Get<LightBehaviour>() != null;
}
