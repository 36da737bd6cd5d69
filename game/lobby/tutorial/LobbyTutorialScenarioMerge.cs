using Core;
using Core.Client.Context;
using Engine;
using Game.Client.Analytics;
using Game.Client.Tutorial;
using Game.Client.UI;

namespace Game.Client.Lobby;

/// <summary>Explains how to merge equipment.</summary>
public sealed class LobbyTutorialScenarioMerge(IClientContext context) : TutorialScenarioFeature(context)
{
    private const int ItemsAtLeast = 3;

    protected override bool IsCompleted => Progress.IsCompletedMerge;

    protected override bool IsKnown => Progress.CounterMergeCompleted > 0;

    protected override string Known => "merge already completed";

    protected override bool IsHere => Navigation.IsSelectedEquipments;

    protected override bool IsReady =>
        HasTraveled(Config.MergeConditionTraveledLevel, Config.MergeConditionTraveledPath, Config.MergeConditionTraveledTime)
        && _inventoryModule.EquipmentCount >= ItemsAtLeast && _equipmentModule.HasAnyMerge();

    public override void Complete() => Progress.CompleteMerge();

    public override async Task Start(CancellationToken ct)
    {
        new AnalyticsEvent.TutorialMergeStart().Launch();
        await Pause(0.3f, ct);
        await ShowTab(Navigation.IsSelectedEquipments, LobbyTutorialAnchorType.NavigationEquipment, "[tutorial_merge_01]", 0.1f, ct);
        await FocusAndClickWait(GetOpened<LobbyEquipmentWidget>().ButtonMerge, "[tutorial_merge_01_02]", ct);
        LobbyMergeWindow window = GetOpened<LobbyMergeWindow>();
        List<EquipmentItem> targets = GetTargetItems(window);
        if (targets.Count == 0)
        {
            Log.Error("merge tutorial: no targets");
            Complete();
            return;
        }
        foreach (EquipmentItem item in targets)
        {
            await Settle(window, ct);
            // Find the card anew for each item, because the list changes its order after each choice.
            EquipmentItemWidget? card = window.Scroll.GetWidgets([item]).FirstOrDefault();
            if (card == null)
                throw new OperationCanceledException($"{item.EquipmentId} has no card");
            await FocusAndClickWait(card.Card.Rect, "[tutorial_merge_02]", ct, autoReset: item == targets[^1], TutorialHintPosition.Bottom);
        }
        await Settle(window, ct);
        await FocusAndClickWait(window.ButtonMerge, "[tutorial_merge_03]", ct, hintPosition: TutorialHintPosition.Top);
        Complete();
        new AnalyticsEvent.TutorialMergeFinish().Launch();
    }

    protected override Event MakeSkipEvent() => new AnalyticsEvent.TutorialMergeSkip();

    /// <summary>Waits until the chosen item has arrived in its place.</summary>
    private static async Task Settle(LobbyMergeWindow window, CancellationToken ct)
    {
        await Wait.Seconds(0.3f, ct);
        await Wait.Until(() => !window.Factory.IsMoving, ct);
    }

    /// <summary>
    /// The items to merge: first the one to improve, then those used for it. An equipped one is improved if possible, because it
    /// can't be used up; otherwise the one with the highest level.
    /// </summary>
    private List<EquipmentItem> GetTargetItems(LobbyMergeWindow window)
    {
        List<EquipmentItem> items = [];
        _equipmentModule.HasAnyMerge(items);
        items =
        [
            .. items.OrderByDescending(_equipmentModule.IsEquipmentInSlot)
                .ThenByDescending(item => item.Level)
                .ThenByDescending(item => item.Grade),
        ];
        EquipmentItem? main = items.Find(item => items.TrueForAll(other => other == item || window.Scroll.IsFit(item, other)));
        return main == null ? [] : [main, .. items.Where(item => item != main)];
    }
}
