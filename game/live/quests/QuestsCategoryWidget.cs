/*
 * Shows one quest category: its tasks, the time left, today's date and the next step. The
 * constructor gets the category from QuestModule, builds the elements and draws them. ReDraw first
 * matches the items to the category's tasks, then derives the claim buttons and the round display
 * from the items. _items maps each quest's id to its widget, so widgets are kept between redraws.
 */
using Core.Client.Context;
using Core.Util;
using Engine;
using Engine.UI;

namespace Game.Client;

/// <summary>A list of tasks with the time left for it, and a button to claim all rewards or begin the next list.</summary>
public sealed partial class QuestsCategoryWidget : UIObject
{
    private readonly Dictionary<string, QuestTasksItemWidget> _items = [];
    private readonly IClientContext _context;
    private readonly QuestCategory _category;
    private readonly LocalizationTools _localizationTools;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    [FromContext] private readonly QuestModule _questModule = null!;

    public QuestsCategoryWidget(QuestCategoryId id, string title, IClientContext context) : base(title)
    {
        context.Fill(this);
        _context = context;
        _category = _questModule.GetCategory(id);
        _localizationTools = new LocalizationTools(context);
        Build(title);
        ReDraw();
    }

    public void ReDraw()
    {
        ReDrawItems();
        // Has to follow ReDrawItems, which refreshes these flags. "All completed" means here that
        // every reward is claimed; it is also true for an empty list.
        bool isAnyAvailable = _items.Values.Any(item => item.IsAvailable), isAllCompleted = _items.Values.All(item => item.IsClaimed);
        _objectClaim.IsActive = isAnyAvailable;
        // The round display gives way to the claim buttons while a reward is waiting, and stays
        // hidden for a category whose RoundMax is 0.
        ReDrawRound(!isAnyAvailable && _category.RoundMax != 0, isAllCompleted);
        ReDrawTimer();
        DateTime today = Clock.Now;
        // .NET counts Sunday as 0, while the text keys run from 01 for Monday to 07 for Sunday.
        int dayOfWeek = today.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)today.DayOfWeek;
        string weekday = _localizationModule.Translate($"[tools_dow_{dayOfWeek:D2}]");
        string month = _localizationModule.Translate($"[tools_month_{today.Month:D2}]");
        _labelCalendar.Text = $"{weekday}, {month} {today:dd}";
    }

    /// <summary>Shows the time left; hidden when the list is over and the next one only comes with a restart.</summary>
    public void ReDrawTimer()
    {
        TimeSpan left = TimeInfo.Until(_category.CurrentDayEnd);
        _timer.IsActive = left > TimeSpan.Zero;
        _timer.Text = _localizationTools.ConvertToLocalizedString(left);
    }

    private void ReDrawItems()
    {
        // ToArray finishes the search before the loop removes entries from the dictionary being
        // searched.
        foreach (string id in _items.Keys.Where(id => _category.Tasks.All(task => task.QuestId != id)).ToArray())
        {
            _items[id].Destroy();
            _items.Remove(id);
        }
        for (int i = 0; i < _category.Tasks.Count; i++)
        {
            QuestTaskConfig task = _category.Tasks[i];
            if (_items.TryGetValue(task.QuestId, out QuestTasksItemWidget? item))
            {
                item.ReDraw();
            }
            else
            {
                item = Template.Make(() => new QuestTasksItemWidget(_context, _category, task));
                _items.Add(task.QuestId, item);
                _container.Content.Add(item);
            }
            // A new widget is added at the end, so it is moved to its task's place in the
            // category.
            item.SiblingIndex = i;
        }
    }

    private void ReDrawRound(bool isShown, bool isAllCompleted)
    {
        int round = _category.TasksRoundIndex + 1;
        // With RoundMax 3 and TasksRoundIndex 1, round is 2: the label shows 2 until all is
        // claimed, then the button offers 3. With index 2, round is 3, the last one, and the label
        // shows the closing text.
        bool isLast = round >= _category.RoundMax, isNext = !isLast && isAllCompleted;
        _buttonNextRound.IsActive = isShown && isNext;
        _labelRound.IsActive = isShown && !isNext;
        _buttonNextRound.Text = _localizationModule.Translate("[quests_current_round]", round + 1);
        _labelRound.Text = isLast
            ? _localizationModule.Translate("[quests_max_round]")
            : _localizationModule.Translate("[quests_current_round]", round);
    }
}
