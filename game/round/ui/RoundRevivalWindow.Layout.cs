/*
 * Builds the revival window: a countdown ring with a number, a button to revive for an advert, one
 * to revive for gems, and a small button to decline. The buttons are wired to the countdown here,
 * so the advert can halt it and a failed advert can set it going again.
 */
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Round;

public sealed partial class RoundRevivalWindow
{
    protected override void Build()
    {
        var ring = new Picture(Art.Surface("countdown-ring"));
        // The caption is kept twice: its label takes the digits and the whole object is scaled
        // with each tick.
        var number = new Caption("", Letters.Outlined(280, 20, 0));
        (_ring, _labelTimer, _timer) = (ring.Image, number.Label, number);
        // Radial filling lets ShowTick empty the ring by lowering Amount.
        _ring.Fill = FillMode.Radial;
        CapSize size = CapSize.L with { Letters = Letters.Outlined(112, 14, 8), Icon = 164 };
        // The countdown stops when the advert starts, or it could decline while the player is
        // watching. If the advert fails, StartCountdown goes on from the tick that was reached.
        var advert = new AdsButton(Context, Source.Revival, "[round_revival_window_free]", size)
        {
            Name = "free", Width = 1212, Earned = Revive, Started = _cts.Cancel, Failed = StartCountdown,
        };
        // The price is empty here and set from the config in OnShow.
        _buttonBuy = new BuyButton(Context, Source.Revival, new Price("gem", "", Cap.Green, 104), size, "[round_revival_window_repair]")
        {
            Name = "repair", Width = 1212, Bought = Revive,
        };
        // The wrapper is what OnShow scales to zero and Countdown grows.
        _closePlace = new UIObject("close_place")
        {
            Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -2528, Content = { new IconButton("close", Cap.Red) { Clicked = Decline } },
        };

        Content.Add([
            new Shade(),
            new Surface("sunburst")
            {
                Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -877, Size = new(5000), Color = Color.Hex("ee5f2a").WithAlpha(0.16f),
            },
            new Band("[round_revival_window_wrecked]", BandKind.Boss, 200) { Y = 1104 },
            new UIObject("countdown")
            {
                Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -1155, Content = { new Picture(Art.Surface("countdown")), ring, number },
            },
            new Plate("[round_revival_window_title]", 96, 140) { Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -1559 },
            new Column { Anchor = Anchor.Top, Y = -1765, Spacing = 62, Content = { advert, _buttonBuy } },
            _closePlace,
        ]);
    }
}
