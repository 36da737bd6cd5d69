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

    /// <summary>One of them, each as likely as the others.</summary>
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
