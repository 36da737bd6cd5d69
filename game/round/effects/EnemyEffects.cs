using Engine;
using Engine.Drawing;
using static Game.Client.Round.EffectParts;
using static Game.Client.Round.RideColors;

namespace Game.Client.Round;

/// <summary>What happens to enemies and bosses.</summary>
public static class EnemyEffects
{
    private static readonly Color Steel = Color.Hex("8592A0"), Skin = Color.Hex("57C4AE");

    /// <summary>An enemy on foot bursts; played 1.3 m above its feet together with <see cref="WalkerBits"/>.</summary>
    public static readonly ParticleEffect WalkerBurst = new(false,
        Star(7, Color.Hex("FFC83C"), 2, 0.16f), Glow(HitGlow, 2, 0.14f), Cloud(7, Color.Hex("E8D8F0"), 0.6f, 0.32f, 7, 0.7f));

    public static readonly ParticleEffect WalkerBits = new(false,
        Bits(Shapes.Cog, 3, Steel, 0.26f, 8), Bits(Shapes.Block, 4, Skin, 0.2f, 8), Bits(Shapes.Block, 3, Cloth, 0.2f, 8));

    /// <summary>Fire behind the flying body of a truck.</summary>
    public static readonly ParticleEffect TruckFire = new(false,
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 30, Duration = 0.65f, Life = (0.35f, 0.55f), Scatter = 0.6f, Size = (0.7f, 1),
            Growth = (0.7f, 1.3f), Color = Soot, ColorAtEnd = Smoke, Alpha = new Curve((0, 0), (0.3f, 0.6f), (1, 0)), Carry = 0.5f,
        },
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 60, Duration = 0.65f, Life = (0.2f, 0.35f), Scatter = 0.7f, Size = (0.9f, 1.5f),
            Growth = (1, 0.25f), Color = Yellow, ColorAtEnd = DyingFire, Alpha = 0.95f, Light = 1.3f, Carry = 0.7f,
        });

    /// <summary>Smoke of a boss with less than two thirds of its health, and fire of one with less than a third.</summary>
    public static readonly ParticleEffect BossSmoke = new(true,
        Plume(13, (0.7f, 0.9f), (0.8f, 1.1f), Color.Hex("B8ACB4"), Color.Hex("D8CCD0")))
    {
        Rises = true,
    };

    public static readonly ParticleEffect BossFire = new(true, Plume(22, (0.9f, 1.2f), (1.1f, 1.6f), Color.Hex("3C2E3C"), Smoke),
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 26, Duration = 1, IsLocal = true, Life = (0.25f, 0.45f),
            Scatter = 0.6f, Speed = (2.5f, 4), Spread = 14, Size = (0.6f, 0.9f), Growth = (1, 0.25f),
            Color = Yellow, ColorAtEnd = DyingFire, Alpha = 0.95f, Light = 1.3f,
        })
    {
        Rises = true,
    };

    /// <summary>Sparks for as long as a worn-out boss scrapes along.</summary>
    public static readonly ParticleEffect BossScrape = new(true, Sparks(0, 55) with { Rate = 60, Duration = 1 });

    /// <summary>A ring that spreads on the road when a boss explodes.</summary>
    public static readonly ParticleEffect BossRing = new(false, Ring(Cream, 11, 0.4f));

    /// <summary>The shield of a boss bursts; made for a radius of 4.4 m.</summary>
    public static readonly ParticleEffect ShieldBurst = new(false,
        Bits(Shapes.Block, 26, Ice, 0.34f, 15, 180) with { Start = (3.5f, 4.4f), Light = 0.9f, Gravity = 16 },
        Star(14, Color.Hex("D8FAFF"), 5, 0.26f) with { Start = 2.6f }, Glow(Ice, 7.5f, 0.25f));

    private static Emitter Plume(int rate, RandomRange life, RandomRange size, Color color, Color end) => new()
    {
        Kind = ParticleKind.Puff, Rate = rate, Duration = 1, IsLocal = true, Life = life, Scatter = 0.35f,
        Speed = (4, 5.5f), Spread = 9, Drag = 0.6f, Size = size, Growth = (0.45f, 1.3f), Spin = (-50, 50),
        Color = color, ColorAtEnd = end, Alpha = new Curve((0, 0.2f), (0.1f, 0.85f), (0.5f, 0.6f), (1, 0)),
    };
}
