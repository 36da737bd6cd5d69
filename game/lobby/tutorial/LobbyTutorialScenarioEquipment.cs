/*
 * Guides the player from the equipment tab through a weapon's card to the equip button, and back
 * to the battle tab if nothing is left to do here. GetTargetItem picks the card from the open
 * equipment widget, so the tab must be shown first. A window that is closed or a button that
 * disappears cancels the run before Complete.
 */
using Core;
using Core.Client.Context;
using Engine;
using Game.Client.Analytics;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>Shows how to equip the first weapon.</summary>
public sealed class LobbyTutorialScenarioEquipment(IClientContext context) : TutorialScenarioFeature(context)
{
    /// <summary>Seconds to look at the weapon on the kart.</summary>
    private const float AdmireTime = 1.3f;

    protected override bool IsCompleted => Progress.IsCompletedEquipment;

    protected override bool IsKnown => Progress.CounterWeaponEquipped > 0;

    protected override string Known => "weapon already equipped";

    protected override bool IsHere => Navigation.IsSelectedEquipments;

    /// <summary>
    /// The weapon slot must be empty and a weapon must be in the inventory, so that there is
    /// something to equip.
    /// </summary>
    protected override bool IsReady =>
        HasTraveled(Config.EquipmentConditionTraveledLevel, Config.EquipmentConditionTraveledPath, Config.EquipmentConditionTraveledTime)
        && !_equipmentModule.IsEquipmentInSlot(EquipmentTypeId.EquipmentWeapon)
        && _inventoryModule.EquipmentItems.Any(IsWeapon);

    public override void Complete() => Progress.CompleteEquipment();

    public override async Task Start(CancellationToken ct)
    {
        new AnalyticsEvent.TutorialEquipmentStart().Launch();
        await Pause(0.3f, ct);
        await ShowTab(Navigation.IsSelectedEquipments, LobbyTutorialAnchorType.NavigationEquipment, "[tutorial_equipment_01]", 0.1f, ct);
        if (GetTargetItem() is not { } target)
        {
            Log.Error("not fit equipment found");
            // Without a card there is nothing to point at, so the tutorial counts as finished
            // instead of broken off.
            Complete();
            return;
        }
        await FocusAndClickWait(target.Card.Rect, "[tutorial_equipment_02]", ct);
        new AnalyticsEvent.TutorialEquipmentSelect().Launch();
        await Pause(0.3f, ct);
        await FocusAndClickWait(GetOpened<EquipmentItemWindow>().ButtonEquip, "[tutorial_equipment_03]", ct);
        new AnalyticsEvent.TutorialEquipmentEquipped().Launch();
        // Touches stay blocked meanwhile, so the player can't leave the tab before the check
        // below.
        await Pause(AdmireTime, ct);
        // If there is more to equip, the player stays on this tab.
        if (!Navigation.IsSelectedLit)
        {
            await FocusAndClickWait(LobbyTutorialAnchorType.NavigationBattle, "[tutorial_equipment_04]", ct);
            new AnalyticsEvent.TutorialEquipmentNavigatedBack().Launch();
        }
        Complete();
    }

    protected override Event MakeSkipEvent() => new AnalyticsEvent.TutorialEquipmentSkip();

    /// <summary>The card of the weapon from the first chest, or of the one with the highest level.</summary>
    private EquipmentItemWidget? GetTargetItem()
    {
        (string id, int grade) = InventoryModule.ParseEquipmentIdAndGrade(Config.ChestEquipmentReward);
        LobbyEquipmentWidget window = GetOpened<LobbyEquipmentWidget>();
        // Set before OrderedItems is read. The sorting below is stable, so weapons with equal
        // level and grade keep the order of the window.
        window.Sort.SetSortBySlot();
        // Highest level first, then highest grade: level 3 grade 2, level 5 grade 1 and level 5
        // grade 4 become 5/4, 5/1, 3/2.
        List<EquipmentItem> weapons =
        [
            .. window.Scroll.OrderedItems.Where(item => IsWeapon(item) && !_equipmentModule.IsEquipmentInSlot(item))
                .OrderByDescending(item => item.Level).ThenByDescending(item => item.Grade),
        ];
        // FindLast takes the configured weapon with the lowest level: of two matches with levels 4
        // and 1, the one with level 1. Without a match the first of the list is used, and an empty
        // list gives null.
        EquipmentItem? target = weapons.FindLast(item => item.EquipmentId == id && item.Grade == grade) ?? weapons.FirstOrDefault();
        return target == null ? null : window.Scroll.Equipments.GetCard(target);
    }

    /// <summary>
    /// An item without a config counts as no weapon, because null doesn't equal the type.
    /// </summary>
    private bool IsWeapon(EquipmentItem item) => _equipmentModule.GetConfig(item)?.EquipmentType == EquipmentTypeId.EquipmentWeapon;
}
