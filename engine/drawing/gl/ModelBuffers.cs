/*
 * Packs the meshes of all models one after another into two shared buffers, read through a single
 * vertex array. Find looks up a model by its slot and, on the first request, has Add append the
 * mesh behind the data already there. Add first calls Grow, which moves everything into larger
 * buffers when either is too small. Places handed out earlier stay valid, because data keeps its
 * offset when it moves.
 */
namespace Engine.Drawing;

/// <summary>
/// The triangles of all models in one vertex buffer and one index buffer, which makes switching between models fast. Models are
/// added when they are first drawn, and stay.
/// </summary>
internal sealed unsafe class ModelBuffers
{
    private Entry[] _entries = new Entry[256];
    private uint _vertices, _indices, _array;
    private int _vertexRoom, _indexRoom, _vertexCount, _indexCount;

    public void Bind() => Gl.BindVertexArray(_array);

    /// <summary>A model's first index and first vertex in the buffers.</summary>
    public (int Index, int Vertex) Find(Model model)
    {
        // Slot 600 with 256 entries gives max(601, 512) = 601 entries. The reference below must be
        // taken after this, since resizing replaces the array.
        if (model.Slot >= _entries.Length)
            Array.Resize(ref _entries, Math.Max(model.Slot + 1, _entries.Length * 2));
        ref Entry entry = ref _entries[model.Slot];
        if (!entry.IsThere)
            entry = Add(model.Mesh);
        return (entry.Index, entry.Vertex);
    }

    private Entry Add(ModelMesh mesh)
    {
        Grow(mesh.Vertices.Length, mesh.Indices.Length);
        // Taken before the counts advance, so it points at the start of the new data. The indices
        // are copied unchanged, so a draw has to add Vertex to them.
        var entry = new Entry(true, _indexCount, _vertexCount);
        fixed (ModelVertex* data = mesh.Vertices)
        {
            Gl.BindBuffer(Gl.CopyWrite, _vertices);
            Gl.BufferSubData(Gl.CopyWrite, _vertexCount * sizeof(ModelVertex), mesh.Vertices.Length * sizeof(ModelVertex), data);
        }
        fixed (int* data = mesh.Indices)
        {
            Gl.BindBuffer(Gl.CopyWrite, _indices);
            Gl.BufferSubData(Gl.CopyWrite, _indexCount * sizeof(int), mesh.Indices.Length * sizeof(int), data);
        }
        _vertexCount += mesh.Vertices.Length;
        _indexCount += mesh.Indices.Length;
        return entry;
    }

    private void Grow(int vertices, int indices)
    {
        if (_vertexCount + vertices <= _vertexRoom && _indexCount + indices <= _indexRoom)
            return;
        // Both rooms grow even if only one is short. The first mesh gives 400,000 vertices; one
        // more than fits then gives 800,000, or the exact need if that is larger.
        _vertexRoom = Math.Max(Math.Max(400_000, _vertexRoom * 2), _vertexCount + vertices);
        _indexRoom = Math.Max(Math.Max(800_000, _indexRoom * 2), _indexCount + indices);
        _vertices = Move(_vertices, _vertexCount * sizeof(ModelVertex), _vertexRoom * sizeof(ModelVertex));
        _indices = Move(_indices, _indexCount * sizeof(int), _indexRoom * sizeof(int));

        if (_array == 0)
            _array = Gl.New(Gl.GenVertexArrays);
        // The buffers have new names after a move, and a vertex array remembers names, so the
        // layout has to be set again. This leaves the array bound.
        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        Gl.BindBuffer(Gl.ElementBuffer, _indices);
        Gl.VertexAttribPointer(0, 3, Gl.Float, 0, sizeof(ModelVertex), 0);
        Gl.VertexAttribPointer(1, 4, Gl.Byte, 1, sizeof(ModelVertex), 12);
        Gl.VertexAttribPointer(2, 4, Gl.UnsignedShort, 1, sizeof(ModelVertex), 16);
        for (uint i = 0; i < 3; i++)
            Gl.EnableVertexAttribArray(i);
    }

    private static uint Move(uint old, int used, int room)
    {
        uint buffer = Gl.New(Gl.GenBuffers);
        Gl.BindBuffer(Gl.CopyWrite, buffer);
        Gl.BufferData(Gl.CopyWrite, room, null, Gl.Static);
        // On the first call there is no old buffer and nothing to copy.
        if (used > 0)
        {
            Gl.BindBuffer(Gl.CopyRead, old);
            Gl.CopyBufferSubData(Gl.CopyRead, Gl.CopyWrite, 0, 0, used);
        }
        Gl.Delete(Gl.DeleteBuffers, old);
        return buffer;
    }

    private readonly record struct Entry(bool IsThere, int Index, int Vertex);
}
