using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// The triangles of many objects with their places in a picture. Those that can't be seen are left out: three quarters are turned
/// away, or too small to cover a pixel.
/// </summary>
/// <param name="isSunMap">Whether they are drawn as the sun sees them, which needs no light.</param>
internal sealed unsafe class PlacedTriangles(bool isSunMap = false)
{
    /// <summary>Metres from the camera below which a corner has no useful place in the picture.</summary>
    private const float TooNear = 0.05f;

    /// <summary>The part of a pixel by which calculated places may be wrong.</summary>
    private const float Rounding = 1 / 64f;

    [ThreadStatic] private static Matrix4x4[]? _parts;

    private PlacedObject[] _objects = new PlacedObject[256];
    private PlacedVertex* _vertices;
    private PlacedSurface* _surfaces;
    private PlacedTriangle[] _triangles = [];
    private int _count, _vertexCount, _vertexRoom, _triangleCount;
    private Vector4[] _texels = [];
    private PlacedLight _light;
    private Matrix4x4 _toPicture;
    private int _width, _height;

    public ReadOnlySpan<PlacedObject> Objects => _objects.AsSpan(0, _count);

    /// <summary>All vertices; they stay where they are.</summary>
    public PlacedVertex* Vertices => _vertices;

    /// <summary>More about the same vertices.</summary>
    public PlacedSurface* Surfaces => _surfaces;

    public ReadOnlySpan<PlacedTriangle> Of(in PlacedObject placed) => _triangles.AsSpan(placed.FirstTriangle, placed.TriangleCount);

    /// <param name="texels">The data of the objects that will be added; see <see cref="Instances"/>.</param>
    public void Begin(Vector4[] texels, in WorldBlock world, int width, int height)
    {
        _texels = texels;
        _light = new PlacedLight(world);
        _width = width;
        _height = height;
        (_count, _vertexCount, _triangleCount) = (0, 0, 0);
        _toPicture = (isSunMap ? _light.ToMap : world.ToClip) * Matrix4x4.CreateScale(width / 2f, height / 2f, 1);
    }

    /// <param name="paintOnly">Whether to leave out what glows.</param>
    public void Add(DrawList list, Substance substance, bool paintOnly = false)
    {
        foreach (DrawList.Call call in list.Calls)
        {
            ModelMesh mesh = call.Model.Mesh;
            int indices = paintOnly ? mesh.Painted : mesh.Indices.Length, size = Instances.TexelsOf(call.Model.PartCount);
            for (int i = 0; indices > 0 && i < call.Count; i++)
            {
                var placed = new PlacedObject
                {
                    Substance = substance, Model = mesh, Texel = call.FirstTexel + i * size, PartCount = call.Model.PartCount,
                };
                Add(placed with { IndexCount = indices }, mesh.Vertices.Length);
            }
        }
    }

    public void Add(in MeshCall mesh) =>
        Add(new PlacedObject { Substance = Substance.Ground, Mesh = mesh, IndexCount = mesh.Mesh.Parts[mesh.Part].Count },
            mesh.Mesh.VertexCount);

    /// <summary>Makes room for everything that was added; then it can be placed.</summary>
    public void Prepare()
    {
        if (_vertexRoom < _vertexCount)
        {
            int room = _vertexCount + _vertexCount / 4;
            nuint size = (nuint)sizeof(PlacedVertex);
            _vertices = (PlacedVertex*)NativeMemory.AlignedRealloc(_vertices, (nuint)room * size, size);
            _surfaces = (PlacedSurface*)NativeMemory.Realloc(_surfaces, (nuint)(room * sizeof(PlacedSurface)));
            _vertexRoom = room;
        }
        if (_triangles.Length < _triangleCount)
            _triangles = new PlacedTriangle[_triangleCount + _triangleCount / 4];
    }

    /// <summary>Places one object. Several cores can do this at once, each with another object.</summary>
    public void Place(int index)
    {
        ref PlacedObject placed = ref _objects[index];
        if (placed.Model != null)
            PlaceModel(ref placed, placed.Model);
        else
            PlaceGround(ref placed, placed.Mesh);
    }

    private void Add(PlacedObject placed, int vertices)
    {
        (placed.FirstVertex, placed.FirstTriangle) = (_vertexCount, _triangleCount);
        _vertexCount += vertices;
        _triangleCount += placed.IndexCount / 3;
        if (_count == _objects.Length)
            Array.Resize(ref _objects, _count * 2);
        _objects[_count++] = placed;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void PlaceModel(ref PlacedObject placed, ModelMesh mesh)
    {
        ReadOnlySpan<Vector4> texels = _texels.AsSpan(placed.Texel, Instances.TexelsOf(placed.PartCount));
        Matrix4x4[] parts = _parts ??= new Matrix4x4[ModelMesh.GlowBit * 2];
        Span<Matrix4x4> toWorld = parts.AsSpan(0, ModelMesh.GlowBit), toPicture = parts.AsSpan(ModelMesh.GlowBit);
        for (int i = 0; i < placed.PartCount; i++)
        {
            Vector4 x = texels[2 + 3 * i], y = texels[3 + 3 * i], z = texels[4 + 3 * i];
            toWorld[i] = new Matrix4x4(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);
            toPicture[i] = toWorld[i] * _toPicture;
        }
        ReadOnlySpan<ModelVertex> vertices = mesh.Vertices;
        PlacedVertex* corners = _vertices + placed.FirstVertex;
        for (int i = 0; i < vertices.Length; i++)
            Place(ref corners[i], Vector4.Transform(vertices[i].Place, toPicture[vertices[i].Part & (ModelMesh.GlowBit - 1)]));
        ReadOnlySpan<PlacedTriangle> seen = Choose(ref placed, mesh.Indices.AsSpan(0, placed.IndexCount));
        if (isSunMap)
            return;
        (placed.Opacity, placed.Rim) = (texels[0].W, texels[1].W);
        foreach (ref readonly PlacedTriangle triangle in seen)
        {
            Light(triangle.A, placed, vertices, toWorld, texels);
            Light(triangle.B, placed, vertices, toWorld, texels);
            Light(triangle.C, placed, vertices, toWorld, texels);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Light(int corner, in PlacedObject placed, ReadOnlySpan<ModelVertex> vertices,
        ReadOnlySpan<Matrix4x4> toWorld, ReadOnlySpan<Vector4> texels)
    {
        ref PlacedVertex vertex = ref _vertices[corner];
        if (!float.IsNaN(vertex.Lit.X))
            return;
        ref readonly ModelVertex from = ref vertices[corner - placed.FirstVertex];
        ref readonly Matrix4x4 part = ref toWorld[from.Part & (ModelMesh.GlowBit - 1)];
        if (placed.Substance == Substance.Glass)
            _light.ShineThrough(from, part, texels[0], texels[1], ref vertex, ref _surfaces[corner]);
        else
            _light.Shine(from, part, texels[0], texels[1], ref vertex);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void PlaceGround(ref PlacedObject placed, in MeshCall call)
    {
        ReadOnlySpan<MeshVertex> vertices = call.Mesh.Vertices;
        Matrix4x4 toPicture = call.Place * _toPicture;
        PlacedVertex* corners = _vertices + placed.FirstVertex;
        for (int i = 0; i < vertices.Length; i++)
            Place(ref corners[i], Vector4.Transform(vertices[i].Place, toPicture));
        ReadOnlySpan<int> indices = call.Mesh.Indices.Slice(call.Mesh.Parts[call.Part].First, placed.IndexCount);
        foreach (ref readonly PlacedTriangle triangle in Choose(ref placed, indices))
        {
            foreach (int corner in (ReadOnlySpan<int>)[triangle.A, triangle.B, triangle.C])
            {
                ref PlacedVertex vertex = ref _vertices[corner];
                if (float.IsNaN(vertex.Lit.X))
                    _light.Shine(vertices[corner - placed.FirstVertex], call, ref vertex, ref _surfaces[corner]);
            }
        }
    }

    private void Place(ref PlacedVertex corner, Vector4 place)
    {
        corner.Place = place;
        corner.Lit.X = float.NaN;
        corner.Pixel = place.W > TooNear
            ? new Vector2(place.X, place.Y) / place.W + new Vector2(_width - 1, _height - 1) / 2
            : new Vector2(float.NaN);
    }

    /// <summary>Notes the triangles that can be seen, and the rows of the picture that they cover.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private ReadOnlySpan<PlacedTriangle> Choose(ref PlacedObject placed, ReadOnlySpan<int> indices)
    {
        int count = 0, first = placed.FirstVertex, low = int.MaxValue, high = -1;
        Span<PlacedTriangle> triangles = _triangles.AsSpan(placed.FirstTriangle);
        for (int i = 0; i < indices.Length; i += 3)
        {
            int a = first + indices[i], b = first + indices[i + 1], c = first + indices[i + 2];
            if (!Find(_vertices[a], _vertices[b], _vertices[c], out PixelBox box))
                continue;
            // Seen from the front they run to the right around it.
            triangles[count++] = new PlacedTriangle(a, c, b, box);
            (low, high) = (Math.Min(low, box.Low), Math.Max(high, box.High));
        }
        (placed.TriangleCount, placed.Low, placed.High) = (count, low, high);
        return triangles[..count];
    }

    /// <returns>Whether a triangle faces the camera, or the sun, and can cover the middle of a pixel.</returns>
    private bool Find(in PlacedVertex a, in PlacedVertex b, in PlacedVertex c, out PixelBox box)
    {
        if (float.IsNaN(a.Pixel.X + b.Pixel.X + c.Pixel.X))
        {
            box = new PixelBox(0, (ushort)(_width - 1), 0, (ushort)(_height - 1));
            return Math.Max(Math.Max(a.Place.W, b.Place.W), c.Place.W) > TooNear;
        }
        Vector2 low = Vector2.Min(Vector2.Min(a.Pixel, b.Pixel), c.Pixel), high = Vector2.Max(Vector2.Max(a.Pixel, b.Pixel), c.Pixel);
        box = PixelBox.Between(low - new Vector2(Rounding), high + new Vector2(Rounding), new Vector2(_width - 1, _height - 1));
        Vector2 ab = b.Pixel - a.Pixel, ac = c.Pixel - a.Pixel;
        return box != PixelBox.Empty && ab.X * ac.Y - ab.Y * ac.X < 0;
    }
}

/// <summary>How an object is painted.</summary>
internal enum Substance : byte
{
    Thing,
    Ground,
    Fading,
    Glass,
}

/// <summary>A triangle in the picture, with the numbers of its vertices.</summary>
internal readonly record struct PlacedTriangle(int A, int B, int C, PixelBox Box);

/// <summary>An object in the picture.</summary>
internal struct PlacedObject
{
    public Substance Substance;
    public ModelMesh? Model;

    /// <summary>Set if it isn't a model.</summary>
    public MeshCall Mesh;
    public int Texel, PartCount, IndexCount, FirstVertex, FirstTriangle, TriangleCount;

    /// <summary>The lowest and the highest row that it covers.</summary>
    public int Low, High;

    /// <summary>See <see cref="Look"/>.</summary>
    public float Opacity, Rim;
}
