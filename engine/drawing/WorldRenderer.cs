using System.Numerics;
using Raylib_cs;

namespace Engine.Drawing;

/// <summary>
/// Draws a frame of the world in several passes: shadow map, objects with ground and sky, soft effects, bloom, and colour
/// correction.
/// </summary>
internal sealed unsafe class WorldRenderer
{
    private static readonly ModelBuffers Models = new();
    private static readonly Stack<WorldRenderer> Idle = [];

    private readonly uint _block = Gl.New(Gl.GenBuffers), _texels = Gl.New(Gl.GenBuffers), _things = Gl.New(Gl.GenTextures), _empty = Gl.New(Gl.GenVertexArrays);
    private readonly SoftBuffers _soft = new();
    private readonly GpuTimer _timer = new();
    private readonly ShaderProgram _fading, _glass, _shadow, _sky;

    /// <summary>Created only when needed: each quality uses only some of these shaders, and compiling one takes time.</summary>
    private readonly Lazy<ShaderProgram> _thing, _placed, _placedShadow, _thingSmooth, _ground, _groundSmooth, _mist, _puffs, _noPuffs, _develop, _developBloom;
    private readonly Lazy<PlacedTriangles> _placedThings = new(() => new PlacedTriangles()), _placedShadows = new(() => new PlacedTriangles { IsShadow = true });
    private readonly Lazy<Bloom> _bloom = new(() => new Bloom());
    private readonly int[] _softGroups = new int[3];
    private readonly Action _fill;
    private ShadowMap? _map;
    private Target? _samples, _picture;
    private int _sampleCount;
    private bool _isMet, _isWhole, _isPlacedHere;
    private int _goal;
    private (int X, int Y, int Width, int Height) _place;
    private Atmosphere _air = new();
    private bool _hasBloom;

    private WorldRenderer()
    {
        _fill = Fill;
        string shade = Resources.ReadText("Shaders/shade.glsl")!;
        _thing = new(() => new ShaderProgram("things", "things", "#define QUICK", shade));
        _thingSmooth = new(() => new ShaderProgram("things", "things", "#define SMOOTH", shade));
        _placed = new(() => new ShaderProgram("placed", "things", "#define QUICK", shade));
        _placedShadow = new(() => new ShaderProgram("placed", "shadow", "#define SHADOW"));
        _fading = new ShaderProgram("things", "things", "#define FADE", shade);
        _glass = new ShaderProgram("things", "glass", "#define GLASS");
        _shadow = new ShaderProgram("shadow", "shadow");
        _ground = new(() => new ShaderProgram("ground", "ground", "#define QUICK", shade));
        _groundSmooth = new(() => new ShaderProgram("ground", "ground", "#define SMOOTH", shade));
        _sky = new ShaderProgram("screen", "sky");
        _mist = new(() => new ShaderProgram("soft", "soft"));
        _puffs = new(() => new ShaderProgram("soft", "soft", "#define PUFFS true"));
        _noPuffs = new(() => new ShaderProgram("soft", "soft", "#define PUFFS false"));
        _develop = new(() => new ShaderProgram("screen", "develop"));
        _developBloom = new(() => new ShaderProgram("screen", "develop", "#define BLOOM"));
        Gl.BindBuffer(Gl.TextureBuffer, _texels);
        Gl.BufferData(Gl.TextureBuffer, 16, null, Gl.Stream);
        Gl.BindTexture(Gl.TextureBuffer, _things);
        Gl.TexBuffer(Gl.TextureBuffer, Gl.Rgba32F, _texels);
    }

    /// <summary>Sends a model to the graphics card.</summary>
    public static void Prepare(Model? model)
    {
        for (; model != null; model = model.Far)
            Models.Find(model);
    }

    /// <summary>Draws the world into a picture of its own, which <see cref="Show"/> then puts into its place.</summary>
    /// <param name="meanwhile">Called after the shadows.</param>
    public void Paint(World3D world, in ViewFrustum frustum, Instances instances, List<MeshCall> meshes, (int X, int Y, int Width, int Height) place, Action? meanwhile)
    {
        DrawingQuality quality = world.PresentQuality;
        int goal;
        Rlgl.DrawRenderBatchActive();
        Gl.GetIntegerv(Gl.DrawFramebufferBinding, &goal);
        if (!Gl.IsSoftware)
            _timer.Begin();
        Prepare(quality, place.Width, place.Height);
        // Each pass takes long when it is first used. Behind the loading screen the later ones can be left out for now.
        _isWhole = _isMet || !WorldCamera.IsCovered;
        (_isMet, _goal, _place, _air, _hasBloom) = (true, goal, place, world.Atmosphere, quality.Bloom);
        var block = new WorldBlock(world.Camera, frustum, world.Atmosphere, quality.ShadowMap);
        ArraySegment<Vector4> texels = instances.Arrange();
        Upload(block, texels);
        _isPlacedHere = Gl.IsSoftware && quality.Samples == 1;
        if (_isPlacedHere)
            Place(instances, texels.Array!, block, quality.ShadowMap, frustum.HasShadows);

        Gl.Disable(Gl.Blend);
        Gl.Disable(Gl.ScissorTest);
        Gl.Enable(Gl.DepthTest);
        Gl.DepthMask(1);
        Gl.DepthFunc(Gl.LessOrEqual);
        if (frustum.HasShadows)
            DrawShadows(instances);
        meanwhile?.Invoke();
        if (_isWhole)
            DrawPicture(world, instances, meshes, quality);
        Gl.BindFramebuffer(Gl.Framebuffer, (uint)_goal);
        HandBack();
    }

    /// <returns>The time that the graphics card needed for a recent frame, in ms; 0 while it is unknown.</returns>
    public float Show()
    {
        Rlgl.DrawRenderBatchActive();
        Gl.BindFramebuffer(Gl.Framebuffer, (uint)_goal);
        Gl.Viewport(_place.X, _place.Y, _place.Width, _place.Height);
        Gl.Disable(Gl.Blend);
        Gl.Disable(Gl.ScissorTest);
        Gl.Disable(Gl.CullFace);
        if (_isWhole)
            Develop();
        if (!Gl.IsSoftware)
            _timer.End();
        HandBack();
        return _timer.Milliseconds;
    }

    /// <summary>A renderer for a new world. Reuses one that is no longer needed, because its shaders have been compiled.</summary>
    public static WorldRenderer Take() => Idle.TryPop(out WorldRenderer? idle) ? idle : new WorldRenderer();

    /// <summary>Frees large buffers and keeps the renderer for the next world.</summary>
    public void Release()
    {
        _samples?.Release();
        _picture?.Release();
        _map?.Release();
        if (_bloom.IsValueCreated)
            _bloom.Value.Release();
        (_samples, _picture, _map) = (null, null, null);
        Idle.Push(this);
    }

    private void Prepare(DrawingQuality quality, int width, int height)
    {
        width = Math.Max(1, (int)MathF.Round(width * quality.Scale.X));
        height = Math.Max(1, (int)MathF.Round(height * quality.Scale.Y));
        if (_picture == null || _picture.Width != width || _picture.Height != height || _sampleCount != quality.Samples)
        {
            _samples?.Release();
            _picture?.Release();
            _samples = quality.Samples > 1 ? new Target(width, height, Gl.Srgb8Alpha8, quality.Samples) : null;
            _picture = new Target(width, height, Gl.Srgb8Alpha8, depth: true);
            _sampleCount = quality.Samples;
        }
        if (quality.ShadowMap > 0 && _map?.Size != quality.ShadowMap)
        {
            _map?.Release();
            _map = new ShadowMap(quality.ShadowMap);
        }
    }

    /// <summary>Lets all cores place the objects while this one draws the first ones.</summary>
    private void Place(Instances instances, Vector4[] texels, in WorldBlock block, int shadowMap, bool hasShadows)
    {
        if (hasShadows)
        {
            _placedShadows.Value.Add(instances.Shadows, paintOnly: true);
            _placedShadows.Value.Add(instances.GlowShadows);
            _placedShadows.Value.Start(texels, block, shadowMap, shadowMap);
        }
        if (!_isWhole)
            return;
        _placedThings.Value.Add(instances.Picture);
        _placedThings.Value.Start(texels, block, _picture!.Width, _picture.Height);
    }

    private void Upload(WorldBlock block, ReadOnlySpan<Vector4> texels)
    {
        Gl.BindBuffer(Gl.UniformBuffer, _block);
        Gl.BufferData(Gl.UniformBuffer, sizeof(WorldBlock), &block, Gl.Stream);
        Gl.BindBufferBase(Gl.UniformBuffer, 0, _block);
        if (texels.IsEmpty)
            return;
        Gl.BindBuffer(Gl.TextureBuffer, _texels);
        fixed (Vector4* data = texels)
            Gl.BufferData(Gl.TextureBuffer, texels.Length * sizeof(Vector4), data, Gl.Stream);
    }

    private void DrawShadows(Instances instances)
    {
        _map!.Bind();
        Gl.Clear(Gl.DepthBit);
        Gl.Disable(Gl.CullFace);
        Gl.Enable(Gl.DepthClamp);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.TextureBuffer, _things);
        if (_isPlacedHere)
        {
            _placedShadow.Value.Use();
            _placedShadows.Value.Draw();
        }
        else
        {
            DrawInstances(instances.Shadows, _shadow, paintOnly: true);
            DrawInstances(instances.GlowShadows, _shadow);
        }
        Gl.Disable(Gl.DepthClamp);
    }

    private void DrawPicture(World3D world, Instances instances, List<MeshCall> meshes, DrawingQuality quality)
    {
        Gl.Enable(Gl.FramebufferSrgb);
        Target canvas = _samples ?? _picture!;
        canvas.Bind();
        Gl.Clear(Gl.DepthBit);
        Gl.Enable(Gl.CullFace);
        Gl.CullFaceMode(Gl.Front);
        Gl.ActiveTexture(Gl.Texture0 + 1);
        Gl.BindTexture(Gl.Texture2D, _map?.Texture ?? 0);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.TextureBuffer, _things);
        if (_isPlacedHere)
        {
            // Large, simple surfaces first: other cores draw them while this one prepares the rest.
            DrawSurroundings(meshes, quality);
            Gl.Flush();
            _placed.Value.Use();
            _placed.Value.Set("shadow_map", 1);
            _placedThings.Value.Draw();
        }
        else
        {
            // After the objects, because what they cover needn't be drawn.
            DrawInstances(instances.Picture, (quality.SmoothShadows ? _thingSmooth : _thing).Value);
            DrawSurroundings(meshes, quality);
        }
        Gl.Disable(Gl.CullFace);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.One, Gl.OneLessSourceAlpha);
        // Transparent objects must not hide the dust and marks behind them.
        Gl.DepthMask(0);
        if (instances.Fading.Count > 0)
        {
            Gl.Enable(Gl.CullFace);
            DrawInstances(instances.Fading, _fading);
            Gl.Disable(Gl.CullFace);
        }
        if (instances.Glass.Count > 0)
            DrawInstances(instances.Glass, _glass);
        _samples?.ResolveInto(_picture!);

        Gl.Disable(Gl.DepthTest);
        _picture!.BindFlat();
        if (world.Soft.Count > 0)
            DrawSoft(world.Soft);
        Gl.Disable(Gl.Blend);
        Gl.Disable(Gl.FramebufferSrgb);
        if (quality.Bloom)
            _bloom.Value.Draw(_picture, world.Atmosphere.BloomFrom, _fill);
    }

    private void DrawSurroundings(List<MeshCall> meshes, DrawingQuality quality)
    {
        DrawMeshes(meshes, (quality.SmoothShadows ? _groundSmooth : _ground).Value);
        _sky.Use();
        Gl.Disable(Gl.CullFace);
        Fill();
        Gl.Enable(Gl.CullFace);
    }

    private void DrawInstances(DrawList list, ShaderProgram shader, bool paintOnly = false)
    {
        shader.Use();
        shader.Set("things", 0);
        shader.Set("shadow_map", 1);
        int batch = shader.Find("batch");
        Models.Bind();
        for (int i = 0; i < list.Calls.Count; i++)
        {
            DrawList.Call call = list.Calls[i];
            (int index, int vertex) = Models.Find(call.Model);
            int count = paintOnly ? call.Model.Mesh.Painted : call.Model.Mesh.Indices.Length;
            if (count == 0)
                continue;
            Gl.Uniform2i(batch, call.FirstTexel, Instances.TexelsOf(call.Model.PartCount));
            Gl.DrawElementsInstancedBaseVertex(Gl.Triangles, count, Gl.UnsignedInt, index * sizeof(int), call.Count, vertex);
        }
    }

    private void DrawMeshes(List<MeshCall> meshes, ShaderProgram shader)
    {
        if (meshes.Count == 0)
            return;
        shader.Use();
        shader.Set("picture", 0);
        shader.Set("shadow_map", 1);
        for (int i = 0; i < meshes.Count; i++)
        {
            (DynamicMesh mesh, int part, Surface surface, Matrix4x4 place) = meshes[i];
            (mesh.Buffers ??= new MeshBuffers()).Bind(mesh);
            if (i == 0 || meshes[i - 1].Surface.Texture != surface.Texture)
                (surface.Texture ?? SurfaceTexture.White).Bind();
            shader.Set("to_world", place);
            shader.Set("tint", new Vector4(LinearColor.From(surface.Tint), 1));
            shader.Set("tiling", new Vector4(surface.Tiling, surface.Offset.X, surface.Offset.Y));
            (int first, int count) = mesh.Parts[part];
            Gl.DrawElements(Gl.Triangles, count, Gl.UnsignedInt, first * sizeof(int));
        }
    }

    private void DrawSoft(SoftBatch soft)
    {
        Gl.ActiveTexture(Gl.Texture0 + 1);
        PuffTexture.Bind();
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, _picture!.Depth);
        _soft.Send(soft, Gl.IsSoftware ? _softGroups : null);
        if (!Gl.IsSoftware)
        {
            DrawSoft(_mist.Value, 0, soft.Count);
            return;
        }
        // The processor calculates every branch of a shader for every pixel, so a shader for each kind of quad saves much time.
        int first = 0;
        for (int i = 0; i < _softGroups.Length; i++)
        {
            DrawSoft((i == 1 ? _puffs : _noPuffs).Value, first, _softGroups[i]);
            first += _softGroups[i];
        }
    }

    private static void DrawSoft(ShaderProgram shader, int first, int count)
    {
        if (count == 0)
            return;
        shader.Use();
        shader.Set("behind", 0);
        shader.Set("puffs", 1);
        SoftBuffers.Draw(first, count);
    }

    private void Develop()
    {
        ShaderProgram shader = (_hasBloom ? _developBloom : _develop).Value;
        shader.Use();
        shader.Set("picture", 0);
        shader.Set("grade", new Vector4(_air.Contrast, _air.Saturation, _air.Bloom, _air.Vignette));
        if (_hasBloom)
            _bloom.Value.Bind(shader);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, _picture!.Colour);
        Fill();
    }

    /// <summary>Draws one triangle that covers the whole picture.</summary>
    private void Fill()
    {
        Gl.BindVertexArray(_empty);
        Gl.DrawArrays(Gl.Triangles, 0, 3);
    }

    /// <summary>Restores the graphics state that the window library expects.</summary>
    private static void HandBack()
    {
        Gl.BindVertexArray(0);
        Gl.BindBuffer(Gl.ArrayBuffer, 0);
        for (uint unit = 3; unit > 0; unit--)
        {
            Gl.ActiveTexture(Gl.Texture0 + unit);
            Gl.BindTexture(Gl.Texture2D, 0);
        }
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, 0);
        Gl.BindTexture(Gl.TextureBuffer, 0);
        Gl.UseProgram(0);
        Gl.CullFaceMode(Gl.Back);
        Gl.Enable(Gl.CullFace);
        Gl.DepthMask(1);
        Gl.DepthFunc(Gl.LessOrEqual);
        Gl.Disable(Gl.DepthTest);
        Gl.Enable(Gl.Blend);
        Gl.BlendFunc(Gl.SourceAlpha, Gl.OneLessSourceAlpha);
        Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
    }
}
