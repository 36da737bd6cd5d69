/*
 * Describes the looks of shots, hits, cartridges and rocket smoke as shared, read-only effects,
 * each built once from one or more emitters. The private methods build these emitters, some from
 * scratch and some by taking a common part and replacing values in it, so a change in one of them
 * alters each effect that uses it. The initialisers also load the cartridge models, so the model
 * library must be usable before any of the effect fields is first read.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using static Game.Client.Round.EffectParts;
using static Game.Client.Round.RideColors;

namespace Game.Client.Round;

/// <summary>What the kart's weapons do, apart from <see cref="Explosions"/>. Forward is the direction of the shot or the blade.</summary>
public static class WeaponEffects
{
    /// <summary>Seconds from a hit of the evolved rail gun until ice glitters there.</summary>
    public const float FreezeTime = 0.12f;

    /// <summary>
    /// A spread of 80 opens the spikes almost flat around the direction of the shot, whereas the
    /// piercing hit uses 34 and 12 to keep its fire in a narrow jet. Spikes and shine share one
    /// life, so they vanish together.
    /// </summary>
    public static readonly ParticleEffect BulletHit = new(false,
        Spikes(6, BulletSpark, 80, (1.4f, 1.8f), 0.12f), Shine(HitGlow, 1.7f, 0.12f));

    /// <summary>Fire that leaves the back of a target that the shot has pierced.</summary>
    public static readonly ParticleEffect PiercingHit = new(false,
        Spikes(7, Ember, 34, (2.2f, 3.4f), 0.2f), Spikes(3, Color.Hex("FFE98A"), 12, (2.2f, 3.2f), 0.2f), Shine(FireGlow, 1.9f, 0.14f));

    /// <summary>
    /// Same build as the bullet's hit, but longer, slightly slower to fade and in a single colour.
    /// </summary>
    public static readonly ParticleEffect RailHit = new(false, Spikes(6, Cyan, 80, (1.6f, 2.2f), 0.14f), Shine(Cyan, 2, 0.14f));

    /// <summary>
    /// All three parts wait for FreezeTime, so nothing shows during the first 0.12 s; the last
    /// glitter is gone after at most 0.12 + 0.5 = 0.62 s. A new part needs the same delay to appear
    /// with the others.
    /// </summary>
    public static readonly ParticleEffect FreezingHit = new(false,
        IceGlitter(Violet), IceGlitter(Gold), Shine(Violet, 2.2f, 0.18f) with { Delay = FreezeTime });

    /// <summary>The hit of a shotgun's pellet.</summary>
    public static readonly ParticleEffect PelletHit = new(false, Spikes(3, BulletSpark, 80, (0.7f, 1), 0.1f));

    /// <summary>An empty cartridge flies to the side.</summary>
    public static readonly ParticleEffect
        Shell = new(false, Case("weapons/shell", 0)), ShotgunShell = new(false, Case("weapons/shell_shotgun", 0.12f));

    /// <summary>Fire from the muzzle of the evolved shotgun.</summary>
    public static readonly ParticleEffect DragonBreath = new(false,
        Flames(9, DyingFire, (0.5f, 0.9f), 0, 0), Flames(7, Yellow, (0.35f, 0.6f), 0, 0), Flames(4, WhiteHeat, (0.2f, 0.4f), 0, 0),
        Flames(9, DyingFire, (0.5f, 0.9f), 0.04f, 8), Flames(7, Yellow, (0.35f, 0.6f), 0.04f, 8));

    /// <summary>A saw blade or boomerang cuts.</summary>
    public static readonly ParticleEffect Cut = new(false,
        Sparks(12, 35) with { Speed = (9, 20), Gravity = 18, Life = (0.15f, 0.35f), Size = 0.14f, Bounces = false });

    /// <summary>A ray of the disco ball hits.</summary>
    public static readonly ParticleEffect DiscoHit = new(false, Glitter(Violet), Glitter(Pink), Glitter(Cyan));

    /// <summary>
    /// Puffs are spaced by distance, not time, so a fast rocket leaves as dense a trail as a slow
    /// one: about 11 puffs in 10 m. Their short life keeps the trail short.
    /// </summary>
    public static readonly ParticleEffect RocketSmoke = new(true, new Emitter
    {
        Kind = ParticleKind.Puff, PerMetre = 1.1f, Duration = 1, Life = (0.18f, 0.28f), Size = (0.3f, 0.4f),
        Growth = (0.8f, 1.3f), Color = Color.Hex("FFF1DC"), Alpha = new Curve((0, 0.8f), (1, 0)),
    });

    /// <summary>
    /// Turns the flying spikes of a star into ones that stand still at the hit and only change in
    /// size. The 0 passed as the star's third argument has no lasting effect on start, speed or
    /// size, as these are replaced here. A spike starts at 0.4 of its length, is full at 30% of its
    /// life and shrinks to nothing: with a life of 0.12 s, it peaks after 0.036 s.
    /// </summary>
    private static Emitter Spikes(int count, Color color, float spread, RandomRange length, float life) =>
        Star(count, color, 0, life, spread) with
        {
            Start = 0,
            Speed = 0,
            Life = life,
            Size = length,
            Growth = new Curve((0, 0.4f), (0.3f, 1), (1, 0)),
        };

    /// <summary>
    /// Replaces the glow's growth so that it shrinks to 60% while it lasts.
    /// </summary>
    private static Emitter Shine(Color color, float radius, float life) => Glow(color, radius, life, 0.9f) with { Growth = (1, 0.6f) };

    /// <summary>
    /// Stays fully opaque for 70% of its life and fades only then, so the streaks glitter while
    /// they fly and fall.
    /// </summary>
    private static Emitter IceGlitter(Color color) => new()
    {
        Kind = ParticleKind.Streak, Delay = FreezeTime, Burst = 9, Spread = 180, Speed = (5, 12),
        Drag = 3, Gravity = 10, Life = (0.3f, 0.5f), Size = 0.2f, Stretch = 0.05f, Color = color,
        Alpha = new Curve((0, 1), (0.7f, 1), (1, 0)), Light = 1.6f,
    };

    /// <summary>
    /// Like the ice but without delay, and with round halos in place of streaks. The disco hit uses
    /// it three times, which gives 12 halos.
    /// </summary>
    private static Emitter Glitter(Color color) => new()
    {
        Kind = ParticleKind.Halo, Burst = 4, Spread = 180, Speed = (4, 10), Drag = 3, Gravity = 10, Life = (0.25f, 0.45f),
        Size = (0.22f, 0.4f), Color = color, Alpha = new Curve((0, 1), (0.7f, 1), (1, 0)), Light = 1.6f,
    };

    /// <summary>
    /// The delay holds the cartridge back after the shot: with 0.12 s it is gone 0.52 s after the
    /// start. In its 0.4 s of flight, gravity pulls it down by about 1.4 m.
    /// </summary>
    private static Emitter Case(string model, float delay) => new()
    {
        Kind = ParticleKind.Model, Model = ModelLibrary.Load(model), Delay = delay, Burst = 1, Offset = new Vector3(-0.1f, 0, 0),
        Spread = 30, Speed = (3, 5), Gravity = 18, Life = 0.4f, Size = 1.3f, Spin = (-900, 900), Carry = 1,
    };

    /// <summary>
    /// The wide range of speeds within a narrow spread draws the balls out into a tongue of fire
    /// instead of a clump. A second group with a delay of 0.04 s that starts 8 m ahead makes the
    /// fire seem to run forward.
    /// </summary>
    private static Emitter Flames(int count, Color color, RandomRange size, float delay, float ahead) => new()
    {
        Kind = ParticleKind.Model, Model = Shapes.Ball, Delay = delay, Burst = count,
        Offset = new Vector3(0, 0, ahead), Spread = 7, Speed = (34, 110), Drag = 6, Life = (0.16f, 0.26f),
        Size = size, Growth = new Curve((0, 0.5f), (0.4f, 1), (1, 0)), Color = color, Light = 1.1f, Carry = 1,
    };
}
