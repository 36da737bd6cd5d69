using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Rays that spread from one point and end at a rectangle with round corners.</summary>
public sealed class Burst : UIObject
{
    private readonly Surface _burst;

    /// <param name="length">The distance between two opposite ends of rays; can be longer than the rectangle.</param>
    public Burst(Color color, float length, float radius) : base("burst")
    {
        Anchor = Anchor.Fill;
        IgnoresLayout = true;
        _burst = new Surface("sunburst") { Anchor = Anchor.Center, Size = new(length), Color = color };
        Content.Add(_burst);
        Add<Mask>(mask => mask.Radius = radius);
    }

    /// <summary>How far to the right of the middle the rays' origin is.</summary>
    public float From
    {
        set => _burst.X = value;
    }

    /// <summary>A round glow behind something that can be taken.</summary>
    public static Burst Round(float size) =>
        new(Theme.Record.WithAlpha(0.85f), size * 1.7f, size / 2) { Anchor = Anchor.Center, Size = new(size) };
}
