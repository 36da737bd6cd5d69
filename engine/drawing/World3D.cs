using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Draws a world. In each frame call <see cref="Begin"/> with the camera, submit all objects, and call <see cref="Draw"/>.
/// Nothing is kept for the next frame. Without a window nothing is drawn.
/// </summary>
public sealed class World3D : IDisposable
{
    private readonly Matrix4x4[] _rest = new Matrix4x4[ModelMesh.GlowBit];
    private DrawingQuality? _quality;
    private WorldRenderer? _renderer;
    private ViewFrustum _frustum;

    private static readonly AdaptiveQuality Near = new(AdaptiveQuality.Full), Wide = new();

    public Atmosphere Atmosphere { get; set; } = new();

    public DrawingQuality Quality
    {
        get => _quality ??= DrawingQuality.Fitting;
        set => _quality = value;
    }

    /// <summary>What this machine can afford without a graphics card. It differs much between the hangar and a ride.</summary>
    internal AdaptiveQuality Affordable => IsCloseUp ? Near : Wide;

    /// <summary>The quality of the next frame.</summary>
    internal DrawingQuality PresentQuality { get; private set; } = DrawingQuality.High;

    /// <summary>
    /// The height of the ground around the most important object. Shadows are sharpest there, and fog becomes thinner above it.
    /// </summary>
    public float Ground { get; set; }

    /// <summary>Metres ahead of the camera up to which objects throw shadows.</summary>
    public float ShadowReach { get; set; } = 110;

    /// <summary>
    /// Whether the camera looks at something close, as in the hangar. The picture then stays sharp even on slow machines, and
    /// only scenery is simplified.
    /// </summary>
    public bool IsCloseUp { get; set; }

    public ViewCamera Camera { get; private set; }

    /// <summary>What the camera sees.</summary>
    internal ref readonly ViewFrustum Frustum => ref _frustum;

    /// <summary>The models that have been submitted.</summary>
    internal Instances Instances { get; } = new();

    /// <summary>The meshes that have been submitted, sorted by texture.</summary>
    internal List<MeshCall> Meshes { get; } = [];

    /// <summary>Everything with soft edges, such as dust, glow, trails and marks on the ground.</summary>
    public SoftBatch Soft { get; } = new();

    /// <summary>The time that the graphics card needed for a recent frame; 0 while it is unknown.</summary>
    public float GpuMilliseconds { get; private set; }

    public void Begin(in ViewCamera camera)
    {
        Camera = camera;
        Vector3 toSun = Atmosphere.Direction(Atmosphere.SunAzimuth, Atmosphere.SunHeight);
        PresentQuality = DrawingMode.IsPhotograph ? DrawingQuality.High : DrawingMode.IsSoftware ? Affordable.Afford(Quality) : Quality;
        _frustum = new ViewFrustum(camera, toSun, Ground, PresentQuality.ShadowMap > 0 ? ShadowReach * PresentQuality.Detail : 0);
        Instances.Clear(PresentQuality, IsCloseUp);
        Meshes.Clear();
        Soft.Begin(camera);
    }

    /// <summary>Adds an object, with a position in the world for each of the model's parts. A scale of 0 hides a part.</summary>
    public void Submit(Model model, ReadOnlySpan<Matrix4x4> partPoses, in Look look)
    {
        if (partPoses.Length != model.PartCount)
            throw new ArgumentException($"{model.Name} has {model.PartCount} parts, not {partPoses.Length}");
        if (partPoses.Length > 0)
            Instances.Add(model, partPoses, look, _frustum);
    }

    /// <summary>Adds an object in its rest pose.</summary>
    public void Submit(Model model, in Matrix4x4 place, in Look look)
    {
        Span<Matrix4x4> parts = _rest.AsSpan(0, model.PartCount);
        model.Rest(place, parts);
        Submit(model, parts, look);
    }

    /// <summary>Adds an object in its rest pose, with the same scale in all directions.</summary>
    public void Submit(Model model, Vector3 place, Quaternion rotation, float scale, in Look look)
    {
        Matrix4x4 matrix = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        matrix.Translation = place;
        Submit(model, matrix, look);
    }

    /// <summary>Adds a mesh with a surface for each of its parts. Parts without one aren't drawn.</summary>
    public void Submit(DynamicMesh mesh, in Matrix4x4 place, params ReadOnlySpan<Surface?> surfaces)
    {
        Vector3 centre = Vector3.Transform((mesh.Min + mesh.Max) / 2, place);
        if (mesh.IndexCount == 0 || mesh.IsDisposed || !_frustum.Sees(centre, Vector3.Distance(mesh.Min, mesh.Max) / 2))
            return;
        for (int i = 0; i < mesh.Parts.Count && i < surfaces.Length; i++)
        {
            if (surfaces[i] is { } surface && mesh.Parts[i].Count > 0)
                Insert(new MeshCall(mesh, i, surface, place));
        }
    }

    /// <summary>Adds everything visible in the loaded scenes.</summary>
    public void SubmitVisuals() => WorldVisual.DrawAll(this);

    /// <summary>Draws the world into a part of the window, given in pixels from the lower left corner.</summary>
    public void Draw(int x, int y, int width, int height)
    {
        if (!Gl.IsReady || width <= 0 || height <= 0)
            return;
        if (DrawingMode.IsSoftware)
            SoftwareScreen.Draw(this, new Vector2(width, height));
        else
            GpuMilliseconds = (_renderer ??= WorldRenderer.Take()).Draw(this, (x, y, width, height));
    }

    public void Dispose()
    {
        _renderer?.Release();
        _renderer = null;
    }

    /// <summary>Puts a part next to the others with the same texture, because changing textures is slow.</summary>
    private void Insert(MeshCall call)
    {
        int at = Meshes.Count;
        while (at > 0 && Meshes[at - 1].Surface.Texture != call.Surface.Texture)
            at--;
        Meshes.Insert(at > 0 ? at : Meshes.Count, call);
    }
}

/// <summary>A part of a <see cref="DynamicMesh"/> to draw in this frame.</summary>
internal readonly record struct MeshCall(DynamicMesh Mesh, int Part, Surface Surface, Matrix4x4 Place);
