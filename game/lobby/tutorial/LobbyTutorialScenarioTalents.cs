/*
 * Has the player open the talents tab, select the first talent and confirm it, then stores the
 * completion. The three targets are anchors reported to LobbyTutorialModule, each looked up when
 * its step begins. The touch counter is off during the run, and Reset restores it afterwards.
 */
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Analytics;

namespace Game.Client.Lobby;

/// <summary>Explains talents with the first one.</summary>
public sealed class LobbyTutorialScenarioTalents(IClientContext context) : TutorialScenarioFeature(context)
{
    protected override bool IsCompleted => Progress.IsCompletedTalents;

    protected override bool IsKnown => _talentsModule.LearnedTalents > 0;

    protected override string Known => "talent already learned";

    /// <summary>
    /// The player must be able to pay the price at index 0. An exact amount is enough: at a price
    /// of 100, 100 passes and 99 doesn't.
    /// </summary>
    protected override bool IsReady =>
        HasTraveled(Config.TalentsConditionTraveledLevel, Config.TalentsConditionTraveledPath, Config.TalentsConditionTraveledTime)
        && _inventoryModule.GetItem(TalentsModule.PriceType) >= _talentsModule.GetPrice(0);

    public override void Complete() => Progress.CompleteTalents();

    public override async Task Start(CancellationToken ct)
    {
        new AnalyticsEvent.TutorialTalentsStart().Launch();
        await Pause(0.3f, ct);
        // Normally any touch closes a talent's explanation; here it must stay open.
        TouchCounter.SetEnabled(false);
        await FocusAndClickWait(LobbyTutorialAnchorType.NavigationTalents, "[tutorial_talents_01]", ct);
        await Pause(0.3f, ct);
        // The tap selects the talent; its explanation has to remain open for the commit step.
        await FocusAndClickWait(LobbyTutorialAnchorType.TalentsFirstTalent, "[tutorial_talents_02]", ct);
        new AnalyticsEvent.TutorialTalentsSelect().Launch();
        await Pause(0.3f, ct);
        await FocusAndClickWait(LobbyTutorialAnchorType.TalentsCommit, "[tutorial_talents_03]", ct);
        await Pause(0.3f, ct);
        // Stored after the last pause, so a cancellation up to then leaves the tutorial
        // unfinished.
        Complete();
        new AnalyticsEvent.TutorialTalentsFinish().Launch();
    }

    protected override Event MakeSkipEvent() => new AnalyticsEvent.TutorialTalentsSkip();
}
