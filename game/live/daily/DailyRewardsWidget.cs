/*
 * Lays out the daily rewards page and passes data from the module to its parts. Setup fills in the
 * modules of all the parts before it draws for the first time; after that, ReDraw renews the whole
 * page and ReDrawTimer only the countdown.
 */
using Core.Client.Context;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client.Season;

/// <summary>The week's daily rewards, and the chests for days played.</summary>
public sealed class DailyRewardsWidget : UIObject
{
    private const int Days = 7, DaysInRow = 3;
    private const float Gap = 34;

    private readonly DailyRewardsProgressWidget _progress = new();
    private readonly DailyRewardsCalendarWidget[] _calendar =
    [
        .. Enumerable.Range(0, Days).Select(day => new DailyRewardsCalendarWidget(isLast: day == Days - 1)),
    ];
    [FromContext] private readonly DailyRewardsModule _module = null!;

    public DailyRewardsWidget() : base("daily")
    {
        Anchor = Anchor.Fill;
        // From top to bottom: the chest bar, two rows of three days, and the last day on its own.
        Content.Add(new Column
        {
            Anchor = Anchor.TopEdge, Spacing = Gap, StretchesAcross = true, Padding = new Edges(Theme.ScreenEdge, 94, Theme.ScreenEdge, 0),
            Content =
            {
                _progress,
                _calendar.SkipLast(1).Chunk(DaysInRow).Select(days => new Row { Spacing = Gap, Content = { days } }),
                _calendar[^1],
            },
        });
    }

    public void Setup(IClientContext context)
    {
        context.Fill(this);
        _progress.Setup(context);
        foreach (DailyRewardsCalendarWidget cell in _calendar)
            cell.Setup(context);
        ReDraw();
    }

    public void ReDraw()
    {
        _progress.ReDraw();
        IReadOnlyList<DailyRewardCalendarConfig> entries = _module.GetCalendar(_module.CurrentDay, Days);
        // Day 10 is the third of its week: (10 − 1) % 7 = 2. On day 0 the remainder is −1, which
        // matches no cell.
        for (int i = 0; i < Days; i++)
            _calendar[i].ReDraw(i, (_module.CurrentDay - 1) % Days, entries[i]);
    }

    public void ReDrawTimer() => _progress.ReDrawTimer();

    /// <summary>Called when the player leaves this page: he gets today's reward if he hasn't taken it.</summary>
    public void Leave()
    {
        // Each cell is asked, but only today's passes its own check, so at most one reward is
        // given.
        foreach (DailyRewardsCalendarWidget cell in _calendar)
            cell.Collect(withDelay: true);
    }
}
