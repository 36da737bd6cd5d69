/*
 * Draws one picture of the world in three runs of shared work. Draw first gathers the objects on
 * the calling thread; then the pieces of work place the corners, draw the sun's map in bands of
 * rows, and paint the picture in bands of rows. The order matters: the map needs placed shadows,
 * and painting needs the placed corners, the sorted soft quads and the finished map. The fields
 * set while gathering are only read by the pieces, and each piece writes to its own range of
 * corners or rows, so they need no locks between them.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>
/// Draws the world on all cores of the processor, for machines without a graphics card. The system's own replacement for one is
/// much slower, because it must be able to draw anything.
/// </summary>
internal sealed unsafe class SoftwareRenderer
{
    /// <summary>How many soft quads are placed in one piece of work.</summary>
    private const int SoftAtOnce = 64;

    private const int MapRowsAtOnce = 32;

    /// <summary>
    /// Each thread keeps its own rows between pictures. They are made on first use in DrawRows,
    /// because an initializer here would run for one thread only.
    /// </summary>
    [ThreadStatic] private static PaintedRows? _rows;

    private readonly PlacedTriangles _things = new(), _shadows = new(isSunMap: true);
    private readonly SunMap _map = new();
    private readonly PuffLight _puffLight = new(PuffTexture.Sampled);
    private readonly SharedWork _place, _drawMap, _draw;
    /// <summary>
    /// Four corners for each quad, with the quad's box and kind at a quarter of the index in
    /// _quads. The array must stay pinned, since DrawSoft and the shaders hold plain pointers into
    /// it.
    /// </summary>
    private SoftCorner[] _soft = [];
    private SoftQuad[] _quads = [];
    private SoftBatch _batch = null!;
    private WorldBlock _world;
    private PlacedLight _light;
    private SkyShader _sky;
    private int _width, _height;

    public SoftwareRenderer() => (_place, _drawMap, _draw) = (new(Place), new(DrawMap), new(DrawRows));

    public DevelopedPicture Picture { get; } = new();

    /// <param name="place">The size that the picture will have on the screen.</param>
    public void Draw(World3D world, Vector2 place)
    {
        ref readonly ViewFrustum frustum = ref world.Frustum;
        DrawingQuality quality = world.PresentQuality;
        var block = new WorldBlock(world.Camera, frustum, world.Atmosphere, quality.ShadowMap);
        // The picture may be smaller than its place on the screen, depending on the quality, but
        // has at least one pixel each way.
        Begin(block, world.Soft, Vector2.Max(Vector2.One, place * quality.Scale));
        Picture.Begin(_width, _height, world.Atmosphere);
        Vector4[] texels = world.Instances.Arrange().Array!;
        Add(world.Instances, world.Meshes, texels);
        // A size of 0 turns shadows off: the map then has no rows to draw, and SunLight answers
        // with full light everywhere.
        AddShadows(world.Instances, texels, frustum.HasShadows ? quality.ShadowMap : 0);
        // One piece sorts the soft quads, then comes one for each shadow object, each object and
        // each started group of 64 quads: 130 quads make (130 + 63) / 64 = 3 pieces. Place splits
        // the number in the same order, so change both together.
        _place.Run(1 + _shadows.Objects.Length + _things.Objects.Length + (_batch.Count + SoftAtOnce - 1) / SoftAtOnce);
        _drawMap.Run((_map.Size + MapRowsAtOnce - 1) / MapRowsAtOnce);
        _draw.Run((_height + PaintedRows.Most - 1) / PaintedRows.Most);
    }

    private void Begin(in WorldBlock world, SoftBatch soft, Vector2 size)
    {
        (_width, _height) = ((int)MathF.Round(size.X), (int)MathF.Round(size.Y));
        _world = world;
        _light = new PlacedLight(world);
        _sky = new SkyShader(world);
        _batch = soft;
        _puffLight.Begin(world);
        // Grows with a quarter to spare, so that a slowly rising count does not allocate for each
        // picture: 100 quads get 500 corners and 125 boxes. The old contents can go, as all quads
        // are placed anew for each picture.
        if (_soft.Length < soft.Count * 4)
            (_soft, _quads) = (GC.AllocateArray<SoftCorner>(soft.Count * 5, pinned: true), new SoftQuad[soft.Count * 5 / 4]);
    }

    private void Add(Instances instances, List<MeshCall> meshes, Vector4[] texels)
    {
        _things.Begin(texels, _world, _width, _height);
        _things.Add(instances.Picture, Substance.Thing);
        foreach (ref readonly MeshCall mesh in CollectionsMarshal.AsSpan(meshes))
            _things.Add(mesh);
        // What can be seen through is added after the solid things, because it is mixed with what
        // has already been painted. DrawRows relies on this order to know when to draw the sky.
        _things.Add(instances.Fading, Substance.Fading);
        _things.Add(instances.Glass, Substance.Glass);
        _things.Prepare();
    }

    private void AddShadows(Instances instances, Vector4[] texels, int size)
    {
        _map.Begin(size);
        _shadows.Begin(texels, _world, size, size);
        if (size > 0)
        {
            _shadows.Add(instances.Shadows, Substance.Thing, paintOnly: true);
            _shadows.Add(instances.GlowShadows, Substance.Thing);
        }
        _shadows.Prepare();
    }

    /// <summary>
    /// Takes off the count of each group until the number falls into one. With 3 shadow objects and
    /// 10 objects, piece 5 is object 1, and piece 14 is the first group of soft quads.
    /// </summary>
    private void Place(int piece)
    {
        if (piece == 0)
            _batch.Sort();
        else if ((piece -= 1) < _shadows.Objects.Length)
            _shadows.Place(piece);
        else if ((piece -= _shadows.Objects.Length) < _things.Objects.Length)
            _things.Place(piece);
        else
            PlaceSoft((piece - _things.Objects.Length) * SoftAtOnce);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void PlaceSoft(int first)
    {
        ReadOnlySpan<SoftVertex> vertices = _batch.Vertices;
        // The argument counts quads and the loop counts corners. The last group may be short, so
        // the end is limited to the vertices there are.
        for (int i = first * 4, end = Math.Min(vertices.Length, (first + SoftAtOnce) * 4); i < end; i++)
        {
            ref readonly SoftVertex vertex = ref vertices[i];
            // X and Y are scaled to pixels below but not yet divided by W, because a corner can
            // lie behind the camera, where dividing would mirror it.
            Vector4 place = Vector4.Transform(vertex.Place, _world.ToClip);
            (Vector3 haze, float thick) = _light.Air(vertex.Place);
            _soft[i] = new SoftCorner
            {
                Place = place * new Vector4(_width / 2f, _height / 2f, 1, 1),
                Tone = new Vector4(vertex.Color.AsVector3() * (1 - thick), vertex.Color.W),
                Texture = vertex.Texture,
                Haze = haze * thick,
            };
            // A group starts at a whole quad, so the other three corners were written by this same
            // loop. The kind is read from the fourth one.
            if (i % 4 == 3)
                _quads[i / 4] = new SoftQuad(Find(_soft.AsSpan(i - 3, 4)), vertex.Kind);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void DrawMap(int piece)
    {
        int first = piece * MapRowsAtOnce, end = Math.Min(_map.Size, first + MapRowsAtOnce);
        // The band is cleared, drawn and finished by one piece. Finish packs neighbours within a
        // row, so it does not have to wait for other bands.
        _map.Clear(first, end);
        PlacedVertex* corners = _shadows.Vertices;
        foreach (ref readonly PlacedObject thing in _shadows.Objects)
        {
            // High is the last row touched, while end is the first row after the band: for rows 32
            // to 63, an object ending at row 31 is skipped and one ending at 32 is drawn.
            if (thing.Low >= end || thing.High < first)
                continue;
            foreach (ref readonly PlacedTriangle triangle in _shadows.Of(thing))
            {
                if (triangle.Box.Touches(first, end))
                    _map.Draw(corners[triangle.A].Place, corners[triangle.B].Place, corners[triangle.C].Place, triangle.Box, first, end);
            }
        }
        _map.Finish(first, end);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void DrawRows(int piece)
    {
        int first = piece * PaintedRows.Most, end = Math.Min(_height, first + PaintedRows.Most);
        PaintedRows rows = _rows ??= new PaintedRows();
        rows.Begin(_width, _height, first, end);
        bool hasSky = false;
        foreach (ref readonly PlacedObject thing in _things.Objects)
        {
            // The sky goes in once for each band, after the solid things and before the first one
            // that can be seen through. This stands before the test of the rows, so it happens
            // even if that object misses the band.
            if (!hasSky && thing.Substance > Substance.Ground)
            {
                rows.DrawSky(_sky);
                hasSky = true;
            }
            if (thing.Low >= end || thing.High < first)
                continue;
            foreach (ref readonly PlacedTriangle triangle in _things.Of(thing))
            {
                if (triangle.Box.Touches(first, end))
                    Draw(rows, thing, triangle);
            }
        }
        // Without any transparent object the sky is still due, and it must be there before the
        // soft quads are mixed over it.
        if (!hasSky)
            rows.DrawSky(_sky);
        DrawSoft(rows, first, end);
        rows.CopyTo(Picture);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Draw(PaintedRows rows, in PlacedObject thing, in PlacedTriangle triangle)
    {
        PlacedVertex* vertices = _things.Vertices;
        PlacedSurface* surfaces = _things.Surfaces;
        Corners<PlacedVertex> at = new(vertices + triangle.A, vertices + triangle.B, vertices + triangle.C);
        Corners<PlacedSurface> surface = new(surfaces + triangle.A, surfaces + triangle.B, surfaces + triangle.C);
        // Points into the memory of the map, so it may be read only after the map's run has ended
        // and before the map begins again.
        SunLight sun = _map.Light;
        // Each shader is a struct of its own type, which lets the runtime compile a separate
        // drawing loop for each instead of calling through an interface for every pixel.
        switch (thing.Substance)
        {
            case Substance.Thing:
                rows.Draw(at.A->Place, at.B->Place, at.C->Place, triangle.Box, new ThingShader(at, sun));
                break;
            case Substance.Ground:
                // White leaves the light unchanged, so a mesh without a texture needs no shader of
                // its own.
                SampledPicture picture = (thing.Mesh.Surface.Texture ?? SurfaceTexture.White).Sampled;
                rows.Draw(at.A->Place, at.B->Place, at.C->Place, triangle.Box, new GroundShader(at, surface, sun, picture));
                break;
            case Substance.Fading:
                rows.Draw(at.A->Place, at.B->Place, at.C->Place, triangle.Box, new FadingShader(at, sun, thing.Opacity));
                break;
            case Substance.Glass:
                rows.Draw(at.A->Place, at.B->Place, at.C->Place, triangle.Box, new GlassShader(at, surface, thing.Rim, thing.Opacity));
                break;
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void DrawSoft(PaintedRows rows, int first, int end)
    {
        ReadOnlySpan<uint> order = _batch.Sorted;
        var corners = (SoftCorner*)Unsafe.AsPointer(ref MemoryMarshal.GetArrayDataReference(_soft));
        for (int i = 0; i < order.Length; i += 6)
        {
            // Six indices stand for one quad, and the first must be its first corner; the rest are
            // not read. Corner 8 means quad 2, drawn as the triangles 8, 9, 10 and 8, 10, 11.
            int corner = (int)order[i];
            ref readonly SoftQuad found = ref _quads[corner / 4];
            if (!found.Box.Touches(first, end))
                continue;
            SoftCorner* quad = corners + corner;
            Draw(rows, quad, quad + 1, quad + 2, found.Kind, found.Box);
            Draw(rows, quad, quad + 2, quad + 3, found.Kind, found.Box);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Draw(PaintedRows rows, SoftCorner* a, SoftCorner* b, SoftCorner* c, Vector4 kind, in PixelBox box)
    {
        // They are visible from both sides.
        Vector3 side = PaintedRows.Side(b->Place, c->Place);
        // The sign tells which way round the corners run, and it also holds for corners behind the
        // camera, as nothing is divided by W. Swapping two corners turns the triangle over; their
        // textures and tones move along with the pointers.
        if (a->Place.X * side.X + a->Place.Y * side.Y + a->Place.W * side.Z < 0)
        {
            SoftCorner* other = b;
            b = c;
            c = other;
        }
        // Kind 0 is a puff; the higher ones are rounded to a SoftShape by MarkShader.
        if (kind.X < 0.5f)
            rows.Draw(a->Place, b->Place, c->Place, box, new PuffShader(new(a, b, c), kind, _puffLight));
        else
            rows.Draw(a->Place, b->Place, c->Place, box, new MarkShader(new(a, b, c), kind));
    }

    /// <summary>The part of the picture that a quad can cover.</summary>
    private PixelBox Find(ReadOnlySpan<SoftCorner> quad)
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue), most = new(_width - 1, _height - 1);
        foreach (ref readonly SoftCorner corner in quad)
        {
            Vector4 place = corner.Place;
            // A corner close to the camera or behind it has no usable place on the screen, so the
            // quad is given the whole picture, and its triangles decide what is painted.
            if (place.W < 0.05f)
                return new PixelBox(0, (ushort)most.X, 0, (ushort)most.Y);
            // Moves the origin from the middle to the first pixel: in a picture 800 wide, the
            // middle is 399.5.
            Vector2 pixel = new Vector2(place.X, place.Y) / place.W + most / 2;
            (low, high) = (Vector2.Min(low, pixel), Vector2.Max(high, pixel));
        }
        return PixelBox.Between(low, high, most);
    }
}
