using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>
/// Builds what one drives on from the sector's path: the road with its collider, a strip of ground on each side, the anchors that
/// join sectors, and the sector's bounds. Built anew for each use of the sector.
/// </summary>
public sealed class SectorMeshRoad : Component
{
    private static readonly RoadMeshBuilder Builder = new();

    private MeshVisual? _road;
    private MeshVisual? _groundLeft;
    private MeshVisual? _groundRight;
    private SceneObject? _anchorEnter;
    private SceneObject? _anchorExit;
    private SectorBounds? _bounds;
    private Surface? _styledMaterial;

    public VertexPath Path { get; set; } = null!;

    /// <summary>Metres from the road's middle to its edge.</summary>
    public float RoadWidth { get; set; } = 7.5f;

    /// <summary>The road's mesh is this many times wider than the road; the ground covers the rest.</summary>
    public float RoadExtension { get; set; } = 2;

    public float RoadThickness { get; set; } = 0.5f;

    /// <summary>Metres from the middle of a strip of ground to its edge.</summary>
    public float GroundWidth { get; set; } = 20;

    /// <summary>Metres by which the ground lies higher than the road.</summary>
    public float GroundOffset { get; set; } = 0.3f;

    public float GroundThickness { get; set; } = 2;

    /// <summary>Metres that the sector's bounds reach to each side.</summary>
    public float BoundsSize { get; set; } = 300;

    /// <summary>How often the road's texture repeats along the whole path.</summary>
    public float RoadTextureTiling { get; set; } = 30;

    public Vector2 GroundTextureTiling { get; set; } = new(1, 4);

    public Surface? RoadMaterial { get; set; }

    public Surface? RoadSideMaterial { get; set; }

    public Surface? GroundMaterial { get; set; }

    public Surface? GroundSideMaterial { get; set; }

    public float TotalRoadWidth => RoadWidth * 2;

    public Transform AnchorEnter => _anchorEnter!.Transform;

    public Transform AnchorExit => _anchorExit!.Transform;

    public Transform AnchorRoot => Transform;

    public SectorBounds Bounds => _bounds!;

    /// <summary>The rotation about the upright axis alone.</summary>
    public static Quaternion DisableTiltingSide(Quaternion rotation) => Maths.Euler(0, rotation.ToEuler().Y, 0);

    /// <param name="value">Metres from one edge of the road to the other.</param>
    /// <param name="style">Which of the registry's road textures it gets.</param>
    public void UpdateRoadWidth(float value, int style)
    {
        RoadWidth = value / 2;
        _styledMaterial = RoundTemplatesRegistry.Instance?.GetRoadTexture(style) is { } picture ? new Surface(picture) : null;
        PathUpdated();
    }

    /// <summary>Gives the road the width and the texture back that it was built with.</summary>
    public void ResetRoadWidth()
    {
        _styledMaterial = null;
        PathUpdated();
    }

    public void PathUpdated()
    {
        Matrix4x4.Invert(Transform.World, out Matrix4x4 toSector);

        _road ??= AddHolder("road_mesh_holder");
        float half = RoadWidth * RoadExtension;
        Builder.Build(Path, toSector, -half, half, 0, RoadThickness);
        Builder.Fill(_road.Mesh);
        // Only the top can be driven on. It is a single collider, so that there is no seam that a wheel could catch on.
        (_road.Get<MeshCollider>() ?? _road.Add<MeshCollider>()).SetMesh(Builder.Places, Builder.TopIndices);
        if ((_styledMaterial ?? RoadMaterial) is { } road && RoadSideMaterial != null)
        {
            // The texture fits the road's width once; the part of the mesh that lies below the ground repeats it.
            road.Tiling = new Vector2(RoadExtension, RoadTextureTiling);
            road.Offset = new Vector2(1 / RoadExtension, 1);
            _road.Surfaces = [road, RoadSideMaterial];
        }

        UpdateGround(ref _groundLeft, -RoadWidth - GroundWidth * 2, -RoadWidth, toSector);
        UpdateGround(ref _groundRight, RoadWidth, RoadWidth + GroundWidth * 2, toSector);
        UpdateMarkup();
    }

    private void UpdateGround(ref MeshVisual? ground, float near, float far, in Matrix4x4 toSector)
    {
        ground ??= AddHolder("ground_mesh_holder");
        Builder.Build(Path, toSector, near, far, GroundOffset, GroundThickness);
        Builder.Fill(ground.Mesh);
        if (GroundMaterial == null || GroundSideMaterial == null)
            return;
        GroundMaterial.Tiling = GroundTextureTiling;
        ground.Surfaces = [GroundMaterial, GroundSideMaterial];
    }

    private MeshVisual AddHolder(string name) => new SceneObject(name, Object) { Layer = LayersConfig.Road.Id }.Add<MeshVisual>();

    private void UpdateMarkup()
    {
        _anchorEnter ??= new SceneObject("anchor_enter", Object);
        _anchorExit ??= new SceneObject("anchor_exit", Object);
        AnchorEnter.SetPose(Path.PointAt(0), DisableTiltingSide(Path.GetRoadRotation(0)));
        AnchorExit.SetPose(Path.PointAt(1), DisableTiltingSide(Path.GetRoadRotation(1)));
        _bounds ??= new SceneObject("bounds", Object).Add<SectorBounds>();
        _bounds.Markup(AnchorEnter, AnchorExit, BoundsSize);
    }
}
