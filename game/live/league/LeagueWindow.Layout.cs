/*
 * Builds the window's elements: wall, title, close key, tabs and the two pages. It also assigns
 * the fields for the tabs and pages, so it has to run before OnShow, and it hands the number of
 * the chosen tab to OnTab as a LeagueWindowTab.
 */
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

public sealed partial class LeagueWindow
{
    /// <summary>
    /// Shared by the page surface, the tabs and the pages, so that they move together.
    /// </summary>
    private const float PageTop = 406;

    protected override void Build() => Content.Add([
        new Surface("wall") { CatchesTouches = true },
        new Plate("[league_title]", 96, 120) { Anchor = Anchor.Top, Y = -44 },
        new CloseKey { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -Theme.ScreenEdge) },
        new Surface("page") { Inset = new Edges(0, PageTop - 8, 0, 0) },
        (_navigation = new Tabs("[league_tab_local]", "[league_tab_global]")
        {
            Inset = new Edges(Theme.ScreenEdge, 0), Y = -PageTop + 138, Chosen = tab => OnTab((LeagueWindowTab)tab),
        }),
        new UIObject("pages")
        {
            Anchor = Anchor.Fill, Inset = new Edges(0, PageTop, 0, 0),
            Content = { (_leagueLocalWidget = new LeagueLocalWidget()), (_leagueGlobalWidget = new LeagueGlobalWidget()) },
        },
    ]);
}
