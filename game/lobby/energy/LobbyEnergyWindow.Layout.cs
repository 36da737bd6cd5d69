/*
 * Builds the popup with two offers side by side: energy for gems and energy for an advert. Both
 * buttons end in Refill with their own amount and source. The amount on each card and the amount
 * given to Refill are read from the same economy setting, so they must be changed together.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Lobby;

public sealed partial class LobbyEnergyWindow
{
    protected override void Build()
    {
        CapSize size = CapSize.M with { Height = 212, Letters = Letters.Outlined(108, 14, 8), Icon = 158 };
        // Kept in a field because OnShow sets the price; the "0" here only stands until then.
        _buttonBuy = new BuyButton(Context, Source.Energy, new Price("gem", "0", size.Letters, 148), size)
        {
            Name = "buy", Width = 516, Bought = () => Refill(Economy.EnergyForGems, Source.Gems), TooDear = SwitchToShop,
        };
        // Needs no field, since nothing updates it after the build.
        var advert = new AdsButton(Context, Source.Energy, "[lobby_energy_window_free]", size)
        {
            Name = "advert", Width = 516, Earned = () => Refill(Economy.EnergyForAds, Source.Ads),
        };
        Content.Add([
            new Shade(),
            new Popup("[lobby_energy_window_title]")
            {
                Content =
                {
                    new Row
                    {
                        Spacing = 28,
                        Content = { Offer("can", Economy.EnergyForGems, _buttonBuy), Offer("cell", Economy.EnergyForAds, advert) },
                    },
                },
            },
        ]);
    }

    /// <summary>
    /// The button is passed in, so both offers share one look whatever the way of paying.
    /// </summary>
    private static Recess Offer(string picture, int energy, CapButton button) => new()
    {
        Width = 556, Height = 838, Image = { Radius = 70 }, Spacing = 8, Padding = new Edges(20, 50, 20, 26), Align = Align.Bottom,
        Content =
        {
            new Picture(picture, 370),
            new Row
            {
                Spacing = 6,
                Content = { new Caption($"+{energy}", Letters.Outlined(150, 16, 8)) { Name = "amount" }, new Picture("energy", 134) },
            },
            button,
        },
    };
}
