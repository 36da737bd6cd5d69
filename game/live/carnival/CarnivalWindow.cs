/*
 * Keeps the carnival window up to date while it is open. OnShow draws the state at opening,
 * OnUpdated refreshes the timer and the tabs about once a second, and quest events redraw the task
 * list and the tabs in between. The widgets come from Build, which must have run before any of
 * these methods.
 */
using Core;
using Core.Client.Context;
using Core.Client.UI;
using Core.Util;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The carnival: task lists for each day, and the chests that their tickets open.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class CarnivalWindow : Window
{
    private readonly Stopwatch _timer = Stopwatch.StartNew();
    private readonly EventObserver<QuestUpdatedEvent> _questObserver = new();
    [FromContext] private readonly CarnivalModule _carnivalModule = null!;
    [FromContext] private readonly QuestModule _questModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private CarnivalCategoryWidget _categoryWidget = null!;
    private Tabs _navigationWidget = null!;
    private CarnivalProgressWidget _progressWidget = null!;
    private Counter _labelTimer = null!;

    protected override void OnEnabled() => _questObserver.Subscribe(OnQuestUpdated);

    /// <summary>
    /// Undoes both OnEnabled and the SetTarget(true) of OnShow.
    /// </summary>
    protected override void OnDisabled()
    {
        _questObserver.Unsubscribe();
        _progressWidget.SetTarget(false);
    }

    protected override void OnShow(IWindowArgs? args)
    {
        _progressWidget.SetTarget(true);
        _progressWidget.ReDraw();
        ReDrawDays();
        _navigationWidget.SetTab(0);
        _labelTimer.Text = _carnivalModule.GetTimerString();
    }

    protected override void OnUpdated()
    {
        _progressWidget.Update();
        // The progress widget is updated on every call; all that follows is limited by _timer.
        if (!_timer.IsSecond(true))
            return;
        _labelTimer.Text = _carnivalModule.GetTimerString();
        ReDrawDays();
        // The end is noticed only in this check, so the window can stay up to about a second
        // longer.
        if (!_carnivalModule.IsActive)
            DirectlyHide();
    }

    private void ReDrawDays()
    {
        for (int i = 0; i < _navigationWidget.All.Count; i++)
        {
            Tab tab = _navigationWidget.All[i];
            tab.IsLocked = !_carnivalModule.IsCategoryActive(CarnivalModule.Categories[i]);
            // A locked day shows no lamp, even if its quests have something to report.
            tab.Lamp = !tab.IsLocked && _questModule.IsAnyNotification(CarnivalModule.Categories[i], false) > 0 ? "!" : "";
        }
    }

    private void OnQuestUpdated(QuestUpdatedEvent e)
    {
        // Passing the widget its own category keeps the chosen day on screen. Lamps of other days
        // may change too, so the tabs are redrawn as well.
        _categoryWidget.ReDraw(_categoryWidget.Category);
        ReDrawDays();
    }
}
