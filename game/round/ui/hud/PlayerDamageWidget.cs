using System.Numerics;
using Engine;

namespace Game.Client.Round;

/// <summary>What a hit has cost, thrown aside.</summary>
public sealed class PlayerDamageWidget : PlayerNumberWidget
{
    /// <summary>Ranges of directions in degrees, counter-clockwise from straight up.</summary>
    public (float Min, float Max)[] Angles { get; set; } = [];

    public void Damage(int damage) => Show(damage);

    protected override Vector2 PickDirection()
    {
        (float min, float max) = Chance.Show.Pick(Angles);
        (float sin, float cos) = MathF.SinCos(Chance.Show.Range(min, max) * Maths.DegToRad);
        return new Vector2(-sin, cos);
    }
}
