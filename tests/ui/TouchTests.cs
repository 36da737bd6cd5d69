/*
 * Plays touches and mouse buttons on a canvas, frame by frame, and checks which element answers.
 * Each test case runs in an instance of its own, with a new canvas and a counter at zero.
 * MakeButton ties its buttons to that one counter, so the tests read the total over their buttons.
 * Tap, from the base class, plays a deliberate finger, and TapQuickly a hurried one, for which
 * TouchGuard has rules of its own. Waits are counted in frames, sixty to a second, and their
 * lengths decide which taps are heard.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Tests.UI;

public sealed class TouchTests : UITest
{
    /// <summary>
    /// Clicks on all buttons from MakeButton together; the test of the tabs keeps the index of the
    /// chosen tab here instead.
    /// </summary>
    private int _clicks;

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_button()
    {
        Button button = MakeButton(Root);
        Tap(button.Rect);
        Assert.Equal(1, _clicks);

        Press(button.Rect);
        Assert.Equal(ButtonState.Pressed, button.State);
        Move(new Vector2(10, 10));
        Release();
        Assert.Equal(1, _clicks);

        button.IsInteractable = false;
        Tap(button.Rect);
        Assert.Equal(1, _clicks);
        button.Click();
        Assert.Equal(2, _clicks);
    }

    [Theory]
    [InlineData(540, 1200, 270, 300)]
    [InlineData(1920, 1200, 960, 300)]
    [InlineData(540, 1600, 270, 500)]
    public void The_mouse_points_at_what_is_seen_in_a_window_of_any_shape(int width, int height, float x, float y)
    {
        (int, int) usual = Screen.Window;
        // All three windows must lead to the same spot. In 540 by 1600 the picture is 1200 pixels
        // high with 200 spare above it, so y 500 lies 300 into it; at two units a pixel, and
        // counted from the bottom, that is 2400 - 600 = 1800.
        Screen.Window = (width, height);
        Vector2 place = Screen.FromWindow(new Vector2(x, y));
        // The window is static, so it is put back before the check, which would leave it changed
        // for other tests if it failed.
        Screen.Window = usual;
        Assert.Equal(new Vector2(540, 1800), place);
    }

    [Fact]
    public void The_topmost_that_catches_wins()
    {
        Button button = MakeButton(Root);
        // Made after the button, the cover lies above it, but touches pass through until it is
        // told to catch them.
        var cover = new UIObject("cover", Root) { Anchor = Anchor.Fill };
        Tap(button.Rect);
        Assert.Equal(1, _clicks);

        cover.CatchesTouches = true;
        Assert.Equal(cover, Pointers.Find(button.Rect.ScreenCenter));
        Tap(button.Rect);
        Assert.Equal(1, _clicks);

        cover.Scale = 0;
        Tap(button.Rect);
        Assert.Equal(2, _clicks);

        // Windows of the global layer cover local ones with the same number; a higher number covers both.
        cover.Destroy();
        UIObject global = Canvas.Make("global", Scenes.Persistent, isGlobal: true);
        var shade = new UIObject("shade", global) { Anchor = Anchor.Fill, CatchesTouches = true };
        Assert.Equal(shade, Pointers.Find(button.Rect.ScreenCenter));
        Root.Get<Canvas>()!.Order = 1;
        Assert.Equal(button.Object, Pointers.Find(button.Rect.ScreenCenter));
    }

    [Fact]
    public void A_list_takes_the_finger_from_its_button_and_runs_on()
    {
        var content = new UIObject { Anchor = Anchor.TopEdge, Height = 5000 };
        var view = new UIObject { Size = new Vector2(1000, 1000), Content = { content } };
        view.Add<Mask>();
        ScrollView scroll = view.Add<ScrollView>(scroll => scroll.Content = content.Rect);
        Root.Content.Add(view);
        Button button = MakeButton(content);
        // 1 is the top of the list and 0 its end, where the content stands at 5000 - 1000 = 4000.
        Assert.Equal(1, scroll.NormalizedPosition.Y, 0.001);

        Press(view.Rect);
        Move(view.Rect.ScreenCenter + new Vector2(0, 300));
        float dragged = content.Y;
        Assert.InRange(dragged, 300, 400);
        Release();
        Assert.Equal(0, _clicks);
        Frames(10);
        Assert.True(content.Y > dragged + 20, "it should run on");
        Frames(300);
        Assert.Equal(Vector2.Zero, scroll.Velocity);

        scroll.NormalizedPosition = Vector2.Zero;
        Assert.Equal(4000, content.Y);
        Press(view.Rect);
        Move(view.Rect.ScreenCenter + new Vector2(0, 300));
        // Pulled beyond its end the content gives way, and once released it must spring back to
        // 4000 within two seconds.
        Assert.True(content.Y > 4050);
        Release();
        Frames(120);
        Assert.Equal(4000, content.Y, 1f);

        // An element that its mask hides can't be touched.
        Assert.Null(Pointers.Find(button.Rect.ScreenCenter));
    }

    [Fact]
    public void The_first_touch_on_a_rolling_list_only_stops_it()
    {
        var content = new UIObject { Anchor = Anchor.TopEdge, Height = 9000 };
        var view = new UIObject { Size = new Vector2(1000, 1000), Content = { content } };
        ScrollView scroll = view.Add<ScrollView>(scroll => scroll.Content = content.Rect);
        Root.Content.Add(view);
        view.Add<TouchGuard>();
        // The anchors below stretch the button over the whole content, so a tap on the view meets
        // it however far the list has rolled.
        Button button = MakeButton(content);
        (button.Rect.AnchorMin, button.Rect.AnchorMax) = (Vector2.Zero, Vector2.One);

        Frames(60);
        Flick();
        Frames(30);
        float rolled = content.Y;
        // Impatient taps all meant to stop it.
        TapQuickly(view, 10);
        Assert.Equal(0, _clicks);
        Frames(30);
        Assert.Equal(rolled, content.Y, 1f);
        Tap(view.Rect);
        Assert.Equal(1, _clicks);

        // Nobody sees that it still creeps.
        scroll.Velocity = new Vector2(0, 200);
        Tap(view.Rect);
        Assert.Equal(2, _clicks);

        // One that springs back from its end can be thrown on from there.
        scroll.NormalizedPosition = Vector2.One;
        Flick(-300);
        Frames(8);
        Flick();
        rolled = content.Y;
        Frames(30);
        Assert.True(content.Y > rolled + 200);

        // A finger that rests before it is lifted has stopped the list too.
        Flick(rest: 6);
        rolled = content.Y;
        Frames(30);
        Assert.Equal(rolled, content.Y, 10f);

        // Throws the list by 300 units in ten frames, upwards if the way is positive. Frames of
        // rest before the release let the speed fade.
        void Flick(float way = 300, int rest = 0)
        {
            Press(view.Rect);
            Move(view.Rect.ScreenCenter + new Vector2(0, way));
            Frames(rest);
            Release();
        }
    }

    [Fact]
    public void A_button_held_while_the_window_loses_the_focus_is_not_clicked()
    {
        Vector2 place = MakeButton(Root).Rect.ScreenCenter;
        var mouse = new MouseButtonWatch();
        Mouse(isDown: true, hasMoved: true, hasFocus: true);
        // The window library releases the button by itself, and once more when the player does.
        Mouse(isDown: false, hasMoved: true, hasFocus: false);
        Mouse(isDown: false, hasMoved: false, hasFocus: true);
        // The press ended with the focus, so this late release must not pass for a click.
        Mouse(isDown: false, hasMoved: true, hasFocus: true);
        Assert.Equal(0, _clicks);
        // A whole click between two frames looks the same otherwise.
        Mouse(isDown: false, hasMoved: true, hasFocus: true);
        Assert.Equal(1, _clicks);

        // Where the mouse is released counts, not where it was a frame before.
        Mouse(isDown: true, hasMoved: true, hasFocus: true);
        place = Vector2.Zero;
        Mouse(isDown: false, hasMoved: true, hasFocus: true);
        Assert.Equal(1, _clicks);

        // hasMoved speaks of the button, not of the place: it is true when the button went down or
        // up since the frame before.
        void Mouse(bool isDown, bool hasMoved, bool hasFocus)
        {
            mouse.Judge(isDown, hasMoved, hasFocus);
            GameWindow.MoveFinger(mouse, place);
            Frames(2);
        }
    }

    [Fact]
    public void Quick_taps_belong_to_what_the_first_of_them_hit()
    {
        int pages = 0;
        Button below = MakeButton(MakePage());
        UIObject page = MakePage();
        Button next = MakeButton(page);
        // The fifth click closes the page, since ++pages < 5 is then false. Count was tied first
        // and counts that click too.
        next.Clicked += () => page.IsActive = ++pages < 5;
        Frames(60);

        // All ten are quick: five turn the pages, and the others would press what the last page has uncovered.
        TapQuickly(page, 10);
        Assert.Equal((5, 5), (pages, _clicks));
        // With the 8 frames that end TapQuickly this makes 30 without a finger, half a second,
        // after which a new row of taps belongs to whatever it hits first.
        Frames(22);
        TapQuickly(page, 3);
        Assert.Equal(8, _clicks);

        // What a tap opens hears the next deliberate one.
        below.Clicked += () => page.IsActive = true;
        // The first tap reaches the button below and opens the page. The other three land on the
        // page but belong to the row that opened it, so pages stays 5.
        TapQuickly(page, 4);
        Assert.Equal((5, 9), (pages, _clicks));
        Frames(22);
        TapQuickly(page, 1);
        Assert.Equal(6, pages);

        UIObject MakePage()
        {
            var made = new UIObject("page", Root) { Anchor = Anchor.Fill };
            made.Add<TouchGuard>();
            return made;
        }
    }

    [Theory]
    [InlineData(3, 0)]
    [InlineData(0, 3)]
    public void Quick_taps_press_nothing_that_opens_by_itself(int before, int late)
    {
        var page = new UIObject("page", Root) { Anchor = Anchor.Fill, IsActive = false };
        page.Add<TouchGuard>();
        MakeButton(page);
        // As a finger that steers by taps, with no element below it.
        TapQuickly(page, before);
        page.IsActive = true;
        Frames(late);
        // Ten taps last 100 frames, far longer than a page that opened by itself has to wait, so
        // it is their quickness that keeps them unheard.
        TapQuickly(page, 10);
        Assert.Equal(0, _clicks);
        Frames(22);
        TapQuickly(page, 1);
        Assert.Equal(1, _clicks);
    }

    [Theory]
    [InlineData(0, false, false)]
    [InlineData(0, true, true)]
    [InlineData(300, false, true)]
    public void Quick_taps_are_heard_elsewhere_and_where_they_do_no_harm(float away, bool isHarmless, bool isHeard)
    {
        var below = new UIObject("below", Root) { Anchor = Anchor.Fill };
        var page = new UIObject("page", Root) { Anchor = Anchor.Fill };
        below.Add<TouchGuard>(guard => guard.IsHarmless = isHarmless);
        page.Add<TouchGuard>();
        // Both buttons start at the middle, the page's on top. With away at 0 the second tap falls
        // where the first one closed the page; at 300 it is clear of that place, as the buttons
        // are 150 high.
        Button close = MakeButton(page), next = MakeButton(below);
        ((UIObject)next.Object).Y = away;
        close.Clicked += () => page.IsActive = false;
        Frames(60);
        Tap(close.Rect);
        Tap(next.Rect);
        Assert.Equal(isHeard ? 2 : 1, _clicks);
    }

    [Theory]
    [InlineData(0, 30, false)]
    [InlineData(0, 42, true)]
    [InlineData(30, 5, false)]
    [InlineData(30, 12, true)]
    public void What_opens_by_itself_waits_until_it_was_noticed(int held, int rested, bool isHeard)
    {
        var page = new UIObject("page", Root) { Anchor = Anchor.Fill, IsActive = false };
        page.Add<TouchGuard>();
        Button button = MakeButton(page);
        if (held > 0)
            Press(button.Rect);
        // From here to the tap pass held + 1 + rested frames, the 1 from Release: 31 and 36 are
        // too few, 43 are enough, whether or not a finger was down meanwhile.
        page.IsActive = true;
        Frames(held);
        Release();
        Frames(rested);
        Tap(button.Rect);
        Assert.Equal(isHeard ? 1 : 0, _clicks);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 0)]
    public void What_a_loading_screen_uncovers_hears_the_first_tap_but_not_a_hammering_finger(int taps, int heard)
    {
        var lobby = new UIObject("lobby", Root) { Anchor = Anchor.Fill, IsActive = false };
        lobby.Add<TouchGuard>();
        MakeButton(lobby);
        var curtain = new UIObject("curtain", Root) { Anchor = Anchor.Fill, CatchesTouches = true };
        curtain.Add<TouchGuard>();
        WorldCamera.SetCovered(this, true);
        TapQuickly(curtain, taps);
        lobby.IsActive = true;
        curtain.IsActive = false;
        WorldCamera.SetCovered(this, false);
        // The lobby has only just opened and would otherwise have to wait. After a covered screen
        // a first tap counts at once, but not one that carries on a quick row from the curtain.
        TapQuickly(lobby, 1);
        Assert.Equal(heard, _clicks);
    }

    [Fact]
    public void In_the_black_bars_only_what_fills_the_screen_is_touched()
    {
        UIObject veil = new("veil", Root) { Anchor = Anchor.Fill, CatchesTouches = true };
        Assert.Equal(veil, Pointers.Find(new(-300, 1200)));
        _ = new UIObject("bar", Root) { Anchor = Anchor.BottomEdge, Height = 300, CatchesTouches = true };
        Assert.Equal(veil, Pointers.Find(new(Screen.Width + 300, 1200)));
        // The bar reaches up to y 300 and lies above the veil, so at y 100 the veil is not found.
        // Neither is the bar, as it does not fill the screen.
        Assert.Null(Pointers.Find(new(-300, 100)));
    }

    [Fact]
    public void One_tab_is_chosen_and_a_locked_one_cannot_be()
    {
        var tabs = new Tabs("one", "two", "three") { Chosen = chosen => _clicks = chosen };
        Root.Content.Add(tabs);
        Tap(tabs.All[1].Rect);
        tabs.All[2].IsLocked = true;
        Tap(tabs.All[2].Rect);
        Assert.Equal((1, 1), (_clicks, tabs.Current));
        Assert.Equal([false, true, false], tabs.All.Select(tab => tab.IsChosen));
        (tabs.All[0].Lamp, tabs.All[1].Lamp) = ("3", "");
        Assert.Equal([true, false, false], tabs.All.Select(tab => tab.Find("lamp")!.IsActive));
    }

    /// <summary>Taps six times a second around the middle of an element, as an excited finger does.</summary>
    private void TapQuickly(UIObject thing, int count)
    {
        for (int i = 0; i < count; i++)
        {
            // 55 to either side keeps each tap on a button 300 wide. One frame down, one for the
            // release and 8 of rest make ten frames a tap.
            Input.SetTouch(1, thing.Rect.ScreenCenter + new Vector2(i % 2 == 0 ? 55 : -55, 0));
            Frames();
            Release();
            Frames(8);
        }
    }

    private Button MakeButton(UIObject parent)
    {
        var thing = new UIObject("button", parent) { Size = new Vector2(300, 150) };
        Button button = thing.Add<Button>();
        button.Clicked += Count;
        return button;
    }

    private void Count() => _clicks++;
}
