/*
 * Counts the showing, brings the player to the battle tab and ends with his tap on the rewards
 * button, leaving the claiming to him.
 */
using Core.Client.Context;

namespace Game.Client.Lobby;

/// <summary>After a lost ride: reminds the player of a reward of the campaign.</summary>
public sealed class LobbyTutorialScenarioDefeatRewards(IClientContext context) : TutorialScenarioDefeat(context)
{
    protected override bool IsShownEnough => Progress.CounterDefeatRewards >= Config.DefeatRewardShowCount;

    protected override bool IsReady =>
        HasTraveled(Config.DefeatRewardTraveledLevel, Config.DefeatRewardTraveledPath, Config.DefeatRewardTraveledTime)
        && _campaignModule.GetUncollectedRewardsCount() > 0;

    public override async Task Start(CancellationToken ct)
    {
        Progress.IncrementCounterDefeatRewards();
        await Pause(0.2f, ct);
        // Returns at once, without hint or pause, if the battle tab is already open.
        await ShowTab(Navigation.IsSelectedBattle, LobbyTutorialAnchorType.NavigationBattle, "[tutorial_defeat_rewards_01]", 0.2f, ct);
        // GetOpened cancels the run if the battle widget isn't open after the tab change.
        await FocusAndClickWait(GetOpened<LobbyBattleWidget>().ButtonRewards, "[tutorial_defeat_rewards_02]", ct);
    }
}
