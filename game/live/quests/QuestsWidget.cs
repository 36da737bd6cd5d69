/*
 * Stacks three quest categories, daily, weekly and season, in one scrolling page that fills its
 * parent. The categories are created once in the constructor, and both redraw methods pass the
 * call on to each of them.
 */
using Core.Client.Context;
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The missions of the day, the week and the season.</summary>
public sealed class QuestsWidget : UIObject
{
    private readonly ScrollPage _page = new();
    private readonly List<QuestsCategoryWidget> _categories;

    public QuestsWidget(IClientContext context) : base("missions")
    {
        Anchor = Anchor.Fill;
        (_page.Column.Padding, _page.Column.Spacing) = (new Edges(Theme.ScreenEdge, 52, Theme.ScreenEdge, 120), Theme.BetweenSections);
        Content.Add(_page);
        _categories =
        [
            new(QuestCategoryId.Daily, "[quests_daily]", context),
            new(QuestCategoryId.Weakly, "[quests_weekly]", context),
            new(QuestCategoryId.Season, "[quests_season]", context),
        ];
        // The list order is also the order of the categories in the column.
        _page.Column.Content.Add(_categories);
    }

    public void ReDraw() => _categories.ForEach(category => category.ReDraw());

    /// <summary>
    /// Separate from ReDraw, so that callers can refresh the timers alone.
    /// </summary>
    public void ReDrawTimer() => _categories.ForEach(category => category.ReDrawTimer());
}
