using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Level.Scenery;

/// <summary>The gate at the level's end. It fades when the kart has driven through, so that it doesn't hide the kart.</summary>
public sealed class FinishArch : WorldVisual
{
    private const float FadesFrom = 24, FadesTo = 13;

    public Model Model { get; set; } = null!;

    protected override void Draw(World3D world)
    {
        float distance = Vector3.Dot(Transform.Position - world.Camera.Eye, world.Camera.Forward with { Y = 0 });
        float shown = Maths.InverseLerp(FadesTo, FadesFrom, distance);
        if (shown > 0)
            world.Submit(Model, Transform.World, Look.Plain with { Tint = Color.White.WithAlpha(shown), Detail = Detail.Fine });
    }
}
