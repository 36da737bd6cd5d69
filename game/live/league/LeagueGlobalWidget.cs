/*
 * Shows the divisions as a scrolling column of cards below a line about the player's rank. The
 * constructor builds the page with that line alone; ReDraw adds cards until there are enough,
 * fills them from LeagueModule, scrolls to the player's division and updates the line. The cards
 * stay in _items, so later calls reuse them.
 */
using Core.Client.UI;
using Engine.UI;
using Game.Client.UI.Kit;

namespace Game.Client;

/// <summary>All divisions of the league, the highest on top, and the player's position among everybody.</summary>
public sealed class LeagueGlobalWidget : UIObject
{
    private readonly ScrollPage _page = new();
    private readonly Paper _description = new(" ", Letters.Reading with { Size = 66 }) { Height = 250, Align = Align.Left };
    private readonly List<LeagueGlobalItemWidget> _items = [];

    public LeagueGlobalWidget() : base("global")
    {
        Anchor = Anchor.Fill;
        _description.Padding = new Edges(262, 30, 40, 30);
        _description.Content.Add(new Picture(LeagueRegistry.HeroIcon, 182) { Anchor = Anchor.Left, X = 42, IgnoresLayout = true });
        _page.Column.Padding = new Edges(Theme.ScreenEdge, 40, Theme.ScreenEdge, 100);
        _page.Column.Spacing = 34;
        _page.Column.Content.Add(_description);
        Content.Add(_page);
    }

    public void ReDraw(LeagueModule module, LocalizationModule localization)
    {
        while (_items.Count < module.Leagues.Count)
        {
            var item = new LeagueGlobalItemWidget();
            _items.Add(item);
            _page.Column.Content.Add(item);
        }
        for (int i = 0; i < module.Leagues.Count; i++)
        {
            // Leagues begins with the lowest division, so it is read from the end: of 6 divisions,
            // card 0 gets Leagues[5] and card 5 gets Leagues[0].
            League league = module.Leagues[^(i + 1)];
            _items[i].Setup(league, league == module.PlayerLeague, localization);
            if (league == module.PlayerLeague)
                _page.View.FocusOnItem(_items[i].Rect);
        }
        // Without a player's division the value is 100, which hides the line.
        int top = (int)(module.PlayerLeague?.CalculateHeroPercentile() ?? 100);
        // Only shown in the better half: "top 80 %" would be no compliment.
        _description.IsActive = top <= 50;
        _description.Text = localization.Translate("[league_top]", top);
    }
}
