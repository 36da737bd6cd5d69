/*
 * Keeps a mark on the road under the current target. Setting Target restarts the closing
 * animation; each late update then asks the target whether to show the mark and looks up the road
 * below it, and Draw paints the result.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;

namespace Game.Client.Round.Weapon;

/// <summary>Cross hairs painted on the road below a target. They start large and shrink onto a new target.</summary>
public sealed class TargetMarker : WorldVisual
{
    private const float HalfSize = 1.5f;
    private const float FirstScale = 2.1f;
    private const float ClosingTime = 0.16f;

    private static readonly Color Paint = RideColors.Chalk, Edge = Color.Hex("3A1420").WithAlpha(0.55f);

    private Vector3 _normal = Maths.Up;
    private float _age;
    private bool _isShown;

    public ITarget? Target
    {
        get;
        set
        {
            // Lets callers set the same target repeatedly without restarting the animation.
            if (field == value)
                return;
            field = value;
            _age = 0;
        }
    }

    protected override void OnLateUpdated()
    {
        _isShown = Target != null && Target.ShowTargetMarker();
        if (!_isShown)
        {
            Transform.Position = Vector3.Zero;
            return;
        }
        // Advances just while the target allows the mark, so the closing waits until then.
        _age += Time.Delta;
        (Vector3 place, _normal) = SectorRoadTool.GetRoadRaycastWithNormal(Target!.Position);
        Transform.Position = place;
        // A zero position counts as no road found, and nothing is drawn.
        _isShown = place != Vector3.Zero;
    }

    protected override void Draw(World3D world)
    {
        if (!_isShown)
            return;
        // Shrinks from 3.15 to 1.5 within 0.16 s; after 0.08 s it is 2.325.
        float size = HalfSize * Maths.Lerp(FirstScale, 1, _age / ClosingTime);
        // A dark rim makes them visible on snow.
        world.Soft.Decal(Transform.Position, world.Camera.Forward, _normal, new Vector2(size * 1.16f), Edge, SoftShape.Target);
        world.Soft.Decal(Transform.Position, world.Camera.Forward, _normal, new Vector2(size), Paint, SoftShape.Target);
    }
}
