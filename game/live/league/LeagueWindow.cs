/*
 * Switches the league window between the player's table and the list of divisions. OnShow picks
 * the first tab from the arguments, and OnTab, reached through the tabs' Chosen callback, shows
 * that page and redraws it from LeagueModule. A page is redrawn only when its tab is chosen.
 */
using Core.Client.Context;
using Core.Client.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>The league: the table with the player's neighbours, and all divisions.</summary>
[Window(WindowItemType.Widget)]
public sealed partial class LeagueWindow : Window
{
    [FromContext] private readonly LeagueModule _leagueModule = null!;
    [FromContext] private readonly LocalizationModule _localizationModule = null!;
    private Tabs _navigation = null!;
    private LeagueLocalWidget _leagueLocalWidget = null!;
    private LeagueGlobalWidget _leagueGlobalWidget = null!;
    private LeagueWindowTab _currentTab = LeagueWindowTab.Undefined;

    protected override void OnShow(IWindowArgs? args)
    {
        // Forgets the last tab. Otherwise OnTab would return early when the window opens again on
        // the same one, and the page would keep its old data.
        _currentTab = LeagueWindowTab.Undefined;
        _navigation.SetTab((int)((args as LeagueWindowArgs)?.Tab ?? LeagueWindowTab.Local));
    }

    private void OnTab(LeagueWindowTab tab)
    {
        if (tab == _currentTab)
            return;
        _currentTab = tab;
        (_leagueLocalWidget.IsActive, _leagueGlobalWidget.IsActive) = (tab == LeagueWindowTab.Local, tab == LeagueWindowTab.Global);
        if (tab == LeagueWindowTab.Local)
            _leagueLocalWidget.ReDraw(_leagueModule.PlayerLeague?.Records ?? []);
        else if (tab == LeagueWindowTab.Global)
            _leagueGlobalWidget.ReDraw(_leagueModule, _localizationModule);
    }
}
