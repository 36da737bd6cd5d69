/*
 * Drives the shop's sections: OnShow sets them up, redraws them and scrolls to what the arguments
 * ask for, OnUpdated passes updates on, and a ShopUpdatedEvent redraws them all. That event is
 * observed only between OnEnabled and OnDisabled.
 */
using Core;
using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The shop, where things cost gems, coins, keys, an advert or nothing.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class ShopWindow : Window
{
    private readonly EventObserver<ShopUpdatedEvent> _observer = new();
    private readonly List<ShopSectionWidget> _sections = [];
    private ScrollPage _page = null!;

    public ShopSectionWidget? GetSection(ShopSectionId id) => _sections.Find(section => section.SectionId == id);

    /// <summary>
    /// For a shop that is already open: it only scrolls, without the setup and redraw of OnShow.
    /// </summary>
    public void Show(InventoryItemId itemId, ShopConfig? config) => ScrollTo(itemId, config);

    protected override void OnEnabled() => _observer.Subscribe(OnShopUpdated);

    protected override void OnDisabled() => _observer.Unsubscribe();

    protected override void OnShow(IWindowArgs? args)
    {
        // The order matters: Setup gives the sections their context, ReDraw needs it and decides
        // which are active, and ScrollTo ignores inactive ones.
        _sections.ForEach(section => section.Setup(Context));
        ReDraw();
        var shown = args as ShopWindowArgs;
        ScrollTo(shown?.ItemId ?? InventoryItemId.Undefined, shown?.Config);
    }

    protected override void OnUpdated() => _sections.ForEach(section => section.Update());

    private void ReDraw()
    {
        foreach (ShopSectionWidget section in _sections)
        {
            section.IsActive = true;
            section.ReDraw();
            // Read after the redraw, because that can create or remove the cards it counts.
            section.IsActive = section.OfferCount > 0;
        }
    }

    private void ScrollTo(InventoryItemId itemId, ShopConfig? config)
    {
        // An offer's own section wins over the item. With neither, the target is Progress; an item
        // not listed here gives null, and the page stays where it is.
        ShopSectionId? target = config?.SectionId ?? itemId switch
        {
            InventoryItemId.Undefined => ShopSectionId.Progress,
            InventoryItemId.CurrencyGems => ShopSectionId.Gems,
            InventoryItemId.CurrencyCoins => ShopSectionId.Coins,
            InventoryItemId.KeyCommon or InventoryItemId.KeyEpic
                or InventoryItemId.ChestCommon or InventoryItemId.ChestRare or InventoryItemId.ChestEpic => ShopSectionId.Chests,
            _ => null,
        };
        if (target is not { } id || GetSection(id) is not { IsActive: true } section)
            return;
        section.ScrollTo(config);
        _page.View.FocusOnItem(section.Rect);
    }

    private void OnShopUpdated(ShopUpdatedEvent e) => ReDraw();
}
