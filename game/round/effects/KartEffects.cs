using Engine;
using Engine.Drawing;
using static Game.Client.Round.EffectParts;
using static Game.Client.Round.RideColors;

namespace Game.Client.Round;

/// <summary>What happens to the kart.</summary>
public static class KartEffects
{
    /// <summary>Something hits the kart, or a boss's gun fires. Moves along.</summary>
    public static readonly ParticleEffect Hit =
        new(false, Star(6, Cream, 1.5f, 0.12f), Glow(HitGlow, 1.6f, 0.1f) with { IsLocal = true });

    /// <summary>The kart hits something solid.</summary>
    public static readonly ParticleEffect Crash = new(false,
        Cloud(9, Sawdust, 0.9f, 0.4f, 8, 0.8f), Star(9, Yellow, 3.4f, 0.2f), Sparks(24, 80));

    /// <summary>The landing of something heavy: a ring of dust spreads, sparks fly.</summary>
    public static readonly ParticleEffect Landing = new(false,
        new Emitter
        {
            Kind = ParticleKind.Puff, Burst = 18, IsRing = true, Spread = 82, Start = (1.2f, 1.8f), Speed = (5, 8),
            Drag = 5, Gravity = -0.6f, Life = (0.45f, 0.7f), Size = (0.5f, 0.9f), Growth = (0.6f, 1.7f),
            Color = Sand, Alpha = new Curve((0, 0.75f), (0.4f, 0.45f), (1, 0)), Spin = (-60, 60),
        },
        Sparks(22, 78) with { Start = (1.2f, 1.6f), Life = (0.3f, 0.6f), Size = 0.13f })
    {
        Rises = true,
    };

    /// <summary>The fire and smoke of the kart's wreck.</summary>
    public static readonly ParticleEffect Burning = new(true,
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 14, Duration = 1, Spread = 25, Speed = (1.5f, 2.6f), Gravity = -1.5f,
            Life = (1.1f, 1.7f), Size = (0.4f, 0.6f), Growth = (0.6f, 2.4f), Color = Color.Hex("5C4A58"),
            ColorAtEnd = Color.Hex("8E7F88"), Alpha = new Curve((0, 0), (0.12f, 0.75f), (1, 0)), Spin = (-40, 40),
        },
        new Emitter
        {
            Kind = ParticleKind.Puff, Rate = 12, Duration = 1, Scatter = 0.35f, Speed = (1, 2), Life = (0.3f, 0.5f),
            Size = (0.3f, 0.5f), Growth = (1, 0.2f), Color = Yellow, ColorAtEnd = Orange, Alpha = 0.9f, Light = 1.3f,
        })
    {
        Rises = true,
    };

    /// <summary>The kart has a new ability, or one has evolved: a ring spreads on the road, sparks rise.</summary>
    public static readonly ParticleEffect
        LevelUp = Improve(Gold, Color.Hex("FFF0A0")), Evolved = Improve(Violet, Color.Hex("FFD95A"));

    /// <summary>Sparks around the kart when it gains coins or health.</summary>
    public static readonly ParticleEffect Gain = new(false, new Emitter
    {
        Kind = ParticleKind.Halo, Burst = 7, Spread = 180, Speed = (2, 4), Drag = 4, Life = (0.25f, 0.45f), Size = (0.15f, 0.3f),
        Alpha = (1, 0), Light = 1.4f, IsLocal = true,
    });

    /// <summary>Rings that run into the kart while a magnet pulls pickups in.</summary>
    public static readonly ParticleEffect Magnet = new(false,
        PullingRing(Cyan, 0), PullingRing(Violet, 0.1f), PullingRing(Cyan, 0.2f));

    /// <summary>Rings that spread from the kart as far as a bomb kills.</summary>
    public static readonly ParticleEffect Bomb = new(false, Ring(Color.Hex("FFD070"), 34, 0.5f), Ring(Color.Hex("FF7A30"), 26, 0.5f));

    /// <summary>A pickup has reached the kart, in the pickup's colour; moves along 2.9 m above the kart.</summary>
    public static ParticleEffect Pickup(Color color) => new(false,
        new Emitter
        {
            Kind = ParticleKind.Halo, Burst = 10, IsRing = true, Spread = 80, Start = 0.6f, Speed = (4, 7), Drag = 5, Life = (0.2f, 0.35f),
            Size = (0.25f, 0.45f), Color = color, Alpha = (1, 0), Light = 1.6f, IsLocal = true,
        },
        Glow(color, 2.6f, 0.18f) with { IsLocal = true });

    private static ParticleEffect Improve(Color ring, Color sparks) => new(false,
        new Emitter
        {
            Kind = ParticleKind.Halo, Burst = 24, IsRing = true, Spread = 90, Start = 1.6f, Speed = 5, Drag = 3, Life = 0.6f, Size = 0.55f,
            Color = ring, Alpha = new Curve((0, 1), (0.5f, 0.8f), (1, 0)), Light = 1.4f, IsLocal = true,
        },
        new Emitter
        {
            Kind = ParticleKind.Streak, Burst = 6, Rate = 40, Duration = 0.5f, Scatter = 1.8f,
            Speed = (5, 9), Spread = 6, Life = (0.4f, 0.7f), Size = 0.14f, Stretch = 0.12f,
            Color = sparks, Alpha = new Curve((0, 1), (1, 0)), Light = 1.5f, IsLocal = true,
        })
    {
        Rises = true,
    };

    private static Emitter PullingRing(Color color, float delay) => Ring(color, 13, 0.32f) with { Delay = delay, Growth = (1, 0.17f) };
}
