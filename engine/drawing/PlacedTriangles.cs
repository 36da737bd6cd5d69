using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// The triangles of many objects, placed and lit by all cores when there is no graphics card. The driver would do this on a single
/// core, also for triangles that are turned away or too small to cover a pixel: three quarters of them.
/// </summary>
internal sealed unsafe class PlacedTriangles : IThreadPoolWorkItem
{
    /// <summary>The number of indices sent at once, so that other cores can begin to draw early.</summary>
    private const int PieceOfWork = 45_000;

    /// <summary>Metres from the camera below which a corner has no useful place on the screen.</summary>
    private const float TooNear = 0.05f;

    /// <summary>The part of a pixel by which the driver may round.</summary>
    private const float Rounding = 1 / 64f;

    [ThreadStatic] private static Sketch? _sketch;

    private readonly List<Item> _items = [];
    private uint _array, _vertexBuffer, _indexBuffer;
    private Vector4[] _texels = [];
    private PlacedLight _light;
    private Matrix4x4 _toClip;
    private Vector2 _size;
    private PlacedVertex[] _vertices = [];

    /// <summary>Indices: of triangles inside the picture from the start on, of those that cross its edge from the end on.</summary>
    private int[] _indices = [];
    private int _mostVertices, _mostIndices, _vertexRoom, _indexRoom;
    private int _left, _done, _vertexCount, _insideCount, _crossingCount;

    /// <summary>How many of the corners belong to triangles that cross the edge of the picture.</summary>
    public int CrossingCount => _crossingCount;

    /// <summary>Whether they are drawn into the shadow map, which needs no light.</summary>
    public bool IsShadow { get; init; }

    /// <param name="paintOnly">Whether to leave out what glows.</param>
    public void Add(DrawList list, bool paintOnly = false)
    {
        foreach (DrawList.Call call in list.Calls)
        {
            ModelMesh mesh = call.Model.Mesh;
            int indices = paintOnly ? mesh.Painted : mesh.Indices.Length, size = Instances.TexelsOf(call.Model.PartCount);
            for (int i = 0; indices > 0 && i < call.Count; i++)
                _items.Add(new Item(mesh, indices, call.FirstTexel + i * size, call.Model.PartCount));
            _mostVertices += mesh.Vertices.Length * call.Count;
            _mostIndices += indices * call.Count;
        }
    }

    /// <summary>Lets other cores begin to place the added objects.</summary>
    /// <param name="texels">The objects' data; it must not change before <see cref="Draw"/>.</param>
    /// <param name="width">The picture's width in pixels.</param>
    /// <param name="height">The picture's height in pixels.</param>
    public void Start(Vector4[] texels, in WorldBlock world, int width, int height)
    {
        (_texels, _light, _size) = (texels, new PlacedLight(world), new Vector2(width, height));
        _toClip = IsShadow ? _light.ToMap : world.ToClip;
        (_done, _vertexCount, _insideCount, _crossingCount) = (0, 0, 0, 0);
        Grow(ref _vertices, _mostVertices);
        Grow(ref _indices, _mostIndices);
        Volatile.Write(ref _left, _items.Count);
        for (int i = Math.Min(Environment.ProcessorCount, _items.Count); i > 1; i--)
            ThreadPool.UnsafeQueueUserWorkItem(this, false);
    }

    /// <summary>Helps to place what is left, then draws everything.</summary>
    public void Draw()
    {
        ReadOnlySpan<int> indices = Finish();
        if (_array == 0)
            Prepare();
        Gl.BindVertexArray(_array);
        Send(Gl.ArrayBuffer, _vertexBuffer, ref _vertexRoom, _vertices.AsSpan(0, _vertexCount));
        Send(Gl.ElementBuffer, _indexBuffer, ref _indexRoom, indices);
        Draw(0, _insideCount);
        Draw(_insideCount, _crossingCount);
    }

    /// <summary>Waits until everything has its place.</summary>
    /// <returns>
    /// The corners of the visible triangles. Those that cross the edge of the picture are last, because the driver is slow with
    /// everything that it meets together with them.
    /// </returns>
    public ReadOnlySpan<int> Finish()
    {
        Execute();
        var spin = new SpinWait();
        while (Volatile.Read(ref _done) < _items.Count)
            spin.SpinOnce(-1);
        _items.Clear();
        (_mostVertices, _mostIndices) = (0, 0);
        _indices.AsSpan(_indices.Length - _crossingCount).CopyTo(_indices.AsSpan(_insideCount));
        return _indices.AsSpan(0, _insideCount + _crossingCount);
    }

    /// <summary>Places objects until none is left.</summary>
    public void Execute()
    {
        _sketch ??= new Sketch();
        // Counts down, so that a helper who comes late finds nothing to do, even if the next frame is being prepared.
        for (int left = Interlocked.Decrement(ref _left); left >= 0; left = Interlocked.Decrement(ref _left))
        {
            Place(_items[_items.Count - 1 - left], _sketch);
            Interlocked.Increment(ref _done);
        }
    }

    private void Prepare()
    {
        _array = Gl.New(Gl.GenVertexArrays);
        _vertexBuffer = Gl.New(Gl.GenBuffers);
        _indexBuffer = Gl.New(Gl.GenBuffers);
        Gl.BindVertexArray(_array);
        Gl.BindBuffer(Gl.ArrayBuffer, _vertexBuffer);
        Gl.BindBuffer(Gl.ElementBuffer, _indexBuffer);
        Gl.VertexAttribPointer(0, 4, Gl.Float, 0, sizeof(PlacedVertex), 0);
        Gl.VertexAttribPointer(1, 4, Gl.Float, 0, sizeof(PlacedVertex), 16);
        Gl.VertexAttribPointer(2, 3, Gl.Float, 0, sizeof(PlacedVertex), 32);
        Gl.VertexAttribPointer(3, 3, Gl.Float, 0, sizeof(PlacedVertex), 44);
        for (uint i = 0; i < 4; i++)
            Gl.EnableVertexAttribArray(i);
    }

    private static void Draw(int first, int count)
    {
        for (int end = first + count; first < end; first += PieceOfWork)
        {
            Gl.DrawElements(Gl.Triangles, Math.Min(PieceOfWork, end - first), Gl.UnsignedInt, first * sizeof(int));
            Gl.Flush();
        }
    }

    private static void Grow<T>(ref T[] array, int length)
    {
        if (array.Length < length)
            array = new T[length + length / 4];
    }

    private static void Send<T>(uint target, uint buffer, ref int room, ReadOnlySpan<T> data) where T : unmanaged
    {
        Gl.BindBuffer(target, buffer);
        int size = data.Length * sizeof(T);
        if (size > room)
        {
            room = size + size / 4;
            Gl.BufferData(target, room, null, Gl.Stream);
        }
        fixed (T* first = data)
            Gl.BufferSubData(target, 0, size, first);
    }

    private void Place(in Item item, Sketch sketch)
    {
        ReadOnlySpan<ModelVertex> vertices = item.Mesh.Vertices;
        ReadOnlySpan<Vector4> texels = _texels.AsSpan(item.Texel, Instances.TexelsOf(item.Parts));
        sketch.Prepare(vertices.Length, item.Indices);
        for (int i = 0; i < item.Parts; i++)
        {
            Vector4 x = texels[2 + 3 * i], y = texels[3 + 3 * i], z = texels[4 + 3 * i];
            sketch.ToWorld[i] = new Matrix4x4(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);
            sketch.ToClip[i] = sketch.ToWorld[i] * _toClip;
        }
        for (int i = 0; i < vertices.Length; i++)
        {
            Vector4 clip = Vector4.Transform(vertices[i].Place, sketch.ToClip[vertices[i].Part & (ModelMesh.GlowBit - 1)]);
            // In pixels, with the middle of a pixel at a whole number.
            Vector2 pixel = clip.W > TooNear ? ((new Vector2(clip.X, clip.Y) / clip.W + Vector2.One) * _size - Vector2.One) / 2 : new Vector2(float.NaN);
            bool isInside = Math.Abs(clip.X) < clip.W && Math.Abs(clip.Y) < clip.W && (IsShadow || Math.Abs(clip.Z) < clip.W);
            sketch.Corners[i] = new Corner(clip, pixel, isInside, -1);
        }
        Choose(item.Mesh.Indices.AsSpan(0, item.Indices), sketch);
        int first = Interlocked.Add(ref _vertexCount, sketch.Used) - sketch.Used;
        int inside = Interlocked.Add(ref _insideCount, sketch.Inside) - sketch.Inside;
        int crossing = _indices.Length - Interlocked.Add(ref _crossingCount, sketch.Crossing);
        foreach (int slot in sketch.Slots.AsSpan(0, sketch.Inside))
            _indices[inside++] = first + slot;
        foreach (int slot in sketch.Slots.AsSpan(item.Indices - sketch.Crossing, sketch.Crossing))
            _indices[crossing++] = first + slot;
        foreach (int corner in sketch.Order.AsSpan(0, sketch.Used))
        {
            ref readonly ModelVertex vertex = ref vertices[corner];
            ref PlacedVertex placed = ref _vertices[first++];
            placed.Clip = sketch.Corners[corner].Clip;
            if (!IsShadow)
                _light.Shine(vertex, sketch.ToWorld[vertex.Part & (ModelMesh.GlowBit - 1)], texels[0], texels[1], ref placed);
        }
    }

    /// <summary>Notes the triangles that can be seen, and gives their corners new numbers.</summary>
    private void Choose(ReadOnlySpan<int> indices, Sketch sketch)
    {
        (sketch.Used, sketch.Inside, sketch.Crossing) = (0, 0, 0);
        Span<Corner> corners = sketch.Corners;
        for (int i = 0; i < indices.Length; i += 3)
        {
            ref readonly Corner a = ref corners[indices[i]], b = ref corners[indices[i + 1]], c = ref corners[indices[i + 2]];
            if (!IsSeen(a.Pixel, b.Pixel, c.Pixel))
                continue;
            int at = a.IsInside && b.IsInside && c.IsInside ? (sketch.Inside += 3) - 3 : indices.Length - (sketch.Crossing += 3);
            foreach (int index in indices.Slice(i, 3))
            {
                ref Corner corner = ref corners[index];
                if (corner.Slot < 0)
                {
                    corner.Slot = sketch.Used;
                    sketch.Order[sketch.Used++] = index;
                }
                sketch.Slots[at++] = corner.Slot;
            }
        }
    }

    /// <summary>
    /// Whether a triangle faces the camera, or the sun, and covers the middle of a pixel. Close to the camera the driver decides.
    /// </summary>
    private bool IsSeen(Vector2 a, Vector2 b, Vector2 c)
    {
        if (float.IsNaN(a.X + b.X + c.X))
            return true;
        Vector2 low = Vector2.Min(Vector2.Min(a, b), c) - new Vector2(Rounding), high = Vector2.Max(Vector2.Max(a, b), c) + new Vector2(Rounding);
        if (high.X < 0 || high.Y < 0 || low.X > _size.X - 1 || low.Y > _size.Y - 1 || MathF.Ceiling(low.X) > high.X || MathF.Ceiling(low.Y) > high.Y)
            return false;
        Vector2 ab = b - a, ac = c - a;
        return ab.X * ac.Y - ab.Y * ac.X < 0;
    }

    /// <summary>One object to place.</summary>
    private readonly record struct Item(ModelMesh Mesh, int Indices, int Texel, int Parts);

    /// <summary>A vertex on the screen.</summary>
    /// <param name="Slot">Its new number; -1 while no triangle needs it.</param>
    private record struct Corner(Vector4 Clip, Vector2 Pixel, bool IsInside, int Slot);

    /// <summary>A core's notes about the object that it places.</summary>
    private sealed class Sketch
    {
        public readonly Matrix4x4[] ToWorld = new Matrix4x4[ModelMesh.GlowBit], ToClip = new Matrix4x4[ModelMesh.GlowBit];
        public Corner[] Corners = [];

        /// <summary>The vertices in their new order.</summary>
        public int[] Order = [];

        /// <summary>The new numbers of all triangles' corners, arranged like the indices of <see cref="PlacedTriangles"/>.</summary>
        public int[] Slots = [];
        public int Used, Inside, Crossing;

        public void Prepare(int vertices, int indices)
        {
            if (Corners.Length < vertices)
                (Corners, Order) = (new Corner[vertices], new int[vertices]);
            if (Slots.Length < indices)
                Slots = new int[indices];
        }
    }
}
