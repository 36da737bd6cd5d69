/*
 * Keeps one vertex array with its two buffers for a mesh that may change. The constructor fixes
 * the vertex layout once, and Bind sends the data again only when the mesh's version differs from
 * the last one sent.
 */
namespace Engine.Drawing;

/// <summary>A <see cref="DynamicMesh"/> on the graphics card.</summary>
internal sealed unsafe class MeshBuffers
{
    private readonly uint _vertices = Gl.New(Gl.GenBuffers), _indices = Gl.New(Gl.GenBuffers), _array = Gl.New(Gl.GenVertexArrays);
    /// <summary>
    /// Only the number is remembered, not the mesh it came from, so an instance has to stay with
    /// one mesh.
    /// </summary>
    private int _version;

    public MeshBuffers()
    {
        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        Gl.BindBuffer(Gl.ElementBuffer, _indices);
        // The offsets must match MeshVertex: three floats take 12 bytes, so the next three start
        // at 12 and the last two at 24.
        Gl.VertexAttribPointer(0, 3, Gl.Float, 0, sizeof(MeshVertex), 0);
        Gl.VertexAttribPointer(1, 3, Gl.Float, 0, sizeof(MeshVertex), 12);
        Gl.VertexAttribPointer(2, 2, Gl.Float, 0, sizeof(MeshVertex), 24);
        for (uint i = 0; i < 3; i++)
            Gl.EnableVertexAttribArray(i);
    }

    /// <summary>Makes the mesh current for drawing, after sending changes to the graphics card.</summary>
    public void Bind(DynamicMesh mesh)
    {
        Gl.BindVertexArray(_array);
        if (_version == mesh.Version)
            return;
        _version = mesh.Version;
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        fixed (MeshVertex* data = mesh.Vertices)
            Gl.BufferData(Gl.ArrayBuffer, mesh.VertexCount * sizeof(MeshVertex), data, Gl.Static);
        fixed (int* data = mesh.Indices)
            Gl.BufferData(Gl.ElementBuffer, mesh.IndexCount * sizeof(int), data, Gl.Static);
    }

    public void Release()
    {
        Gl.Delete(Gl.DeleteVertexArrays, _array);
        Gl.Delete(Gl.DeleteBuffers, _vertices);
        Gl.Delete(Gl.DeleteBuffers, _indices);
    }
}
