using System.Numerics;

namespace Engine.Drawing;

/// <summary>Converts colours between sRGB, as in pictures, and linear values, in which light can be added up.</summary>
internal static class LinearColor
{
    private static readonly float[] Table = [.. Enumerable.Range(0, 1025).Select(i => Exact(i / 1024f))];

    public static Vector3 From(Color color) => new(From(color.R), From(color.G), From(color.B));

    public static float From(float value)
    {
        if (value >= 1)
            return value == 1 ? 1 : Exact(value);
        if (!(value > 0))
            return 0;
        float at = value * 1024;
        int below = (int)at;
        return Table[below] + (Table[below + 1] - Table[below]) * (at - below);
    }

    private static float Exact(float value) => value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
}
