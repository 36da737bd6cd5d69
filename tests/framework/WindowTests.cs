/*
 * Drives real windows through a UI module, frame by frame, and checks their states, their order on
 * screen and the blocker that deafens input during transitions. The constructor loads one context
 * that serves as both global and local; after that the tests call UI, let frames pass and look at
 * the result. The window classes at the end are the instruments: CardWindow records its callbacks,
 * SlowWindow stretches its hiding, CurtainWindow animates itself, and the TestWindow family
 * differs only in kind and priority. Further tests cover screen scaling, safe areas and grid
 * spacing.
 */
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Tests.UI;

namespace Tests.Framework;

public class WindowTests : UITest
{
    private readonly WindowContext _context;

    public WindowTests()
    {
        var application = new TestApplication();
        _context = new WindowContext(application);
        // The context needs the application to be built, and the application needs the context to
        // pick a scheduler, so the link is closed here, before loading starts.
        application.GlobalContext = application.LocalContext = _context;
        Until(_context.Load());
    }

    private UIModule UI => _context.UI;

    [Fact]
    public void A_window_comes_and_goes_through_a_pause_while_the_screen_is_deaf()
    {
        // With game time stopped, the card must still finish both transitions, so its tween cannot
        // depend on the time scale.
        Time.Scale = 0;
        CardWindow card = UI.Show<CardWindow>(new CardArgs("hello"))!;
        Assert.Equal(["setup", "show hello"], card.Story);
        Assert.Equal(Window.State.Showing, card.CurrentState);
        Assert.True(UI.Creator.Blocker.IsActive);
        Frames(25);
        Assert.Equal(Window.State.Shown, card.CurrentState);
        Assert.False(UI.Creator.Blocker.IsActive);
        Assert.Equal(1, card.Get<CanvasGroup>()!.Alpha);

        card.DirectlyHide();
        // The second call arrives while the card is closing and must change nothing: the story
        // below has "hide starts" only once.
        card.DirectlyHide();
        Assert.Equal(Window.State.Closing, card.CurrentState);
        Frames(25);
        Assert.Equal(Window.State.Closed, card.CurrentState);
        Assert.False(card.Object.IsActive);
        Assert.Equal(["setup", "show hello", "shown", "hide starts", "hide ends"], card.Story);
        // A closed window is kept and shown again, not built anew.
        Assert.Same(card, UI.Show<CardWindow>());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(17)]
    public void The_last_word_counts_however_quickly_it_is_said(int frames)
    {
        // The first half interrupts a hide with a show, the second a hide with a show and then
        // another hide. The cases strike at once, midway and late; for 17 the last hide comes 8
        // frames into the show. An alpha of 1 proves that the interrupted fade was not left
        // halfway.
        CardWindow card = UI.Show<CardWindow>()!;
        Frames(25);
        card.DirectlyHide();
        Frames(frames);
        UI.Show<CardWindow>();
        Frames(25);
        Assert.True(card.IsShowing());
        Assert.Equal(1, card.Get<CanvasGroup>()!.Alpha);

        card.DirectlyHide();
        Frames(frames);
        UI.Show<CardWindow>();
        Frames(frames / 2);
        card.DirectlyHide();
        Frames(25);
        Assert.False(card.Object.IsActive);
        Assert.Equal(Window.State.Closed, card.CurrentState);
        Assert.False(UI.Creator.Blocker.IsActive);
    }

    [Fact]
    public void However_wildly_windows_come_and_go_the_screen_is_never_left_deaf()
    {
        // The moves mix a fading widget, a popup with slow hiding, a screen without animation, a
        // step back through the manager and a switch between paused and running time.
        Action[] moves =
        [
            () => UI.Show<CardWindow>(), () => UI.DirectlyHide<CardWindow>(),
            () => UI.Show<SlowWindow>(), () => UI.DirectlyHide<SlowWindow>(),
            () => UI.Show<ScreenX>(), () => UI.DirectlyHide<ScreenX>(),
            () => UI.Manager.Hide(), () => Time.Scale = 1 - Time.Scale,
        ];
        for (int round = 0; round < 200; round++)
        {
            for (int i = 0; i < 6; i++)
            {
                moves[Chance.Range(0, moves.Length)]();
                Frames(Chance.Range(0, 12));
            }
            // Gaps between moves are short enough to cut into transitions; this longer pause lets
            // the last ones finish, even if the round ended with time paused.
            Frames(30);
            Assert.False(UI.Creator.Blocker.IsActive);
            foreach (Window window in UI.Creator.Root.Children.Select(child => child.Get<Window>()!))
            {
                Assert.Equal(window.Object.IsActive ? Window.State.Shown : Window.State.Closed, window.CurrentState);
                // A window without a CanvasGroup, such as ScreenX, has no alpha; the fallback
                // equals the expected value, so only its state is tested.
                Assert.Equal(window.Object.IsActive ? 1 : 0, window.Get<CanvasGroup>()?.Alpha ?? (window.Object.IsActive ? 1 : 0));
            }
        }
        Assert.Empty(Exceptions);
    }

    [Fact]
    public void A_window_that_fails_leaves_the_screen_usable()
    {
        CardWindow card = UI.Show<CardWindow>()!;
        Frames(25);
        card.FailsToHide = true;
        card.DirectlyHide();
        Frames(25);
        // The exception must be reported once and must not stop the blocker from being lifted.
        Assert.Single(Exceptions);
        Assert.False(UI.Creator.Blocker.IsActive);
    }

    [Fact]
    public void A_window_with_animations_of_its_own_moves_in_game_time()
    {
        Time.Scale = 0;
        CurtainWindow curtain = UI.Show<CurtainWindow>()!;
        // While time stands still the curtain stays at 0 in Showing, unlike the card, whose tween
        // runs through a pause.
        Frames(30);
        Assert.Equal((Window.State.Showing, 0), (curtain.CurrentState, curtain.Opening));
        Time.Scale = 1;
        // The clip lasts 0.2 seconds, about 12 frames, so 15 are enough.
        Frames(15);
        Assert.Equal((Window.State.Shown, 1), (curtain.CurrentState, curtain.Opening));

        // Shown again while it closes, it stays.
        curtain.DirectlyHide();
        Frames(5);
        UI.Show<CurtainWindow>();
        Frames(30);
        Assert.Equal((Window.State.Shown, 1), (curtain.CurrentState, curtain.Opening));
        curtain.DirectlyHide();
        Frames(30);
        Assert.Equal((Window.State.Closed, 0), (curtain.CurrentState, curtain.Opening));
    }

    /// <summary>
    /// The letters are the last ones of window names: "a" is a popup of priority 1, "b" and "c" are of 3, "d" of 5; "x" and "y"
    /// are full screens of 3 and 4.
    /// </summary>
    [Theory]
    [InlineData("+b +c", "bc")]
    [InlineData("+b +a", "a")]
    [InlineData("+a +d", "a")]
    [InlineData("+a +d pop", "d")]
    [InlineData("+a +d -a", "")]
    [InlineData("+x +b", "xb")]
    [InlineData("+a +x", "a")]
    [InlineData("+a +x pop", "x")]
    [InlineData("+y +x", "x")]
    [InlineData("+y +x pop", "y")]
    [InlineData("+x +x", "x")]
    [InlineData("+b +b -b +d", "d")]
    [InlineData("+x +b pop", "x")]
    [InlineData("+w +x +w -x", "w")]
    [InlineData("+x +b all", "")]
    public void Screens_and_popups_make_room_for_each_other(string calls, string visible)
    {
        // A plus shows a window, a minus hides it, "pop" steps back and "all" clears the screen.
        // The lower priority number wins: in "+a +d" the popup of 5 waits behind that of 1, and
        // "pop" then brings it up, whereas "-a" does not. Equal numbers stand together, as in "+b
        // +c", but a second hide is not needed after "+b +b".
        foreach (string call in calls.Split(' '))
        {
            switch (call)
            {
                case "pop":
                    UI.Manager.Hide();
                    break;
                case "all":
                    UI.Manager.HideAllWindow();
                    break;
                default:
                    Call(call[1], call[0] == '+');
                    break;
            }
        }
        // These windows have no animator, so a single frame settles them.
        Frames();
        IEnumerable<SceneObject> shown = UI.Creator.Root.Children.Where(child => child.IsActive);
        // Letters are joined in child order, from back to front: "xb" means that the popup lies
        // over the screen.
        Assert.Equal(visible, string.Concat(shown.Select(child => char.ToLowerInvariant(child.Name[^1]))));
    }

    [Fact]
    public void A_new_window_stands_in_front_but_below_those_that_always_do()
    {
        // Both popups exist before the other windows, so a place at the front later on comes from
        // showing them, not from creating them.
        UI.Preload<PopupA>();
        UI.Preload<PopupB>();
        UI.Show<WidgetW>();
        UI.Up<WidgetW>(auto: true);
        UI.Show<ScreenX>();
        Assert.Equal(["ScreenX", "WidgetW"], UI.Creator.Root.Children.TakeLast(2).Select(child => child.Name));
        // Hiding ends the hold that Up gave the widget: shown again, it no longer stays ahead of a
        // window shown after it.
        UI.DirectlyHide<WidgetW>();
        UI.Show<PopupA>();
        UI.Show<WidgetW>();
        UI.Show<PopupB>();
        Assert.Equal("PopupB", UI.Creator.Root.Children[^1].Name);
    }

    [Fact]
    public void A_waiting_flow_goes_on_when_its_window_is_there()
    {
        Task shown = UI.AwaitShow<CardWindow>();
        // Five frames fall within the opening transition, so the task must still be pending; it
        // completes with the transition, not with the call.
        Frames(5);
        Assert.False(shown.IsCompleted);
        Until(shown);
        Task hidden = UI.Manager.AwaitDirectlyHide<CardWindow>();
        Until(hidden);
        Assert.False(UI.IsWindowOpened<CardWindow>());
        // Asking for a window that was never spawned gives null and logs its full type name, which
        // for a nested class reads "Tests.Framework.WindowTests+PopupA".
        Assert.Null(UI.GetWindow<PopupA>());
        Assert.Equal("window not spawned: " + typeof(PopupA).FullName, Logged[^1]);
    }

    [Fact]
    public void Nothing_can_be_pressed_through_a_blocker()
    {
        UI.Show<CardWindow>();
        // The opening transition has its own blocker; waiting until it is over leaves the manual
        // one as the only thing that can stop the tap. The same tap works once that is off.
        Frames(45);
        UI.SwitchManualBlocker(true);
        Tap(UI.GetWindow<CardWindow>()!.Close.Rect);
        Assert.True(UI.IsWindowOpened<CardWindow>());
        UI.SwitchManualBlocker(false);
        Tap(UI.GetWindow<CardWindow>()!.Close.Rect);
        Frames(25);
        Assert.False(UI.IsWindowOpened<CardWindow>());
    }

    [Theory]
    [InlineData(0.45f, 0, 0)]
    [InlineData(0.5625f, 0, 0.5f)]
    [InlineData(0.75f, 0.66f, 2)]
    public void Wider_screens_fit_the_height_more(float ratio, float lobby, float round)
    {
        // The match is (ratio - first argument) * second, not below 0 but not capped at 1: (0.75 -
        // 0.5625) * 3.52 = 0.66, and (0.75 - 0.5) * 8 = 2.
        Assert.Equal(lobby, new UIScaleModule(0.5625f, 3.52f).GetMatch(ratio), 0.001);
        Assert.Equal(round, new UIScaleModule(0.5f, 8).GetMatch(ratio), 0.001);
    }

    [Fact]
    public void Panels_keep_out_of_a_notch_and_columns_spread_evenly()
    {
        Screen.SafeArea = (60, 0, 1020, 2280);
        try
        {
            UIObject root = UI.Creator.Root;
            var bar = new UIObject("bar", root) { Anchor = Anchor.Fill };
            bar.Add<SafeArea>();
            Assert.Equal(new Box(60, 0, 1020, 2280), bar.Rect.ScreenBox);
            var panel = new UIObject("panel", root) { Anchor = Anchor.Left };
            panel.Add<SetCanvasBounds>(bounds => bounds.ApplyType = SetCanvasBounds.Apply.MoveRight);
            // The shift is 2 percent of the screen width, divided by the canvas scale to get
            // canvas units: 21.6 / 0.75 = 28.8 here, and 20 / 0.5 = 40 below, although the unsafe
            // strip there is 100 wide.
            Assert.Equal(1080 * 0.02f / 0.75f, panel.X, 0.01);
            Assert.Equal(40, SetCanvasBounds.GetShift(unsafeWidth: 100, screenWidth: 1000, canvasScale: 0.5f));

            var grid = new UIObject("grid", root)
            {
                Size = new(1000, 500), Content = { new UIObject("a"), new UIObject("b"), new UIObject("c") },
            };
            grid.Add<GridLayout>(layout => (layout.Columns, layout.Cell) = (3, new(200)));
            grid.Add<GridLayoutGroupAutoSpacing>();
            // Three cells of 200 leave 400 of the 1000, split into four gaps of 100, two of them
            // at the edges. The first cell thus spans -400 to -200 around the middle of the grid,
            // with its centre at -300.
            Assert.Equal([-300, 0, 300], grid.Children.Select(cell => MathF.Round(grid.Rect.FromScreen(cell.Rect.ScreenCenter).X)));
        }
        finally
        {
            // Screen.SafeArea is static and would otherwise carry the notch into later tests, even
            // after a failed assertion.
            Screen.SafeArea = (0, 0, Screen.Width, Screen.Height);
        }
    }

    /// <summary>
    /// Show and DirectlyHide take the window as a type argument, so the letter has to be turned
    /// into a type here. A letter without a case does nothing.
    /// </summary>
    private void Call(char name, bool show)
    {
        switch (name)
        {
            case 'a': Call<PopupA>(show); break;
            case 'b': Call<PopupB>(show); break;
            case 'c': Call<PopupC>(show); break;
            case 'd': Call<PopupD>(show); break;
            case 'x': Call<ScreenX>(show); break;
            case 'y': Call<ScreenY>(show); break;
            case 'w': Call<WidgetW>(show); break;
        }
    }

    private void Call<T>(bool show) where T : Window, new()
    {
        if (show)
            UI.Show<T>();
        else
            UI.DirectlyHide<T>();
    }

    private sealed class WindowContext(IApplication application) : ClientContext(application)
    {
        public readonly UIModule UI = new(isPermanent: false);
        public readonly UIScaleModule Scale = new(0.5625f, 3.52f);
    }

    private sealed record CardArgs(string Text) : IWindowArgs;

    [Window(WindowItemType.Widget)]
    private sealed class CardWindow : Window
    {
        public List<string> Story { get; } = [];

        public bool FailsToHide { get; set; }

        public UIObject Close { get; private set; } = null!;

        protected override void Build()
        {
            Object.Add<CanvasGroup>();
            Object.Add<WindowCanvasTweenAnimator>();
            Content.Add(Close = new UIObject("close") { Width = 200, Height = 200 });
            Close.Add<CloseButton>();
        }

        protected override void OnSetup(IClientContext context) => Story.Add("setup");

        /// <summary>
        /// Without arguments the entry is "show " with its trailing space, since a null text joins
        /// as nothing.
        /// </summary>
        protected override void OnShow(IWindowArgs? args) => Story.Add("show " + (args as CardArgs)?.Text);

        protected override Task OnShown()
        {
            Story.Add("shown");
            return Task.CompletedTask;
        }

        protected override Task OnHideStart()
        {
            // Throws before the story is written and before a task exists, so the caller meets the
            // exception in the call itself, not in an await.
            if (FailsToHide)
                throw new InvalidOperationException("on purpose");
            Story.Add("hide starts");
            return Task.CompletedTask;
        }

        protected override Task OnHideEnd()
        {
            Story.Add("hide ends");
            return Task.CompletedTask;
        }
    }

    [Window(WindowItemType.Popup)]
    private sealed class SlowWindow : Window
    {
        protected override void Build()
        {
            Object.Add<CanvasGroup>();
            Object.Add<WindowCanvasTweenAnimator>();
        }

        /// <summary>
        /// Spreads the hiding over several frames, so that other calls can arrive in the middle of
        /// it; real seconds let it end during a pause.
        /// </summary>
        protected override Task OnHideStart() => Wait.RealSeconds(0.05f);

        protected override Task OnHideEnd() => Wait.NextFrame();
    }

    [Window(WindowItemType.Widget)]
    private sealed class CurtainWindow : Window
    {
        /// <summary>0 for closed, 1 for open.</summary>
        public float Opening { get; private set; }

        protected override void Build()
        {
            CustomAnimation = true;
            Object.Add<WindowAnimator>(animator =>
            {
                // The animator passes progress from 0 to 1, not seconds: Opening ends at 1
                // although the clip is 0.2 long. Hide runs the same value backwards.
                animator.Add("Show", 0.2f, time => Opening = time);
                animator.Add("Hide", 0.2f, time => Opening = 1 - time);
            });
        }
    }

    /// <summary>
    /// Has neither a CanvasGroup nor an animator, which lets the tests of order look at priorities
    /// alone. The priority takes effect when the window is built.
    /// </summary>
    private abstract class TestWindow(int priority) : Window
    {
        protected override void Build() => WindowPriority = priority;
    }

    [Window(WindowItemType.Popup)]
    private sealed class PopupA() : TestWindow(1);

    [Window(WindowItemType.Popup)]
    private sealed class PopupB() : TestWindow(3);

    [Window(WindowItemType.Popup)]
    private sealed class PopupC() : TestWindow(3);

    [Window(WindowItemType.Popup)]
    private sealed class PopupD() : TestWindow(5);

    [Window(WindowItemType.Window)]
    private sealed class ScreenX() : TestWindow(3);

    [Window(WindowItemType.Window)]
    private sealed class ScreenY() : TestWindow(4);

    [Window(WindowItemType.Widget)]
    private sealed class WidgetW() : TestWindow(0);
}
