/*
 * Takes the player from the battle tab into the patrol window and has him claim its reward. Before
 * the window is opened, the patrol's time is moved on if too little has passed. Completion is
 * stored only after the tap on the claim button, so a cancelled run leaves it unset.
 */
using Core;
using Core.Client.Context;
using Game.Client.Analytics;
using Game.Client.Tutorial;

namespace Game.Client.Lobby;

/// <summary>Explains the patrol, which earns rewards while the player is away.</summary>
public sealed class LobbyTutorialScenarioPatrol(IClientContext context) : TutorialScenarioFeature(context)
{
    protected override bool IsCompleted => Progress.IsCompletedPatrol;

    protected override bool IsKnown => Progress.CounterPatrolClaimed > 0;

    protected override string Known => "patrol already claimed";

    protected override bool IsReady =>
        HasTraveled(Config.PatrolConditionTraveledLevel, Config.PatrolConditionTraveledPath, Config.PatrolConditionTraveledTime)
        && _patrolModule.IsAvailable;

    public override void Complete() => Progress.CompletePatrol();

    /// <summary>
    /// The rewind has to come before the patrol button is tapped. With PatrolRewindSeconds at 600,
    /// a passed time of 100 leads to SetRewind(-600), while 700 is left alone.
    /// </summary>
    public override async Task Start(CancellationToken ct)
    {
        new AnalyticsEvent.TutorialPatrolStart().Launch();
        await Pause(0.3f, ct);
        await ShowTab(Navigation.IsSelectedBattle, LobbyTutorialAnchorType.NavigationBattle, "[tutorial_patrol_01]", 0.2f, ct);
        // Makes sure that there is something to claim. A larger amount is kept.
        if (_patrolModule.TimePassed < Config.PatrolRewindSeconds)
            _patrolModule.SetRewind(-Config.PatrolRewindSeconds);
        await FocusAndClickWait(GetOpened<LobbyBattleWidget>().ButtonPatrol, "[tutorial_patrol_02]", ct);
        new AnalyticsEvent.TutorialPatrolSelect().Launch();
        await Pause(0.3f, ct);
        // GetOpened runs after the pause, which gives the window time to open; if it is still
        // closed, the run is cancelled.
        await FocusAndClickWait(
            GetOpened<PatrolWindow>().ButtonClaim, "[tutorial_patrol_03]", ct, hintPosition: TutorialHintPosition.Bottom);
        Complete();
        new AnalyticsEvent.TutorialPatrolFinish().Launch();
    }

    protected override Event MakeSkipEvent() => new AnalyticsEvent.TutorialPatrolSkip();
}
