using System.Numerics;

namespace Engine.Drawing;

/// <summary>A range from which each particle gets a random number.</summary>
public readonly record struct RandomRange(float Min, float Max)
{
    public static implicit operator RandomRange(float value) => new(value, value);

    public static implicit operator RandomRange((float Min, float Max) range) => new(range.Min, range.Max);

    internal float Draw() => Chance.Show.Range(Min, Max);
}

/// <summary>How a particle is drawn.</summary>
public enum ParticleKind
{
    Puff,
    Halo,

    /// <summary>A line of light along the direction in which it flies.</summary>
    Streak,

    /// <summary>A model, lit like all other objects.</summary>
    Model,

    /// <summary>A flat, bright mark on the ground; the effect's up direction is its normal.</summary>
    Mark,
}

/// <summary>
/// One kind of particles of an effect: their number, movement and look. Lengths are metres, times seconds. Particles fly
/// forward, or up if the effect rises.
/// </summary>
public sealed record Emitter
{
    public ParticleKind Kind { get; init; }

    public Model? Model { get; init; }

    /// <summary>The shape of particles that are marks on the ground.</summary>
    public SoftShape Shape { get; init; } = SoftShape.Ring;

    /// <summary>Seconds until the first particle appears, and from then to the last.</summary>
    public float Delay { get; init; }

    public float Duration { get; init; }

    /// <summary>The number of particles that appear at once at the beginning.</summary>
    public int Burst { get; init; }

    /// <summary>The number of particles per second.</summary>
    public float Rate { get; init; }

    /// <summary>The number of particles for each metre that the effect is moved.</summary>
    public float PerMetre { get; init; }

    public RandomRange Life { get; init; } = 1;

    /// <summary>
    /// Above 0, particles disappear once the effect has moved this many metres on: so a trail has the same length at any speed.
    /// </summary>
    public float Reach { get; init; }

    public RandomRange Speed { get; init; }

    /// <summary>The greatest angle between a particle's direction and forward, in degrees; 180 for all directions.</summary>
    public float Spread { get; init; }

    /// <summary>Whether the particles of a burst fly apart as an even ring, at the angle given by the spread.</summary>
    public bool IsRing { get; init; }

    /// <summary>The distance from the middle at which particles begin, in the direction in which they fly.</summary>
    public RandomRange Start { get; init; }

    /// <summary>Moves the middle, in the effect's own space.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>The radius of the ball in which particles begin at random places.</summary>
    public float Scatter { get; init; }

    /// <summary>The part of the effect's own velocity that particles get.</summary>
    public RandomRange Carry { get; init; }

    /// <summary>The downward acceleration; negative to let particles rise.</summary>
    public float Gravity { get; init; }

    /// <summary>The approximate part of their speed that particles lose each second.</summary>
    public float Drag { get; init; }

    /// <summary>Whether particles bounce on the ground, which is at the height where the effect was started.</summary>
    public bool Bounces { get; init; }

    /// <summary>Whether particles move along with the effect.</summary>
    public bool IsLocal { get; init; }

    /// <summary>The particles' radius; the scale of models, the width of lines.</summary>
    public RandomRange Size { get; init; } = 1;

    /// <summary>Multiplies the size during a particle's life.</summary>
    public Curve Growth { get; init; } = 1;

    /// <summary>For lines, their length compared with their speed; for models, how much they are stretched along their direction.</summary>
    public float Stretch { get; init; } = 1;

    /// <summary>The rotation in degrees per second.</summary>
    public RandomRange Spin { get; init; }

    public Color Color { get; init; } = Color.White;

    /// <summary>The colour at the end of a particle's life; null for no change.</summary>
    public Color? ColorAtEnd { get; init; }

    public Curve Alpha { get; init; } = 1;

    /// <summary>At 0 particles are lit by the sun; above that they are bright by themselves.</summary>
    public Curve Light { get; init; }

    /// <summary>The greatest possible number of particles at the same time.</summary>
    internal int Room => Math.Min(1024, Burst + (int)MathF.Ceiling(Rate * Math.Min(Life.Max, Math.Max(Duration, Life.Max)))
        + (int)MathF.Ceiling(PerMetre * (Reach > 0 ? Reach : 20)) + 8);
}

/// <summary>
/// A particle effect, which consists of emitters that start together. Create it once, and a <see cref="Particles"/> object for
/// each place where it is played.
/// </summary>
public sealed record ParticleEffect(bool IsLooped, params Emitter[] Emitters)
{
    /// <summary>Whether all particles fly up instead of forward.</summary>
    public bool Rises { get; init; }

    /// <summary>Seconds until the last particle appears.</summary>
    public float Length { get; } = Emitters.Select(e => e.Delay + e.Duration).DefaultIfEmpty().Max();
}
