using Engine.Drawing;

namespace Tests.Drawing;

public sealed class AdaptiveQualityTests
{
    [Fact]
    public void Slow_pictures_cost_detail_which_comes_back_when_there_is_time()
    {
        double now = 100;
        Draw(1, each: 0.05);
        DrawingQuality poor = AdaptiveQuality.Afford(DrawingQuality.High);
        Assert.True(poor.Scale.X < 1 && poor.Detail < 1);
        Draw(3, each: 0.025);
        Assert.Equal(poor, AdaptiveQuality.Afford(DrawingQuality.High));
        Draw(20, each: 1 / 60.0);
        Assert.Equal(DrawingQuality.High, AdaptiveQuality.Afford(DrawingQuality.High));

        void Draw(double seconds, double each)
        {
            for (double end = now + seconds; now < end;)
                AdaptiveQuality.Note(now += each);
        }
    }
}
