/*
 * Builds the controls of the rating window once, for all of its pages: stars, text, and the
 * buttons for every possible answer. Nothing here decides which of them are visible; ShowState
 * switches them on and off and fills in the text from the page's config. The fields assigned here
 * must therefore exist before the window is shown.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Rate;

public sealed partial class RateWindow
{
    protected override void Build()
    {
        // The blank is only there until ShowState sets the translated text.
        var text = new Paper(" ", Letters.Reading with { Size = 60 }) { Height = 250, Caption = { Align = Align.Center } };
        // Without a store link the rate button reads as "done", since OnButtonRate then only saves
        // the answer and hides the window.
        var popup = new Popup("[rate_window_title]")
        {
            Y = 560, Spacing = 44, Close = { Clicked = OnButtonClose },
            Content =
            {
                (_stars = new RateWindowStars(HandleStarClick)),
                text,
                (_buttonContinue = new CapButton("[rate_window_continue]", Cap.Yellow, CapSize.Go)
                {
                    Name = "continue", Clicked = OnButtonContinue,
                }),
                (_buttonRate = new CapButton(
                    Config.GooglePlay.Length > 0 ? "[rate_window_rate]" : "[rate_window_done]", Cap.Yellow, CapSize.Go)
                {
                    Name = "rate", Clicked = OnButtonRate,
                }),
                (_buttonSupport = new CapButton("[rate_window_support]", Cap.Blue, CapSize.Go)
                {
                    Name = "support", Icon = "headset", Clicked = OnButtonSupport,
                }),
                new Row
                {
                    Spacing = 30,
                    Content =
                    {
                        (_buttonLater = new CapButton("[rate_window_later]", Cap.Steel)
                        {
                            Name = "later", Grow = 1, Clicked = () => Close(RateResultType.Later),
                        }),
                        (_buttonNever = new CapButton("[rate_window_never]", Cap.Steel)
                        {
                            Name = "never", Grow = 1, Clicked = () => Close(RateResultType.Never),
                        }),
                    },
                },
            },
        };
        (_buttonClose, _labelMain) = (popup.Close, text.Caption);
        // A tap beside the window closes it.
        var background = new Shade();
        // This uses the same handler as the close button, so a tap here does nothing on pages
        // whose config has that button switched off.
        background.Add<Button>().Clicked += OnButtonClose;
        Content.Add([background, popup]);
    }
}
