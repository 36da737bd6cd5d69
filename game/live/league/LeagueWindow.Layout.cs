using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

public sealed partial class LeagueWindow
{
    private const float PageTop = 406;

    protected override void Build()
    {
        _navigation = new Tabs("[league_tab_local]", "[league_tab_global]") { Inset = new Edges(Theme.ScreenEdge, 0), Y = -PageTop + 138 };
        (_leagueLocalWidget, _leagueGlobalWidget) = (new LeagueLocalWidget(), new LeagueGlobalWidget());
        var close = new CloseKey { Anchor = Anchor.TopRight, Position = new(-Theme.ScreenEdge, -Theme.ScreenEdge) };
        Content.Add([
            new Surface("wall") { CatchesTouches = true },
            new Plate("[league_title]", 96, 120) { Anchor = Anchor.Top, Y = -44 },
            close,
            new Surface("page") { Inset = new Edges(0, PageTop - 8, 0, 0) },
            _navigation,
            new UIObject("pages") { Anchor = Anchor.Fill, Inset = new Edges(0, PageTop, 0, 0), Content = { _leagueLocalWidget, _leagueGlobalWidget } },
        ]);
        _buttonClose = close.Button;
    }
}
