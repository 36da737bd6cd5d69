/*
 * Points in turn at the seasons tab, its rewards and the first reward, then stores the completion.
 * The targets are found through anchors that the elements have reported to LobbyTutorialModule,
 * not through a window. Each anchor is looked up when its step begins, so the earlier taps can
 * bring up the later targets.
 */
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.Analytics;

namespace Game.Client.Lobby;

/// <summary>Explains the season with its first reward.</summary>
public sealed class LobbyTutorialScenarioSeasons(IClientContext context) : TutorialScenarioFeature(context)
{
    protected override bool IsCompleted => Progress.IsCompletedSeasons;

    protected override bool IsKnown => _seasonModule.IsFirstFreeRewardClaimed();

    protected override string Known => "seasons reward already taken";

    /// <summary>
    /// Only levels, distance and time count here; IsKnown covers a reward that is already claimed.
    /// </summary>
    protected override bool IsReady =>
        HasTraveled(Config.SeasonsConditionTraveledLevel, Config.SeasonsConditionTraveledPath, Config.SeasonsConditionTraveledTime);

    public override void Complete() => Progress.CompleteSeasons();

    public override async Task Start(CancellationToken ct)
    {
        new AnalyticsEvent.TutorialSeasonsStart().Launch();
        await Pause(0.3f, ct);
        // Stays off for the whole run; Reset turns it on again, also after a cancellation.
        TouchCounter.SetEnabled(false);
        await FocusAndClickWait(LobbyTutorialAnchorType.NavigationSeasons, "[tutorial_seasons_01]", ct);
        await Pause(0.3f, ct);
        await FocusAndClickWait(LobbyTutorialAnchorType.SeasonsRewards, "[tutorial_seasons_02]", ct);
        new AnalyticsEvent.TutorialSeasonsSelect().Launch();
        await Pause(0.3f, ct);
        await FocusAndClickWait(LobbyTutorialAnchorType.SeasonsFirstReward, "[tutorial_seasons_03]", ct);
        await Pause(0.3f, ct);
        // A cancellation during the last pause leaves the tutorial unfinished, even though the
        // reward was tapped.
        Complete();
        new AnalyticsEvent.TutorialSeasonsFinish().Launch();
    }

    protected override Event MakeSkipEvent() => new AnalyticsEvent.TutorialSeasonsSkip();
}
