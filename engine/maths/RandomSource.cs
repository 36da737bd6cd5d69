using System.Numerics;

namespace Engine;

/// <summary>A generator of random numbers. The same seed always gives the same numbers.</summary>
public sealed class RandomSource(int seed)
{
    private Random _random = new(seed);

    /// <summary>A random number from 0 to 1, both included.</summary>
    public float Value => (float)(_random.Next() / (double)(int.MaxValue - 1));

    public void Seed(int seed) => _random = new Random(seed);

    /// <summary>A random whole number from the minimum up to, but not including, the maximum. If both are equal, that number.</summary>
    public int Range(int min, int max) => max <= min ? min : _random.Next(min, max);

    /// <summary>A random number between two bounds, both included.</summary>
    public float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>A random element.</summary>
    public T Pick<T>(IReadOnlyList<T> things) => things[Range(0, things.Count)];

    public void Shuffle<T>(IList<T> things)
    {
        for (int last = things.Count - 1; last > 0; last--)
        {
            int drawn = Range(0, last + 1);
            (things[drawn], things[last]) = (things[last], things[drawn]);
        }
    }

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
