using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Client.Round.Level;

namespace Game.Client.Round.Boss;

/// <summary>Draws a shot of a boss: a glowing ball with a tail, and a spot of light on the road below it.</summary>
public sealed class BossShotVisual : WorldVisual
{
    private const float Scale = 0.75f, HaloRadius = 1.9f;

    private static readonly Color Light = RideColors.Acid;

    private readonly Trail _trail = new(12) { Width = 0.9f, Life = 0.14f, Color = Light, Light = 1 };

    public Model Model { get; set; } = null!;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        _trail.Clear();
    }

    protected override void OnLateUpdated() => _trail.Move(Transform.Position, Time.Delta);

    protected override void Draw(World3D world)
    {
        Vector3 place = Transform.Position;
        world.Submit(Model, place, Transform.Rotation, Scale, Look.Plain);
        world.Soft.Halo(place, HaloRadius, Light, 0.7f);
        _trail.Submit(world);
        Vector3 road = SectorRoadTool.GetRoadRaycast(place);
        if (road != Vector3.Zero)
            world.Soft.Shade(road, Maths.Forward, Maths.Up, new Vector2(1.1f));
    }
}
