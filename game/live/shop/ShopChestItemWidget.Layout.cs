using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

public sealed partial class ShopChestItemWidget
{
    private readonly Caption _labelTitle = new("", Letters.Heading) { Anchor = Anchor.Top, Y = -48 };
    private readonly Caption _labelTimer = new("", Letters.SmallRow with { Size = 46, Color = Theme.Record }) { Name = "timer" };
    private readonly Caption _labelCounter = new("", Letters.SmallRow with { Size = 46, Color = Theme.Record }) { Name = "counter" };
    private AdsButton _buttonAds = null!;
    private BuyButton _buttonBuyKey = null!;
    private BuyButton _buttonBuyCurrency = null!;
    private UIRotationShakeElement _shakeElement = null!;

    private void Build(string picture, Color color)
    {
        Size = new(676, 700);
        CapSize size = CapSize.M with { Letters = Letters.Outlined(66, 10, 5), Padding = 20, Icon = 86 };
        var advert = new CapButton("[shop_free]", Cap.Violet, size) { Name = "advert", Icon = "ad", Grow = 1 };
        _buttonAds = advert.Add<AdsButton>(button => button.ExtendedButton = advert.Button);
        (CapButton key, _buttonBuyKey) = Buy("key");
        (CapButton currency, _buttonBuyCurrency) = Buy("buy");
        var chest = new Picture(picture, 290) { Anchor = Anchor.Top, Y = -104 };
        _shakeElement = chest.Add<UIRotationShakeElement>(shake => (shake.Angle, shake.Sleep) = (5, 2.5f));
        Content.Add([
            new Surface("round", 60) { Inset = new Edges(12), Color = color },
            new Surface("fade") { Anchor = Anchor.BottomEdge, Inset = new Edges(20, 0), Height = 420, Y = 20, Angle = 180, Color = Theme.Recess.WithAlpha(0.75f) },
            new Surface("frame-rim"), _labelTitle, chest,
            new Column { Anchor = Anchor.Bottom.By(0.5f, 0), Y = 218, Spacing = 0, Content = { _labelCounter, _labelTimer } },
            new Row { Anchor = Anchor.BottomEdge, Inset = new Edges(38, 0), Height = size.Height, Y = 44, Spacing = 20, Content = { advert, key, currency } },
        ]);

        (CapButton, BuyButton) Buy(string name)
        {
            var price = new Price("gem", "", size.Letters, size.Icon);
            var button = new CapButton("", Cap.Green, size) { Name = name, Grow = 1, Content = { price } };
            return (button, button.Add<BuyButton>(buy => buy.Label = price));
        }
    }
}
