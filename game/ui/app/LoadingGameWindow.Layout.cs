/*
 * Builds the first loading screen: a stretched background, a fade, the logo, the version and a
 * progress bar with a wheel as its handle. Preload fetches the main pictures ahead of Build. Build
 * hands the bar's slider to _sliderProgress, through which OnShow and UpdateProgress move the bar
 * and, with it, the wheel.
 */
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.UI;

public sealed partial class LoadingGameWindow
{
    private static Texture Background => Texture.Load("Misc/loading");

    /// <summary>Loads the window's pictures. Can be called on any thread.</summary>
    public static void Preload()
    {
        Background.Preload();
        Art.Title("logo")?.Preload();
        Art.Surface("wheel")?.Preload();
    }

    protected override void Build()
    {
        InvokeAudioEvent = false;
        var bar = new Bar(BarColor.Yellow, 1220, 106) { Name = "progress", Anchor = Anchor.Bottom.By(0.5f, 0.5f), Y = 302 };
        var wheel = new Picture(Art.Surface("wheel"), 188) { Name = "wheel", Anchor = Anchor.Left.By(0.5f, 0.5f) };
        bar.Content.Add(new UIObject("way") { Anchor = Anchor.Fill, Content = { wheel } });
        // The slider moves the wheel, and the handler below turns it. That handler repeats the
        // bar's width, 1220, and the wheel's diameter, 188, so change them together: the full way
        // is 1220 / (π × 188), about 2.07 turns or 744 degrees.
        bar.Slider.Handle = wheel.Rect;
        // The wheel rolls along the bar.
        bar.Slider.Changed += value => wheel.Angle = -value * 1220 / (MathF.PI * 188) * 360;

        var background = new UIObject("picture") { Anchor = Anchor.Fill };
        Image picture = background.Add<Image>(image => image.Sprite = new Sprite(Background));
        // This component sets the picture's anchors and size at each update, so the Fill anchor
        // above is only a start.
        background.Add<LoadingScreenStretch>(stretch => stretch.ImageBackground = picture);

        Content.Add([
            new UIObject("catcher") { Anchor = Anchor.Fill, CatchesTouches = true },
            background,
            new Surface("fade") { Anchor = Anchor.BottomEdge.By(0.5f, 0.5f), Y = 430, Height = 860, Angle = 180, Color = Theme.Ink },
            new Picture(Art.Title("logo")) { Name = "logo", Anchor = Anchor.Top, Y = -160 },
            bar,
            new Caption("v" + Context.GetShownVersion(), Letters.Outlined(46, 8, 4))
            {
                Name = "version", Anchor = Anchor.Bottom.By(0.5f, 0.5f), Y = 137,
            },
        ]);
        _sliderProgress = bar.Slider;
    }
}
