using System.Numerics;
using Engine;
using Engine.Drawing;
using static Game.Client.Round.EffectParts;
using static Game.Client.Round.RideColors;

namespace Game.Client.Round;

/// <summary>
/// All explosions. Their fire is brightest at the front, so forward must point away from the player, who would otherwise see soot.
/// </summary>
public static class Explosions
{
    private static readonly Color Glare = Color.Hex("FFA040"), PaleFire = Color.Hex("FFF3B8");

    /// <summary>The kart explodes: 6 m wide, over in less than a second. Fire and soot move on with the wreck.</summary>
    public static readonly ParticleEffect Kart = new(false,
    [
        .. Fire(
            soot: new(7, (0.7f, 1.1f), (1.7f, 2.5f), 0.95f, 1.6f),
            flames: new(12, (0.7f, 1.05f), (0.8f, 1.5f), 0.62f),
            blaze: new(9, (0.5f, 0.75f), (0.5f, 1), 0.52f, -1.4f),
            heart: new(6, (0.45f, 0.65f), (0.2f, 0.6f), 0.42f, -2.5f), PaleFire).Select(MoveAlong),
        MoveAlong(Star(13, Yellow, 3.4f, 0, 82) with
        {
            Start = (0.9f, 1.3f), Speed = 3, Drag = 4, Life = (0.3f, 0.45f), Size = (2, 3.4f),
            Growth = new Curve((0, 0.2f), (0.15f, 1), (0.6f, 0.9f), (1, 0)), Light = 1.2f,
        }),
        MoveAlong(Glow(Glare, 4, 0.5f, 0.6f) with { Growth = new Curve((0, 0.5f), (0.2f, 1), (1, 0.8f)), Light = 0.8f }),
        Scrap(Shapes.Cog, 5, Iron, 0.2f), Scrap(Shapes.Block, 6, Cloth, 0.15f),
        MoveAlong(new Emitter
        {
            Kind = ParticleKind.Puff, Delay = 0.2f, Burst = 6, Spread = 180, Start = (0.3f, 1.2f),
            Speed = (0.5f, 1.2f), Gravity = -2, Life = (0.8f, 1.3f), Size = (0.9f, 1.26f), Growth = (0.8f, 1.6f),
            Color = Color.Hex("6E5A62"), Alpha = new Curve((0, 0), (0.2f, 0.5f), (1, 0)), Spin = (-40, 40),
        }),
    ]);

    /// <summary>A bomber, mine, vehicle or boss explodes: 5 m wide, over in 0.5 s.</summary>
    public static readonly ParticleEffect Enemy = new(false,
    [
        .. Fire(
            soot: new(6, (0.6f, 0.9f), (1.4f, 2), 0.5f, 1.5f),
            flames: new(10, (0.6f, 0.95f), (0.7f, 1.3f), 0.42f),
            blaze: new(8, (0.45f, 0.7f), (0.4f, 0.9f), 0.36f, -1.3f),
            heart: new(6, (0.4f, 0.6f), (0.2f, 0.5f), 0.3f, -2.2f), PaleFire),
        Star(13, Yellow, 3.4f, 0.32f, 82) with { Start = (0.9f, 1.3f) }, Glow(Glare, 4, 0.4f, 0.6f),
        Bits(Shapes.Cog, 5, Iron, 0.3f, 11), Bits(Shapes.Block, 6, Cloth, 0.24f, 11),
    ]);

    /// <summary>
    /// What the kart's weapons shoot or drop explodes: 1 m around at scale 1. The smaller explosion is for weapons that cause many at once.
    /// </summary>
    public static readonly ParticleEffect Weapon = OfWeapon(6, 10, 7, 4, 11), Barrage = OfWeapon(0, 7, 5, 2, 9);

    /// <summary>A ring on the road that shows how far a weapon's explosion reaches.</summary>
    public static readonly ParticleEffect Reach = new(false,
        new Emitter
        {
            Kind = ParticleKind.Mark, Burst = 1, Life = 0.26f, Growth = (0.4f, 1), Color = Color.Hex("FFE08A"),
            Alpha = new Curve((0, 0.5f), (0.6f, 0.4f), (1, 0)),
        },
        new Emitter
        {
            Kind = ParticleKind.Mark, Shape = SoftShape.Halo, Burst = 1, Life = 0.3f,
            Size = 1.7f, Color = Color.Hex("FF9A3A"), Alpha = (0.35f, 0),
        });

    private static ParticleEffect OfWeapon(int soot, int flames, int blaze, int heart, int spikes) => new(false,
    [
        .. Fire(
            soot: new(soot, (0.28f, 0.4f), (0.5f, 0.7f), 0.36f, 0.5f),
            flames: new(flames, (0.25f, 0.36f), (0.25f, 0.45f), 0.33f),
            blaze: new(blaze, (0.18f, 0.27f), (0.14f, 0.3f), 0.32f, -0.45f),
            heart: new(heart, (0.15f, 0.22f), (0.06f, 0.16f), 0.25f, -0.75f), WhiteHeat),
        Star(spikes, Yellow, 1.1f, 0.3f, 82),
    ]);

    /// <summary>The fire of every explosion: four layers of balls, from the dark ones at the back to the pale ones in front.</summary>
    private static IEnumerable<Emitter> Fire(Balls soot, Balls flames, Balls blaze, Balls heart, Color pale) => new[]
    {
        soot.Make(Soot, 0), flames.Make(Orange, 0.95f), blaze.Make(Yellow, 1.1f), heart.Make(pale, 1.35f),
    }.Where(layer => layer.Burst > 0);

    private static Emitter Scrap(Model model, int count, Color color, float size) =>
        Bits(model, count, color, size, 0, 75) with
        {
            Speed = (5, 11),
            Gravity = 20,
            Life = (0.7f, 1.2f),
            Growth = new Curve((0, 1), (0.85f, 1), (1, 0)),
        };

    private static Emitter MoveAlong(Emitter part) => part with { IsLocal = true };

    /// <summary>One layer of the fire.</summary>
    /// <param name="Behind">Metres from the explosion's middle, away from the player.</param>
    private readonly record struct Balls(int Count, RandomRange Size, RandomRange Start, float Life, float Behind = 0)
    {
        public Emitter Make(Color color, float light) => new()
        {
            Kind = ParticleKind.Model, Model = Shapes.Ball, Burst = Count, Spread = 180, Start = Start,
            Offset = new Vector3(0, -0.45f, 1) * Behind, Speed = (0.8f, 1.6f), Drag = 3, Life = (Life * 0.8f, Life),
            Size = Size, Growth = new Curve((0, 0.3f), (0.15f, 1), (0.55f, 0.95f), (1, 0)), Color = color, Light = light,
        };
    }
}
