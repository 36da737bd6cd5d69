/*
 * Checks the generated dressing of a road through its properties, not through stored positions.
 * Each test loads a landscape by name and builds SceneryPlacer or SkylineBuilder from it and a
 * seed. The lane and horizon tests repeat this for seeds 1 to 20, so a rule must hold for varied
 * layouts.
 */
using Engine.Drawing;
using Game.Client.Round.Level.Dressing;

namespace Tests.Level;

public class SceneryPlacerTests
{
    [Theory]
    [InlineData("desert", 7.5f)]
    [InlineData("frost", 7.5f)]
    [InlineData("night", 10)]
    public void Nothing_stands_on_the_lanes(string name, float halfWidth)
    {
        Landscape landscape = Landscape.Load(name);
        for (int seed = 1; seed <= 20; seed++)
        {
            foreach (SceneryPlacement thing in new SceneryPlacer(landscape, seed, halfWidth).Dress(0, 200))
            {
                Model model = ModelLibrary.Load(thing.Model);
                bool spansRoad = thing.Across == 0 && model.Size.X > halfWidth * 2, isFlat = model.Size.Y < 0.4f;
                // An object with a Span gets no reach here. For others it is half the smaller
                // horizontal side, scaled. With halfWidth 7.5, a reach of 1 needs Across beyond 8
                // on either side, because the edge has half a unit of tolerance.
                float reach = thing.Span > 0 ? 0 : 0.5f * MathF.Min(model.Size.X, model.Size.Z) * thing.Scale;
                Assert.True(spansRoad || isFlat || MathF.Abs(thing.Across) - reach > halfWidth - 0.5f, $"seed {seed}: {thing}");
            }
        }
    }

    [Fact]
    public void The_same_seed_gives_the_same_road()
    {
        Landscape landscape = Landscape.Load("desert");
        SceneryPlacement[] Dress(int seed) =>
            [.. new SceneryPlacer(landscape, seed).Dress(0, 300), .. new SkylineBuilder(landscape, seed).Ahead()];
        Assert.Equal(Dress(5), Dress(5));
        Assert.NotEqual(Dress(5), Dress(6));
    }

    [Theory]
    [InlineData("desert")]
    [InlineData("frost")]
    [InlineData("night")]
    public void The_horizon_leaves_the_glow_of_the_sky_free(string name)
    {
        Landscape landscape = Landscape.Load(name);
        float[] open = landscape.Skyline.Open;
        for (int seed = 1; seed <= 20; seed++)
        {
            foreach (SceneryPlacement thing in new SkylineBuilder(landscape, seed).Ahead())
            {
                // The direction seen from the origin, compared with the open range of the sky,
                // which is narrowed by half a degree at both ends so that rounding at its border
                // doesn't fail.
                float degrees = MathF.Atan(thing.Across / thing.Along) * 180 / MathF.PI;
                Assert.False(degrees > open[0] + 0.5f && degrees < open[1] - 0.5f, $"{thing}");
            }
        }
    }
}
