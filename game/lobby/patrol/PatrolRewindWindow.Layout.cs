/*
 * Builds the rewind popup: a description, the reward cards and two ways to pay, by advert or with
 * energy. Both buttons report to OnPaid, so the outcome is the same, while OfferEnergy handles a
 * price that is too dear.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class PatrolRewindWindow
{
    protected override void Build()
    {
        CapSize size = CapSize.L with { Height = 210, Radius = 52, Padding = 20, Letters = Letters.Outlined(92, 12, 6), Icon = 116 };
        // The price of 0 holds until OnShow sets the one from the config.
        _buttonBuy = new BuyButton(Context, Source.Patrol, new Price("energy", "0", size.Letters, size.Icon), size)
        {
            Name = "buy", Grow = 1, Bought = OnPaid, TooDear = OfferEnergy,
        };
        var advert = new AdsButton(Context, Source.Patrol, "[lobby_energy_window_free]", size)
        {
            Name = "advert", Grow = 1, Earned = OnPaid,
        };
        _description = new Paper(" ", Letters.Reading with { Size = 60 }) { Caption = { Align = Align.Center } };
        _description.Padding = _description.Padding with { Top = 60, Bottom = 60 };
        Content.Add([
            new Shade(0.86f),
            new Popup("[patrol_rewind_window_title]", 1244)
            {
                Y = 160,
                Content = { _description, (_cards = new PatrolRewards()), new Row { Spacing = 44, Content = { advert, _buttonBuy } } },
            },
        ]);
    }
}
