/*
 * Drives the league window through its local and global tabs in a running lobby, first with the
 * player low in points and then high, and compares the drawn rows and scores with the league
 * module.
 */
using Core.Client.UI;
using Engine;
using Engine.UI;
using Game.Client;
using Tests.Lobby;

namespace Tests.Live;

public class LeagueWindowTests : LobbyTest
{
    [Fact]
    public void The_player_finds_himself_in_the_table_and_his_division_among_all()
    {
        Global<UserModule>().SetUserName("Nail");
        LeagueModule league = Global<LeagueModule>();
        foreach (bool isGood in new[] { false, true })
        {
            // Points are added and carry over, so the low case must come first: 10, then the
            // maximum of the last division but one on top of them.
            league.AddPlayerPoints(isGood ? league.Leagues[^2].MaxPoints : 10);
            UI.Show<LeagueWindow>();
            Seconds(0.5f);
            Assert.Equal((true, false), (Find<LeagueWindow>("local").IsActive, Find<LeagueWindow>("global").IsActive));
            List<Label> texts = [];
            Find<LeagueWindow>("local").GetInChildren(texts);
            // The score is the label right after the name in child order. A missing name gives -1,
            // and the comparison then falls on the first label.
            int name = texts.FindIndex(label => label.Text == "Nail");
            Assert.Equal(TextTools.ConvertToScores(Global<ProfileModule>().League.Points), texts[name + 1].Text);

            Press<LeagueWindow>("[league_tab_global]");
            Assert.Equal((false, true), (Find<LeagueWindow>("local").IsActive, Find<LeagueWindow>("global").IsActive));
            IReadOnlyList<SceneObject> rows = Find<LeagueWindow>(league.Leagues[0].Config.LeagueId).Parent!.Children;
            // The first child is the praise line, not a division, hence Skip(1). The divisions are
            // drawn in the reverse order of Leagues.
            Assert.Equal(league.Leagues.Select(division => division.Config.LeagueId).Reverse(), rows.Skip(1).Select(row => row.Name));
            Assert.Equal(league.PlayerLeague!.Config.LeagueId, rows.Skip(1).Single(row => row.Find("halo")!.IsActive).Name);
            // He is praised only in the better half.
            Assert.Equal(isGood, rows[0].IsActive);
            Press<LeagueWindow>("[league_tab_local]");
            Seconds(0.5f);
            Tap(Find<LeagueWindow>("close"));
            Seconds(1);
            Assert.False(UI.IsWindowOpened<LeagueWindow>());
        }
    }
}
