using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Culling;

/// <summary>
/// Switches off what the camera does not see, a few things each frame: all within a sixth of a second while it turns, within a
/// third while it is steady.
/// </summary>
public sealed class FrustumCulling : Component
{
    private const int HandleInFramesMin = 5;
    private const int HandleInFramesMax = 20;

    /// <summary>Degrees a frame.</summary>
    private const float HandleMinAngle = 2;

    /// <summary>How far outside the picture an edge still counts as seen, as a share of it.</summary>
    private const float Margin = 0.1f;

    private readonly List<FrustumCullingObject> _objects = [];
    private WorldCamera? _camera;
    private Quaternion _lastCameraRotation = Quaternion.Identity;
    private int _handleInFrames = HandleInFramesMin;
    private int _index;
    private bool _isHandling;

    /// <summary>Also switches off what is too far away; 0 does not.</summary>
    public float DistanceToCull { get; set; }

    /// <summary>What is far need not be looked at.</summary>
    public bool PrioritizeDistanceCulling { get; set; }

    /// <summary>How many were examined in the last frame.</summary>
    public int Examined { get; private set; }

    public void SetCamera(WorldCamera camera)
    {
        _camera = camera;
        _lastCameraRotation = camera.Transform.Rotation;
    }

    public void StartHandle() => _isHandling = true;

    public void Add(FrustumCullingObject cullable)
    {
        // Switched off in its last use, perhaps.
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
            // Objects may have gone since the last frame.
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
        // What reaches from one side of the picture to the other is in it.
        return isAhead && isLeft && isRight;
    }
}
