/*
 * Play picks one commercial, builds a canvas for it and waits until the skip button has set a
 * local flag or the full length has passed. It then destroys the canvas and turns the flag into
 * the result. The shrinking bar and the wait run side by side over the same length, but neither
 * watches the other.
 */
using Engine;
using Engine.UI;
using Game.Client;
using Game.Client.UI.Kit;

namespace Desktop.Services;

/// <summary>Shows a made-up commercial over everything else, with its full length and the time after which it can be skipped.</summary>
public static class AdvertBreak
{
    private const int Order = 32700;
    /// <summary>
    /// In real seconds. Both the bar and the wait use it, so they end together.
    /// </summary>
    private const float Length = 5;

    private static readonly (string Picture, string Title, string Text)[] Commercials =
    [
        ("granny", "GRANNY'S BOLTS", "Now with five percent less rust. Hand-picked from vehicles that no longer need them."),
        ("tyre", "ROUND & SONS", "Tyres since the year everything else stopped. Most of them still round."),
        ("duck", "LUCKY DUCKS", "Nobody who drove with one has ever come back to complain."),
        ("can", "LAST FUEL", "You will not find better. You will not find any."),
    ];

    /// <summary>Shows the commercial until it is over or has been skipped.</summary>
    public static async Task<AdsCompletion> Play()
    {
        var (picture, title, text) = Chance.Show.Pick(Commercials);
        bool isSkipped = false;
        // The button's handler inside this function captures isSkipped, which is how a tap reaches
        // the wait below.
        UIObject canvas = Template.Make(() =>
        {
            UIObject root = Canvas.Make("advert", Scenes.Persistent, Order, isGlobal: true);
            // A second tap on the button that started the commercial must not skip it.
            root.Add<TouchGuard>();
            var bar = new Bar(BarColor.Violet, 1000, 64) { Name = "left", Value = 1 };
            root.Content.Add([
                new Shade(1),
                new Frame(title, 92)
                {
                    Name = "commercial", Width = 1200,
                    Content =
                    {
                        new UIObject("picture") { Height = 620, Content = { new Picture(picture, 600) } },
                        new Paper(text, Letters.Reading with { Size = 60 }) { Caption = { Align = Align.Center } },
                        bar,
                        new Caption("Your reward waits at the end.", Letters.Quiet with { Size = 54 }),
                        new CapButton("SKIP", Cap.Steel) { Name = "skip", Clicked = () => isSkipped = true },
                    },
                },
            ]);
            // Linear and in real time like the wait, so a paused game does not hold it up: after 2
            // of the 5 seconds the bar stands at 0.6.
            Tween.To(() => bar.Value, value => bar.Value = value, 0, Length).Ease(Ease.Linear).Of(bar).Real();
            return root;
        });
        await Wait.Until(() => isSkipped, Length, realTime: true);
        canvas.Destroy();
        // The flag decides, not the time that has passed.
        return isSkipped ? AdsCompletion.Skipped : AdsCompletion.Completed;
    }
}
