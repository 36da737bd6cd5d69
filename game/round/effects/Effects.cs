using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Effects;

/// <summary>The particle effects of a ride. To play one, give it to a <see cref="Particles"/> object.</summary>
public static class Effects
{
    private static readonly Color Flame = Color.Hex("FF8A1E"), Yellow = Color.Hex("FFC81E"), Pale = Color.Hex("FFF3B8"), Soot = Color.Hex("5A3A44");

    /// <summary>The dust behind a wheel, for each landscape. Its length stays the same when it is moved along.</summary>
    public static readonly ParticleEffect Dust = DustOf(Color.Hex("F0E5CE")), SnowDust = DustOf(Color.Hex("D6E6FF")), NightDust = DustOf(Color.Hex("F4D4DC"));

    /// <summary>Snowflakes or sparks in the air. Should move along well ahead of the camera, which then drives through them.</summary>
    public static readonly ParticleEffect Snow = AirOf(150, Color.Hex("FFFFFF"), 0.12f, 1.6f), Fireflies = AirOf(60, Color.Hex("C8F06A"), 0.16f, -0.2f);

    /// <summary>
    /// An explosion: balls of fire with spikes and scrap, 6 m wide at scale 1, over in less than a second. Its forward must point
    /// away from the player, who then sees the pale middle in front of the soot.
    /// </summary>
    public static readonly ParticleEffect Blast = new(false,
        Fire(7, Soot, (0.7f, 1.1f), (1.7f, 2.5f), 0.95f, 0, 1.6f),
        Fire(12, Flame, (0.7f, 1.05f), (0.8f, 1.5f), 0.62f, 0.95f, 0),
        Fire(9, Yellow, (0.5f, 0.75f), (0.5f, 1), 0.52f, 1.1f, -1.4f),
        Fire(6, Pale, (0.45f, 0.65f), (0.2f, 0.6f), 0.42f, 1.35f, -2.5f),
        new Emitter
        {
            Kind = ParticleKind.Model, Model = Shapes.Spike, Burst = 13, IsRing = true, Spread = 82, Start = (0.9f, 1.3f), Speed = 3, Drag = 4,
            Life = (0.3f, 0.45f), Size = (2, 3.4f), Growth = new Curve((0, 0.2f), (0.15f, 1), (0.6f, 0.9f), (1, 0)), Color = Yellow, Light = 1.2f,
        },
        new Emitter
        {
            Kind = ParticleKind.Halo, Burst = 1, Life = 0.5f, Size = 4, Growth = new Curve((0, 0.5f), (0.2f, 1), (1, 0.8f)),
            Color = Color.Hex("FFA040"), Alpha = new Curve((0, 0.6f), (1, 0)), Light = 0.8f,
        },
        Scrap(Shapes.Cog, 5, Color.Hex("6C7686"), 0.2f),
        Scrap(Shapes.Block, 6, Color.Hex("7B4BB0"), 0.15f),
        Smoke(6, 0.9f));

    /// <summary>The explosion of the kart itself: fire and soot move on with the wreck.</summary>
    public static readonly ParticleEffect KartBlast = new(false, [.. Blast.Emitters.Select(emitter => emitter with { IsLocal = !emitter.Bounces })]);

    /// <summary>Sparks of metal hitting metal; they fly forward.</summary>
    public static readonly ParticleEffect Sparks = new(false, new Emitter
    {
        Kind = ParticleKind.Streak, Burst = 9, Spread = 55, Speed = (6, 13), Gravity = 14, Drag = 2, Life = (0.15f, 0.4f), Size = 0.09f,
        Stretch = 0.05f, Color = Color.Hex("FFD36A"), Alpha = new Curve((0, 1), (0.6f, 1), (1, 0)), Light = 1.8f, Bounces = true,
    });

    /// <summary>The same sparks, for as long as something scrapes along.</summary>
    public static readonly ParticleEffect Grinding = new(true, Sparks.Emitters[0] with { Burst = 0, Rate = 60, Duration = 1 });

    /// <summary>The landing of something heavy: a ring of dust spreads, sparks fly.</summary>
    public static readonly ParticleEffect Landing = new(false,
        new Emitter
        {
            Kind = ParticleKind.Puff, Burst = 18, IsRing = true, Spread = 82, Start = (1.2f, 1.8f), Speed = (5, 8), Drag = 5, Gravity = -0.6f,
            Life = (0.45f, 0.7f), Size = (0.5f, 0.9f), Growth = (0.6f, 1.7f), Color = Color.Hex("F0E5CE"), Alpha = new Curve((0, 0.75f), (0.4f, 0.45f), (1, 0)), Spin = (-60, 60),
        },
        Sparks.Emitters[0] with { Burst = 22, Spread = 78, Start = (1.2f, 1.6f), Life = (0.3f, 0.6f), Size = 0.13f });

    /// <summary>The fire and smoke of a burning wreck.</summary>
    public static readonly ParticleEffect Burning = new(true,
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 14, Duration = 1, Spread = 25, Speed = (1.5f, 2.6f), Gravity = -1.5f, Life = (1.1f, 1.7f), Size = (0.4f, 0.6f),
            Growth = (0.6f, 2.4f), Color = Color.Hex("5C4A58"), ColorAtEnd = Color.Hex("8E7F88"), Alpha = new Curve((0, 0), (0.12f, 0.75f), (1, 0)), Spin = (-40, 40),
        },
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 12, Duration = 1, Scatter = 0.35f, Speed = (1, 2), Life = (0.3f, 0.5f), Size = (0.3f, 0.5f), Growth = (1, 0.2f),
            Color = Yellow, ColorAtEnd = Flame, Alpha = 0.9f, Light = 1.3f,
        });

    /// <summary>The kart has a new ability: a ring spreads on the road, sparks rise. Its forward must point up.</summary>
    public static readonly ParticleEffect LevelUp = Learnt("FFD23C", "FFF0A0"), Evolved = Learnt("B060FF", "FFD95A");

    /// <summary>Sparks where a pickup was collected.</summary>
    public static readonly ParticleEffect Pickup = new(false, new Emitter
    {
        Kind = ParticleKind.Halo, Burst = 7, Spread = 180, Speed = (2, 4), Drag = 4, Life = (0.25f, 0.45f), Size = (0.15f, 0.3f),
        Alpha = (1, 0), Light = 1.4f, IsLocal = true,
    });

    private static ParticleEffect Learnt(string ring, string sparks) => new(false,
        new Emitter
        {
            Kind = ParticleKind.Halo, Burst = 24, IsRing = true, Spread = 90, Start = 1.6f, Speed = 5, Drag = 3, Life = 0.6f, Size = 0.55f,
            Color = Color.Hex(ring), Alpha = new Curve((0, 1), (0.5f, 0.8f), (1, 0)), Light = 1.4f, IsLocal = true,
        },
        new Emitter
        {
            Kind = ParticleKind.Streak, Burst = 6, Rate = 40, Duration = 0.5f, Scatter = 1.8f, Speed = (5, 9), Spread = 6, Life = (0.4f, 0.7f), Size = 0.14f,
            Stretch = 0.12f, Color = Color.Hex(sparks), Alpha = new Curve((0, 1), (1, 0)), Light = 1.5f, IsLocal = true,
        });

    private static ParticleEffect DustOf(Color color) => new(true, new Emitter
    {
        Kind = ParticleKind.Puff, PerMetre = 6.7f, Duration = 1, Reach = 6, Life = 1.2f, Scatter = 0.16f, Speed = (0.3f, 2.4f), Spread = 90, Size = (0.8f, 1.2f),
        Growth = (0.26f, 1.05f), Spin = (-30, 30), Color = color, Alpha = new Curve((0, 0.74f), (0.5f, 0.4f), (1, 0)),
    });

    private static ParticleEffect AirOf(int rate, Color color, float size, float fall) => new(true, new Emitter
    {
        Kind = ParticleKind.Halo, Rate = rate, Duration = 1, Scatter = 22, Speed = (0.3f, 1), Spread = 180, Gravity = fall, Drag = 1, Life = (2, 3),
        Size = (size * 0.7f, size * 1.6f), Color = color, Alpha = new Curve((0, 0), (0.2f, 0.9f), (0.8f, 0.9f), (1, 0)), Light = 1.1f,
    });

    internal static Emitter Fire(int count, Color color, RandomRange size, RandomRange start, float life, float light, float behind) => new()
    {
        Kind = ParticleKind.Model, Model = Shapes.Ball, Burst = count, Spread = 180, Start = start, Offset = new Vector3(0, -0.45f, 1) * behind, Speed = (0.8f, 1.6f), Drag = 3, Life = (life * 0.8f, life),
        Size = size, Growth = new Curve((0, 0.3f), (0.15f, 1), (0.55f, 0.95f), (1, 0)), Color = color, Light = light,
    };

    private static Emitter Scrap(Model model, int count, Color color, float size) => new()
    {
        Kind = ParticleKind.Model, Model = model, Burst = count, Spread = 75, Speed = (5, 11), Gravity = 20, Life = (0.7f, 1.2f), Size = (size * 0.7f, size * 1.3f),
        Growth = new Curve((0, 1), (0.85f, 1), (1, 0)), Spin = (-900, 900), Color = color, Bounces = true,
    };

    private static Emitter Smoke(int count, float size) => new()
    {
        Kind = ParticleKind.Puff, Delay = 0.2f, Burst = count, Spread = 180, Start = (0.3f, 1.2f), Speed = (0.5f, 1.2f), Gravity = -2, Life = (0.8f, 1.3f),
        Size = (size, size * 1.4f), Growth = (0.8f, 1.6f), Color = Color.Hex("6E5A62"), Alpha = new Curve((0, 0), (0.2f, 0.5f), (1, 0)), Spin = (-40, 40),
    };
}
