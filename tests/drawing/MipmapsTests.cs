/*
 * Checks a chain of ever smaller copies against means worked out by hand, for plain numbers and
 * for colours.
 */
using Engine.Drawing;

namespace Tests.Drawing;

public sealed class MipmapsTests
{
    [Theory]
    [InlineData(false, 128)] // numbers
    [InlineData(true, 188)] // light: half of white is brighter than the number's half
    public void Smaller_copies_are_the_mean_of_what_they_cover(bool isColor, byte grey)
    {
        byte[] black = [0, 0, 0, 255], white = [255, 255, 255, 255];
        // Each 2 by 2 block of this chequered 4 by 2 picture holds two black and two white pixels,
        // so every smaller pixel is the same grey.
        byte[][] levels = Mipmaps.Make([.. black, .. white, .. black, .. white, .. white, .. black, .. white, .. black], 4, 2, isColor);
        Assert.Equal([32, 8, 4], levels.Select(level => level.Length));
        Assert.Equal([grey, grey, grey, 255, grey, grey, grey, 255], levels[1]);
        Assert.Equal([grey, grey, grey, 255], levels[2]);
    }
}
