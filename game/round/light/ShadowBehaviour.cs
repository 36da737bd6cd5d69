using System.Numerics;
using Core.Client.Context;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;

namespace Game.Client.Round;

/// <summary>The shadow below an object. It lies on the road, however high the object flies.</summary>
public sealed class ShadowBehaviour : WorldVisual
{
    private const float AppearTime = 0.75f;

    private bool _isShown = true;
    private float _scale = 1;
    private Tween? _appear;

    /// <summary>Half the length and half the width of the object, in metres.</summary>
    public Vector2 HalfSize { get; set; } = Vector2.One;

    public float Darkness { get; set; } = 0.45f;

    /// <summary>Whether the shadow grows when the object appears.</summary>
    public bool IsSmoothAppear { get; set; }

    /// <summary>The shadow is drawn only while this object is active.</summary>
    public SceneObject? TargetVisual { get; set; }

    public void SetLightModule(IClientContext context)
    {
    }

    protected override void Draw(World3D world)
    {
        if (!_isShown || _scale <= 0)
            return;
        (Vector3 position, Vector3 normal) = SectorRoadTool.GetRoadRaycastWithNormal(Transform.Position);
        if (normal == Vector3.Zero)
            return;
        // The higher it is, the fainter.
        float height = Math.Max(0, Transform.Position.Y - position.Y), fade = 1 / (1 + height * 0.25f);
        world.Soft.Shade(position, Transform.Forward, normal, HalfSize * _scale, Darkness * fade);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Appear();
    }

    protected override void OnLateUpdated()
    {
        if (TargetVisual == null || TargetVisual.IsActiveInHierarchy == _isShown)
            return;
        _appear?.Kill();
        _isShown = TargetVisual.IsActiveInHierarchy;
        if (_isShown)
            Appear();
    }

    private void Appear()
    {
        if (!IsSmoothAppear)
            return;
        _scale = 0;
        _appear = Tween.To(() => _scale, scale => _scale = scale, 1, AppearTime).Ease(Ease.InOutSine).Of(this);
    }
}
