using System.Numerics;

namespace Engine.Drawing;

/// <summary>
/// Draws a world. Each frame: <see cref="Begin"/> with the camera, submit what there is, <see cref="Draw"/>. It keeps nothing
/// from frame to frame. Without a window every call is accepted and nothing is drawn.
/// </summary>
public sealed class World3D : IDisposable
{
    private readonly Instances _instances = new();
    private readonly List<MeshCall> _meshes = [];
    private readonly Matrix4x4[] _rest = new Matrix4x4[ModelMesh.GlowBit];
    private DrawingQuality? _quality;
    private WorldRenderer? _renderer;
    private ViewFrustum _frustum;

    /// <summary>Set while a picture is kept: then time does not count.</summary>
    internal static bool IsPhotographed { get; set; }

    public Atmosphere Atmosphere { get; set; } = new();

    public DrawingQuality Quality
    {
        get => _quality ??= DrawingQuality.Fitting;
        set => _quality = value;
    }

    /// <summary>What the next picture is drawn with.</summary>
    internal DrawingQuality PresentQuality { get; private set; } = DrawingQuality.High;

    /// <summary>Height of the ground around what is looked at: shadows are finest there, fog thins out above it.</summary>
    public float Ground { get; set; }

    /// <summary>So many metres ahead things throw shadows.</summary>
    public float ShadowReach { get; set; } = 110;

    /// <summary>
    /// A place to look at things rather than to drive past them: it stays sharp, however long that takes, and coarse copies stand in
    /// for scenery alone.
    /// </summary>
    public bool IsCloseUp { get; set; }

    public ViewCamera Camera { get; private set; }

    /// <summary>Dust, shine, trails and marks on the ground.</summary>
    public SoftBatch Soft { get; } = new();

    /// <summary>What the card took for a recent frame; 0 while unknown.</summary>
    public float GpuMilliseconds { get; private set; }

    public void Begin(in ViewCamera camera)
    {
        Camera = camera;
        Vector3 toSun = Atmosphere.Direction(Atmosphere.SunAzimuth, Atmosphere.SunHeight);
        PresentQuality = IsPhotographed ? DrawingQuality.High : Gl.IsSoftware && !IsCloseUp ? AdaptiveQuality.Afford(Quality) : Quality;
        _frustum = new ViewFrustum(camera, toSun, Ground, PresentQuality.ShadowMap > 0 ? ShadowReach * PresentQuality.Detail : 0);
        _instances.Clear(PresentQuality, IsCloseUp);
        _meshes.Clear();
        Soft.Begin(camera);
    }

    /// <summary>A thing with its parts' places in the world, in the model's order of parts. A scale of 0 hides a part.</summary>
    public void Submit(Model model, ReadOnlySpan<Matrix4x4> partPoses, in Look look)
    {
        if (partPoses.Length != model.PartCount)
            throw new ArgumentException($"{model.Name} has {model.PartCount} parts, not {partPoses.Length}");
        if (partPoses.Length > 0)
            _instances.Add(model, partPoses, look, _frustum);
    }

    /// <summary>A thing in its rest pose.</summary>
    public void Submit(Model model, in Matrix4x4 place, in Look look)
    {
        Span<Matrix4x4> parts = _rest.AsSpan(0, model.PartCount);
        model.Rest(place, parts);
        Submit(model, parts, look);
    }

    /// <summary>The same for a thing that is as wide as it is high.</summary>
    public void Submit(Model model, Vector3 place, Quaternion rotation, float scale, in Look look)
    {
        Matrix4x4 matrix = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        matrix.Translation = place;
        Submit(model, matrix, look);
    }

    /// <summary>A mesh with a surface for each of its parts; parts without one are not drawn.</summary>
    public void Submit(DynamicMesh mesh, in Matrix4x4 place, params ReadOnlySpan<Surface?> surfaces)
    {
        Vector3 centre = Vector3.Transform((mesh.Min + mesh.Max) / 2, place);
        if (mesh.IndexCount == 0 || mesh.IsDisposed || !_frustum.Sees(centre, Vector3.Distance(mesh.Min, mesh.Max) / 2))
            return;
        for (int i = 0; i < mesh.Parts.Count && i < surfaces.Length; i++)
        {
            if (surfaces[i] is { } surface && mesh.Parts[i].Count > 0)
            _meshes.Add(new MeshCall(mesh, i, surface, place));
        }
    }

    /// <summary>Everything in the loaded scenes that shows itself.</summary>
    public void SubmitVisuals() => WorldVisual.DrawAll(this);

    /// <summary>Draws into this part of the window (or of the present render texture), in pixels from its left bottom corner.</summary>
    public void Draw(int x, int y, int width, int height)
    {
        if (!Gl.IsReady || width <= 0 || height <= 0)
            return;
        _renderer ??= WorldRenderer.Take();
        GpuMilliseconds = _renderer.Draw(this, _frustum, _instances, _meshes, (x, y, width, height));
    }

    public void Dispose()
    {
        _renderer?.Release();
        _renderer = null;
    }
}

internal readonly record struct MeshCall(DynamicMesh Mesh, int Part, Surface Surface, Matrix4x4 Place);
