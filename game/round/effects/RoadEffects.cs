using Engine;
using Engine.Drawing;
using static Game.Client.Round.EffectParts;
using static Game.Client.Round.RideColors;

namespace Game.Client.Round;

/// <summary>What the road, its landscape and the things on it do.</summary>
public static class RoadEffects
{
    /// <summary>Snowflakes or sparks in the air. Should move along well ahead of the camera, which then drives through them.</summary>
    public static readonly ParticleEffect Snow = Air(150, Color.White, 0.12f, 1.6f), Fireflies = Air(60, Color.Hex("C8F06A"), 0.16f, -0.2f);

    /// <summary>The kart scatters barrels and the like at the edge of the road.</summary>
    public static readonly ParticleEffect Scatter = new(false, Sparks(9, 55));

    /// <summary>Wood splinters behind breaking planks and crates.</summary>
    public static readonly ParticleEffect Splinters = new(false,
        Cloud(9, Sawdust, 0.9f, 0.4f, 8, 0.8f), Star(9, Cream, 2.8f, 0.15f), Bits(Shapes.Block, 9, Color.Hex("C98A4A"), 0.22f, 11));

    /// <summary>Puddles of acid.</summary>
    public static readonly ParticleEffect GreenSplash = Splash(Acid, "D8FF70"), VioletSplash = Splash(Color.Hex("8B4BE8"), "C9A0FF");

    /// <summary>Confetti that each post of the finish shoots over the road; forward is the direction of the shot.</summary>
    public static readonly ParticleEffect Confetti = new(false,
        [.. new[] { Yellow, Color.Hex("F2413A"), Color.Hex("3FB6F5"), Cream, Color.Hex("7ED957") }
            .Select(color => Bits(Shapes.Block, 16, color, 0.28f, 36, 24) with
            {
                Gravity = 9, Drag = 2.6f, Life = (1.1f, 2), Light = 0.35f, Carry = 0,
            })]);

    /// <summary>The dust behind a wheel. Its length stays the same when it is moved along.</summary>
    public static ParticleEffect Dust(Color color) => new(true, new Emitter
    {
        Kind = ParticleKind.Puff, PerMetre = 6.7f, Duration = 1, Reach = 6, Life = 1.2f, Scatter = 0.16f,
        Speed = (0.3f, 2.4f), Spread = 90, Size = (0.8f, 1.2f), Growth = (0.26f, 1.05f),
        Spin = (-30, 30), Color = color, Alpha = new Curve((0, 0.74f), (0.5f, 0.4f), (1, 0)),
    });

    /// <summary>The earth that a grenade throws up.</summary>
    public static ParticleEffect Fountain(Color earth, Color dust) => new(false,
        new Emitter
        {
            Kind = ParticleKind.Model, Model = Shapes.Block, Burst = 26, Spread = 32, Start = (0, 0.8f),
            Speed = (9, 22), Gravity = 50, Life = (0.35f, 0.5f), Size = (0.2f, 0.5f),
            Growth = new Curve((0, 1), (0.8f, 1), (1, 0)), Spin = (-700, 700), Color = earth,
        },
        new Emitter
        {
            Kind = ParticleKind.Puff, Burst = 16, IsRing = true, Spread = 84, Start = 1,
            Speed = (8, 13), Drag = 4, Life = (0.3f, 0.45f), Size = (0.7f, 1.1f), Growth = (0.6f, 1.5f),
            Color = dust, Alpha = new Curve((0, 0.7f), (1, 0)), Spin = (-60, 60),
        })
    {
        Rises = true,
    };

    private static ParticleEffect Air(int rate, Color color, float size, float fall) => new(true, new Emitter
    {
        Kind = ParticleKind.Halo, Rate = rate, Duration = 1, Scatter = 22, Speed = (0.3f, 1),
        Spread = 180, Gravity = fall, Drag = 1, Life = (2, 3), Size = (size * 0.7f, size * 1.6f),
        Color = color, Alpha = new Curve((0, 0), (0.2f, 0.9f), (0.8f, 0.9f), (1, 0)), Light = 1.1f,
    });

    private static ParticleEffect Splash(Color dark, string pale) => new(false,
        new Emitter
        {
            Kind = ParticleKind.Model, Model = Shapes.Ball, Burst = 16, IsRing = true, Spread = 50,
            Start = 0.3f, Speed = (6, 10), Gravity = 24, Life = (0.4f, 0.6f), Size = (0.2f, 0.42f),
            Growth = new Curve((0, 1), (0.7f, 0.9f), (1, 0)), Color = dark, Light = 0.35f, Stretch = 1.5f,
        },
        new Emitter
        {
            Kind = ParticleKind.Model, Model = Shapes.Ball, Burst = 7, Spread = 180,
            Start = (0.2f, 0.6f), Speed = 1.5f, Life = (0.16f, 0.24f), Size = (0.6f, 1.1f),
            Growth = new Curve((0, 0.4f), (0.3f, 1), (1, 0)), Color = Color.Hex(pale), Light = 0.6f,
        })
    {
        Rises = true,
    };
}
