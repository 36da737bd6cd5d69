/*
 * Runs each simulated day in its own process, while one temporary folder carries the saved game
 * from day to day. LiveDay shifts the clock, starts a player, and lets observers and rides fill
 * one DayRecord. Each ride begins with a hangar visit and a choice of level, and its result steers
 * the next choice. Close then adds the player's final state, and the record is printed as JSON.
 */
using Core.Client.Context;
using Driver;
using Engine;
using Game.Client;
using Game.Client.Season;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Benchmarks.Days;

/// <summary>
/// Plays the first days of a new player: three sessions a day with a few rides each, and what the player buys and upgrades in
/// between.
/// </summary>
public static class SimulatedDays
{
    /// <summary>
    /// At most 3 * 4 = 12 rides a day; one that doesn't begin isn't made up for.
    /// </summary>
    private const int Sittings = 3, RidesAtOnce = 4;
    private const string Home = "until context lobby 60";

    /// <summary>A new process for each day, because some lists of the game are renewed only a few times in one run.</summary>
    public static List<DayRecord> Live(int seed, int days, string skill)
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-days").FullName;
        // The days must run in order, because each continues from what the one before has saved in
        // the folder.
        List<DayRecord> life = [.. Enumerable.Range(1, days)
            .SelectMany(day => GameProcess.Run<DayRecord>("days-day", folder, $"{seed}", $"{day}", skill))];
        Directory.Delete(folder, recursive: true);
        return life;
    }

    /// <summary>Plays one day and writes what it has brought.</summary>
    public static void LiveDay(string folder, int seed, int day, string skill)
    {
        var record = new DayRecord { Day = day };
        // Day 1 isn't shifted, and day 3 starts two days ahead. The sittings then move the clock
        // on by five hours each, after the first.
        Clock.Shift(TimeSpan.FromDays(day - 1));
        using (var player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true))
        {
            player.Do(Home);
            player.Do("seconds 3");
            using var ledger = new EconomyLedger(record);
            // Lives for the whole day, so defeats in one sitting still count in the next, but not
            // on the next day.
            var roads = new LevelChoice(player);
            using var firstBoss = new FirstBossObserver(record);
            for (int sitting = 0; sitting < Sittings; sitting++)
            {
                if (sitting > 0)
                    player.Do("clock +5h");
                // Every ride of a day gets its own seed: seed 7, day 3, third sitting, second ride
                // give 7003 * 100 + 8 + 1 = 700309. The last part is at most 11, so it never
                // reaches into the day's digits.
                for (int ride = 0; ride < RidesAtOnce; ride++)
                    Ride(player, roads, record, skill, (seed * 1000 + day) * 100 + sitting * RidesAtOnce + ride);
            }
            // Reads the game's modules, so it must come before the player is disposed at the end
            // of this block.
            Close(record);
        }
        Console.WriteLine(JsonConvert.SerializeObject(record));
    }

    private static void Ride(Player player, LevelChoice roads, DayRecord day, string skill, int seed)
    {
        player.Do($"seed {seed}");
        var visit = new HangarVisit(player, day);
        visit.Live();
        if (visit.Done == 0)
            day.IdleReturns++;
        roads.Choose();

        // A ride that doesn't begin is noted as a fault and left out of Rides and the count of
        // defeats, so it can't make the next level easier.
        if (!player.Do("press START").IsGood || !player.Do("until context round 30").IsGood)
        {
            day.Faults.Add($"no ride begins ({string.Join(' ', ScreenReader.OpenWindows())})");
            player.Do("lobby");
            return;
        }
        // HangarVisit decides by this number when to learn before spending on equipment, so it
        // must rise once per ride.
        day.Rides++;
        player.Do($"play {skill}");
        bool isWon = false;
        // Looks once per second of play, for at most 900 seconds, so a ride whose result window
        // never opens still ends.
        for (int second = 0; second < 900 && !ScreenReader.IsOpen("RoundResultWindow"); second++)
        {
            player.Do("seconds 1");
            // A win that was seen once is kept, even if the phase changes before the result window
            // opens.
            isWon |= Driver.Ride.Phase == "won";
        }
        if (isWon)
            day.Won++;
        roads.Remember(isWon);
        player.Do("play off");
        player.Do("lobby");
        player.Do("seconds 3");
        JToken state = player.Do("state").Value!;
        day.Faults.AddRange(state["exceptions"]!.Concat(state["errors"]!).Select(fault => (string)fault!));
    }

    private static void Close(DayRecord day)
    {
        IClientContext game = Application.Instance!.GlobalContext;
        CampaignModule campaign = game.Get<CampaignModule>()!;
        List<EquipmentItem> fitted = [.. game.Get<EquipmentModule>()!.GetAllEquipments().Values];
        PossessionCounts purse = PossessionCounts.Now();
        day.Levels = game.GetLevelDescriptionConfigStorage().Data.Values
            .Count(level => !level.IsDemo && campaign.GetProgress(level.LevelId).IsCompleted);
        day.DriverLevel = game.Get<PlayerExperienceModule>()!.Level;
        // Average throws on an empty list, so a player without equipment gets 0. Levels 1, 2 and 2
        // give 1.7.
        day.GearLevel = fitted.Count == 0 ? 0 : Math.Round(fitted.Average(item => item.Level), 1);
        day.Grade = fitted.Count == 0 ? 0 : Math.Round(fitted.Average(item => item.Grade), 1);
        EquipmentSummary power = game.Get<EquipmentModule>()!.BufferedSummary;
        (day.Attack, day.Health) = (power.Attack, power.Health);
        day.Talents = purse.Of(PossessionCounts.Talents);
        day.Vehicles = purse.Of(PossessionCounts.Vehicles);
        day.SeasonLevel = game.Get<SeasonModule>()!.Level;
    }
}
