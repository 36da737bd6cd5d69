using System.Globalization;
using Benchmarks.Bosses;
using Benchmarks.Campaign;
using Benchmarks.Days;
using Benchmarks.Rides;
using Benchmarks.Road;
using Benchmarks.Soak;
using Benchmarks.Weapons;

namespace Benchmarks;

public static partial class GameProcess
{
    /// <summary>What the reports let such a process do; null for anything else.</summary>
    public static Action? FindCommand(string[] args) => args switch
    {
        ["start-once", var folder] => () => StartReport.Play(folder),
        ["campaign-ride", var level, var skill, var day, var seed, var count, .. var ability] => () => CampaignRide.Play(
            level, skill, float.Parse(day, CultureInfo.InvariantCulture), int.Parse(seed), int.Parse(count),
            ability.FirstOrDefault() ?? ""),
        ["road-rides", var level, var skill, var day, var count] => () => RoadRide.Play(level, skill, day, int.Parse(count)),
        ["boss-duels", var level, var skill, var day, var count] => () => BossDuel.Play(level, skill, day, int.Parse(count)),
        ["boss-trouble", var seed, var count] => () => DisturbedFight.Play(int.Parse(seed), int.Parse(count)),
        ["shooting-range", var rate, .. var chosen] => () => ShootingRange.Play(int.Parse(rate), chosen),
        ["days-day", var folder, var seed, var day, var skill] => () =>
            SimulatedDays.LiveDay(folder, int.Parse(seed), int.Parse(day), skill),
        ["days-visit", var folder] => () => KillReport.Play(folder),
        ["days-visit", var folder, var presses, var frames] => () => KillReport.Play(folder, int.Parse(presses), int.Parse(frames)),
        ["days-look", var folder] => () => KillReport.Look(folder),
        ["soak-presses", var folder, var seed, var count] => () => SoakSession.Press(folder, int.Parse(seed), int.Parse(count)),
        ["soak-session", var folder, var seed, var count] => () => SoakSession.Play(folder, int.Parse(seed), int.Parse(count)),
        _ => null,
    };
}
