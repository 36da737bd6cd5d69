/*
 * Sends the sorted quads of a batch to two buffers and draws them with one call. Send leaves its
 * vertex array bound, and the static Draw uses whichever array is bound, so Send comes directly
 * before it. Each quad takes six indices: 10 quads draw 60.
 */
namespace Engine.Drawing;

/// <summary>The quads of a <see cref="SoftBatch"/> on the graphics card.</summary>
internal sealed unsafe class SoftBuffers
{
    private readonly uint _vertices = Gl.New(Gl.GenBuffers), _indices = Gl.New(Gl.GenBuffers), _array = Gl.New(Gl.GenVertexArrays);

    public SoftBuffers()
    {
        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        Gl.BindBuffer(Gl.ElementBuffer, _indices);
        // The offsets follow SoftVertex: 3, 2, 4 and 4 floats start at bytes 0, 12, 20 and 36.
        Gl.VertexAttribPointer(0, 3, Gl.Float, 0, sizeof(SoftVertex), 0);
        Gl.VertexAttribPointer(1, 2, Gl.Float, 0, sizeof(SoftVertex), 12);
        Gl.VertexAttribPointer(2, 4, Gl.Float, 0, sizeof(SoftVertex), 20);
        Gl.VertexAttribPointer(3, 4, Gl.Float, 0, sizeof(SoftVertex), 36);
        for (uint i = 0; i < 4; i++)
            Gl.EnableVertexAttribArray(i);
    }

    /// <summary>Sends the quads to the graphics card.</summary>
    public void Send(SoftBatch soft)
    {
        // Sorting comes first because the order of the indices read next decides which quad is
        // drawn over which.
        soft.Sort();
        ReadOnlySpan<uint> indices = soft.Sorted;
        // The element buffer binding belongs to the vertex array, so this also selects _indices
        // for the upload below.
        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertices);
        fixed (SoftVertex* data = soft.Vertices)
            Gl.BufferData(Gl.ArrayBuffer, soft.Vertices.Length * sizeof(SoftVertex), data, Gl.Stream);
        fixed (uint* data = indices)
            Gl.BufferData(Gl.ElementBuffer, indices.Length * sizeof(uint), data, Gl.Stream);
    }

    /// <summary>Draws the quads sent before.</summary>
    public static void Draw(int count) => Gl.DrawElements(Gl.Triangles, count * 6, Gl.UnsignedInt, 0);
}
