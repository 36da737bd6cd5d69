using Engine;
using Engine.UI;

namespace Game.Client.UI.Kit;

/// <summary>Rays from one point, cut off at a rectangle with round corners.</summary>
public sealed class Burst : UIObject
{
    private readonly Surface _burst;

    /// <param name="length">From end to end; they can be longer than the rectangle.</param>
    public Burst(Color color, float length, float radius) : base("burst")
    {
        Anchor = Anchor.Fill;
        IgnoresLayout = true;
        _burst = new Surface("sunburst") { Anchor = Anchor.Center, Size = new(length), Color = color };
        Content.Add(_burst);
        Add<Mask>(mask => mask.Radius = radius);
    }

    /// <summary>Where they come from, as seen from the middle.</summary>
    public float From
    {
        set => _burst.X = value;
    }

    /// <summary>A round shine behind something to take.</summary>
    public static Burst Round(float size) => new(Theme.Record.WithAlpha(0.85f), size * 1.7f, size / 2) { Anchor = Anchor.Center, Size = new(size) };
}
