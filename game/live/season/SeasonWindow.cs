/*
 * Runs the season window and decides which page is active and when it is redrawn. Each change of
 * page goes through OnNavigationCallback, whether it comes from a tab, from OnShow or from
 * closing. Between OnEnabled and OnDisabled three events bring news of quests, season and daily
 * rewards, and OnUpdated also watches the season's points and the clock. News redraws a page only
 * if it is the open one, but the counts on the tabs are refreshed in any case.
 */
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>The window with missions, the season's rewards, and the daily rewards.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class SeasonWindow : Window
{
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private readonly EventObserver<QuestUpdatedEvent> _questObserver = new();
    private readonly EventObserver<SeasonUpdatedEvent> _seasonObserver = new();
    private readonly EventObserver<DailyRewardsUpdatedEvent> _dailyObserver = new();
    [FromContext] private readonly SeasonModule _seasonModule = null!;
    [FromContext] private readonly DailyRewardsModule _dailyModule = null!;
    [FromContext] private readonly QuestModule _questModule = null!;
    private Tabs _navigation = null!;
    private DailyRewardsWidget _dailyRewards = null!;
    private SeasonRewardsWidget _seasonRewards = null!;
    private QuestsWidget _quests = null!;
    private SeasonProgressWidget _progress = null!;
    private Counter _labelTimer = null!;
    private UIObject _objectRewardNotification = null!;
    private SeasonTab _currentTab = SeasonTab.Undefined;
    /// <summary>
    /// The RecalculateIndex that was last drawn, so that OnUpdated notices a new one.
    /// </summary>
    private long _lastProgress = -1;
    private bool _isRewardNotificationShown;
    private LocalizationTools _localizationTools = null!;

    /// <summary>Creates all pages in advance behind the loading screen, so that the window opens without a delay.</summary>
    protected override void OnSetup(IClientContext context)
    {
        _localizationTools = new LocalizationTools(context);
        _progress.Setup(context);
        _dailyRewards.Setup(context);
    }

    protected override void OnEnabled()
    {
        _questObserver.Subscribe(OnQuestUpdated);
        _seasonObserver.Subscribe(OnSeasonUpdated);
        _dailyObserver.Subscribe(OnDailyUpdated);
    }

    protected override void OnDisabled()
    {
        _questObserver.Unsubscribe();
        _seasonObserver.Unsubscribe();
        _dailyObserver.Unsubscribe();
        _progress.SetTarget(false);
    }

    protected override void OnShow(IWindowArgs? args)
    {
        _progress.ReDraw();
        _progress.SetTarget(true);
        // OnNavigationCallback ignores the tab that is already current. Without this reset, a
        // window shown again with the same tab would not open its page afresh.
        _currentTab = SeasonTab.Undefined;
        // Without arguments, or with those of another type, the window opens with the missions.
        _navigation.SetTab((int)((args as SeasonWindowArgs)?.Tab ?? SeasonTab.Missions));
        UpdateTimers();
        UpdateNotifications();
    }

    /// <summary>Only when the player closes the window: if the whole lobby closes, today's reward waits for him.</summary>
    protected override Task OnHideStart()
    {
        // Undefined hides all three pages and, if the daily page was open, calls its Leave. This
        // is skipped for a destroyed window, whose pages are gone as well.
        if (!Object.IsDestroyed)
            OnNavigationCallback(SeasonTab.Undefined);
        return Task.CompletedTask;
    }

    protected override void OnUpdated()
    {
        _progress.Update();
        // Recalculated points count as a change of the season even if no event came. However many
        // recalculations fall between two frames, they cause one redraw here. The handler gets
        // null, as it doesn't read the event.
        if (_seasonModule.PointsModel.RecalculateIndex != _lastProgress)
        {
            _lastProgress = _seasonModule.PointsModel.RecalculateIndex;
            OnSeasonUpdated(null);
        }
        // The time left and the counts needn't follow every frame, so they wait for the timer.
        if (!_timer.IsSecond(true))
            return;
        UpdateTimers();
        UpdateNotifications();
    }

    private void OnNavigationCallback(SeasonTab tab)
    {
        // A tap on the open tab changes nothing: the list of rewards doesn't jump, and the daily
        // page isn't left.
        if (tab == _currentTab)
            return;
        SeasonTab last = _currentTab;
        // Set before the page is drawn, because UpdateNotifications below reads it; the old value
        // is kept for the check whether the daily page is being left.
        _currentTab = tab;
        _quests.IsActive = tab == SeasonTab.Missions;
        _seasonRewards.IsActive = tab == SeasonTab.Rewards;
        _dailyRewards.IsActive = tab == SeasonTab.Daily;
        if (last == SeasonTab.Daily)
            _dailyRewards.Leave();
        // The chosen page is active by now. Undefined has no case, so closing draws nothing.
        switch (tab)
        {
            case SeasonTab.Missions:
                _quests.ReDraw();
                break;
            case SeasonTab.Rewards:
                _seasonRewards.Open();
                break;
            case SeasonTab.Daily:
                _dailyRewards.ReDraw();
                break;
        }
        UpdateNotifications();
    }

    private void UpdateTimers()
    {
        _labelTimer.Text = _localizationTools.ConvertToLocalizedString(_seasonModule.TimeLeft);
        if (_currentTab == SeasonTab.Missions)
            _quests.ReDrawTimer();
        if (_currentTab == SeasonTab.Daily)
            _dailyRewards.ReDrawTimer();
    }

    /// <summary>Shows on each tab how many rewards can be claimed there.</summary>
    private void UpdateNotifications()
    {
        int rewards = _seasonModule.IsAnyRewards(true);
        Notify(SeasonTab.Missions, _questModule.IsAnySeasonNotification(true));
        Notify(SeasonTab.Rewards, rewards);
        Notify(SeasonTab.Daily, _dailyModule.IsAnyCollectable(true));

        // The gift points to rewards on a page that isn't open. With 3 rewards it shows on the
        // missions page and shrinks when the rewards page opens, though that tab still says 3.
        bool isShown = rewards > 0 && _currentTab != SeasonTab.Rewards;
        // This method runs again and again, so the animation starts only when the state flips.
        if (isShown == _isRewardNotificationShown)
            return;
        _isRewardNotificationShown = isShown;
        // Stops a tween that is still running, or growing and shrinking would both change the
        // scale.
        Tween.KillAll(_objectRewardNotification);
        _objectRewardNotification.ScaleTo(isShown ? 1 : 0, isShown ? 0.4f : 0.2f).Ease(isShown ? Ease.OutBack : Ease.InBack).Real();

        // The value of the tab is its index in the list, so Undefined, which is -1, must not be
        // passed. A count of zero clears the lamp.
        void Notify(SeasonTab tab, int count) => _navigation.All[(int)tab].Lamp = count > 0 ? $"{count}" : "";
    }

    private void OnQuestUpdated(QuestUpdatedEvent e)
    {
        if (_currentTab == SeasonTab.Missions)
            _quests.ReDraw();
        UpdateNotifications();
    }

    private void OnSeasonUpdated(SeasonUpdatedEvent? e)
    {
        // A hidden page can be left alone, because OnNavigationCallback draws it when it is
        // chosen.
        if (_currentTab == SeasonTab.Rewards)
            _seasonRewards.ReDraw();
        UpdateNotifications();
    }

    private void OnDailyUpdated(DailyRewardsUpdatedEvent e)
    {
        if (_currentTab == SeasonTab.Daily)
            _dailyRewards.ReDraw();
        UpdateNotifications();
    }
}
