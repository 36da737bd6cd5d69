/*
 * Builds the card of a chest in the shop, with its title, shaking picture, counter, timer and a
 * row of three buttons: one for an advert, one for a key and one for currency. Each button ends in
 * Open with its own config when the advert is earned or the purchase is made. The handlers read
 * these configs only when they run, so Build doesn't need them yet, but it does need _context.
 */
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
        // The row of buttons is 676 - 2 * 38 = 600 wide. With all three shown, two gaps of 20
        // leave 560, or about 187 for each.
        Size = new(676, 700);
        CapSize size = ShopItemWidget.ButtonSize;
        _buttonAds = new AdsButton(_context, Source.Chest, "[shop_free]", size)
        {
            Name = "advert", Grow = 1, Earned = () => Open(_configAds!),
        };
        // A player short of keys only gets a message, while one short of currency is taken to the
        // shop for the config's PriceType.
        _buttonBuyKey = new BuyButton(_context, Source.Chest, Price(), size)
        {
            Name = "key", Grow = 1, Bought = () => Open(_configKey!),
            TooDear = () => _context.ShowMessageNotification("[notification_not_enough_keys]"),
        };
        _buttonBuyCurrency = new BuyButton(_context, Source.Chest, Price(), size)
        {
            Name = "buy", Grow = 1, Bought = () => Open(_configCurrency!),
            TooDear = () => _lifecycleModule.SwitchToShop(_configCurrency!.PriceType),
        };
        var chest = new Picture(picture, 290) { Anchor = Anchor.Top, Y = -104 };
        _shakeElement = chest.Add<UIRotationShakeElement>(shake => (shake.Angle, shake.Sleep) = (5, 2.5f));
        Content.Add([
            new Surface("round", 60) { Inset = new Edges(12), Color = color },
            new Surface("fade")
            {
                Anchor = Anchor.BottomEdge, Inset = new Edges(20, 0), Height = 420, Y = 20, Angle = 180,
                Color = Theme.Recess.WithAlpha(0.75f),
            },
            new Surface("frame-rim"), _labelTitle, chest,
            new Column { Anchor = Anchor.Bottom.By(0.5f, 0), Y = 218, Spacing = 0, Content = { _labelCounter, _labelTimer } },
            new Row
            {
                Anchor = Anchor.BottomEdge, Inset = new Edges(38, 0), Height = size.Height, Y = 44, Spacing = 20,
                Content = { _buttonAds, _buttonBuyKey, _buttonBuyCurrency },
            },
        ]);

        // Makes a separate price for each button, so that the two can show different amounts.
        Price Price() => new("gem", "", size.Letters, size.Icon);
    }
}
