using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Culling;

/// <summary>
/// Switches off objects that the camera doesn't see. It checks a few in each frame: all of them within a sixth of a second while
/// the camera turns, within a third otherwise.
/// </summary>
public sealed class FrustumCulling : Component
{
    private const int HandleInFramesMin = 5;
    private const int HandleInFramesMax = 20;

    /// <summary>Degrees per frame from which on the camera counts as turning.</summary>
    private const float HandleMinAngle = 2;

    /// <summary>How far outside the picture a point still counts as visible, as a share of the picture.</summary>
    private const float Margin = 0.1f;

    private readonly List<FrustumCullingObject> _objects = [];
    private WorldCamera? _camera;
    private Quaternion _lastCameraRotation = Quaternion.Identity;
    private int _handleInFrames = HandleInFramesMin;
    private int _index;
    private bool _isHandling;

    /// <summary>Objects further away than this are switched off too; 0 for no limit.</summary>
    public float DistanceToCull { get; set; }

    /// <summary>Checks the distance first; distant objects need no further check.</summary>
    public bool PrioritizeDistanceCulling { get; set; }

    /// <summary>How many objects were checked in the last frame.</summary>
    public int Examined { get; private set; }

    public void SetCamera(WorldCamera camera)
    {
        _camera = camera;
        _lastCameraRotation = camera.Transform.Rotation;
    }

    public void StartHandle() => _isHandling = true;

    public void Add(FrustumCullingObject cullable)
    {
        // It may have been switched off when it was last used.
        cullable.EnableObject();
        if (!_objects.Contains(cullable))
            _objects.Add(cullable);
    }

    public void Remove(FrustumCullingObject cullable) => _objects.Remove(cullable);

    protected override void OnUpdated()
    {
        Examined = 0;
        if (!_isHandling || _camera == null || _objects.Count == 0)
            return;
        Quaternion rotation = _camera.Transform.Rotation;
        float turn = Maths.Angle(rotation, _lastCameraRotation);
        _lastCameraRotation = rotation;
        _handleInFrames = turn >= HandleMinAngle ? HandleInFramesMin : Math.Min(_handleInFrames + 1, HandleInFramesMax);

        ViewCamera view = _camera.View;
        for (int left = Math.Max(1, _objects.Count / _handleInFrames); left > 0; left--)
        {
            // The list may have become shorter since the last frame.
            if (_index >= _objects.Count)
                _index = 0;
            Examine(_objects[_index++], view);
            Examined++;
        }
    }

    private void Examine(FrustumCullingObject cullable, in ViewCamera view)
    {
        bool isNear = DistanceToCull <= 0 || Vector3.Distance(cullable.Center, view.Eye) <= DistanceToCull;
        if (!isNear && PrioritizeDistanceCulling || !IsSeen(cullable, view))
            cullable.DisableObject();
        else if (isNear)
            cullable.EnableObject();
    }

    private static bool IsSeen(FrustumCullingObject cullable, in ViewCamera view)
    {
        bool isAhead = false, isLeft = false, isRight = false;
        IReadOnlyList<Transform?> edges = cullable.GetEdges();
        for (int i = 0; i < edges.Count; i++)
        {
            if (edges[i] is not { } edge)
                continue;
            Vector3 point = view.WorldToViewport(edge.Position);
            isAhead |= point.Z >= 0;
            if (point.X < -Margin)
                isLeft = true;
            else if (point.X > 1 + Margin)
                isRight = true;
            else if (point.Z >= -Margin && point.Y >= -Margin && point.Y <= 1 + Margin)
                return true;
        }
        // An object with corners on both sides of the picture crosses it, even if no corner is inside.
        return isAhead && isLeft && isRight;
    }
}
