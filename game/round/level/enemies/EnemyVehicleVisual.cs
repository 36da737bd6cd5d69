using System.Numerics;
using Engine;
using Game.Client.Round.Effects;

namespace Game.Client.Round.Enemy;

/// <summary>A truck blows up.</summary>
public sealed class EnemyVehicleVisual : EnemyVisual
{
    public SceneObject Geometry { get; set; } = null!;

    protected override void OnDied(Vector3 along, Vector3 aside)
    {
        Effects.Play(RoadEffects.Boom, Transform.Position + along * 4 + Maths.Up, 1.15f);
        Geometry.IsActive = false;
    }

    protected override bool Show(float delta) => false;
}
