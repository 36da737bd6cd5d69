using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <param name="Spacing">Seconds between the start of two objects.</param>
/// <param name="Life">Seconds for which each object is visible.</param>
/// <param name="Out">Metres from the kart's middle.</param>
/// <param name="IsReturning">Whether the objects fall back into the kart.</param>
public sealed record BonusLook(string Model, Color Color, int Count, float Spacing, float Life,
    Vector2 Size, float Out, float Up, bool IsReturning);

/// <summary>
/// Shows the effect of a pickup: a ring spreads on the road, and objects such as crosses or coins leap up around the kart.
/// </summary>
public sealed class BonusVisual : WorldVisual
{
    public static readonly BonusLook
        Crosses = new("weapons/heal_cross", RideColors.Green, 7, 0.035f, 0.5f, new Vector2(0.8f, 1.15f), 1.9f, 2.7f, false),
        Coins = new("pickups/coins_01", RideColors.Gold, 10, 0.02f, 0.55f, new Vector2(0.75f), 2, 2, true);

    private const float RingTime = 0.5f;
    private const float Thickness = 0.4f;
    private const float Height = 1;

    /// <summary>
    /// Degrees around the kart from one object to the next, chosen so that neighbours in time aren't neighbours in place.
    /// </summary>
    private const float Turn = 137;

    private Model _model = null!;
    private float _age = float.MaxValue;

    public BonusLook Look
    {
        get;
        set
        {
            field = value;
            _model = ModelLibrary.Load(value.Model);
        }
    } = null!;

    public void Play() => _age = 0;

    protected override void OnUpdated() => _age += Time.Delta;

    protected override void Draw(World3D world)
    {
        if (_age > Look.Life + Look.Count * Look.Spacing)
            return;
        float opening = _age / RingTime;
        if (opening < 1)
        {
            float outer = Maths.Lerp(2.4f, 5, opening);
            Color ring = Look.Color.WithAlpha(1 - opening);
            world.Soft.Arc(Transform.Position + Maths.Up * 0.06f, Maths.Forward, Maths.Up,
                outer - Thickness, outer, 0, 360, ring, ring, 0.6f, SoftBatch.Ground);
        }
        for (int i = 0; i < Look.Count; i++)
        {
            float share = (_age - i * Look.Spacing) / Look.Life;
            if (share is > 0 and < 1)
                DrawThing(world, i, share);
        }
    }

    private void DrawThing(World3D world, int index, float share)
    {
        float hop = MathF.Sin(share * MathF.PI), size = Maths.Lerp(Look.Size.X, Look.Size.Y, index % 3 / 2f) * Math.Min(1, hop * 3);
        Vector3 aside = Maths.AngleAxis(index * Turn, Maths.Up).Rotate(Maths.Forward) * (Look.IsReturning ? Look.Out * hop : Look.Out);
        Vector3 place = Transform.Position + aside + Maths.Up * (Height + Look.Up * (Look.IsReturning ? hop : share));
        world.Submit(_model, place, Maths.LookRotation(world.Camera.Forward with { Y = 0 }), size, Engine.Drawing.Look.Plain);
    }
}
