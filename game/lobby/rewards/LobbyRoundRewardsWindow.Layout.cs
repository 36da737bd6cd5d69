/*
 * Builds the window's controls and stores those that change later in fields for the rest of the
 * class. Build makes the popup, and Road, called while the popup's content is listed, creates the
 * anchors and the reward plates over the drawn road. Texts and rewards stay empty until OnShow has
 * them drawn.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyRoundRewardsWindow
{
    private const float RoadHeight = 872, CardWidth = 250;

    /// <summary>The places for rewards along the drawn road, beginning at its far end: height, and size of things there.</summary>
    private static readonly (float Y, float Scale)[] Places = [(-90, 0.6f), (100, 0.74f), (328, 1), (560, 0.82f), (756, 0.66f)];

    protected override void Build()
    {
        Get<TouchGuard>()!.IsHarmless = true;
        CapSize size = CapSize.L with { Height = 212, Letters = Letters.Outlined(112, 14, 8) };
        Content.Add([
            new Shade(),
            new Popup("[lobby_round_rewards_window_title]", 1292)
            {
                Y = 116, Close = { Clicked = OnClose },
                Content =
                {
                    Road(),
                    new Row
                    {
                        Height = 90, Content = { (_labelDescription01 = new Caption("", Letters.Outlined(72, 10, 5)) { Name = "task" }) },
                    },
                    new UIObject("cards")
                    {
                        Height = CardWidth + 20, Content = { (_containerRewards = new Row { Name = "rewards", Spacing = 40 }) },
                    },
                    new Row
                    {
                        Height = size.Height + 20,
                        Content =
                        {
                            (_buttonClaim = new CapButton("[patrol_window_claim]", Cap.Green, size)
                            {
                                Name = "claim", Width = 752, Clicked = OnButtonClaim,
                            }),
                            (_labelDescription02 = new Caption("", Letters.Outlined(60, 10, 5))
                            {
                                Name = "task_open", Color = Theme.QuietText,
                            }),
                        },
                    },
                },
            },
        ]);
    }

    private UIObject Road()
    {
        // Heights in Places count downwards while Y grows upwards, hence the minus sign.
        _anchors = [.. Places.Select(place => new UIObject("anchor")
        {
            Anchor = Anchor.Top.By(0.5f, 0.5f), Y = -place.Y, Scale = place.Scale,
        })];
        // There is one plate fewer than there are places: plate i rests at anchor i + 1 and moves
        // to anchor i after a claim. Anchor 0 lies 90 above the top edge, where a plate 196 high
        // at scale 0.6 ends about 31 short of the picture, so the mask hides it.
        _widgets = [.. Enumerable.Range(0, Count).Select(_ => new LobbyRoundRewardsItem())];
        // The arrows point at Places[2], the resting place of plate 1, whose reward the texts
        // below describe.
        var picture = new UIObject("picture")
        {
            Anchor = Anchor.Fill, Inset = new Edges(8), Content = { new RewardRoad(pointed: Places[2].Y), _anchors, _widgets },
        };
        picture.Add<Mask>(mask => mask.Radius = 36);
        return new UIObject("road") { Height = RoadHeight, Content = { new Surface("round", 44) { Color = Theme.Ink }, picture } };
    }
}
