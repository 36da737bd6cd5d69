/*
 * Builds a star from one generated quarter and checks that it looks the same after quarter turns,
 * and that the gradient fades it to nothing far from the centre.
 */
using Game.Client.Effect;

namespace Tests.UI;

public sealed class ShineTests
{
    [Fact]
    public void The_star_is_the_same_from_all_four_sides_and_fades_away()
    {
        const int size = 600;
        ShineRay[] rays = [new(12, 96, 10), new(30, 120, 75)];
        float[] quarter = ShineEffectGenerator.GenerateRaySprite(size, rays, 1, 0.4f);
        float[] rayed = ShineEffectGenerator.FillSpriteWithRotatedQuarters(quarter, size);
        float[] star = ShineEffectGenerator.ApplyRadialAlphaGradient(rayed, size, 0.74f);
        Assert.Equal(1, At(size / 2, size / 2));
        int bright = 0;
        for (int y = 0; y < size; y++)
        {
            for (int x = 0; x < size; x++)
            {
                // A quarter turn takes the pixel at x, y to column y, row size - 1 - x, so 0, 0 is
                // matched with 0, 599.
                Assert.Equal(rayed[x + size * y], rayed[y + size * (size - 1 - x)]);
                double far = Math.Sqrt(Math.Pow(x - size / 2, 2) + Math.Pow(y - size / 2, 2));
                Assert.False(far > 315 && At(x, y) > 0);
                bright += At(x, y) > 0.2f ? 1 : 0;
            }
        }
        Assert.InRange(bright, size * size / 20, size * size / 2);

        float At(int x, int y) => star[x + size * y];
    }
}
