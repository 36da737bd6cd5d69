using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level;

/// <summary>
/// Makes the road that one drives on and sees out of the sector's path: the road itself with its collider, a strip of ground on
/// each side, the anchors by which sectors are joined, and the sector's bounds. Made anew for each use of the sector.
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

    /// <summary>Half of the road, in metres.</summary>
    public float RoadWidth { get; set; } = 7.5f;

    /// <summary>The road's mesh is so many times wider; the ground covers what is too much.</summary>
    public float RoadExtension { get; set; } = 2;

    public float RoadThickness { get; set; } = 0.5f;

    /// <summary>Half of a strip of ground.</summary>
    public float GroundWidth { get; set; } = 20;

    /// <summary>The ground lies so much higher than the road.</summary>
    public float GroundOffset { get; set; } = 0.3f;

    public float GroundThickness { get; set; } = 2;

    /// <summary>The sector's bounds reach so far to each side.</summary>
    public float BoundsSize { get; set; } = 300;

    /// <summary>Repeats of the road's picture along the whole path.</summary>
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

    /// <summary>Keeps only the yaw.</summary>
    public static Quaternion DisableTiltingSide(Quaternion rotation) => Maths.Euler(0, rotation.ToEuler().Y, 0);

    /// <param name="value">The road's full width.</param>
    /// <param name="style">Its picture, by its place in the registry.</param>
    public void UpdateRoadWidth(float value, int style)
    {
        RoadWidth = value / 2;
        _styledMaterial = RoundTemplatesRegistry.Instance?.GetRoadTexture(style) is { } picture ? new Surface(picture) : null;
        PathUpdated();
    }

    /// <summary>Its own width and picture.</summary>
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
        // One drives on the top alone; it is one collider, so no edge inside it can trip anything.
        (_road.Get<MeshCollider>() ?? _road.Add<MeshCollider>()).SetMesh(Builder.Places, Builder.TopIndices);
        if ((_styledMaterial ?? RoadMaterial) is { } road && RoadSideMaterial != null)
        {
            // The picture covers the road once; what sticks out under the ground repeats it.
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
