using Engine;
using Engine.Drawing;
using static Game.Client.Round.Effects.RoadEffects;

namespace Game.Client.Round.Effects;

/// <summary>Particle effects of the kart's weapons. All are started without a rotation; at scale 1 they have a radius of 1 m.</summary>
public static class WeaponEffects
{
    private static readonly Color Violet = Color.Hex("B060FF"), Pink = Color.Hex("FF5FB4"), Cyan = Color.Hex("35E0F0");

    public static readonly ParticleEffect Blast = new(false,
        Fire(6, "5A3A44", (0.28f, 0.4f), (0.5f, 0.7f), 0.36f, 0, 0.5f), Fire(10, "FF8A1E", (0.25f, 0.36f), (0.25f, 0.45f), 0.33f, 0.95f, 0),
        Fire(7, "FFC81E", (0.18f, 0.27f), (0.14f, 0.3f), 0.32f, 1.1f, -0.45f), Fire(4, "FFF3D0", (0.15f, 0.22f), (0.06f, 0.16f), 0.25f, 1.35f, -0.75f),
        Crown(11, Color.Hex("FFC81E"), 1.1f, 0.3f, 82));

    /// <summary>A smaller explosion, for weapons that cause many at once.</summary>
    public static readonly ParticleEffect LowBlast = new(false,
        Fire(7, "FF8A1E", (0.25f, 0.36f), (0.25f, 0.45f), 0.33f, 0.95f, 0), Fire(5, "FFC81E", (0.18f, 0.27f), (0.14f, 0.3f), 0.32f, 1.1f, -0.45f),
        Fire(2, "FFF3D0", (0.15f, 0.22f), (0.06f, 0.16f), 0.25f, 1.35f, -0.75f), Crown(9, Color.Hex("FFC81E"), 1.1f, 0.3f, 82));

    /// <summary>A ring on the road that shows how far an explosion reaches.</summary>
    public static readonly ParticleEffect Reach = new(false,
        new Emitter
        {
            Kind = ParticleKind.Mark, Burst = 1, Life = 0.26f, Growth = (0.4f, 1), Color = Color.Hex("FFE08A"),
            Alpha = new Curve((0, 0.5f), (0.6f, 0.4f), (1, 0)),
        },
        new Emitter
        {
            Kind = ParticleKind.Mark, Shape = SoftShape.Halo, Burst = 1, Life = 0.3f, Size = 1.7f, Color = Color.Hex("FF9A3A"), Alpha = (0.35f, 0),
        });

    /// <summary>A saw blade cuts; forward is the blade's direction.</summary>
    public static readonly ParticleEffect Cut = new(false, new Emitter
    {
        Kind = ParticleKind.Streak, Burst = 12, Spread = 35, Speed = (9, 20), Gravity = 18, Drag = 2, Life = (0.15f, 0.35f), Size = 0.14f, Stretch = 0.05f,
        Color = Color.Hex("FFD36A"), Alpha = new Curve((0, 1), (0.6f, 1), (1, 0)), Light = 1.8f,
    });

    public static readonly ParticleEffect Glitter = new(false, Glitters(Violet), Glitters(Pink), Glitters(Cyan));

    /// <summary>The earth that a grenade throws up, in each landscape's colour. Forward points up.</summary>
    public static readonly ParticleEffect
        SandFountain = Fountain("8E5A3C", "E8C48C"), SnowFountain = Fountain("6E86A8", "E8F2FF"), NightFountain = Fountain("5A3A6E", "C8A0C0");

    /// <summary>The smoke behind a rocket.</summary>
    public static readonly ParticleEffect RocketSmoke = new(true, new Emitter
    {
        Kind = ParticleKind.Puff, PerMetre = 1.1f, Duration = 1, Life = (0.18f, 0.28f), Size = (0.3f, 0.4f), Growth = (0.8f, 1.3f), Color = Color.Hex("FFF1DC"),
        Alpha = new Curve((0, 0.8f), (1, 0)),
    });

    private static Emitter Glitters(Color color) => new()
    {
        Kind = ParticleKind.Halo, Burst = 4, Spread = 180, Speed = (4, 10), Drag = 3, Gravity = 10, Life = (0.25f, 0.45f), Size = (0.22f, 0.4f), Color = color,
        Alpha = new Curve((0, 1), (0.7f, 1), (1, 0)), Light = 1.6f,
    };

    private static ParticleEffect Fountain(string earth, string dust) => new(false,
        new Emitter
        {
            Kind = ParticleKind.Model, Model = Shapes.Block, Burst = 26, Spread = 32, Start = (0, 0.8f), Speed = (9, 22), Gravity = 50, Life = (0.35f, 0.5f),
            Size = (0.2f, 0.5f), Growth = new Curve((0, 1), (0.8f, 1), (1, 0)), Spin = (-700, 700), Color = Color.Hex(earth),
        },
        new Emitter
        {
            Kind = ParticleKind.Puff, Burst = 16, IsRing = true, Spread = 84, Start = 1, Speed = (8, 13), Drag = 4, Life = (0.3f, 0.45f), Size = (0.7f, 1.1f),
            Growth = (0.6f, 1.5f), Color = Color.Hex(dust), Alpha = new Curve((0, 0.7f), (1, 0)), Spin = (-60, 60),
        });
}
