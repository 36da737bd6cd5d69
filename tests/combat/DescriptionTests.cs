/*
 * Checks how a config value, alone or against the previous level's, becomes text under each
 * modifier.
 */
using Game.Client.Round;

namespace Tests.Combat;

public class DescriptionTests
{
    /// <summary>
    /// The percentage is the growth over the previous value, cut to a whole number: (4.3 - 4.1) /
    /// 4.1 is 4.88 %, which reads 4.
    /// </summary>
    [Theory]
    [InlineData(2.75f, 2.2f, "percentage", "25")]
    [InlineData(4.3f, 4.1f, "percentage", "4")]
    [InlineData(0.35f, 0.3f, "relative_100", "5")]
    [InlineData(1.5f, 1.2f, "relative", "0.3")]
    [InlineData(0.355f, null, "absolute_100", "35.5")]
    public void Numbers_read_as_they_stand_in_the_data(float current, float? previous, string modifier, string text) =>
        Assert.Equal(text, AbilityDescriptionTool.Get(current, previous, modifier));
}
