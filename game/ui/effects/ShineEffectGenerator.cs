using System.Numerics;
using Engine;

namespace Game.Client.Effect;

/// <summary>A ray of a star: its width at both ends, and its direction in degrees, counter-clockwise from the right.</summary>
public readonly record struct ShineRay(float Start, float End, float Degrees);

/// <summary>
/// Calculates a picture of a star with rays. All pixels are white and only differ in their opacity. They are listed row by row
/// from the bottom.
/// </summary>
public static class ShineEffectGenerator
{
    /// <summary>Draws the rays of one quarter of the star.</summary>
    /// <param name="accuracyAngle">Pixels from one cross-section of a ray to the next.</param>
    /// <param name="accuracyLine">Pixels from one point of a cross-section to the next.</param>
    public static float[] GenerateRaySprite(int size, IEnumerable<ShineRay> rays, float accuracyAngle, float accuracyLine)
    {
        var texture = new float[size * size];
        foreach (ShineRay ray in rays)
            DrawRay(texture, size, new Vector2(size / 2f), ray, Math.Max(0.1f, accuracyAngle), Math.Max(0.1f, accuracyLine));
        return texture;
    }

    /// <summary>Copies the upper right quarter into the others, turned by 90 degrees each time.</summary>
    public static float[] FillSpriteWithRotatedQuarters(float[] origin, int size)
    {
        int half = size / 2;
        var result = new float[origin.Length];
        for (int y = 0; y < half; y++)
        {
            for (int x = 0; x < half; x++)
            {
                float value = origin[half + x + size * (half + y)];
                Set(half + x, half + y);
                Set(half + y, half - 1 - x);
                Set(half - 1 - x, half - 1 - y);
                Set(half - 1 - y, half + x);

                void Set(int column, int row) => result[column + size * row] = value;
            }
        }
        return result;
    }

    /// <summary>Makes the picture fade outwards.</summary>
    /// <param name="maxDistanceFactor">Where it is completely transparent, as a part of the distance from the middle to a corner.</param>
    public static float[] ApplyRadialAlphaGradient(float[] texture, int size, float maxDistanceFactor)
    {
        float half = size / 2f, end = MathF.Sqrt(2 * half * half) * maxDistanceFactor;
        var result = new float[texture.Length];
        for (int i = 0; i < texture.Length; i++)
            result[i] = texture[i] * Maths.Clamp01(1 - new Vector2(i % size - half, i / size - half).Length() / end);
        return result;
    }

    private static void DrawRay(float[] texture, int size, Vector2 center, ShineRay ray, float accuracyAngle, float accuracyLine)
    {
        (float sin, float cos) = MathF.SinCos(ray.Degrees * Maths.DegToRad);
        float length = size * 0.7f;
        for (float at = 0; at < length; at += accuracyAngle)
        {
            Vector2 middle = center + new Vector2(cos, sin) * at;
            float half = Maths.Lerp(ray.Start, ray.End, at / length) / 2;
            for (float aside = -half; aside <= half; aside += accuracyLine)
            {
                Vector2 point = middle + new Vector2(-sin, cos) * aside;
                int x = (int)MathF.Round(point.X), y = (int)MathF.Round(point.Y);
                if (x >= 0 && x < size && y >= 0 && y < size)
                    texture[x + size * y] = 1;
            }
        }
    }
}
