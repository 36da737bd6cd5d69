/*
 * Counts the showing, then points at the talents tab and at the talent that can be learned next,
 * leaving the purchase to the player.
 */
using Core.Client.Context;
using Core.Client.UI;

namespace Game.Client.Lobby;

/// <summary>After a lost ride: reminds the player that he can pay for a talent.</summary>
public sealed class LobbyTutorialScenarioDefeatTalents(IClientContext context) : TutorialScenarioDefeat(context)
{
    protected override bool IsShownEnough => Progress.CounterDefeatTalents >= Config.DefeatTalentsShowCount;

    protected override bool IsReady =>
        HasTraveled(Config.DefeatTalentsTraveledLevel, Config.DefeatTalentsTraveledPath, Config.DefeatTalentsTraveledTime)
        && _talentsModule.CanLeanAnyTalents();

    public override async Task Start(CancellationToken ct)
    {
        Progress.IncrementCounterDefeatTalents();
        await Pause(0.3f, ct);
        // Stays off until Reset, which LobbyTutorialModule calls after each run, even a failed
        // one.
        TouchCounter.SetEnabled(false);
        await FocusAndClickWait(LobbyTutorialAnchorType.NavigationTalents, "[tutorial_defeat_talents_01]", ct);
        await Pause(0.3f, ct);
        // The anchor is looked up only now, after the tab change and the pause, so that the talent
        // has had time to report itself.
        await FocusAndClickWait(LobbyTutorialAnchorType.TalentsAvailableTalent, "[tutorial_defeat_talents_02]", ct);
    }
}
