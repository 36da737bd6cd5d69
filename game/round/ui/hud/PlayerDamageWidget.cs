using System.Numerics;
using Engine;

namespace Game.Client.Round;

/// <summary>Shows the health that a hit has cost, as numbers that fly off to the side.</summary>
public sealed class PlayerDamageWidget : PlayerNumberWidget
{
    /// <summary>The directions in which numbers may fly, as ranges of degrees counted counter-clockwise from straight up.</summary>
    public (float Min, float Max)[] Angles { get; set; } = [];

    public void Damage(int damage) => Show(damage);

    protected override Vector2 PickDirection()
    {
        (float min, float max) = Chance.Show.Pick(Angles);
        (float sin, float cos) = MathF.SinCos(Chance.Show.Range(min, max) * Maths.DegToRad);
        return new Vector2(-sin, cos);
    }
}
