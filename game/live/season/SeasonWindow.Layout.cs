using Engine.UI;
using Game.Client.Lobby;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

public sealed partial class SeasonWindow
{
    /// <summary>From the top of the screen: the middle of the level's bar, and where the pages begin.</summary>
    private const float LevelMiddle = 266, PageTop = 540;

    /// <summary>What the lobby's tabs cover.</summary>
    private const float TabBar = 240;

    protected override void Build()
    {
        InvokeAudioEvent = false;
        _progress = new SeasonProgressWidget(964, 92) { Anchor = Anchor.TopLeft.By(0, 0.5f), Position = new(46, -LevelMiddle) };
        _labelTimer = new Counter("timer", "", width: 330, height: 98) { Anchor = Anchor.TopRight.By(1, 0.5f), Position = new(-Theme.ScreenEdge, -LevelMiddle) };
        _navigation = new Tabs("[season_tab_missions]", "[season_tab_rewards]", "[season_tab_daily]") { Inset = new Edges(Theme.ScreenEdge, 0), Y = -PageTop + 138 };
        (_quests, _seasonRewards, _dailyRewards) = (new QuestsWidget(), new SeasonRewardsWidget(), new DailyRewardsWidget());
        _objectRewardNotification = new Picture("gift", 96) { Anchor = Anchor.BottomLeft.By(0.5f, 0.5f), Position = new(84, 138), Scale = 0 };
        _navigation.All[(int)SeasonTab.Rewards].Content.Add(_objectRewardNotification);
        _navigation.All[(int)SeasonTab.Rewards].Add<LobbyTutorialAnchor>(lesson => lesson.Type = LobbyTutorialAnchorType.SeasonsRewards);
        Content.Add([
            new Surface("wall") { CatchesTouches = true },
            _progress, _labelTimer,
            new Surface("page") { Inset = new Edges(0, PageTop - 8, 0, 0) },
            _navigation,
            new UIObject("pages") { Anchor = Anchor.Fill, Inset = new Edges(0, PageTop, 0, TabBar), Content = { _quests, _seasonRewards, _dailyRewards } },
        ]);
    }
}
