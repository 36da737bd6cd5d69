using System.Numerics;

namespace Engine.Drawing;

/// <summary>A number drawn anew for each particle.</summary>
public readonly record struct Between(float Min, float Max)
{
    public static implicit operator Between(float value) => new(value, value);

    public static implicit operator Between((float Min, float Max) range) => new(range.Min, range.Max);

    internal float Draw() => Chance.Show.Range(Min, Max);
}

/// <summary>What a particle is drawn as.</summary>
public enum ParticleKind
{
    Puff,
    Halo,

    /// <summary>A line of light along its way.</summary>
    Streak,

    /// <summary>A thing of its own, lit like all others.</summary>
    Model,

    /// <summary>A flat mark on the ground below the effect, shining; its normal is the effect's up.</summary>
    Mark,
}

/// <summary>
/// One kind of particle of an effect: how many, where to, and what becomes of them. Lengths are metres, times seconds. The
/// emitter's own forward is the direction they leave in.
/// </summary>
public sealed record Emitter
{
    public ParticleKind Kind { get; init; }

    public Model? Model { get; init; }

    /// <summary>Of marks.</summary>
    public SoftShape Shape { get; init; } = SoftShape.Ring;

    /// <summary>Seconds from the effect's start to the first particle, and from there to the last.</summary>
    public float Delay { get; init; }

    public float Duration { get; init; }

    /// <summary>So many at once at the beginning.</summary>
    public int Burst { get; init; }

    /// <summary>So many each second.</summary>
    public float Rate { get; init; }

    /// <summary>So many for each metre that the effect is moved.</summary>
    public float PerMetre { get; init; }

    public Between Life { get; init; } = 1;

    /// <summary>Above 0 they also grow old by the metres the effect moves on: a plume keeps its length at any speed.</summary>
    public float Reach { get; init; }

    public Between Speed { get; init; }

    /// <summary>Degrees off forward; 180 is everywhere.</summary>
    public float Spread { get; init; }

    /// <summary>Bursts leave at equal angles in a ring around forward, as far off it as the spread says.</summary>
    public bool IsRing { get; init; }

    /// <summary>They begin so far from the middle, in the direction they leave in.</summary>
    public Between Start { get; init; }

    /// <summary>Moves the place they begin at, in the effect's own space.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>They begin anywhere in a ball of this radius.</summary>
    public float Scatter { get; init; }

    /// <summary>Share of the effect's own velocity that they start with.</summary>
    public Between Carry { get; init; }

    /// <summary>Pull downwards; below 0 they rise.</summary>
    public float Gravity { get; init; }

    /// <summary>Share of the speed lost each second, roughly.</summary>
    public float Drag { get; init; }

    /// <summary>They jump off the ground on which the effect was started.</summary>
    public bool Bounces { get; init; }

    /// <summary>They stay with the effect when it moves.</summary>
    public bool IsLocal { get; init; }

    /// <summary>Radius; for models their scale, for streaks their width.</summary>
    public Between Size { get; init; } = 1;

    /// <summary>Multiplies the size over the life.</summary>
    public Curve Growth { get; init; } = 1;

    /// <summary>Streaks: length by speed. Models: longer along their way.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>Degrees a second.</summary>
    public Between Spin { get; init; }

    public Color Color { get; init; } = Color.White;

    /// <summary>What the colour becomes by the end.</summary>
    public Color? ColorAtEnd { get; init; }

    public Curve Alpha { get; init; } = 1;

    /// <summary>0 is lit by the sun, above it shines by itself.</summary>
    public Curve Light { get; init; }

    /// <summary>The most that can live at once.</summary>
    internal int Room => Math.Min(1024, Burst + (int)MathF.Ceiling(Rate * Math.Min(Life.Max, Math.Max(Duration, Life.Max)))
        + (int)MathF.Ceiling(PerMetre * (Reach > 0 ? Reach : 20)) + 8);
}

/// <summary>An effect: emitters that start together. Make one, and a <see cref="Particles"/> for each place it is seen at.</summary>
public sealed record ParticleEffect(bool IsLooped, params Emitter[] Emitters)
{
    /// <summary>Seconds until the last particle has left.</summary>
    public float Length { get; } = Emitters.Select(e => e.Delay + e.Duration).DefaultIfEmpty().Max();
}
