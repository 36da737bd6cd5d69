/*
 * Builds the window's object tree once and keeps the widgets that the rest of the class redraws
 * later: the timer, the chest progress, the day tabs and the task list. Choosing a tab hands the
 * category of the same index to the task list.
 */
using Engine;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

public sealed partial class CarnivalWindow
{
    private const float TabsTop = 1004, TabHeight = 240;

    /// <summary>
    /// The tab icons in day order. The index also picks the entry in CarnivalModule.Categories, so
    /// both lists must keep the same order, with a category for each icon.
    /// </summary>
    private static readonly string[] Days =
        ["dayBalloons", "dayPopcorn", "dayDarts", "dayHammer", "dayFerris", "dayCannon", "dayFireworks"];

    protected override void Build()
    {
        Get<TouchGuard>()!.IsHarmless = true;
        Content.Add([
            new Surface("plain") { Color = Color.Hex("33479c"), CatchesTouches = true },
            new Surface("sunburst") { Anchor = Anchor.Top.By(0.5f, 0.5f), Size = new(3400), Y = -300, Color = Color.White.WithAlpha(0.1f) },
            new Surface("page-day") { Inset = new Edges(0, TabsTop + TabHeight - 6, 0, 0) },
            new Surface("awning") { Anchor = Anchor.TopEdge, Height = 224 },
            new Plate("[carnival_title]", 108, 60) { Anchor = Anchor.Top, Y = -62 },
            new CloseKey { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -64) },
            (_labelTimer = new Counter("timer", "", width: 350, height: 108)
            {
                Anchor = Anchor.TopLeft, Position = new(Theme.ScreenEdge, -85),
            }),
            (_progressWidget = new CarnivalProgressWidget(Context) { Anchor = Anchor.TopEdge, Inset = new Edges(34, 0), Y = -270 }),
            (_navigationWidget = new Tabs(TabHeight, 1, [.. Days.Select((icon, day) => new Tab($"day_{day + 1}", icon, "tab-day"))])
            {
                // The lambda reads _categoryWidget only when a tab is chosen, so it may be written
                // here although that field is assigned further down.
                Inset = new Edges(Theme.ScreenEdge, 0), Y = -TabsTop,
                Chosen = day => _categoryWidget.ReDraw(CarnivalModule.Categories[day]),
            }),
            new UIObject("tasks")
            {
                Anchor = Anchor.Fill, Inset = new Edges(0, TabsTop + TabHeight, 0, 0),
                Content = { (_categoryWidget = new CarnivalCategoryWidget(Context)) },
            },
        ]);
        // The titles count from 1, so index 0 gets the text for day 1.
        for (int i = 0; i < Days.Length; i++)
            _navigationWidget.All[i].Title = _localizationModule.Translate("[carnival_day]", i + 1);
    }
}
