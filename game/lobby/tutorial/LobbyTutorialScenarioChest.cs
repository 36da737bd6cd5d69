/*
 * Has the player spend a common key on a common chest, with OpenChest doing the walk to the shop
 * tab and the tap, and then stores the completion. If a step is cancelled, Complete isn't reached.
 */
using Core;
using Core.Client.Context;
using Game.Client.Analytics;

namespace Game.Client.Lobby;

/// <summary>Explains chests and keys with the player's first chest.</summary>
public sealed class LobbyTutorialScenarioChest(IClientContext context) : TutorialScenarioFeature(context)
{
    protected override bool IsCompleted => Progress.IsCompletedChest;

    protected override bool IsKnown => Progress.CounterChestOpened > 0;

    protected override string Known => "chest already opened";

    protected override bool IsHere => Navigation.IsSelectedShop;

    /// <summary>
    /// At least one common key is required, because Start points at the key button of the common
    /// chest.
    /// </summary>
    protected override bool IsReady =>
        HasTraveled(Config.ChestConditionTraveledLevel, Config.ChestConditionTraveledPath, Config.ChestConditionTraveledTime)
        && _inventoryModule.GetItem(InventoryItemId.KeyCommon) > 0;

    public override void Complete() => Progress.CompleteChest();

    public override async Task Start(CancellationToken ct)
    {
        new AnalyticsEvent.TutorialChestStart().Launch();
        await Pause(0.3f, ct);
        await OpenChest(isEpic: false, "[tutorial_chest_01]", "[tutorial_chest_02]", ct);
        // A chest window that can't be found only skips this notification; the tutorial still
        // completes.
        _uiModule.GetWindow<ChestWindow>()?.InvokeTutorialEvent();
        Complete();
        new AnalyticsEvent.TutorialChestFinish().Launch();
    }

    protected override Event MakeSkipEvent() => new AnalyticsEvent.TutorialChestSkip();
}
