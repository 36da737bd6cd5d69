namespace Engine.Drawing;

/// <summary>Shows a mesh where its object is, with a surface for each of the mesh's parts.</summary>
public sealed class MeshVisual : WorldVisual
{
    public DynamicMesh Mesh { get; } = new();

    public Surface?[] Surfaces { get; set; } = [];

    protected internal override void Draw(World3D world) => world.Submit(Mesh, Transform.World, Surfaces);

    protected internal override void OnDestroyed() => Mesh.Dispose();
}
