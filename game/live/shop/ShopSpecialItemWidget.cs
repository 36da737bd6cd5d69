/*
 * Shows a bundle on a wide card: a picture beside a grid of its contents, with a price button and
 * a profit stamp. MakeCards picks the grid and the picture size by the number of things, and
 * MakePrice adds a struck-out former price to the base class's button. ShopSpecialSectionWidget
 * creates these cards and derives its own height from CardHeight.
 */
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>An offer of several things for one price.</summary>
public sealed class ShopSpecialItemWidget : ShopItemWidget
{
    public const float CardHeight = 700;

    private const float CardSize = 150;

    /// <summary>With this many things or more, their cards need more width.</summary>
    private const int Many = 5;

    /// <summary>
    /// Fills the wide grid exactly: 4 columns by 2 rows.
    /// </summary>
    private const int Most = 8;

    /// <summary>The pictures of the offers, by their icon index.</summary>
    private static readonly string[] Icons = ["chestRare", "chestEpic", "chestEpic", "bag", "design_weapon"];

    public ShopSpecialItemWidget(IClientContext context, ShopConfig config, Cap paint) : base(context, config)
    {
        (Anchor, Size) = (Anchor.Center, new(1134, CardHeight));
        Content.Add([
            new CapFace(paint, lip: 0), new Burst(Color.White.WithAlpha(0.16f), 2600, 55) { Inset = new Edges(9), From = -300 },
            new Caption(Translate(config.Title), Letters.CardTitle) { Anchor = Anchor.TopLeft, Position = new(46, -34) },
            MakeCards(), MakePrice(),
            new Stamp(Translate("[shop_offer_profit]", (int)(config.ProfitFactor * 100)), 58)
            {
                Anchor = Anchor.TopRight.By(0.5f, 0.5f), Position = new(-150, -16), Angle = -5,
            },
        ]);
    }

    /// <summary>The picture of an offer, here and on the main tab.</summary>
    public static string GetIcon(ShopConfig offer) => Icons[Math.Clamp(offer.IconIndex, 0, Icons.Length - 1)];

    private UIObject MakeCards()
    {
        List<EquipmentItem> equipment = Config.GetEquipment(Context);
        Dictionary<InventoryItemId, int> items = Config.GetItems(false, ShopModule);
        // Counts what the offer holds, before the limit of Most. With 2 pieces of equipment and 2
        // items there are 2 columns and the large picture; a third item makes 5, which switches to
        // 4 columns and the smaller picture.
        bool isMany = equipment.Count + items.Count >= Many;
        var grid = new Grid(isMany ? 4 : 2, CardSize, CardSize) { Anchor = Anchor.Right, Position = new(-46, 42), Spacing = new(16) };
        foreach (EquipmentItem item in equipment.Take(Most))
            EquipmentRegistry.CreateEquipmentWidget(item, grid, Context, CardSize);
        // Equipment goes first and items get the places left: after 3 pieces, up to 5 items. If
        // equipment fills the grid, the number is 0 or less and Take returns nothing.
        foreach ((InventoryItemId item, int count) in items.Take(Most - equipment.Count))
            InventoryRegistry.CreateInventoryItemWidget(item, count, grid, Context, CardSize);
        grid.Add<CanvasGroup>(group => group.CatchesTouches = false);
        return new UIObject("content")
        {
            Anchor = Anchor.Fill,
            Content =
            {
                new Picture(GetIcon(Config), isMany ? 280 : 370) { Anchor = Anchor.Left, Position = new(isMany ? 90 : 200, 42) }, grid,
            },
        };
    }

    private UIObject MakePrice()
    {
        // Made by the same call as the price on the button below, but with ProfitFactor in place
        // of 1. The tilted bar strikes it out.
        var former = new Caption(ShopModule.GetLocalizedRealPrice(Config, Config.ProfitFactor), Letters.Row)
        {
            Content =
            {
                new Surface("plain")
                {
                    Anchor = Anchor.Belt, Height = 8, Inset = new Edges(-10, 0), Angle = 5, Color = Color.Hex("ff5a3c"),
                },
            },
        };
        CapButton button = MakeButton(ShopModule.GetLocalizedRealPrice(Config, 1));
        button.Get<RowLayout>()!.Spacing = 40;
        button.Content.Add(former);
        return button;
    }
}
