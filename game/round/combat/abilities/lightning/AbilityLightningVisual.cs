/*
 * Draws the strikes of one AbilityLightning in their two phases, and the electric arcs between
 * landings. Warnings and bolts are read from the shots on every draw, whereas arcs are kept here,
 * because they depend on pairs of landings. ShowLanding records an arc, OnUpdated ages it, and
 * Draw shows it until ArcTime has passed.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Draws a ring as warning, then the bolt. When evolved, an electric arc connects each strike with the one before.</summary>
public sealed class AbilityLightningVisual : WorldVisual
{
    private const float Sky = 16, ArcTime = 0.3f, ArcHeight = 2.2f, ArcReach = 90;
    private const int ArcPieces = 7;

    /// <summary>A bolt flashes twice: seconds of the first flash, of the dark between, and of the second flash.</summary>
    private const float FirstFlash = 0.11f, Gap = 0.04f, SecondFlash = 0.05f;

    private static readonly Color Yellow = Color.Hex("FFE23A"), Pale = Color.Hex("FFF8C8");

    private readonly Model _bolt = ModelLibrary.Load("weapons/lightning"), _evolved = ModelLibrary.Load("weapons/lightning_evolved");
    /// <summary>
    /// Reused for every bolt to avoid an allocation per draw. A model with more than eight parts
    /// would make AsSpan throw.
    /// </summary>
    private readonly Matrix4x4[] _parts = new Matrix4x4[8];
    /// <summary>
    /// A ring buffer: the ninth arc overwrites the first. An entry whose age has reached ArcTime
    /// counts as empty.
    /// </summary>
    private readonly (Vector3 From, Vector3 To, float Age)[] _arcs = new (Vector3, Vector3, float)[8];
    private Vector3? _lastLanding;
    private int _nextArc;

    public AbilityLightning Lightning { get; set; } = null!;

    public void ShowLanding(Vector3 place)
    {
        // The first landing after Clear has no predecessor, and one too far from the last gets no
        // arc. In both cases the place is still remembered for the next strike.
        if (Lightning.IsEvolved && _lastLanding is { } last && Vector3.Distance(last, place) < ArcReach)
        {
            _arcs[_nextArc] = (last, place, 0);
            _nextArc = (_nextArc + 1) % _arcs.Length;
        }
        _lastLanding = place;
    }

    public void Clear()
    {
        // Zeroed entries would have age 0 and be drawn as new arcs at the origin, so they are
        // filled as already expired.
        Array.Fill(_arcs, (default, default, ArcTime));
        _lastLanding = null;
    }

    protected override void OnCreated() => Clear();

    protected override void OnUpdated()
    {
        for (int i = 0; i < _arcs.Length; i++)
            _arcs[i].Age += Time.Delta;
    }

    protected override void Draw(World3D world)
    {
        foreach (AbilityLightningItem shot in Lightning.Shots)
        {
            // A triggered shot is still active, so this has to be tested first, or the bolt would
            // never be drawn.
            if (shot.IsTriggered)
                DrawBolt(world, shot);
            else if (shot.IsActive)
                DrawWarning(world.Soft, shot);
        }
        foreach ((Vector3 from, Vector3 to, float age) in _arcs)
        {
            if (age < ArcTime)
                DrawArc(world.Soft, from, to, age / ArcTime);
        }
    }

    private void DrawWarning(SoftBatch soft, AbilityLightningItem shot)
    {
        Color color = Lightning.IsEvolved ? RideColors.Lilac : Yellow;
        // The evolved form strikes in many places: rings of full size would cover the road.
        float radius = shot.Radius * (Lightning.IsEvolved ? 0.6f : 1);
        soft.Decal(shot.Position, Maths.Forward, shot.Normal, new Vector2(radius), color.WithAlpha(0.9f), SoftShape.Ring, 0.4f);
        float closing = radius * Maths.Lerp(1, 0.2f, shot.Warning);
        soft.Decal(shot.Position, Maths.Forward, shot.Normal, new Vector2(closing), color.WithAlpha(0.3f), SoftShape.Disc, 0.4f);
        // The streak's lower end comes down from the sky as the warning runs: at a quarter it is
        // 12 m above the road, at the end it touches it.
        soft.Streak(shot.Position + Maths.Up * Sky, shot.Position + Maths.Up * (Sky * (1 - shot.Warning)), 0.2f, color, 1.5f);
    }

    private void DrawBolt(World3D world, AbilityLightningItem shot)
    {
        float age = shot.Age;
        // The first flash lasts until 0.11 s, the dark until 0.15 s and the second flash until 0.2
        // s. After that nothing is drawn, even if the shot lives longer.
        bool isSecond = age >= FirstFlash + Gap;
        if (isSecond ? age >= FirstFlash + Gap + SecondFlash : age >= FirstFlash)
            return;
        Model model = Lightning.IsEvolved ? _evolved : _bolt;
        float wide = (Lightning.IsEvolved ? 1.1f : 1.35f) * Lightning.GetNearness(shot.Position);
        // Half a turn makes the second flash look different with the same model.
        Quaternion turn = Maths.AngleAxis(isSecond ? 180 : 0, Maths.Up);
        Matrix4x4 place = Matrix4x4.CreateScale(wide, 1.9f, wide) * Matrix4x4.CreateFromQuaternion(turn);
        place.Translation = shot.Position;
        Span<Matrix4x4> parts = _parts.AsSpan(0, model.PartCount);
        model.Rest(place, parts);
        // A zero matrix collapses the model's own ring to a point, which hides it. This has to
        // come after Rest, which fills in the parts.
        parts[model.Nodes[model.Find("ring")].Part] = default;
        world.Submit(model, parts, Look.Plain with { Shadow = Shadow.None });

        Color color = Lightning.IsEvolved ? RideColors.Lilac : Yellow;
        world.Soft.Decal(shot.Position, Maths.Forward, shot.Normal, new Vector2(shot.Radius * 2), color.WithAlpha(0.5f), SoftShape.Halo, 1);
        world.Soft.Halo(shot.Position + Maths.Up, 2.6f, Lightning.IsEvolved ? RideColors.Lilac : Pale, 1.6f);
    }

    private static void DrawArc(SoftBatch soft, Vector3 from, Vector3 to, float share)
    {
        Vector3 side = Vector3.Cross(to - from, Maths.Up).Normalized(), last = from;
        for (int i = 1; i <= ArcPieces; i++)
        {
            float at = (float)i / ArcPieces;
            // The arc's zigzag is mirrored after half of its time.
            float aside = i == ArcPieces ? 0 : ((i + (share > 0.5f ? 1 : 0)) % 2 == 0 ? 0.8f : -0.8f);
            // The term 4 * at * (1 - at) is a parabola, 0 at both ends and 1 in the middle. At the
            // third of seven pieces it is about 0.98, which lifts the point by about 2.5 m
            // including the fixed 0.3 m.
            Vector3 next = Vector3.Lerp(from, to, at) + Maths.Up * (ArcHeight * 4 * at * (1 - at) + 0.3f) + side * aside;
            soft.Streak(last, next, 0.7f, RideColors.Lilac.WithAlpha(1 - share), 1.5f);
            soft.Streak(last, next, 0.28f, RideColors.Cyan.WithAlpha(1 - share), 2);
            last = next;
        }
    }
}
