/*
 * Lays out the card of one currency offer: title, picture, amount and the buying button from the
 * base class. The constructor works from the offer's first item, and calls MakeBonus for a sticker
 * if the bonus comes to at least 1.
 */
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
    public ShopCommonItemWidget(IClientContext context, ShopConfig config, string? icon) : base(context, config)
    {
        (InventoryItemId item, int count) = config.GetItems(false, ShopModule).FirstOrDefault();
        // The cast drops the fraction: a factor of 0.5 on 5 gives 2, and on 1 gives 0, which means
        // no sticker. An offer without items has a count of 0, so it gets neither an amount nor a
        // sticker.
        int bonus = (int)(config.BonusFactor * count);
        Content.Add([
            new CapFace(Cap.Steel, lip: 0),
            new Caption(Translate(config.Title), Letters.SmallRow)
            {
                Anchor = Anchor.Top, Y = -30, Label = { MinSize = 40 }, Width = 364, Align = Align.Center,
            },
            new Picture(icon == null ? null : Art.Icon(icon), 216) { Anchor = Anchor.Top, Position = new(bonus > 0 ? -64 : 0, -92) },
            new Caption(count > 0 ? TextTools.ConvertToScores(count) : "", Letters.Outlined(84, 14, 6)) { Anchor = Anchor.Bottom, Y = 214 },
            MakeButton(TextTools.ConvertToScores(config.Price)),
        ]);
        if (bonus > 0)
            Content.Add(MakeBonus(item, bonus));
        if (config.IsFree())
            Content.Add(new Lamp());
    }

    private Stamp MakeBonus(InventoryItemId item, int bonus)
    {
        LetterStyle letters = new(Font.Black, 46, Theme.Ink);
        // The stamp's own caption is off, because two lines take its place: the amount with the
        // item's icon, and the text made from the factor.
        return new Stamp("")
        {
            Anchor = Anchor.BottomRight.By(1, 0.5f), Position = new(26, 392), Angle = -5, Caption = { IsActive = false },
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
