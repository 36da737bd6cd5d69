using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round.Weapon;

/// <summary>Particle effects of guns, at the gun and at the target. Forward is the direction of the shot.</summary>
public static class GunEffects
{
    /// <summary>Seconds from a hit of the evolved rail gun until ice glitters there.</summary>
    public const float FreezeTime = 0.12f;

    /// <summary>The hit of a bullet: a small star and a glow.</summary>
    public static readonly ParticleEffect Impact = new(false, Spikes(6, "FFE07A", 80, (1.4f, 1.8f), 0.12f), Shine("FFE29A", 1.7f, 0.12f));

    /// <summary>Fire that leaves the back of a target that the shot has pierced.</summary>
    public static readonly ParticleEffect FireFan = new(false,
        Spikes(7, "FF7A1E", 34, (2.2f, 3.4f), 0.2f), Spikes(3, "FFE98A", 12, (2.2f, 3.2f), 0.2f), Shine("FFB050", 1.9f, 0.14f));

    public static readonly ParticleEffect RailImpact = new(false, Spikes(6, "35E0F0", 80, (1.6f, 2.2f), 0.14f), Shine("35E0F0", 2, 0.14f));

    public static readonly ParticleEffect RailGlitter = new(false,
        Glitter("B060FF"), Glitter("FFD23C"), Shine("B060FF", 2.2f, 0.18f) with { Delay = FreezeTime });

    /// <summary>An empty cartridge flies to the side.</summary>
    public static readonly ParticleEffect Shell = new(false, Case("weapons/shell", 1.3f, 0));

    public static readonly ParticleEffect ShotShell = new(false, Case("weapons/shell_shotgun", 1.3f, 0.12f));

    /// <summary>The hit of a shotgun's pellet.</summary>
    public static readonly ParticleEffect PelletImpact = new(false, Spikes(3, "FFE07A", 80, (0.7f, 1), 0.1f));

    /// <summary>Fire from the muzzle of the evolved shotgun.</summary>
    public static readonly ParticleEffect DragonBreath = new(false,
        Flames(9, "FF6A1E", (0.5f, 0.9f), 0, 0), Flames(7, "FFC81E", (0.35f, 0.6f), 0, 0), Flames(4, "FFF3D0", (0.2f, 0.4f), 0, 0),
        Flames(9, "FF6A1E", (0.5f, 0.9f), 0.04f, 8), Flames(7, "FFC81E", (0.35f, 0.6f), 0.04f, 8));

    private static Emitter Spikes(int count, string color, float spread, RandomRange length, float life) => new()
    {
        Kind = ParticleKind.Model, Model = Shapes.Spike, Burst = count, IsRing = true, Spread = spread, Life = life, Size = length,
        Growth = new Curve((0, 0.4f), (0.3f, 1), (1, 0)), Color = Color.Hex(color), Light = 1.3f,
    };

    private static Emitter Shine(string color, float radius, float life) => new()
    {
        Kind = ParticleKind.Halo, Burst = 1, Life = life, Size = radius, Growth = (1, 0.6f), Color = Color.Hex(color), Alpha = (0.9f, 0), Light = 1.3f,
    };

    private static Emitter Glitter(string color) => new()
    {
        Kind = ParticleKind.Streak, Delay = FreezeTime, Burst = 9, Spread = 180, Speed = (5, 12), Drag = 3, Gravity = 10, Life = (0.3f, 0.5f), Size = 0.2f, Stretch = 0.05f,
        Color = Color.Hex(color), Alpha = new Curve((0, 1), (0.7f, 1), (1, 0)), Light = 1.6f,
    };

    private static Emitter Case(string model, float size, float delay) => new()
    {
        Kind = ParticleKind.Model, Model = ModelLibrary.Load(model), Delay = delay, Burst = 1, Offset = new Vector3(-0.1f, 0, 0), Spread = 30, Speed = (3, 5),
        Gravity = 18, Life = 0.4f, Size = size, Spin = (-900, 900), Carry = 1,
    };

    private static Emitter Flames(int count, string color, RandomRange size, float delay, float ahead) => new()
    {
        Kind = ParticleKind.Model, Model = Shapes.Ball, Delay = delay, Burst = count, Offset = new Vector3(0, 0, ahead), Spread = 7, Speed = (34, 110),
        Drag = 6, Life = (0.16f, 0.26f), Size = size, Growth = new Curve((0, 0.5f), (0.4f, 1), (1, 0)), Color = Color.Hex(color), Light = 1.1f, Carry = 1,
    };
}
