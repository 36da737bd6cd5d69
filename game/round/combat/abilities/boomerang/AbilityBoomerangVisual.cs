using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>
/// Draws the spinning blades, with an arc behind each tip. When evolved, a wheel of light appears where a blade turns back.
/// </summary>
public sealed class AbilityBoomerangVisual : WorldVisual
{
    private const float WheelTime = 0.3f;

    private static readonly Color Violet = Color.Hex("C070FF"), Pale = Color.Hex("F0DCFF");

    private readonly Model _blade = ModelLibrary.Load("weapons/boomerang"), _evolved = ModelLibrary.Load("weapons/boomerang_evolved");

    public AbilityBoomerang Boomerang { get; set; } = null!;

    protected override void Draw(World3D world)
    {
        foreach (AbilityBoomerangItem blade in Boomerang.Blades)
        {
            if (blade.IsFlying)
                DrawBlade(world, blade);
            if (Boomerang.IsEvolved && blade.Turning.Age < WheelTime)
                DrawWheel(world, blade.Turning.Place, blade.Turning.Age / WheelTime);
        }
    }

    private void DrawBlade(World3D world, AbilityBoomerangItem blade)
    {
        // The blade is parallel to the road, also on a slope.
        Vector3 ahead = Maths.ProjectOnPlane(Maths.Forward, blade.Normal);
        Quaternion turn = Maths.LookRotation(ahead, blade.Normal) * Maths.AngleAxis(blade.Turn, Maths.Up);
        world.Submit(Boomerang.IsEvolved ? _evolved : _blade, blade.Position, turn, blade.Radius, Look.Plain);
        world.Soft.Shade(blade.Ground, ahead, blade.Normal, new Vector2(blade.Radius * 1.1f), 0.35f);
        Color color = Boomerang.IsEvolved ? Violet : RideColors.Amber;
        int tips = Boomerang.IsEvolved ? 3 : 2;
        for (int i = 0; i < tips; i++)
        {
            // The degrees at which the model has its tips: the evolved blade has three, the plain one two.
            float tip = Boomerang.IsEvolved ? 90 + 120 * i : i == 0 ? 112 : 248;
            world.Soft.Arc(blade.Position, turn.Rotate(Maths.Forward), blade.Normal, blade.Radius * 0.77f, blade.Radius, tip, tip - 95,
                color.WithAlpha(0.8f), color.WithAlpha(0));
        }
    }

    /// <summary>Draws an upright wheel of light that faces the player.</summary>
    private static void DrawWheel(World3D world, Vector3 place, float share)
    {
        const int crescents = 3;
        Vector3 middle = place with { Y = place.Y + 3 }, facing = -world.Camera.Forward;
        float outer = Maths.Lerp(3, 8, share), inner = Maths.Lerp(1.4f, 4.4f, share), alpha = 0.85f * (1 - share * share);
        for (int i = 0; i < crescents; i++)
        {
            float from = i * 360f / crescents + share * WheelTime * 700;
            world.Soft.Arc(middle, Maths.Up, facing,
                inner, outer, from, from + 110, Violet.WithAlpha(alpha * 0.3f), Pale.WithAlpha(alpha), 0.4f);
        }
    }
}
