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
        var price = new Price("energy", "0", size.Letters, size.Icon);
        var buy = new CapButton("", Cap.Green, size) { Name = "buy", Grow = 1, Content = { price } };
        var advert = new CapButton("[lobby_energy_window_free]", Cap.Violet, size) { Name = "advert", Icon = "ad", Grow = 1 };
        _description = new Paper(" ", Letters.Reading with { Size = 60 }) { Caption = { Align = Align.Center } };
        _description.Padding = _description.Padding with { Top = 60, Bottom = 60 };
        Content.Add([
            new Shade(0.86f),
            new Popup("[patrol_rewind_window_title]", 1244)
            {
                Y = 160, Content = { _description, (_cards = new PatrolRewards()), new Row { Spacing = 44, Content = { advert, buy } } },
            },
        ]);
        Object.Add<WindowRegularTweenAnimator>();
        _buttonBuy = buy.Add<BuyButton>(button => button.Label = price);
        _buttonBuy.SetCompleteCallback(OnPaid);
        _buttonBuy.SetFailCallback(OnButtonBuyFail);
        _buttonAds = advert.Add<AdsButton>(button => button.ExtendedButton = advert.Button);
        _buttonAds.SetCompleteCallback(OnPaid);
    }
}
