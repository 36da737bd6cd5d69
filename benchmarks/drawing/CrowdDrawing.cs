/*
 * Draws the same list of things in two ways, so that the difference is the cost of the engine's
 * own work. Open loads the models and places their copies, then prepares the buffers, shader and
 * target that only the bare loop uses. BareLoop writes all matrices into one texture buffer and
 * makes one instanced call per model, while WithEngine submits each thing to a World3D. Both share
 * the window's graphics state and wait for the card at the end.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Engine;
using Engine.Drawing;

namespace Benchmarks.Drawing;

/// <summary>
/// Measures what it costs the processor to draw 500 small objects of 20 models, compared with a bare loop that only writes the
/// same numbers and calls the graphics card. Needs a screen; a virtual one is enough.
/// </summary>
[MemoryDiagnoser]
public unsafe class CrowdDrawing
{
    private const int Side = 64, Copies = 25;

    private static readonly string[] Names =
    [
        "barrel_red", "barrel_teal", "cactus_arm", "cactus_ball", "cactus_tall", "cactus_wide", "crates", "agave", "rock_a", "rock_b",
        "stones_a", "stones_b", "tyres_a", "tyres_b", "fence", "sign_arrow", "sign_warning", "cow_skull", "dead_tree", "shack",
    ];

    /// <summary>
    /// Shadows are off, because the bare loop draws no shadow map either.
    /// </summary>
    private readonly World3D _world = new() { Quality = DrawingQuality.Software with { ShadowMap = 0 } };
    private readonly ViewCamera _camera = new(new Vector3(0, 14, -22), Maths.Euler(17, 0, 0), 54, 1);
    /// <summary>
    /// Copies of one model must stay next to each other, as the bare loop takes them in runs of 25.
    /// </summary>
    private readonly List<(Model Model, Matrix4x4 Place)> _things = [];
    /// <summary>
    /// Scratch space for the parts of one model, overwritten for each thing; more than 64 parts
    /// wouldn't fit.
    /// </summary>
    private readonly Matrix4x4[] _parts = new Matrix4x4[64];
    private ModelBuffers _buffers = null!;
    private ShaderProgram _shader = null!;
    private Target _target = null!;
    private Vector4[] _texels = [];
    private uint _buffer, _texture;

    [GlobalSetup]
    public void Open()
    {
        // All benchmarks share one window: what is on the graphics card would be lost when it closes.
        if (!GameWindow.IsOpen)
            GameWindow.Open("benchmark", Side, Side);
        foreach (string name in Names)
        {
            Model model = ModelLibrary.Load($"desert/{name}");
            for (int i = 0; i < Copies; i++)
                _things.Add((model, Matrix4x4.CreateRotationY(i) * Matrix4x4.CreateTranslation(i % 5 * 3 - 6, 0, 5 + i / 5 * 6)));
        }
        WithEngine();
        _buffers = new ModelBuffers();
        _shader = new ShaderProgram("things", "things", between: Resources.ReadText("Shaders/shade.glsl")!);
        _target = new Target(Side, Side, Gl.Srgb8Alpha8, depth: true);
        _texels = new Vector4[_things.Sum(thing => Instances.TexelsOf(thing.Model.PartCount))];
        (_buffer, _texture) = (Gl.New(Gl.GenBuffers), Gl.New(Gl.GenTextures));
        Gl.BindBuffer(Gl.TextureBuffer, _buffer);
        // 16 bytes are one texel of four floats, just enough to attach the texture. The bare loop
        // replaces the contents in each run.
        Gl.BufferData(Gl.TextureBuffer, 16, null, Gl.Stream);
        Gl.BindTexture(Gl.TextureBuffer, _texture);
        Gl.TexBuffer(Gl.TextureBuffer, Gl.Rgba32F, _buffer);
    }

    [Benchmark(Baseline = true)]
    public void BareLoop()
    {
        int length = 0;
        foreach ((Model model, Matrix4x4 place) in _things)
        {
            // Each thing takes two leading texels and three per part, so 3 parts need 11. TexelsOf
            // must give the same number, because it sizes the array and sets the offsets of the
            // draws.
            model.Rest(place, _parts);
            _texels[length++] = Vector4.One;
            _texels[length++] = Vector4.Zero;
            for (int i = 0; i < model.PartCount; i++)
            {
                Matrix4x4 m = _parts[i];
                // Each texel holds one column of the matrix, with the translation last: a part
                // moved by 3 along x has 3 in the first texel's W. The fourth column isn't
                // written.
                _texels[length++] = new Vector4(m.M11, m.M21, m.M31, m.M41);
                _texels[length++] = new Vector4(m.M12, m.M22, m.M32, m.M42);
                _texels[length++] = new Vector4(m.M13, m.M23, m.M33, m.M43);
            }
        }
        Gl.BindBuffer(Gl.TextureBuffer, _buffer);
        fixed (Vector4* data = _texels)
            Gl.BufferData(Gl.TextureBuffer, length * sizeof(Vector4), data, Gl.Stream);
        _target.Bind();
        Gl.Enable(Gl.DepthTest);
        Gl.Clear(Gl.DepthBit);
        Gl.BindTexture(Gl.TextureBuffer, _texture);
        _buffers.Bind();
        _shader.Use();
        _shader.Set("shadow_map", 1);
        Gl.CullFaceMode(Gl.Front);
        // Counts in texels, not things: after 25 copies of 11 texels the next model starts at 275.
        int batch = _shader.Find("batch"), first = 0;
        for (int i = 0; i < _things.Count; i += Copies)
        {
            Model model = _things[i].Model;
            (int index, int vertex) = _buffers.Find(model);
            // Tells the shader where this model's texels start and how many each copy takes.
            Gl.Uniform2i(batch, first, Instances.TexelsOf(model.PartCount));
            Gl.DrawElementsInstancedBaseVertex(
                Gl.Triangles, model.Mesh.Indices.Length, Gl.UnsignedInt, index * sizeof(int), Copies, vertex);
            first += Instances.TexelsOf(model.PartCount) * Copies;
        }
        // Waits until the card has finished, as WithEngine does, so that no work is left over for
        // the next measurement.
        Gl.Finish();
        // Culling and framebuffer are put back, because the engine draws in the same window
        // afterwards.
        Gl.CullFaceMode(Gl.Back);
        Gl.BindFramebuffer(Gl.Framebuffer, 0);
    }

    [Benchmark]
    public void WithEngine()
    {
        _world.Begin(_camera);
        foreach ((Model model, Matrix4x4 place) in _things)
            _world.Submit(model, place, Look.Plain);
        _world.Draw(0, 0, Side, Side);
        Gl.Finish();
    }
}
