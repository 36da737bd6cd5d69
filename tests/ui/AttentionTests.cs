/*
 * Checks the small animations that draw the eye to a thing on the screen, each added to the same
 * UI object and watched over a number of frames. The tests compare position, scale and angle with
 * the state at rest, which an animation has to restore when it stops. They also fix which
 * animations go on while Time.Scale is 0 and which stand still.
 */
using System.Numerics;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;

namespace Tests.UI;

public sealed class AttentionTests : UITest
{
    private UIObject Thing { get; }

    public AttentionTests() => Thing = new UIObject("thing", Root) { Size = new Vector2(200), Position = new Vector2(50, 60) };

    [Fact]
    public void A_bait_rises_wiggles_and_comes_back_to_rest_at_once()
    {
        // The bait has to move even while the game's time stands still.
        Time.Scale = 0;
        var bait = Thing.Add<UIItemBait01Animation>();
        bait.Play();
        // A second call during the first must not make Stop return to a wrong place.
        bait.Play();
        Frames(12);
        Assert.True(Thing.Y > 70 && Thing.Scale > 1.05f && Thing.Angle != 0);
        bait.Stop();
        // Checked without a frame in between: Stop itself puts the thing back, and the frames
        // after it must not move it again.
        Assert.Equal((new Vector2(50, 60), 1, 0), (Thing.Position, Thing.Scale, Thing.Angle));
        Frames(12);
        Assert.Equal(new Vector2(50, 60), Thing.Position);

        bait.Play();
        // By now one round of the movement is over and the thing rests; 95 frames later the next
        // one is under way.
        Frames(35);
        Assert.Equal((new Vector2(50, 60), 1, 0), (Thing.Position, Thing.Scale, Thing.Angle));
        Frames(95);
        Assert.NotEqual(0, Thing.Angle);
    }

    [Fact]
    public void Things_that_ask_for_attention_take_turns()
    {
        UIObject[] lamps = [Thing, new UIObject("second", Root), new UIObject("third", Root)];
        foreach (UIObject lamp in lamps)
            lamp.Add<UIRotationShakeElement>().Play();
        var moved = new HashSet<UIObject>();
        for (int frame = 0; frame < 180; frame++)
        {
            Frames(1);
            UIObject[] moving = [.. lamps.Where(lamp => lamp.Angle != 0)];
            // At most one lamp may be turned in any frame, while over the whole time each of the
            // three must have had its turn.
            Assert.InRange(moving.Length, 0, 1);
            moved.UnionWith(moving);
        }
        Assert.Equal(3, moved.Count);
    }

    /// <summary>Buttons of quests move until they are pressed.</summary>
    [Fact]
    public void A_button_still_gives_way_after_its_attention_stopped_under_the_finger()
    {
        ExtendedButton button = Thing.Add<ExtendedButton>();
        var beat = Thing.Add<UIRotationShakeElement>();
        beat.Play();
        Frames(5);
        // In the first round the shake stops under the finger, in the second it has stopped
        // before. In both, Stop must not undo the pressed scale.
        for (int i = 0; i < 2; i++)
        {
            Press(Thing.Rect);
            Frames(3);
            beat.Stop();
            Frames(20);
            Assert.Equal(button.PressedScale, Thing.Scale, 0.001);
            Release();
            Frames(30);
            Assert.Equal(1, Thing.Scale, 0.001);
        }
    }

    [Fact]
    public void A_glow_and_a_pulse_stand_still_in_a_pause()
    {
        var group = Thing.Add<CanvasGroup>();
        Thing.Add<UIGlowElement>();
        Thing.Add<UIPulseElement>();
        Frames(10);
        // Both have to be in the middle of their movement, or standing still afterwards would
        // prove nothing.
        Assert.InRange(group.Alpha, 0.31f, 0.59f);
        (float alpha, Vector3 scale) = (group.Alpha, Thing.Transform.LocalScale);
        Assert.NotEqual(Vector3.One, scale);
        Time.Scale = 0;
        Frames(10);
        Assert.Equal((alpha, scale), (group.Alpha, Thing.Transform.LocalScale));
    }

    [Fact]
    public void What_is_not_seen_does_not_move()
    {
        var beat = Thing.Add<UIScaleElement>(beat => beat.AutoPlay = true);
        Frames(10);
        Thing.IsActive = false;
        // Read after hiding, so the frames that follow must not change it; shown again, it moves
        // on without a call to Play.
        float scale = Thing.Scale;
        Frames(10);
        Assert.Equal(scale, Thing.Scale);
        Thing.IsActive = true;
        Frames(10);
        Assert.NotEqual(scale, Thing.Scale);
    }

    [Fact]
    public void A_shine_runs_across_once()
    {
        var image = Thing.Add<Image>();
        Thing.Add<UIShineElement>().Play();
        Frames(15);
        Assert.InRange(image.ShinePlace, 0.1f, 0.9f);
        // After 35 frames in all the shine has passed, and -1 stands for no shine.
        Frames(20);
        Assert.Equal(-1, image.ShinePlace);
    }
}
