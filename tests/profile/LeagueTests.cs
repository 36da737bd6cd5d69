/*
 * Checks the league: which tier a number of points leads to, how time turns into ticks, and how
 * the tables of made-up rivals are filled. The calculator tests call LeagueCalculator directly
 * with fixed arguments, while the others set up tiers and go through Game.League. As rivals are
 * computed and not stored, the same input must give the same names and scores.
 */
using Engine;
using Game.Client;

namespace Tests.Profile;

public class LeagueTests : EconomyTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 0)]
    [InlineData(101, 1)]
    [InlineData(300, 1)]
    [InlineData(301, 2)]
    [InlineData(5000, 2)]
    public void Points_decide_the_tier(int points, int tier)
    {
        UseTiers(100, 300, 600);
        // The points of two rides.
        Game.League.AddPlayerPoints(points / 2);
        // The second half takes the remainder, so odd totals stay exact: 101 is added as 50 and
        // 51.
        Game.League.AddPlayerPoints(points - points / 2);
        // Each tier begins one point above the maximum of the one before, and points beyond the
        // last maximum stay in the last tier.
        Assert.Equal([0, 101, 301], Game.League.Leagues.Select(league => league.MinPoints));
        Assert.Same(Game.League.Leagues[tier], Game.League.PlayerLeague);
    }

    [Theory]
    [InlineData(29 * 60 + 59, 0)]
    [InlineData(95 * 60, 3)]
    [InlineData(1000 * 60, 5)]
    [InlineData(-3600, 0)]
    public void Time_passes_in_whole_ticks_and_never_too_many(int seconds, int ticks)
    {
        UseTiers(100);
        Start();
        Game.League.AddTick();
        // Shift and Pass together make up the given seconds. At 30 minutes a tick, 95 minutes give
        // 3 ticks; 1000 minutes would give 33 but are cut to 5, and a clock set back gives none.
        Clock.Shift(TimeSpan.FromSeconds(seconds - 1));
        Pass(1);
        Frames(2);
        Assert.Equal(1 + ticks, Game.Profile.League.Ticks);
    }

    [Fact]
    public void The_order_of_names_is_the_same_everywhere()
    {
        List<int> numbers = [.. Enumerable.Range(0, 10)];
        LeagueCalculator.Shuffle(numbers, 38);
        // The exact order is pinned because names depend on it. A change in the shuffle would
        // rename the rivals in tables already seen.
        Assert.Equal([0, 9, 1, 6, 3, 7, 4, 2, 8, 5], numbers);
    }

    /// <summary>
    /// After one tick the first two indexes drop to 0 while the others stay, so an index is not a
    /// place: rows must be sorted by score.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 100, 100, 98, 97 })]
    [InlineData(1, new[] { 0, 0, 98, 97 })]
    [InlineData(2, new[] { 98, 98, 98, 97 })]
    public void Scores_fall_evenly_and_the_top_moves(int ticks, int[] scores) =>
        Assert.Equal(scores, Enumerable.Range(0, 4).Select(index => LeagueCalculator.GetScore(100, 0, 100, index, ticks)));

    [Theory]
    [InlineData(100, 0, 100, 50, 0, 99, 49)]
    [InlineData(1000, 0, 100, 0, 953, 999, -1)]
    [InlineData(100, 0, 100, 700, 0, 50, 0)]
    [InlineData(40, 7, 7, 7, 0, 39, 20)]
    public void The_player_stands_among_his_equals(int size, int min, int max, int points, int first, int last, int hero)
    {
        List<LeagueRecord> records = LeagueCalculator.GetRecords(size, min, max, points, 50, 0);
        Assert.Equal((first + 1, last + 1), (records[0].Place, records[^1].Place));
        // FindIndex counts within the returned rows, so the first row's offset is added to get the
        // index in the whole table. Without a hero it is -1 and gets no offset, as in the case
        // with 0 points, where the end of the table, places 954 to 1000, is returned.
        Assert.Equal(hero, records.FindIndex(record => record.IsHero) + (hero < 0 ? 0 : first));
    }

    [Fact]
    public void A_table_has_a_name_of_his_own_for_everybody_at_all_times()
    {
        Game.Profile.User.SetUserName("Driver");
        for (int day = 0; day < 60; day++)
        {
            Game.League.AddPlayerPoints(Chance.Range(0, 400));
            Game.League.AddTick();
            foreach (League league in Game.League.Leagues)
            {
                Assert.All(league.Records, record => Assert.NotEqual("", record.Name));
                Assert.Equal(league.Records.Count, league.Records.DistinctBy(record => record.Name).Count());
                IEnumerable<int> places = league.Records.Select(record => record.Place);
                // The rows may start below first place, so places are counted from the first row
                // and must have no gaps.
                Assert.Equal(Enumerable.Range(league.Records[0].Place, league.Records.Count), places);
                IEnumerable<int> scores = league.Records.Select(record => record.Score);
                Assert.Equal(scores.OrderDescending(), scores);
            }
            Assert.Equal("Driver", Game.League.PlayerLeague!.Records.Single(record => record.IsHero).Name);
        }
    }

    /// <summary>
    /// Replaces all tiers with the given maximums, which are passed in ascending order. The 30
    /// minutes and the limit of 5 are what the tick test reckons with.
    /// </summary>
    private void UseTiers(params int[] maxPoints)
    {
        LeagueConfigStorage storage = Storage<LeagueConfigStorage>();
        storage.Clear();
        foreach (int max in maxPoints)
        {
            storage.Replace($"{max}", new LeagueConfig
            {
                MaxPoints = max, LocalPlayersStart = 100, TickEveryMinutes = 30, MaxOneTimeTicks = 5,
            });
        }
    }
}
