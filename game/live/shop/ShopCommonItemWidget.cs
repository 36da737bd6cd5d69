using Core.Client.Context;
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>An amount of a currency that can be had for free, for an advert, or for another currency.</summary>
public sealed class ShopCommonItemWidget : ShopItemWidget
{
    private readonly Price _price;
    [FromContext] private readonly AdsModule _adsModule = null!;
    [FromContext] private readonly UIModule _uiModule = null!;

    public ShopCommonItemWidget(IClientContext context, ShopConfig config, string? icon) : base(context, config)
    {
        context.Fill(this);
        (InventoryItemId item, int count) = config.GetItems(false, ShopModule).FirstOrDefault();
        int bonus = (int)(config.BonusFactor * count);
        _price = new Price("gem", "", Letters.Counter with { Size = 60 }, 76);
        Content.Add([
            new CapFace(Cap.Steel),
            new Caption(Translate(config.Title), Letters.SmallRow)
            {
                Anchor = Anchor.Top, Y = -30, Label = { MinSize = 40 }, Width = 364, Align = Align.Center,
            },
            new Picture(icon == null ? null : Art.Icon(icon), 216) { Anchor = Anchor.Top, Position = new(bonus > 0 ? -64 : 0, -92) },
            new Caption(count > 0 ? TextTools.ConvertToScores(count) : "", Letters.Outlined(84, 14, 6)) { Anchor = Anchor.Bottom, Y = 166 },
            new UIObject("price")
            {
                Anchor = Anchor.BottomEdge, Inset = new Edges(34, 0), Height = 116, Y = 58, Content = { new Surface("recess"), _price },
            },
        ]);
        ShowPrice();
        if (bonus > 0)
            Content.Add(MakeBonus(item, bonus));
        if (config.IsFree())
            Content.Add(new Lamp());
    }

    public override void Update()
    {
        if (Config.IsAds)
            _price.Icon.IsGrey = !_adsModule.CanShow(AdsType.Reward);
    }

    protected override void OnButton()
    {
        if (!Config.IsAds)
        {
            base.OnButton();
            return;
        }
        if (!_adsModule.CanShow(AdsType.Reward))
        {
            Context.ShowMessageNotification("[notification_ads_not_ready]");
            return;
        }
        _uiModule.Show<PendingWindow>();
        _adsModule.Show(AdsType.Reward, Source.Shop, OnShown).Forget();
    }

    private void OnShown(bool isEarned)
    {
        _uiModule.DirectlyHide<PendingWindow>();
        if (isEarned)
            base.OnButton();
    }

    private void ShowPrice()
    {
        _price.Icon.IsActive = !Config.IsFree();
        _price.Icon.Sprite = Config.IsAds ? Art.Icon("ad") : InventoryRegistry.GetItemIcon(Config.PriceType);
        _price.Text = Config.IsFree() || Config.IsAds ? Translate("[shop_free]") : TextTools.ConvertToScores(Config.Price);
        if (Config.IsFree())
            _price.Label.Color = Theme.Gain;
        else
            _price.CanPay = () => ShopModule.CanPay(Config);
    }

    private Stamp MakeBonus(InventoryItemId item, int bonus)
    {
        LetterStyle letters = new(Font.Black, 46, Theme.Ink);
        return new Stamp("")
        {
            Anchor = Anchor.BottomRight.By(1, 0.5f), Position = new(26, 340), Angle = -5, Caption = { IsActive = false },
            Content =
            {
                new Column
                {
                    Content =
                    {
                        new Row
                        {
                            Spacing = 8,
                            Content =
                            {
                                new Caption($"+{TextTools.ConvertToScores(bonus)}", letters),
                                new Picture(InventoryRegistry.GetItemIcon(item), 48),
                            },
                        },
                        new Caption(Translate("[shop_bonus_value]", Config.BonusFactor), letters with { Size = 36 }),
                    },
                },
            },
        };
    }
}
