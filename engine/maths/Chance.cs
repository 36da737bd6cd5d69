using System.Numerics;

namespace Engine;

/// <summary>A seedable source of random numbers.</summary>
public sealed class RandomSource(int seed)
{
    private Random _random = new(seed);

    /// <summary>0 to 1, both included.</summary>
    public float Value => (float)(_random.Next() / (double)(int.MaxValue - 1));

    public void Seed(int seed) => _random = new Random(seed);

    /// <summary>The upper bound is excluded; equal bounds give the bound.</summary>
    public int Range(int min, int max) => max <= min ? min : _random.Next(min, max);

    /// <summary>Both bounds are included.</summary>
    public float Range(float min, float max) => min + (max - min) * Value;

    public Vector3 OnUnitSphere()
    {
        float z = Range(-1f, 1f), angle = Range(0, MathF.Tau), r = MathF.Sqrt(Math.Max(0, 1 - z * z));
        return new Vector3(r * MathF.Cos(angle), r * MathF.Sin(angle), z);
    }

    public Vector3 InsideUnitSphere() => OnUnitSphere() * MathF.Cbrt(Value);

    public Vector2 InsideUnitCircle()
    {
        float angle = Range(0, MathF.Tau), r = MathF.Sqrt(Value);
        return new Vector2(r * MathF.Cos(angle), r * MathF.Sin(angle));
    }
}

/// <summary>
/// All random numbers of the game. What decides something is drawn from <see cref="Play"/>; what is only looked at
/// (sparks, shakes) from <see cref="Show"/>, so that effects never change how a seeded ride goes.
/// </summary>
public static class Chance
{
    public static RandomSource Play { get; } = new(Environment.TickCount);

    public static RandomSource Show { get; } = new(Environment.TickCount ^ 0x5bd1e995);

    public static float Value => Play.Value;

    public static int Range(int min, int max) => Play.Range(min, max);

    public static float Range(float min, float max) => Play.Range(min, max);

    public static void Seed(int seed)
    {
        Play.Seed(seed);
        Show.Seed(seed ^ 0x5bd1e995);
    }
}
