/*
 * Shows the tutorial overlay above a real button and checks which of the two gets a tap, and where
 * hole, finger and bubble are placed. The constructor loads a small context, shows the overlay and
 * adds the button. Focus then aims the overlay at the button and runs a frame, after which tests
 * tap or look up parts by name. Two counters keep the overlay's callback apart from the button's
 * own click.
 */
using System.Numerics;
using Core.Client.Configs;
using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.Tutorial;
using Tests.Framework;
using Tests.UI;

namespace Tests.Profile;

public class TutorialOverlayTests : UITest
{
    private const string Hint = "[tutorial_rewards_02]";

    private readonly TutorialShadingWidget _overlay;
    private readonly ExtendedButton _button;
    /// <summary>
    /// Taps reported by the overlay's callback; _clicks counts those that reach the button.
    /// </summary>
    private int _taps;
    private int _clicks;

    public TutorialOverlayTests()
    {
        MainThread.Install();
        var application = new TestApplication();
        var context = new OverlayContext(application);
        application.GlobalContext = context;
        Until(context.Load());
        _overlay = context.UI.Show<TutorialShadingWidget>()!;
        _button = new UIObject("button", Root) { Anchor = Anchor.BottomLeft, Size = new(200, 180), Position = new(150, 1900) }
            .Add<ExtendedButton>();
        _button.Clicked += () => _clicks++;
        Frames(45);
    }

    /// <summary>
    /// A missing name gives null despite the return type, so a renamed part shows up as a null
    /// reference in the test.
    /// </summary>
    private UIObject Find(string name) => Find((UIObject)_overlay.Object, name)!;

    [Fact]
    public void A_tap_in_the_hole_is_told_once_and_nothing_else_can_be_pressed()
    {
        // Shows first that the button works without a target, so that later missing clicks are due
        // to the overlay.
        Tap(_button.Rect);
        Assert.Equal(1, _clicks);
        Focus(TutorialHintPosition.Default);
        _overlay.SetSingleCallback(() => _taps++);
        Tap(_button.Rect);
        // The callback is used up by the first tap, yet the overlay still keeps the second one
        // from the button.
        Tap(_button.Rect);
        Assert.Equal((1, 1), (_taps, _clicks));
        _overlay.Reset(true);
        // Gives the overlay time to go away before the button is expected to react again.
        Frames(30);
        Tap(_button.Rect);
        Assert.Equal((1, 2), (_taps, _clicks));

        _overlay.SetSimple(Hint, TutorialHintPosition.Default);
        _overlay.SetSingleCallback(() => _taps++);
        Tap(_button.Rect);
        Assert.Equal((2, 2), (_taps, _clicks));
    }

    /// <summary>
    /// A negative offset puts the bubble below the button. Bottom and Top are only preferences: at
    /// a height of 300 there is no room below and at 2900 none above, so the bubble changes sides.
    /// A button far to the right mirrors the finger.
    /// </summary>
    [Theory]
    [InlineData(150, 1900, TutorialHintPosition.Default, false, -600)]
    [InlineData(150, 900, TutorialHintPosition.Default, false, 600)]
    [InlineData(1300, 900, TutorialHintPosition.Bottom, true, -600)]
    [InlineData(1300, 300, TutorialHintPosition.Bottom, true, 600)]
    [InlineData(700, 1900, TutorialHintPosition.Top, false, 600)]
    [InlineData(700, 2900, TutorialHintPosition.Top, false, -600)]
    public void Everything_follows_a_moving_button(float x, float y, TutorialHintPosition position, bool isMirrored, float offset)
    {
        // Aimed before the button moves, so the parts have to follow it and can't just keep their
        // first place.
        Focus(position);
        ((UIObject)_button.Object).Position = new Vector2(x, y);
        Frames();
        UIObject hole = Find("hole"), finger = Find("finger");
        Assert.Equal(_button.Rect.ScreenCenter, hole.Rect.ScreenCenter);
        Assert.Equal(new Vector2(275, 240), hole.Size);
        Assert.Equal((_button.Rect.ScreenCenter, isMirrored ? -1 : 1), (finger.Rect.ScreenPosition, finger.Rect.LocalScale.X));
        // Offsets are in the overlay's units and the screen's scale is 0.75, so 600 becomes 450 on
        // the screen.
        Assert.Equal(offset * 0.75f, Find("bubble").Rect.ScreenPosition.Y - _button.Rect.ScreenCenter.Y, 0.5);
    }

    [Fact]
    public void A_new_target_is_not_hidden_by_the_end_of_the_last_one()
    {
        Focus(TutorialHintPosition.Default);
        _overlay.Reset(true);
        // Comes while the hiding begun by Reset is still under way. The 60 frames after it are
        // long enough for that hiding to end and, if it weren't cancelled, to switch the container
        // off.
        Focus(TutorialHintPosition.Default);
        Frames(60);
        Assert.True(Find("container").IsActive);
        Assert.Equal(1, Find("speech").Scale);

        // A hint that stays the same doesn't appear a second time.
        Focus(TutorialHintPosition.Default);
        // Focus runs a single frame, so an appearance that started again would still be at another
        // scale.
        Assert.Equal(1, Find("speech").Scale);
        _overlay.Reset(true);
        Frames(60);
        Assert.False(Find("container").IsActive);
        Assert.False(Find("speech").IsActive);
    }

    private void Focus(TutorialHintPosition position)
    {
        _overlay.MakeShadedBackground();
        _overlay.SetTarget(_button.Rect, _button, Hint, position);
        Frames();
    }

    /// <summary>
    /// Searches depth first, beginning with the object itself, and returns null if nothing matches.
    /// Children that aren't UIObjects are skipped along with what is below them.
    /// </summary>
    private static UIObject? Find(UIObject thing, string name) => thing.Name == name
        ? thing
        : thing.Children.OfType<UIObject>().Select(child => Find(child, name)).FirstOrDefault(found => found != null);

    private sealed class OverlayContext(IApplication application) : ClientContext(application)
    {
        private readonly ConfigModule _configs = new();
        private readonly LocalizationModule _texts = new();
        public readonly UIModule UI = new(isPermanent: true);
    }
}
