/*
 * Checks buttons, locks, touch counting, a snapping list, short score texts and counting labels. A
 * test acts as the finger with Press, Move and Release, then runs frames, sixty to the second, so
 * that animations and launched events take effect. The observer fills _heard with interface sounds
 * from the constructor until Dispose.
 */
using System.Numerics;
using Core;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Tests.UI;

namespace Tests.Framework;

public class ButtonTests : UITest
{
    private readonly List<UIAudioType> _heard = [];
    private readonly EventObserver<UIAudioEvent> _observer;

    public ButtonTests() => _observer = new EventObserver<UIAudioEvent>(OnAudio);

    [Fact]
    public void Even_the_shortest_tap_is_seen_and_heard_in_a_pause_too()
    {
        Time.Scale = 0;
        UIObject thing = MakeButton(out _);
        Press(thing.Rect);
        // The whole tap falls between two frames, yet the button must still shrink to 0.93 before
        // it grows back, and at time scale 0 as well.
        Release();
        Frames(10);
        Assert.Equal(0.93f, thing.Scale, 0.001);
        Frames(22);
        Assert.Equal(1, thing.Scale, 0.001);
        Assert.Equal([UIAudioType.ButtonPress], _heard);
    }

    [Fact]
    public void It_follows_the_finger_out_and_back()
    {
        UIObject thing = MakeButton(out _);
        Press(thing.Rect);
        Frames(15);
        // The button is 300 wide, so 400 from its centre is well outside.
        Move(thing.Rect.ScreenCenter + new Vector2(400, 0));
        Frames(30);
        Assert.Equal(1, thing.Scale, 0.001);
        Move(thing.Rect.ScreenCenter);
        Frames(15);
        Assert.Equal(0.93f, thing.Scale, 0.001);
        thing.IsActive = false;
        // Switching it off resets the scale at once, with no frame for an animation, though the
        // finger is still down.
        Assert.Equal(1, thing.Scale);
        Release();
    }

    [Fact]
    public void A_lock_ends_by_itself_and_gives_back_what_was()
    {
        MakeButton(out ExtendedButton open);
        MakeButton(out ExtendedButton shut);
        // Shut before the lock begins, so the end of the lock must restore this state and not
        // simply open each button.
        shut.IsInteractable = false;
        Frames();
        new ExtendedButtonDisableEvent(0.5f).Launch();
        Frames();
        Assert.False(open.IsInteractable);
        // 32 frames are just over the half second of the lock.
        Frames(32);
        Assert.True(open.IsInteractable);
        Assert.False(shut.IsInteractable);

        // Far longer than the test runs, so only the enable event can end it.
        new ExtendedButtonDisableEvent(60).Launch();
        Frames();
        new ExtendedButtonEnableEvent().Launch();
        Frames();
        Assert.True(open.IsInteractable);
    }

    [Fact]
    public void A_lifted_finger_no_longer_counts()
    {
        TouchCounter.SetEnabled(true);
        Press(Root.Rect);
        Assert.Equal(1, TouchCounter.Count);
        Release();
        Assert.Equal(0, TouchCounter.Count);
    }

    [Fact]
    public void A_list_comes_to_rest_on_one_of_its_cells()
    {
        var content = new UIObject("content")
        {
            Anchor = Anchor.LeftEdge, Content = { Enumerable.Range(0, 5).Select(i => new UIObject($"{i}")) },
        };
        foreach (UIObject cell in content.Content)
            cell.Add<SnapCell>();
        content.Add<GridLayout>(grid =>
        {
            grid.Cell = new Vector2(400, 400);
            grid.Spacing = new Vector2(50, 0);
            grid.Columns = 5;
            // The view is 1000 wide and a cell 400, so 300 on either side lets the first and the
            // last cell reach the middle.
            grid.Padding = new Edges(300, 0);
        });
        content.Rect.FitWidth = true;
        var view = new UIObject("view", Root) { Size = new Vector2(1000, 400), Content = { content } };
        ScrollView scroll = view.Add<ScrollView>(scroll =>
            (scroll.Content, scroll.IsHorizontal, scroll.IsVertical) = (content.Rect, true, false));
        ScrollSnap snap = view.Add<ScrollSnap>(snap => snap.Scroll = scroll);
        var story = new List<string>();
        snap.OnSelect += index => story.Add($"on {index}");
        snap.OnDeselect += () => story.Add("off");
        Frames(10);
        // The first cell is chosen without a touch.
        Assert.Equal(["on 0"], story);

        Swipe(-300);
        Frames(240);
        Assert.Equal(["on 0", "off"], story.Take(2));
        // One "off" and one "on" for the whole swipe: cells that only pass through the middle
        // aren't reported.
        Assert.Equal(3, story.Count);
        // The entry ends in a single digit, as there are five cells, and taking '0' from it gives
        // the index.
        int chosen = story[2][^1] - '0';
        Assert.InRange(chosen, 1, 4);
        RectTransform cellRect = content.Children[chosen].Rect;
        Assert.Equal(view.Rect.ScreenCenter.X, cellRect.ScreenCenter.X, 0.1);
        Assert.Equal(1, content.Children[chosen].Get<SnapCell>()!.Factor, 0.01);

        // More than enough to run past the end, where the list must settle on the last cell.
        for (int i = 0; i < 6; i++)
            Swipe(-300);
        Frames(300);
        Assert.Equal("on 4", story[^1]);

        Input.WheelPosition = view.Rect.ScreenCenter;
        Input.Wheel = 1;
        Frames();
        // Set back after one frame, so that the turn counts once and moves the list by one cell,
        // from 4 to 3.
        Input.Wheel = 0;
        Frames(90);
        Assert.Equal("on 3", story[^1]);

        snap.GlideTo(1);
        Frames(90);
        Assert.Equal("on 1", story[^1]);

        snap.ScrollTo(content.Children[2]);
        Frames(30);
        Assert.Equal("on 2", story[^1]);
        snap.ScrollTo(content.Children[0]);
        // ScrollTo jumps: the position is right before any frame, whereas GlideTo needed frames to
        // arrive.
        Assert.Equal(0, scroll.NormalizedPosition.X);

        void Swipe(float way)
        {
            Press(view.Rect);
            Move(view.Rect.ScreenCenter + new Vector2(way, 0));
            Release();
        }
    }

    /// <summary>
    /// Digits are cut off, so 10099 stays 10.0K and 999999 doesn't become 1000.0K. Shortening
    /// begins at 10000, and millions are the largest unit even for int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(9999, "9999")]
    [InlineData(10000, "10.0K")]
    [InlineData(10099, "10.0K")]
    [InlineData(999999, "999.9K")]
    [InlineData(1099999, "1.0M")]
    [InlineData(int.MaxValue, "2147.4M")]
    [InlineData(-5, "-5")]
    public void Large_counts_are_short_and_never_rounded_up(int score, string text) => Assert.Equal(text, TextTools.ConvertToScores(score));

    [Fact]
    public void Markup_can_be_taken_off_a_text()
    {
        // Only a tag with its closing bracket is removed; the unfinished one at the end stays as
        // text.
        Assert.Equal("gain 5 health now <size",
            TextTools.RemoveRichText("gain <color=#FF0000>5</color> <b>health</b> <size=50%>now</size> <size"));
        Assert.Equal("a <color=red", TextTools.RemoveRichText("a <color=red"));
    }

    [Fact]
    public void A_label_counts_from_what_it_shows()
    {
        Label label = new UIObject("label", Root).Add<Label>(label => label.Text = "1500");
        label.DOCounter(2000, 1);
        Frames(30);
        // Half way through, the number lies strictly between the 1500 that was shown and the
        // target.
        Assert.InRange(int.Parse(label.Text), 1501, 1999);
        Frames(40);
        Assert.Equal("2000", label.Text);
        // This one takes its start from the argument and not from the label. The format is filled
        // with the shortened score.
        label.DOCounterScore(9000, 12000, 1, "x{0}");
        Frames(62);
        Assert.Equal("x12.0K", label.Text);
    }

    /// <summary>
    /// The observer goes first, while what the base class set up still stands.
    /// </summary>
    public override void Dispose()
    {
        _observer.Dispose();
        base.Dispose();
    }

    private UIObject MakeButton(out ExtendedButton button)
    {
        var thing = new UIObject("button", Root) { Size = new Vector2(300, 150) };
        button = thing.Add<ExtendedButton>();
        return thing;
    }

    private void OnAudio(UIAudioEvent e) => _heard.Add(e.Type);

    private sealed class SnapCell : Component, ScrollSnapItem
    {
        public float Factor { get; private set; }

        public void SetSnapFactor(float factor) => Factor = factor;
    }
}
