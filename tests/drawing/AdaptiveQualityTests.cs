/*
 * Feeds frame times to one AdaptiveQuality and checks which quality it then affords; the steps
 * build on each other, since they share that object and its past measurements.
 */
using Engine.Drawing;

namespace Tests.Drawing;

public sealed class AdaptiveQualityTests
{
    private readonly AdaptiveQuality _quality = new();

    [Fact]
    public void Late_pictures_cost_detail_which_comes_back_when_there_is_time_to_spare()
    {
        Draw(20, milliseconds: 25);
        DrawingQuality poor = _quality.Afford(DrawingQuality.High);
        Assert.True(poor.Scale.X < 1 && poor.Detail < 1);
        // Just fast enough for sixty frames per second.
        Draw(1000, milliseconds: 16);
        // Time that merely suffices must not raise the quality, or it would swing up and down.
        Assert.Equal(poor, _quality.Afford(DrawingQuality.High));
        Draw(1000, milliseconds: 8);
        DrawingQuality best = _quality.Afford(DrawingQuality.High);
        Assert.True(best.Scale.X > 1 && best.Detail == 1);
        // A single very slow frame comes from loading, not from drawing.
        Draw(1, milliseconds: 900);
        // The slow picture and these nine make ten that must change nothing, while ten at 25 ms
        // must cost detail.
        Draw(9, milliseconds: 8);
        Assert.Equal(best, _quality.Afford(DrawingQuality.High));
        Draw(10, milliseconds: 25);
        Assert.True(_quality.Afford(DrawingQuality.High).Scale.X < best.Scale.X);
    }

    private void Draw(int pictures, double milliseconds)
    {
        for (int i = 0; i < pictures; i++)
            _quality.Note(milliseconds / 1000);
    }
}
