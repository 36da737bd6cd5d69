/*
 * Shows the tasks of one category in a scrolling column, with one widget kept for each quest id.
 * The list is empty until ReDraw is called, which drops widgets whose task isn't in the category,
 * redraws or creates the others and then sorts them.
 */
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The tasks of one day of the carnival: those with a reward to claim first, finished ones last.</summary>
public sealed class CarnivalCategoryWidget : UIObject
{
    private readonly ScrollPage _page = new();
    private readonly Dictionary<string, CarnivalQuestItemWidget> _items = [];
    [FromContext] private readonly QuestModule _questModule = null!;
    private readonly IClientContext _context;

    public CarnivalCategoryWidget(IClientContext context) : base("list")
    {
        context.Fill(this);
        _context = context;
        Anchor = Anchor.Fill;
        (_page.Column.Padding, _page.Column.Spacing) = (new Edges(Theme.ScreenEdge, 46, Theme.ScreenEdge, 80), 30);
        Content.Add(_page);
    }

    public QuestCategoryId Category { get; private set; } = QuestCategoryId.Carnival01;

    public void ReDraw(QuestCategoryId id)
    {
        // Only a change of category resets the scrolling, so redrawing the same one keeps the
        // player's place.
        if (id != Category)
            _page.View.NormalizedPosition = new(0, 1);
        Category = id;
        QuestCategory category = _questModule.GetCategory(id);
        // ToArray takes a copy of the ids, because the loop removes entries from the dictionary
        // being queried.
        foreach (string old in _items.Keys.Where(old => category.Tasks.All(task => task.QuestId != old)).ToArray())
        {
            _items[old].Destroy();
            _items.Remove(old);
        }
        foreach (QuestTaskConfig task in category.Tasks)
        {
            if (_items.TryGetValue(task.QuestId, out CarnivalQuestItemWidget? item))
            {
                item.ReDraw();
                continue;
            }
            item = Template.Make(() => new CarnivalQuestItemWidget(_context, category, task));
            _items.Add(task.QuestId, item);
            _page.Column.Content.Add(item);
        }
        int place = 0;
        // False sorts before true, so unclaimed tasks lead, and claimable ones come first among
        // them. The sort is stable, so ties keep the category's order.
        IEnumerable<CarnivalQuestItemWidget> items = category.Tasks.Select(task => _items[task.QuestId])
            .OrderBy(item => item.IsClaimed)
            .ThenByDescending(item => item.IsAvailable);
        foreach (CarnivalQuestItemWidget item in items)
            item.SiblingIndex = place++;
    }
}
