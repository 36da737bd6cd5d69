/*
 * Creates the shop's sections and stacks them in a scrolling column, inset for the resources bar
 * and the tab bar. They go into _sections, through which the rest of the class sets up, redraws
 * and finds them, and they have no offers until OnShow.
 */
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

public sealed partial class ShopWindow
{
    protected override void Build()
    {
        InvokeAudioEvent = false;
        _sections.AddRange([
            new ShopSpecialSectionWidget(ShopSectionId.Special, "[shop_section_special]", Cap.Sunset),
            new ShopSpecialSectionWidget(ShopSectionId.Progress, "[shop_section_progress]", Cap.Blue),
            new ShopChestSectionWidget(Context),
            new ShopCommonSectionWidget(ShopSectionId.Gems, "[shop_section_gems]", ["gems1", "gems2", "gems3"]),
            new ShopCommonSectionWidget(ShopSectionId.Coins, "[shop_section_coins]", ["coins1", "coins2", "coins3", "coins4"]),
        ]);
        _page = new ScrollPage { Inset = new Edges(0, Theme.ResourcesBar, 0, Theme.TabBar) };
        (_page.Column.Spacing, _page.Column.Padding) = (50, new Edges(0, 20, 0, 90));
        _page.Column.Content.Add(_sections);
        // The wall takes touches that miss the page, so they don't reach what lies behind.
        Content.Add([new Surface("wall") { CatchesTouches = true }, _page]);
    }
}
