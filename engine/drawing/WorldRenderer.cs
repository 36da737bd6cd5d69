/*
 * Turns the lists that a World3D collected into a picture on the framebuffer that was bound when
 * Draw was called. Draw sizes the targets and uploads the shared data first, because the passes
 * read both. Shadows come next, then the multisampled picture, which is resolved before soft
 * effects and bloom read it, and finally Develop writes the result to the window. OpenGL state
 * carries over from pass to pass, so their order matters, and HandBack resets it at the end.
 * Renderers are pooled through Take and Release, while the model buffers are shared by all of
 * them.
 */
using System.Numerics;
using Raylib_cs;

namespace Engine.Drawing;

/// <summary>
/// Draws a frame of the world in several passes: shadow map, objects with ground and sky, soft effects, bloom, and colour
/// correction.
/// </summary>
internal sealed unsafe class WorldRenderer
{
    /// <summary>Samples per pixel, which smooth the edges.</summary>
    private const int Samples = 4;

    private static readonly ModelBuffers Models = new();
    private static readonly Stack<WorldRenderer> Idle = [];

    /// <summary>
    /// _texels holds the data of the instances, and _things is the buffer texture through which
    /// shaders read it.
    /// </summary>
    private readonly uint _block = Gl.New(Gl.GenBuffers), _texels = Gl.New(Gl.GenBuffers);
    private readonly uint _things = Gl.New(Gl.GenTextures), _empty = Gl.New(Gl.GenVertexArrays);
    private readonly SoftBuffers _soft = new();
    private readonly GpuTimer _timer = new();
    private readonly ShaderProgram _thing, _fading, _glass, _shadow, _ground, _sky, _mist, _develop;
    private readonly Bloom _bloom = new();
    private readonly Action _fill;
    private ShadowMap? _map;
    private Target? _samples, _picture;
    /// <summary>
    /// Whether this renderer has drawn before. It stays true after Release, so a reused renderer
    /// draws all passes at once.
    /// </summary>
    private bool _isMet;

    private WorldRenderer()
    {
        // Kept as a delegate so that passing it to the bloom doesn't allocate one in each frame.
        _fill = Fill;
        string shade = Resources.ReadText("Shaders/shade.glsl")!;
        _thing = new ShaderProgram("things", "things", "#define SMOOTH", shade);
        _fading = new ShaderProgram("things", "things", "#define FADE", shade);
        _glass = new ShaderProgram("things", "glass", "#define GLASS");
        _shadow = new ShaderProgram("shadow", "shadow");
        _ground = new ShaderProgram("ground", "ground", "#define SMOOTH", shade);
        _sky = new ShaderProgram("screen", "sky");
        _mist = new ShaderProgram("soft", "soft");
        _develop = new ShaderProgram("screen", "develop");
        // The buffer gets room for one texel (16 bytes) and is tied to the texture once. Upload
        // later replaces the storage, and the texture follows because it refers to the buffer, not
        // to its contents.
        Gl.BindBuffer(Gl.TextureBuffer, _texels);
        Gl.BufferData(Gl.TextureBuffer, 16, null, Gl.Stream);
        Gl.BindTexture(Gl.TextureBuffer, _things);
        Gl.TexBuffer(Gl.TextureBuffer, Gl.Rgba32F, _texels);
    }

    /// <summary>Sends a model to the graphics card.</summary>
    public static void Prepare(Model? model)
    {
        // Follows the chain of Far models too, so that none of them has to be uploaded in the
        // middle of a ride.
        for (; model != null; model = model.Far)
            Models.Find(model);
    }

    /// <returns>The time that the graphics card needed for a recent frame, in ms; 0 while it is unknown.</returns>
    public float Draw(World3D world, (int X, int Y, int Width, int Height) place)
    {
        ref readonly ViewFrustum frustum = ref world.Frustum;
        Instances instances = world.Instances;
        DrawingQuality quality = world.PresentQuality;
        int goal;
        // Shapes that Raylib has queued must be drawn before the state changes; otherwise they
        // would come out later, over the world and with the wrong settings.
        Rlgl.DrawRenderBatchActive();
        // The passes bind their own framebuffers, so the caller's is remembered here for the last
        // step.
        Gl.GetIntegerv(Gl.DrawFramebufferBinding, &goal);
        _timer.Begin();
        Prepare(quality, place.Width, place.Height);
        Upload(new WorldBlock(world.Camera, frustum, world.Atmosphere, quality.ShadowMap), instances.Arrange());

        Gl.Disable(Gl.Blend);
        Gl.Disable(Gl.ScissorTest);
        Gl.Enable(Gl.DepthTest);
        // Clearing depth obeys this mask too, so it must be on before the shadow map and the
        // picture are cleared.
        Gl.DepthMask(1);
        Gl.DepthFunc(Gl.LessOrEqual);
        if (frustum.HasShadows)
            DrawShadows(instances);
        // Each pass takes long when it is first used. Behind the loading screen the later ones can be left out for now.
        bool isWhole = _isMet || !WorldCamera.IsCovered;
        // Set even when this frame is cut short: behind a loading screen the first frame does only
        // uploads and shadows, and the second does everything.
        _isMet = true;
        if (isWhole)
            DrawPicture(world, instances);
        Gl.BindFramebuffer(Gl.Framebuffer, (uint)goal);
        Gl.Viewport(place.X, place.Y, place.Width, place.Height);
        if (isWhole)
            Develop(world.Atmosphere);
        _timer.End();
        HandBack();
        return _timer.Milliseconds;
    }

    /// <summary>A renderer for a new world. Reuses one that is no longer needed, because its shaders have been compiled.</summary>
    public static WorldRenderer Take() => Idle.TryPop(out WorldRenderer? idle) ? idle : new WorldRenderer();

    /// <summary>Frees large buffers and keeps the renderer for the next world.</summary>
    public void Release()
    {
        // The targets are set to null so that Prepare builds them again. Shaders and small buffers
        // stay. The caller must drop its reference, as World3D.Dispose does, because the next Take
        // can hand this renderer to another world.
        _samples?.Release();
        _picture?.Release();
        _map?.Release();
        _bloom.Release();
        (_samples, _picture, _map) = (null, null, null);
        Idle.Push(this);
    }

    private void Prepare(DrawingQuality quality, int width, int height)
    {
        // The scale sets the size of the targets, not of the window area: 1280 pixels at 0.5 give
        // 640. At least one pixel remains, since a target can't be empty.
        width = Math.Max(1, (int)MathF.Round(width * quality.Scale.X));
        height = Math.Max(1, (int)MathF.Round(height * quality.Scale.Y));
        // Both targets are created together, so checking one is enough. A change of size, as when
        // a loading screen appears or goes, rebuilds them.
        if (_picture == null || _picture.Width != width || _picture.Height != height)
        {
            _samples?.Release();
            _picture?.Release();
            _samples = new Target(width, height, Gl.Srgb8Alpha8, Samples);
            _picture = new Target(width, height, Gl.Srgb8Alpha8, depth: true);
        }
        // Without a map, Size compares as null and differs from any number, so this also creates
        // the first one. When shadows are turned off, the old map is kept.
        if (quality.ShadowMap > 0 && _map?.Size != quality.ShadowMap)
        {
            _map?.Release();
            _map = new ShadowMap(quality.ShadowMap);
        }
    }

    private void Upload(WorldBlock block, ReadOnlySpan<Vector4> texels)
    {
        Gl.BindBuffer(Gl.UniformBuffer, _block);
        // Giving the buffer new storage in each frame lets the driver go on reading the old one
        // for earlier draws instead of waiting.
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
        // Objects in front of the light's near plane are flattened onto it instead of being cut
        // off, so they still throw shadows.
        Gl.Enable(Gl.DepthClamp);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.TextureBuffer, _things);
        // Only the painted indices are drawn here, which works because they come first in the
        // mesh. The glow shadows use all indices.
        DrawInstances(instances.Shadows, _shadow, paintOnly: true);
        DrawInstances(instances.GlowShadows, _shadow);
        Gl.Disable(Gl.DepthClamp);
    }

    private void DrawPicture(World3D world, Instances instances)
    {
        // The card now converts linear colours to sRGB when writing, and blends them in linear
        // space.
        Gl.Enable(Gl.FramebufferSrgb);
        _samples!.Bind();
        Gl.Clear(Gl.DepthBit);
        Gl.Enable(Gl.CullFace);
        // Front faces are dropped, so the visible side of a triangle is the one that OpenGL counts
        // as its back. HandBack returns to the usual setting.
        Gl.CullFaceMode(Gl.Front);
        // The shadow map goes to unit 1 and the instance data to unit 0, matching the numbers set
        // in DrawInstances and DrawMeshes.
        Gl.ActiveTexture(Gl.Texture0 + 1);
        Gl.BindTexture(Gl.Texture2D, _map?.Texture ?? 0);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.TextureBuffer, _things);
        DrawInstances(instances.Picture, _thing);
        // After the objects, because what they cover needn't be drawn.
        DrawSurroundings(world.Meshes);
        Gl.Disable(Gl.CullFace);
        Gl.Enable(Gl.Blend);
        // Colours are expected to be multiplied by their alpha already. With alpha 0 a colour is
        // purely added, as for glow; with alpha 1 it replaces what is behind.
        Gl.BlendFunc(Gl.One, Gl.OneLessSourceAlpha);
        // Transparent objects must not hide the dust and marks behind them.
        Gl.DepthMask(0);
        if (instances.Fading.Count > 0)
        {
            Gl.Enable(Gl.CullFace);
            DrawInstances(instances.Fading, _fading);
            Gl.Disable(Gl.CullFace);
        }
        // Glass is drawn with culling off, so both sides of a pane show.
        if (instances.Glass.Count > 0)
            DrawInstances(instances.Glass, _glass);
        _samples.ResolveInto(_picture!);

        // The soft effects read the depth of _picture as a texture, so it can't serve for the
        // depth test at the same time.
        Gl.Disable(Gl.DepthTest);
        _picture!.BindFlat();
        if (world.Soft.Count > 0)
            DrawSoft(world.Soft);
        Gl.Disable(Gl.Blend);
        // From here on nothing is converted to sRGB by the card, including what Develop writes to
        // the window.
        Gl.Disable(Gl.FramebufferSrgb);
        _bloom.Draw(_picture, world.Atmosphere.BloomFrom, _fill);
    }

    private void DrawSurroundings(List<MeshCall> meshes)
    {
        DrawMeshes(meshes, _ground);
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
            // Tells the shader where the instances of this call begin and how many texels each one
            // takes.
            Gl.Uniform2i(batch, call.FirstTexel, Instances.TexelsOf(call.Model.PartCount));
            // The index offset is in bytes, so index 300 becomes 1200. The last argument is added
            // to each index, which lets a model count its vertices from 0 within the shared
            // buffer.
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
            // World3D.Insert puts equal textures side by side, so a texture is bound only where it
            // differs from the previous call's.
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
        // Unit 1 held the shadow map until now. It can be replaced because the passes that need it
        // are done.
        Gl.ActiveTexture(Gl.Texture0 + 1);
        PuffTexture.Bind();
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, _picture!.Depth);
        _soft.Send(soft);
        _mist.Use();
        _mist.Set("behind", 0);
        _mist.Set("puffs", 1);
        SoftBuffers.Draw(soft.Count);
    }

    private void Develop(Atmosphere air)
    {
        _develop.Use();
        _develop.Set("picture", 0);
        _develop.Set("grade", new Vector4(air.Contrast, air.Saturation, air.Bloom, air.Vignette));
        // Relies on the bloom having been drawn in this frame. It leaves another texture unit
        // active, hence the return to unit 0 below.
        _bloom.Bind(_develop);
        Gl.ActiveTexture(Gl.Texture0);
        Gl.BindTexture(Gl.Texture2D, _picture!.Color);
        Fill();
    }

    /// <summary>Draws one triangle that covers the whole picture.</summary>
    private void Fill()
    {
        // The core profile refuses to draw without a vertex array, even an empty one. The vertex
        // shader gets only vertex numbers 0 to 2. The caller must have chosen the shader and
        // turned culling off.
        Gl.BindVertexArray(_empty);
        Gl.DrawArrays(Gl.Triangles, 0, 3);
    }

    /// <summary>Restores the graphics state that the window library expects.</summary>
    private static void HandBack()
    {
        Gl.BindVertexArray(0);
        Gl.BindBuffer(Gl.ArrayBuffer, 0);
        // Clears units 3 to 1, which the shadow map, the puffs and the bloom used. Unit 0 follows
        // separately because it also holds the buffer texture and must end up active.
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
