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
        var price = new Price("gem", "0", size.Letters, 148);
        var buy = new CapButton("", Cap.Green, size) { Name = "buy", Width = 516, Content = { price } };
        var advert = new CapButton("[lobby_energy_window_free]", Cap.Violet, size) { Name = "advert", Icon = "ad", Width = 516 };
        Content.Add([
            new Shade(),
            new Popup("[lobby_energy_window_title]")
            {
                Content =
                {
                    new Row
                    {
                        Spacing = 28, Content = { Offer("can", _labelEnergyForGems = Amount(), buy), Offer("cell", _labelEnergyForAds = Amount(), advert) },
                    },
                },
            },
        ]);
        Object.Add<WindowRegularTweenAnimator>();
        _buttonBuy = buy.Add<BuyButton>(button => button.Label = price);
        _buttonBuy.SetCompleteCallback(OnButtonBuyComplete);
        _buttonBuy.SetFailCallback(OnButtonBuyFail);
        _buttonAds = advert.Add<AdsButton>(button => button.ExtendedButton = advert.Button);
        _buttonAds.SetCompleteCallback(OnButtonAdsComplete);
    }

    private static Caption Amount() => new("", Letters.Outlined(150, 16, 8)) { Name = "amount" };

    private static Recess Offer(string picture, Caption amount, CapButton button) => new()
    {
        Width = 556, Height = 838, Image = { Radius = 70 }, Spacing = 8, Padding = new Edges(20, 50, 20, 26), Align = Align.Bottom,
        Content = { new Picture(picture, 370), new Row { Spacing = 6, Content = { amount, new Picture("energy", 134) } }, button },
    };
}
