/*
 * Checks how ExperienceModel.Recalculate turns a total into a level and a place within it by
 * walking through the level costs. When the list runs out the last cost repeats, so with 100, 200
 * and 300 a total of 900 is level 5.
 */
using Core.Util;
using Game.Client;

namespace Tests.Profile;

public class ExperienceModelTests
{
    private static readonly int[] Costs = [100, 200, 300];

    [Theory]
    [InlineData(-5, 0, 0, 1, false)]
    [InlineData(0, 1, 0, 100, false)]
    [InlineData(99, 1, 99, 100, false)]
    [InlineData(100, 2, 0, 200, true)]
    [InlineData(299, 2, 199, 200, false)]
    [InlineData(600, 4, 0, 300, true)]
    [InlineData(900, 5, 0, 300, true)]
    public void An_amount_has_its_level_and_its_place_within(int amount, int level, int inside, int span, bool isEdge)
    {
        var model = new ExperienceModel();
        model.Recalculate(amount, Costs);
        Assert.Equal((level, new Range<int>(inside, span), isEdge), (model.Level, model.LevelProgressRange, model.IsEdge));
        Assert.Equal(inside / (float)span, model.LevelProgress);

        // The same total with other costs keeps its level, though the call is still counted; a
        // fresh walk at cost 1 would turn 100 into level 101.
        model.Recalculate(amount, [1]);
        Assert.Equal((level, 2L), (model.Level, model.RecalculateIndex));
    }

    /// <summary>
    /// A cost of zero or less must stop the walk, and the two costs of 2,000,000,000 together
    /// exceed int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(new int[0], 1)]
    [InlineData(new[] { 100, 0 }, 2)]
    [InlineData(new[] { 100, -7 }, 2)]
    [InlineData(new[] { 2_000_000_000, 2_000_000_000 }, 2)]
    public void The_walk_ends_whatever_the_costs_are(int[] costs, int level)
    {
        var model = new ExperienceModel();
        model.Recalculate(int.MaxValue, costs);
        Assert.Equal(level, model.Level);
        Assert.InRange(model.LevelProgress, 0, 1);
    }
}
