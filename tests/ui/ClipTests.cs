/*
 * Plays a looping clip on an object and checks the moved value, the mark heard in each round, and
 * the change to a queued clip that ends by itself.
 */
using Engine;
using Engine.UI;

namespace Tests.UI;

public sealed class ClipTests : UITest
{
    [Fact]
    public void CallsOutItsMarksOnceARound()
    {
        var finger = new UIObject("finger", Root);
        var heard = new List<string>();
        Clip tap = new Clip("tap")
            .Move(scale => finger.Scale = scale, (0, 1, Ease.Linear), (0.5f, 2, Ease.Linear), (1, 1, Ease.Linear))
            .Mark("Tap", 0.5f);
        ClipPlayer player = finger.Add<ClipPlayer>();
        player.Passed += heard.Add;

        player.Play(tap, loops: true);
        Frames(15);
        Assert.Equal(1.5f, finger.Scale, 0.01);
        Assert.Empty(heard);
        // With 105 frames played at 60 a second the clip stands at 1.75 seconds, past the mark at
        // 0.5 and 1.5.
        Frames(30 + 60);
        Assert.Equal(["Tap", "Tap"], heard);

        player.PlayNext(new Clip("end").Move(scale => finger.Scale = scale, (0, 5, Ease.Linear)));
        Frames(60);
        Assert.Null(player.Clip);
        Assert.Equal(5, finger.Scale);
    }
}
