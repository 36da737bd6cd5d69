/*
 * Plays rides one after another with a scripted player and writes each as a line of JSON. Play
 * opens one Player on a temporary data folder, fits the gear and calls Ride once per seed. Ride
 * advances the game second by second, reads the state after each step and builds the result from
 * the last round that had values. Watch sees the same rounds and changes the list of boss fights
 * in place. Each ride goes back to the lobby, from where the next one starts.
 */
using Driver;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Benchmarks.Campaign;

/// <summary>The result of one ride.</summary>
public sealed record CampaignRide
{
    public string Level { get; init; } = "";
    public string Skill { get; init; } = "";
    public bool IsWon { get; init; }
    public double Progress { get; init; }

    /// <summary>The part of the kart's health that was left, 0 to 1.</summary>
    public double Health { get; init; }
    public double HealthMax { get; init; }

    /// <summary>All damage taken, as a multiple of the kart's full health.</summary>
    public double Hurt => Taken.Values.Sum() / Math.Max(1, HealthMax);
    public double Kills { get; init; }
    public double KartLevel { get; init; }
    public double Coins { get; init; }
    public double Seconds { get; init; }
    public List<BossFight> Fights { get; init; } = [];

    /// <summary>The damage done, by ability.</summary>
    public Dictionary<string, double> Dealt { get; init; } = [];
    public Dictionary<string, double> Taken { get; init; } = [];
    public List<string> Faults { get; init; } = [];

    /// <summary>Plays a level several times, each time with the equipment of that day, and writes a line for each ride.</summary>
    public static void Play(string level, string skill, float day, int firstSeed, int count, string first = "")
    {
        string folder = Directory.CreateTempSubdirectory("scrapway-campaign").FullName;
        using (var player = new Player(new() { IsHeadless = true, IsFast = true, DataFolder = folder }, isPlayed: true))
        {
            player.Must("until context lobby");
            // A gun can only be chosen when it is fitted, and is then improved.
            bool isGun = first.EndsWith("_gun", StringComparison.Ordinal);
            player.Must(isGun ? $"gear {day} {first}" : $"gear {day}");
            // The number after the name is 1 for a gun, which is already fitted, and 0 for any
            // other ability.
            string choice = first.Length == 0 ? "" : $"{first} {(isGun ? 1 : 0)}";
            for (int i = 0; i < count; i++)
                Console.WriteLine(JsonConvert.SerializeObject(Ride(player, level, skill, firstSeed + i, choice)));
        }
        // Only after the using block has disposed of the player, which works in this folder.
        Directory.Delete(folder, recursive: true);
    }

    private static CampaignRide Ride(Player player, string level, string skill, int seed, string choice)
    {
        // Without a weapon the kart can't beat a boss, and the ride could go on for very long.
        bool isArmed = Driver.Players.PlayerSkill.Named(skill).IsArmed;
        // Counted in passes of the loop below, each of which plays one second.
        int limit = isArmed ? 900 : 400;
        player.Must($"seed {seed}");
        player.Must($"ride {level}");
        player.Must("state");
        if (choice.Length > 0)
            player.Must($"ability {choice}");
        player.Must($"play {skill}");
        JToken last = new JObject();
        int seconds = 0;
        var fights = new List<BossFight>();
        var faults = new List<string>();
        bool isWon = false;
        for (; seconds < limit; seconds++)
        {
            player.Must("seconds 1");
            JToken state = player.Must("state");
            // Read before the checks that leave the loop, so that faults of the last second count
            // too. Repeated ones are removed when the result is built.
            faults.AddRange(state["exceptions"]!.Concat(state["errors"]!).Select(fault => (string)fault!));
            JToken? round = state["round"];
            if (round is not { HasValues: true })
                break;
            last = round;
            // Kept once seen, because the phase moves on from "won" and the last round may no
            // longer show it.
            isWon |= (string?)round["phase"] == "won";
            // Must come before the check for "results", as that look can still close a fight or
            // mark it as lost.
            Watch(fights, round);
            if ((string?)round["phase"] == "results")
                break;
        }
        // The loop reaches the limit only if no break ended it. For an unarmed kart that is an
        // expected end and no fault.
        if (seconds >= limit && isArmed)
            faults.Add($"the ride never ended: {last.ToString(Formatting.None)}");
        player.Must("play off");
        player.Must("lobby");
        return new CampaignRide
        {
            Level = level,
            Skill = skill,
            IsWon = isWon,
            Progress = Number(last, "progress"),
            Health = Number(last, "health") / Math.Max(1, Number(last, "health_max")),
            HealthMax = Number(last, "health_max"),
            Kills = Number(last, "kills"),
            KartLevel = Number(last, "kart_level"),
            Coins = Number(last, "coins"),
            Seconds = seconds,
            Fights = fights,
            Dealt = Sums(last["damage_dealt"]),
            Taken = Sums(last["damage_taken"]),
            Faults = [.. faults.Distinct()],
        };
    }

    /// <summary>
    /// Follows the fights from one look to the next. At most one is open, the one with an empty
    /// End: it starts when a boss fights, gains a second with each look, and closes when the boss
    /// no longer does.
    /// </summary>
    private static void Watch(List<BossFight> fights, JToken round)
    {
        const float gone = 0.25f; // more than this can't be lost between two looks, one second apart
        // A ride that was won can show "results" as well, so the health has to be used up too.
        bool isLost = (string?)round["phase"] is "dead" or "results" && Number(round, "health") <= 0;
        BossFight? current = fights.Find(fight => fight.End == "");
        // After a defeat nothing more is recorded; otherwise a boss that is still there would open
        // another fight.
        if (fights.Exists(fight => fight.End == "lost"))
            return;
        if (round["boss"] is { HasValues: true } boss && (bool)boss["fights"]!)
        {
            if (current == null)
                fights.Add(current = new BossFight { Boss = (string)boss["id"]!, Health = Number(round, "health") });
            (current.Seconds, current.Left) = (current.Seconds + 1, Number(boss, "health") / Number(boss, "health_max"));
        }
        else if (current != null)
        {
            // The boss is gone, so its last known health decides: with 0.1 left it counts as
            // beaten, with 0.6 as having left.
            current.End = current.Left < gone ? "won" : "away";
        }
        if (current == null)
            return;
        // Keeps the deepest point, not the final one: a start at 180 followed by 120 and 150 stays
        // at 60, even if the kart heals.
        current.Hurt = Math.Max(current.Hurt, current.Health - Number(round, "health"));
        // Comes last, so that a defeat replaces a "won" or "away" set just above.
        if (isLost)
            current.End = "lost";
    }

    /// <summary>
    /// A missing value counts as 0, so a ride that never showed a round still gives a result.
    /// </summary>
    private static double Number(JToken state, string name) => (double?)state[name] ?? 0;

    private static Dictionary<string, double> Sums(JToken? sums) =>
        sums is JObject all ? all.Properties().ToDictionary(sum => sum.Name, sum => (double)sum.Value) : [];
}
