/*
 * Builds the patrol popup: the road with the kart and the time, two profit counters, the reward
 * cards and a row of buttons. Elements whose content changes are kept in fields, which OnShow,
 * ReDraw and UpdateTimers fill. Two claim buttons share one place in the row, and UpdateTimers
 * activates one of them.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class PatrolWindow
{
    private const float RoadHeight = 424;

    protected override void Build()
    {
        CapSize size = CapSize.L with { Height = 210, Radius = 52, Padding = 20, Letters = Letters.Outlined(84, 12, 6), Icon = 96 };
        Content.Add([
            new Shade(),
            new Popup("[patrol_window_title]", 1292)
            {
                Y = 166, Spacing = 48,
                Content =
                {
                    Road(),
                    new Row { Spacing = 28, Content = { (_labelCoinsProfit = Profit("coin")), (_labelExperienceProfit = Profit("xp")) } },
                    (_rewards = new PatrolRewards()),
                    new Row
                    {
                        Spacing = 30,
                        Content =
                        {
                            new CapButton("[patrol_window_rush]", Cap.Blue, size)
                            {
                                Name = "rush", Icon = "fast", Grow = 4, Clicked = () => UIModule.Show<PatrolRewindWindow>(),
                            },
                            (_buttonClaim = new CapButton(
                                "[patrol_window_claim]", Cap.Green, size with { Letters = Letters.Outlined(112, 14, 8) })
                            {
                                // Grows as much as the disabled button below, so the rush button
                                // keeps its share of the row when the two are swapped.
                                Name = "claim", Grow = 5, Clicked = OnButtonClaim,
                            }),
                            (_buttonClaimDisabled = new CapButton("", Cap.Steel, size)
                            {
                                Name = "claim_later", Icon = "timer", IsOff = true, Grow = 5, Button = { IsInteractable = false },
                            }),
                        },
                    },
                },
            },
        ]);
    }

    /// <summary>The picture of the driving kart, with the time since the last claim.</summary>
    private UIObject Road()
    {
        // PatrolKart reads this Y as the resting height when it is created, then bounces the kart
        // between 28 and 33.
        var kart = new Picture("patrol", 300) { Anchor = Anchor.Bottom, Y = 28 };
        kart.Add<PatrolKart>();
        var picture = new UIObject("picture")
        {
            Anchor = Anchor.Fill, Inset = new Edges(8), Content = { new Surface("patrol-road"), kart },
        };
        // The frame's corner radius of 44 less the inset of 8 gives 36, which keeps the border
        // equally thick around the corners.
        picture.Add<Mask>(mask => mask.Radius = 36);
        _time = new Plate(" ", 60) { Name = "time", Anchor = Anchor.Bottom.By(0.5f, 0.5f), Y = 50 };
        var frame = new UIObject("frame")
        {
            Anchor = Anchor.TopEdge, Height = RoadHeight, Content = { new Surface("round", 44) { Color = Theme.Ink }, picture },
        };
        // The extra 50 lies below the frame, so the time plate, at a Y of 50, sits on the frame's
        // lower edge.
        return new UIObject("road") { Height = RoadHeight + 50, Content = { frame, _time } };
    }

    private static Counter Profit(string icon)
    {
        var profit = new Counter(icon, "0", height: 108) { Grow = 1 };
        profit.Label.Color = Theme.Gain;
        return profit;
    }
}
