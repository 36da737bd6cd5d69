using Core.Client.Context;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The card of an offer in the shop. Only its price buys, because players also touch what they look at.</summary>
public abstract class ShopItemWidget : UIObject
{
    /// <summary>The measures of everything in the shop that buys.</summary>
    public static readonly CapSize ButtonSize = CapSize.M with { Letters = Letters.Outlined(66, 10, 5), Padding = 20, Icon = 86 };

    [FromContext] private readonly ShopModule _shopModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;

    protected ShopItemWidget(IClientContext context, ShopConfig config) : base("offer")
    {
        context.Fill(this);
        (Context, Config) = (context, config);
    }

    public ShopConfig Config { get; }

    protected IClientContext Context { get; }

    protected ShopModule ShopModule => _shopModule;

    protected string Translate(string key, object? value = null) =>
        value == null ? _localizationModule.Translate(key) : _localizationModule.Translate(key, value);

    /// <summary>Creates the button that buys, which has the offer's name.</summary>
    protected CapButton MakeButton(string price)
    {
        CapButton button = Config.IsAds
            ? new AdsButton(Context, Source.Shop, "[shop_free]", ButtonSize) { Earned = Purchase }
            : new CapButton(Config.IsFree() ? "[shop_free]" : "", Cap.Green, ButtonSize) { Clicked = Purchase };
        (button.Name, button.Anchor, button.Inset, button.Y) = (Config.ShopItemId, Anchor.BottomEdge, new Edges(38, 0), 44);
        if (Config.Price > 0)
        {
            var label = new Price("gem", price, ButtonSize.Letters, ButtonSize.Icon) { CanPay = () => _shopModule.CanPay(Config) };
            label.Icon.Sprite = InventoryRegistry.GetItemIcon(Config.PriceType);
            button.Content.Add(label);
        }
        return button;
    }

    private void Purchase() => _shopModule.Purchase(Config, Context);
}
