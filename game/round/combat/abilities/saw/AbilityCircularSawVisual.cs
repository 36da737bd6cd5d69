/*
 * Spins the circular saw's blade models and submits them whenever the world is drawn. OnUpdated
 * advances one shared angle; Draw applies it to each shown blade and adds a shadow and one or two
 * arcs that trail the blade on its path round the kart. Blades, sizes and the evolved state come
 * from Saw, which must be assigned before the first Draw.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Client.Round;

/// <summary>Draws the saw blades with pale arcs behind them; when evolved, the arcs form a ring of fire.</summary>
public sealed class AbilityCircularSawVisual : WorldVisual
{
    /// <summary>
    /// Degrees per second, since _turn wraps at 360: a frame of 0.02 s turns the blades by 28
    /// degrees.
    /// </summary>
    private const float Spin = 1400;

    private static readonly Color Pale = Color.Hex("E8F4FF"), Fire = RideColors.Ember, Edge = RideColors.Gold;

    private readonly Model _blade = ModelLibrary.Load("weapons/saw_blade"), _evolved = ModelLibrary.Load("weapons/saw_blade_evolved");
    private float _turn;

    public AbilityCircularSaw Saw { get; set; } = null!;

    protected override void OnUpdated() => _turn = Maths.Repeat(_turn + Spin * Time.Delta, 360);

    protected override void Draw(World3D world)
    {
        Transform root = Saw.Kart.Markup.Root;
        Quaternion lie = root.Rotation;
        Vector3 up = root.Up, forward = root.Forward;
        float height = Saw.Config.HeightOffset, radius = Saw.Config.ItemRadius, ring = Saw.Config.SpanRadius;
        Vector3 middle = root.Position + forward * Saw.Config.ForwardOffset + Maths.Up * height;
        foreach (AbilityCircularSawItem blade in Saw.Blades)
        {
            if (!blade.IsShown)
                continue;
            float size = blade.Size * radius;
            world.Submit(Saw.IsEvolved ? _evolved : _blade, blade.Position, lie * Maths.AngleAxis(_turn, Maths.Up), size, Look.Plain);
            world.Soft.Shade(blade.Position - Maths.Up * height, forward, up, new Vector2(size * 1.2f));
            if (Saw.IsEvolved)
            {
                DrawArc(-0.85f, 0.85f, 60, Fire.WithAlpha(0.7f), Fire.WithAlpha(0.15f), 0.2f);
                DrawArc(0.7f, 0.95f, 60, Edge.WithAlpha(0.9f), Edge.WithAlpha(0.3f), 0.2f);
            }
            else
            {
                DrawArc(0.1f, 0.85f, 60, Pale.WithAlpha(0.4f), Pale.WithAlpha(0), 0);
            }

            // The factors count in blade sizes from the orbit radius: with SpanRadius 3 and size
            // 1, -0.85 to 0.85 covers radii 2.15 to 3.85, while 0.1 to 0.85 covers 3.1 to 3.85,
            // outside the orbit line.
            void DrawArc(float inner, float outer, float length, Color begin, Color end, float add) =>
                world.Soft.Arc(middle, forward, up, ring + size * inner, ring + size * outer,
                    blade.Angle, blade.Angle - length, begin, end, add);
        }
    }
}
