/*
 * Takes the player from the battle tab into the window of round rewards and has him claim one
 * there. The first entry of the configured rewards decides both whether he knows the feature and
 * whether the tutorial is ready. Completion is stored after the claim tap, and a closed window or
 * vanished button cancels the run before that.
 */
using Core;
using Core.Client.Context;
using Game.Client.Analytics;
using Game.Client.Tutorial;

namespace Game.Client.Lobby;

/// <summary>Explains the rewards of the campaign with the first one.</summary>
public sealed class LobbyTutorialScenarioRewards(IClientContext context) : TutorialScenarioFeature(context)
{
    protected override bool IsCompleted => Progress.IsCompletedRewards;

    /// <summary>
    /// The null check covers an empty reward list, which then counts as not known.
    /// </summary>
    protected override bool IsKnown => First != null && _campaignModule.IsClaimed(First);

    protected override string Known => "rewards already claimed";

    protected override bool IsReady =>
        HasTraveled(Config.RewardsConditionTraveledLevel, Config.RewardsConditionTraveledPath, Config.RewardsConditionTraveledTime)
        && _campaignModule.CanClaimReward(First);

    /// <summary>The first reward; taken ones are at the beginning of the list.</summary>
    private RewardsConfig? First => _context.GetRewardsConfigStorage().RoundRewards.FirstOrDefault();

    public override void Complete() => Progress.CompleteRewards();

    public override async Task Start(CancellationToken ct)
    {
        new AnalyticsEvent.TutorialRewardsStart().Launch();
        await Pause(0.2f, ct);
        await ShowTab(Navigation.IsSelectedBattle, LobbyTutorialAnchorType.NavigationBattle, "[tutorial_rewards_01]", 0.2f, ct);
        await FocusAndClickWait(GetOpened<LobbyBattleWidget>().ButtonRewards, "[tutorial_rewards_02]", ct);
        new AnalyticsEvent.TutorialRewardsSelect().Launch();
        await Pause(0.3f, ct);
        // Fetched only after the tap and the pause, because GetOpened cancels the run if the
        // window isn't open yet.
        LobbyRoundRewardsWindow rewards = GetOpened<LobbyRoundRewardsWindow>();
        // The window is told about the tutorial before its claim button is highlighted.
        rewards.InvokeTutorialEvent();
        await FocusAndClickWait(rewards.ButtonClaim, "[tutorial_rewards_03]", ct, hintPosition: TutorialHintPosition.Bottom);
        Complete();
        new AnalyticsEvent.TutorialRewardsFinish().Launch();
    }

    protected override Event MakeSkipEvent() => new AnalyticsEvent.TutorialRewardsSkip();
}
