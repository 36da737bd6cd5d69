/*
 * Checks the rules of the season without its window: the end date, levels made from points,
 * claims, the premium track and the gems beyond the last row. Most tests load a small track with
 * UseTrack, set the season points as an inventory item and let frames pass so that the module
 * takes them in. They then claim through the module and compare the inventory and its own
 * counters.
 */
using Core;
using Engine;
using Game.Client;
using Game.Client.Season;
using Newtonsoft.Json;
using Tests.Profile;

namespace Tests.Live;

public class SeasonTests : EconomyTest
{
    /// <summary>
    /// Raised by Count while an observer is subscribed, and reset just before the calls whose
    /// events matter.
    /// </summary>
    private int _updates;

    private SeasonModule Season => Game.Season;

    [Theory]
    [InlineData(0, 28, "2030-06-02 21:00")]
    [InlineData(10, 28, "2030-06-03 21:00")]
    [InlineData(0, 1, "2030-05-06 21:00")]
    public void A_season_ends_in_the_evening_of_its_last_day(int hoursLater, int days, string end)
    {
        Common.Season.SeasonDurationDays = days;
        Pass(hoursLater * 3600);
        Start();
        Assert.Equal((DateTime.Parse(end), DateTime.Parse(end)), (Season.CurrentSeasonEnd, Clock.Now + Season.TimeLeft));
        // Twice the duration later the end must still be the old one, and the time left zero
        // instead of negative.
        Pass(days * 2 * 86400);
        Frames(2);
        Assert.Equal((DateTime.Parse(end), TimeSpan.Zero), (Season.CurrentSeasonEnd, Season.TimeLeft));
    }

    [Theory]
    [InlineData(0, 1, 0f, 1)]
    [InlineData(250, 2, 0.75f, 2)]
    [InlineData(300, 3, 0f, 3)]
    public void Points_make_levels_and_levels_open_rows(int points, int level, float progress, int rewards)
    {
        UseTrack(100, 200, 300);
        SetItem(SeasonModule.InventoryItem, points);
        Frames();
        Assert.Equal((level, progress, rewards), (Season.Level, Season.PointsModel.LevelProgress, Season.IsAnyRewards(true)));
    }

    [Fact]
    public void A_reward_is_taken_once_and_premium_opens_what_was_passed()
    {
        UseTrack(10, 10, 10, 10, 10, 10);
        // At 10 a level, 40 points make level 5 and open five free rewards. One is taken, so 4
        // remain and the lowest unclaimed index is 1.
        SetItem(SeasonModule.InventoryItem, 40);
        Frames();
        SeasonItemConfig row = Season.Config!.Items[0];
        Season.Claim(row, false);
        Game.Lobby.Close();
        Assert.Equal((1, false, false, 1, 4), (
            Game.Inventory.GetItem(InventoryItemId.KeyEpic), Season.CanClaim(row, false), Season.CanClaim(row, true),
            Season.GetMinimumUnclaimedIndex(), Season.IsAnyRewards(true)));

        _updates = 0;
        using var observer = new EventObserver<SeasonUpdatedEvent>(Count);
        Season.ActivatePremium(Season.CurrentSeasonId);
        // The second activation must launch no further event, so the count stays at 1. Rewards
        // become 4 free and 5 premium, 9 in all, and the first row counts as unclaimed again for
        // its premium side.
        Season.ActivatePremium(Season.CurrentSeasonId);
        Assert.Equal((1, 9, 0, true), (_updates, Season.IsAnyRewards(true), Season.GetMinimumUnclaimedIndex(), Season.CanClaim(row, true)));
        Season.Claim(row, true);
        Game.Lobby.Close();
        // One key from the free side and two from the premium side.
        Assert.Equal(3, Game.Inventory.GetItem(InventoryItemId.KeyEpic));
        // What has been earned can still be taken after the season's end.
        Clock.Shift(TimeSpan.FromDays(100));
        Restart();
        Frames(2);
        Assert.Equal((8, true), (Season.IsAnyRewards(true), Season.HasPremium));
    }

    [Fact]
    public void A_vehicle_that_the_player_has_pays_its_price()
    {
        UseTrack(10, 10);
        SeasonItemConfig row = Season.Config!.Items[0];
        row.PremiumVehicle = VehicleId.Vehicle03Bus;
        Assert.Equal(VehicleId.Vehicle03Bus, Assert.Single(Season.GetRewardArgs(row, true).Vehicles));
        Game.Equipment.UnlockVehicle(VehicleId.Vehicle03Bus);
        // Emptied so that the balance afterwards is exactly what the vehicle was exchanged for.
        SetItem(InventoryItemId.CurrencyGems, 0);
        Season.Claim(row, true);
        Game.Lobby.Close();
        int price = Storage<VehicleConfigStorage>().GetConfig(VehicleId.Vehicle03Bus)!.PriceGems;
        Assert.Equal(price, Game.Inventory.GetItem(InventoryItemId.CurrencyGems));
    }

    [Fact]
    public void Beyond_the_last_row_every_level_pays_gems()
    {
        // 200 points reach the third and last row, where the converter is on but has nothing to
        // pay. 400 points are two levels further and pay 10, then 20, so the balance reads 10 and
        // then 30. With the converter rows used up, the last amount of 20 stands for the next
        // level.
        UseTrack([100, 100, 100], 10, 20);
        SetItem(SeasonModule.InventoryItem, 200);
        Frames();
        Assert.Equal((true, false), (Season.IsConverterEnabled(), Season.CanClaimConverter()));
        SetItem(SeasonModule.InventoryItem, 400);
        Frames();
        SetItem(InventoryItemId.CurrencyGems, 0);
        foreach (int gems in new[] { 10, 30 })
        {
            Season.ClaimConverter();
            Game.Lobby.Close();
            Assert.Equal(gems, Game.Inventory.GetItem(InventoryItemId.CurrencyGems));
        }
        Assert.Equal((false, 20), (Season.CanClaimConverter(), Season.GetConverterCurrentReward()));
    }

    private void Count(SeasonUpdatedEvent e) => _updates++;

    private void UseTrack(params int[] points) => UseTrack(points, 1);

    /// <summary>
    /// Feeds the storage the same kind of JSON that it parses, so the names of the anonymous
    /// properties are its keys and must not be renamed. The converter rows come after the ordinary
    /// ones. Keys are set to 0 at the end, which lets tests compare the key count with what was
    /// claimed.
    /// </summary>
    private void UseTrack(int[] points, params int[] converter)
    {
        IEnumerable<object> rows = points.Select(cost => new
        {
            points = cost, free_item = "key_epic", free_count = 1, premium_item = "key_epic", premium_count = 2,
        });
        IEnumerable<object> gems = converter.Select(count => new { points = 100, is_converter = true, convert_count = count });
        string text = JsonConvert.SerializeObject(new { data = new { season_01 = rows.Concat(gems) } });
        Until(Storage<SeasonsConfigStorage>().InitializeAsync(text, 0, ""));
        SetItem(InventoryItemId.KeyEpic, 0);
    }
}
