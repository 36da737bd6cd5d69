using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Effects;

/// <summary>
/// Particle effects on the road. Those marked "facing" are started without a rotation, all others with forward pointing up.
/// </summary>
public static class RoadEffects
{
    private static readonly Color Cream = Color.Hex("FFF3D6"), Yellow = Color.Hex("FFC81E"), Steel = Color.Hex("8592A0"), Skin = Color.Hex("57C4AE"), Cloth = Color.Hex("7B4BB0"), Ice = Color.Hex("7BE8FF");

    /// <summary>An enemy on foot bursts; played 1.3 m above its feet together with <see cref="WalkerBits"/>. Facing.</summary>
    public static readonly ParticleEffect WalkerPop = new(false,
        Crown(7, Color.Hex("FFC83C"), 2, 0.16f), Glow(Color.Hex("FFE29A"), 2, 0.14f), Cloud(7, Color.Hex("E8D8F0"), 0.6f, 0.32f, 7, 0.7f));

    public static readonly ParticleEffect WalkerBits = new(false, Bits(Shapes.Cog, 3, Steel, 0.26f, 8), Bits(Shapes.Block, 4, Skin, 0.2f, 8), Bits(Shapes.Block, 3, Cloth, 0.2f, 8));

    /// <summary>The kart's bumper hits something; moves along with the bumper. Facing.</summary>
    public static readonly ParticleEffect Bang = new(false, Crown(6, Cream, 1.5f, 0.12f), Glow(Color.Hex("FFE29A"), 1.6f, 0.1f) with { IsLocal = true });

    /// <summary>The explosion of a bomber, mine, vehicle or boss: 5 m wide, over in 0.5 s. Facing.</summary>
    public static readonly ParticleEffect Boom = new(false,
        Fire(6, "5A3A44", (0.6f, 0.9f), (1.4f, 2), 0.5f, 0, 1.5f), Fire(10, "FF8A1E", (0.6f, 0.95f), (0.7f, 1.3f), 0.42f, 0.95f, 0),
        Fire(8, "FFC81E", (0.45f, 0.7f), (0.4f, 0.9f), 0.36f, 1.1f, -1.3f), Fire(6, "FFF3B8", (0.4f, 0.6f), (0.2f, 0.5f), 0.3f, 1.35f, -2.2f),
        Crown(13, Yellow, 3.4f, 0.32f, 82) with { Start = (0.9f, 1.3f) }, Glow(Color.Hex("FFA040"), 4, 0.4f, 0.6f),
        Bits(Shapes.Cog, 5, Color.Hex("6C7686"), 0.3f, 11), Bits(Shapes.Block, 6, Cloth, 0.24f, 11));

    /// <summary>Wood splinters behind breaking planks and crates. Facing.</summary>
    public static readonly ParticleEffect Splinters = new(false,
        Cloud(9, Color.Hex("EFD9B0"), 0.9f, 0.4f, 8, 0.8f), Crown(9, Cream, 2.8f, 0.15f), Bits(Shapes.Block, 9, Color.Hex("C98A4A"), 0.22f, 11));

    /// <summary>The kart hits something solid. Facing.</summary>
    public static readonly ParticleEffect Crash = new(false,
        Cloud(9, Color.Hex("EFD9B0"), 0.9f, 0.4f, 8, 0.8f), Crown(9, Yellow, 3.4f, 0.2f), Effects.Sparks.Emitters[0] with { Burst = 24, Spread = 80 });

    public static readonly ParticleEffect GreenSplash = Splash("B4F032", "D8FF70"), VioletSplash = Splash("8B4BE8", "C9A0FF");

    /// <summary>Rings that run into the kart while a magnet pulls pickups in.</summary>
    public static readonly ParticleEffect Magnet = new(false,
        PullingRing("35E0F0", 0), PullingRing("B060FF", 0.1f), PullingRing("35E0F0", 0.2f));

    /// <summary>Rings that spread from the kart as far as a bomb kills.</summary>
    public static readonly ParticleEffect Bomb = new(false, Ring(Color.Hex("FFD070"), 34, 0.5f), Ring(Color.Hex("FF7A30"), 26, 0.5f));

    /// <summary>
    /// Smoke of a boss with less than two thirds, and with less than one third of its health. Forward leans 25° back from up.
    /// </summary>
    public static readonly ParticleEffect BossSmoke = new(true, Plume(13, (0.7f, 0.9f), (0.8f, 1.1f), "B8ACB4", "D8CCD0"));

    public static readonly ParticleEffect BossFire = new(true, Plume(22, (0.9f, 1.2f), (1.1f, 1.6f), "3C2E3C", "7A6872"),
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 26, Duration = 1, IsLocal = true, Life = (0.25f, 0.45f), Scatter = 0.6f, Speed = (2.5f, 4), Spread = 14,
            Size = (0.6f, 0.9f), Growth = (1, 0.25f), Color = Yellow, ColorAtEnd = Color.Hex("FF6A1E"), Alpha = 0.95f, Light = 1.3f,
        });

    /// <summary>Fire behind the flying body of a truck.</summary>
    public static readonly ParticleEffect Burning = new(false,
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 30, Duration = 0.65f, Life = (0.35f, 0.55f), Scatter = 0.6f, Size = (0.7f, 1), Growth = (0.7f, 1.3f),
            Color = Color.Hex("5A3A44"), ColorAtEnd = Color.Hex("7A6872"), Alpha = new Curve((0, 0), (0.3f, 0.6f), (1, 0)), Carry = 0.5f,
        },
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 60, Duration = 0.65f, Life = (0.2f, 0.35f), Scatter = 0.7f, Size = (0.9f, 1.5f), Growth = (1, 0.25f),
            Color = Yellow, ColorAtEnd = Color.Hex("FF6A1E"), Alpha = 0.95f, Light = 1.3f, Carry = 0.7f,
        });

    /// <summary>A ring that spreads on the road when a boss explodes.</summary>
    public static readonly ParticleEffect BossRing = new(false, Ring(Cream, 11, 0.4f));

    /// <summary>The shield of a boss bursts; made for a radius of 4.4 m. Facing.</summary>
    public static readonly ParticleEffect ShieldBreak = new(false,
        Bits(Shapes.Block, 26, Ice, 0.34f, 15, 180) with { Start = (3.5f, 4.4f), Light = 0.9f, Gravity = 16 },
        Crown(14, Color.Hex("D8FAFF"), 5, 0.26f) with { Start = 2.6f }, Glow(Ice, 7.5f, 0.25f));

    /// <summary>Confetti that each post of the finish shoots over the road.</summary>
    public static readonly ParticleEffect Confetti = new(false,
        [.. new[] { "FFC81E", "F2413A", "3FB6F5", "FFF3D6", "7ED957" }.Select(color => Bits(Shapes.Block, 16, Color.Hex(color), 0.28f, 36, 24) with
        {
            Gravity = 9, Drag = 2.6f, Life = (1.1f, 2), Light = 0.35f, Carry = 0,
        })]);

    /// <summary>A pickup has reached the kart, in the pickup's colour; moves along 2.9 m above the kart. Facing.</summary>
    public static ParticleEffect Taken(Color color) => new(false,
        new Emitter
        {
            Kind = ParticleKind.Halo, Burst = 10, IsRing = true, Spread = 80, Start = 0.6f, Speed = (4, 7), Drag = 5, Life = (0.2f, 0.35f),
            Size = (0.25f, 0.45f), Color = color, Alpha = (1, 0), Light = 1.6f, IsLocal = true,
        },
        Glow(color, 2.6f, 0.18f) with { IsLocal = true });

    private static Emitter PullingRing(string color, float delay) => Ring(Color.Hex(color), 13, 0.32f) with { Delay = delay, Growth = (1, 0.17f) };

    private static Emitter Ring(Color color, float radius, float life) => new()
    {
        Kind = ParticleKind.Mark, Shape = SoftShape.Ring, Burst = 1, Life = life, Size = radius, Growth = (0.05f, 1), Color = color, IsLocal = true,
        Alpha = new Curve((0, 0.9f), (0.7f, 0.8f), (1, 0)),
    };

    private static ParticleEffect Splash(string dark, string pale) => new(false,
        new Emitter
        {
            Kind = ParticleKind.Model, Model = Shapes.Ball, Burst = 16, IsRing = true, Spread = 50, Start = 0.3f, Speed = (6, 10), Gravity = 24, Life = (0.4f, 0.6f),
            Size = (0.2f, 0.42f), Growth = new Curve((0, 1), (0.7f, 0.9f), (1, 0)), Color = Color.Hex(dark), Light = 0.35f, Stretch = 1.5f,
        },
        new Emitter
        {
            Kind = ParticleKind.Model, Model = Shapes.Ball, Burst = 7, Spread = 180, Start = (0.2f, 0.6f), Speed = 1.5f, Life = (0.16f, 0.24f),
            Size = (0.6f, 1.1f), Growth = new Curve((0, 0.4f), (0.3f, 1), (1, 0)), Color = Color.Hex(pale), Light = 0.6f,
        });

    private static Emitter Plume(int rate, RandomRange life, RandomRange size, string color, string end) => new()
    {
        Kind = ParticleKind.Puff, Rate = rate, Duration = 1, IsLocal = true, Life = life, Scatter = 0.35f, Speed = (4, 5.5f), Spread = 9, Drag = 0.6f, Size = size,
        Growth = (0.45f, 1.3f), Spin = (-50, 50), Color = Color.Hex(color), ColorAtEnd = Color.Hex(end), Alpha = new Curve((0, 0.2f), (0.1f, 0.85f), (0.5f, 0.6f), (1, 0)),
    };

    internal static Emitter Bits(Model model, int count, Color color, float size, float speed, float spread = 70) => new()
    {
        Kind = ParticleKind.Model, Model = model, Burst = count, Spread = spread, Speed = (speed * 0.6f, speed * 1.3f), Gravity = 24, Life = (0.45f, 0.75f),
        Size = (size * 0.7f, size * 1.3f), Growth = new Curve((0, 1), (0.8f, 1), (1, 0)), Spin = (-900, 900), Color = color, Bounces = true, Carry = (0.3f, 0.9f),
    };

    internal static Emitter Crown(int count, Color color, float length, float life, float spread = 90) => new()
    {
        Kind = ParticleKind.Model, Model = Shapes.Spike, Burst = count, IsRing = true, Spread = spread, Start = 0.25f, Speed = 2, Life = (life * 0.85f, life * 1.1f),
        Size = (length * 0.7f, length), Growth = new Curve((0, 0.3f), (0.3f, 1), (1, 0)), Color = color, Light = 1.3f,
    };

    internal static Emitter Glow(Color color, float size, float life, float alpha = 0.8f) => new()
    {
        Kind = ParticleKind.Halo, Burst = 1, Life = life, Size = size, Growth = new Curve((0, 0.6f), (0.2f, 1), (1, 0.8f)), Color = color, Alpha = (alpha, 0), Light = 1.3f,
    };

    internal static Emitter Cloud(int count, Color color, float size, float life, float speed, float alpha) => new()
    {
        Kind = ParticleKind.Puff, Burst = count, Spread = 180, Speed = (speed * 0.5f, speed), Drag = 4, Life = (life * 0.7f, life), Size = (size * 0.7f, size),
        Growth = (0.5f, 1.3f), Color = color, Alpha = new Curve((0, alpha), (0.5f, alpha * 0.7f), (1, 0)), Spin = (-60, 60),
    };

    internal static Emitter Fire(int count, string color, RandomRange size, RandomRange start, float life, float light, float behind) =>
        Effects.Fire(count, Color.Hex(color), size, start, life, light, behind);
}
