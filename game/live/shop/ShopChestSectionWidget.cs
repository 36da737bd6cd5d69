/*
 * Puts two chest cards side by side and passes the section's calls on to both. The cards exist
 * from the constructor on, but have no offers until Setup shares out the shop's chest offers by
 * group.
 */
using Core.Client.Context;
using Engine;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The shop's section with the two chests.</summary>
public sealed class ShopChestSectionWidget : ShopSectionWidget
{
    public ShopChestSectionWidget(IClientContext context) : base(ShopSectionId.Chests, "[shop_section_chests]")
    {
        ChestCommon = new("chest_common", "chestRare", Color.Hex("2a8de0"), withGuaranteedReward: false, context);
        ChestEpic = new("chest_epic", "chestEpic", Color.Hex("9242e4"), withGuaranteedReward: true, context);
        Content.Add(new Row { Spacing = 28, Content = { ChestCommon, ChestEpic } });
    }

    public ShopChestItemWidget ChestCommon { get; }

    public ShopChestItemWidget ChestEpic { get; }

    /// <summary>
    /// Fixed, because the chests aren't in the base class's list, whose count would be 0 and hide
    /// the section.
    /// </summary>
    public override int OfferCount => 2;

    public override void Setup(IClientContext context)
    {
        // Must come first: it fills ShopModule, which the next line uses.
        base.Setup(context);
        List<ShopConfig> chests = ShopModule.GetChestItems();
        ChestCommon.Setup(chests.FindAll(chest => chest.ShopGroupId == ShopModule.ChestRareGroup));
        ChestEpic.Setup(chests.FindAll(chest => chest.ShopGroupId == ShopModule.ChestEpicGroup));
    }

    public override void ReDraw()
    {
        ChestCommon.ReDraw();
        ChestEpic.ReDraw();
    }

    public override void Update()
    {
        ChestCommon.Update();
        ChestEpic.Update();
    }
}
