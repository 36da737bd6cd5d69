/*
 * Checks the income a patrol gathers as time passes: ticks, coins, countdowns, rewinds and what
 * survives a restart. The constructor sets round numbers, so that the expected values can be
 * worked out by hand. Each test then moves the clock, runs frames and only after that reads the
 * patrol or the windows open in the lobby.
 */
using Engine;
using Game.Client;

namespace Tests.Profile;

public class PatrolTests : EconomyTest
{
    /// <summary>
    /// An hour yields 120 coins plus 60 per completed level, and ticks of 600 seconds make six an
    /// hour: 240 / 6 = 40 coins a tick with two levels, 20 with none.
    /// </summary>
    public PatrolTests() => Common.Patrol = new CommonConfig.PatrolConfig
    {
        TickTime = 600, DefaultCoinsProfit = 120, CoinsProfitLevelMultiplier = 0.5f, DefaultEquipmentProfit = 0.1f,
    };

    /// <summary>
    /// 25 minutes are 1500 seconds: two ticks, 300 seconds to the next, and 86400 - 1500 = 84900
    /// left of the day. Income stops at 86400 / 600 = 144 ticks. A clock set back counts as no time
    /// passed.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 0, 0, 600, 86400)]
    [InlineData(599, 2, 0, 0, 1, 85801)]
    [InlineData(25 * 60, 2, 2, 80, 300, 84900)]
    [InlineData(25 * 60, 0, 2, 40, 300, 84900)]
    [InlineData(30 * 3600, 2, 144, 5760, 600, 0)]
    [InlineData(40 * 86400, 2, 144, 5760, 600, 0)] // more milliseconds than an int can hold
    [InlineData(-5000, 2, 0, 0, 600, 86400)]
    public void Income_comes_in_whole_ticks_for_a_day_at_most(int passed, int levels, int ticks, int coins, int next, int left)
    {
        for (int i = 0; i < levels; i++)
            Game.Campaign.SetProgress(Game.Campaign.CurrentLevelId, true, 1, 1);
        PatrolModule patrol = Game.Patrol;
        // The patrol counts whole seconds, and how long the start took varies: so begin at the same part of a second.
        Pass(Math.Ceiling(StepClock.Seconds) + 0.25 - StepClock.Seconds);
        patrol.Reset();
        Clock.Shift(TimeSpan.FromSeconds(passed - 0.5));
        Pass(0.5);
        Frames();
        Assert.Equal((ticks, coins, next, left),
            (patrol.Tick, patrol.Rewards[InventoryItemId.CurrencyCoins], (int)patrol.TimeNextTick, (int)patrol.TimeMaxLeft));
        Assert.Equal((ticks > 0, 120 + 60 * levels, 4), (patrol.CanClaim(), patrol.ProfitCoins, patrol.Rewards.Count));

        Dictionary<InventoryItemId, int> rewind = [];
        patrol.FillRewards(rewind, 2.5f);
        Assert.Equal((int)((120 + 60 * levels) / 6f * 2.5f), rewind[InventoryItemId.CurrencyCoins]);
        patrol.Reset();
        Assert.Equal((false, 0), (patrol.CanClaim(), patrol.Rewards[InventoryItemId.CurrencyCoins]));
        // A negative rewind acts as time gone by: 1200 seconds make two ticks right after a reset.
        patrol.SetRewind(-1200);
        Assert.Equal(2, patrol.Tick);
    }

    [Fact]
    public void What_came_in_while_the_game_was_closed_is_there_at_the_next_start()
    {
        Start();
        Until(Game.Quit());
        Clock.Shift(TimeSpan.FromHours(5));
        Start();
        PassSecond();
        Assert.Equal(5 * 6, Game.Patrol.Tick);
    }

    [Fact]
    public void A_rush_whose_advert_ends_during_a_ride_waits_for_the_lobby()
    {
        Common.Patrol.RewindTicks = 6;
        Start();
        Game.LocalContext = Game.GlobalContext;
        // Asked for outside the lobby, the rush has to outlast both the restart and a lobby that
        // is not ready.
        Game.Patrol.Rewind();
        Restart();
        Game.Lobby.IsReady = false;
        PassSecond();
        Assert.Empty(Game.Lobby.Open);
        Game.Lobby.IsReady = true;
        PassSecond();
        // The extra second would show a reward handed out twice. Six ticks of 20 coins make the
        // 120.
        PassSecond();
        Assert.Equal(120, Assert.Single(Game.Lobby.Open).Items[InventoryItemId.CurrencyCoins]);
    }

    private void PassSecond()
    {
        Pass(1);
        Frames(2);
    }
}
