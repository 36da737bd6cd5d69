using Engine;
using Engine.Drawing;
using static Game.Client.Round.RideColors;

namespace Game.Client.Round;

/// <summary>The parts that most effects are made of.</summary>
public static class EffectParts
{
    /// <summary>Spikes of light, which shoot out around the middle like a star that faces the player.</summary>
    public static Emitter Star(int count, Color color, float length, float life, float spread = 90) => new()
    {
        Kind = ParticleKind.Model, Model = Shapes.Spike, Burst = count, IsRing = true, Spread = spread,
        Start = 0.25f, Speed = 2, Life = (life * 0.85f, life * 1.1f), Size = (length * 0.7f, length),
        Growth = new Curve((0, 0.3f), (0.3f, 1), (1, 0)), Color = color, Light = 1.3f,
    };

    public static Emitter Glow(Color color, float size, float life, float alpha = 0.8f) => new()
    {
        Kind = ParticleKind.Halo, Burst = 1, Life = life, Size = size,
        Growth = new Curve((0, 0.6f), (0.2f, 1), (1, 0.8f)), Color = color, Alpha = (alpha, 0), Light = 1.3f,
    };

    public static Emitter Cloud(int count, Color color, float size, float life, float speed, float alpha) => new()
    {
        Kind = ParticleKind.Puff, Burst = count, Spread = 180, Speed = (speed * 0.5f, speed),
        Drag = 4, Life = (life * 0.7f, life), Size = (size * 0.7f, size), Growth = (0.5f, 1.3f),
        Color = color, Alpha = new Curve((0, alpha), (0.5f, alpha * 0.7f), (1, 0)), Spin = (-60, 60),
    };

    /// <summary>Pieces of what has broken, which keep some of its speed and bounce on the road.</summary>
    public static Emitter Bits(Model model, int count, Color color, float size, float speed, float spread = 70) => new()
    {
        Kind = ParticleKind.Model, Model = model, Burst = count, Spread = spread, Speed = (speed * 0.6f, speed * 1.3f),
        Gravity = 24, Life = (0.45f, 0.75f), Size = (size * 0.7f, size * 1.3f), Growth = new Curve((0, 1), (0.8f, 1), (1, 0)),
        Spin = (-900, 900), Color = color, Bounces = true, Carry = (0.3f, 0.9f),
    };

    public static Emitter Sparks(int count, float spread) => new()
    {
        Kind = ParticleKind.Streak, Burst = count, Spread = spread, Speed = (6, 13), Gravity = 14, Drag = 2, Life = (0.15f, 0.4f),
        Size = 0.09f, Stretch = 0.05f, Color = Spark, Alpha = new Curve((0, 1), (0.6f, 1), (1, 0)), Light = 1.8f, Bounces = true,
    };

    /// <summary>A ring on the road that spreads to its radius and moves along.</summary>
    public static Emitter Ring(Color color, float radius, float life) => new()
    {
        Kind = ParticleKind.Mark, Shape = SoftShape.Ring, Burst = 1, Life = life, Size = radius,
        Growth = (0.05f, 1), Color = color, IsLocal = true, Alpha = new Curve((0, 0.9f), (0.7f, 0.8f), (1, 0)),
    };
}
