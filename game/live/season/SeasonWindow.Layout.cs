/*
 * Builds the season window: the level's bar and the timer at the top, then the tabs, then three
 * pages that share one area. The pages are all created here, and OnNavigationCallback later
 * switches them on and off. The captions of the tabs must keep the order of SeasonTab, because the
 * index of a tab is cast to that enum and back.
 */
using Engine.UI;
using Game.Client.Lobby;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

public sealed partial class SeasonWindow
{
    /// <summary>Distances from the top of the screen to the middle of the level's bar, and to the pages below it.</summary>
    private const float LevelMiddle = 266, PageTop = 540;

    /// <summary>
    /// Context must be set by now, because the rewards page already fills its modules from it in
    /// its constructor.
    /// </summary>
    protected override void Build()
    {
        InvokeAudioEvent = false;
        Content.Add([
            new Surface("wall") { CatchesTouches = true },
            (_progress = new SeasonProgressWidget(964, 92) { Anchor = Anchor.TopLeft.By(0, 0.5f), Position = new(46, -LevelMiddle) }),
            (_labelTimer = new Counter("timer", "", width: 330, height: 98)
            {
                Anchor = Anchor.TopRight.By(1, 0.5f), Position = new(-Theme.ScreenEdge, -LevelMiddle),
            }),
            new Surface("page") { Inset = new Edges(0, PageTop - 8, 0, 0) },
            (_navigation = new Tabs("[season_tab_missions]", "[season_tab_rewards]", "[season_tab_daily]")
            {
                Inset = new Edges(Theme.ScreenEdge, 0), Y = -PageTop + 138, Chosen = tab => OnNavigationCallback((SeasonTab)tab),
            }),
            new UIObject("pages")
            {
                Anchor = Anchor.Fill, Inset = new Edges(0, PageTop, 0, Theme.TabBar),
                Content =
                {
                    (_quests = new QuestsWidget(Context)),
                    (_seasonRewards = new SeasonRewardsWidget(Context)),
                    (_dailyRewards = new DailyRewardsWidget()),
                },
            },
        ]);
        Tab rewards = _navigation.All[(int)SeasonTab.Rewards];
        // Starts at scale 0 to match _isRewardNotificationShown, which starts as false;
        // UpdateNotifications lets it grow when there is something to claim.
        _objectRewardNotification = new Picture("gift", 96)
        {
            Anchor = Anchor.BottomLeft.By(0.5f, 0.5f), Position = new(84, 138), Scale = 0,
        };
        rewards.Content.Add(_objectRewardNotification);
        rewards.Add<LobbyTutorialAnchor>(lesson => lesson.Type = LobbyTutorialAnchorType.SeasonsRewards);
    }
}
