/*
 * Measures how fast pictures follow each other in a windowed game under a constant heavy load.
 * Print prepares the player and calls Fight, ride after ride, until the recorded pictures add up
 * to the wanted time, then prints one table row. Fight equips the weapons, lets the game settle,
 * and keeps refilling the crowd and the boss while it steps single frames. Its measurements gather
 * in four lists shared by all rides, from which the table's columns are computed.
 */
using Benchmarks.Campaign;
using Driver;
using Engine;
using Engine.Drawing;
using Game.Client;
using Game.Client.Round.Enemy;

namespace Benchmarks.Rides;

/// <summary>Measures the frames per second in the real window: with a crowd, a boss, and seven weapons.</summary>
public sealed class PictureReport : IDisposable
{
    private const int Crowd = 60, WeaponLevel = 4;
    private const double BetweenCrowds = 0.5;

    private static readonly string[] Weapons =
        ["machine_gun", "rocket", "grenade_launcher", "circular_saw", "lightning", "boomerang", "aura"];

    /// <summary>
    /// The rate comes from the mean time, so 20 ms give 50 pictures a second. "slowest 5 %" is the
    /// time at which the slowest twentieth begins, not their average.
    /// </summary>
    private static readonly Table<PictureReport> Table = new(
        ("pictures a second", 18, report => $"{1000 / report._pictures.Average():0.0}"),
        ("median ms", 11, report => $"{Share(report._pictures, 0.5):0.0}"),
        ("slowest 5 %", 13, report => $"{Share(report._pictures, 0.95):0.0}"),
        ("main thread", 13, report => $"{Share(report._costs, 0.5):0.0}"),
        ("enemies seen", 14, report => $"{report._seen.Average():0}"),
        ("resolution %", 14, report => $"{report._sharpness.Average():0}"));

    private readonly string _folder = Directory.CreateTempSubdirectory("scrapway-benchmark").FullName;
    /// <summary>
    /// Each measured frame adds one entry to all four lists.
    /// </summary>
    private readonly List<double> _pictures = [], _costs = [], _seen = [], _sharpness = [];
    private readonly Player _player;

    private PictureReport() => _player = new(new() { DataFolder = _folder }, isPlayed: true);

    public static void Print(string level, int seconds)
    {
        using var report = new PictureReport();
        report._player.Must("until context lobby 30");
        report._player.Must($"gear {CampaignReport.DayOf(level)}");
        report._player.Must("seed 1");
        // A ride can end before enough time is recorded; then another one continues the same
        // lists.
        while (report._pictures.Sum() < seconds * 1000)
            report.Fight(level, seconds * 1000);
        Console.WriteLine(Table.Head);
        Console.WriteLine(Table.Row(report));
    }

    public void Dispose()
    {
        _player.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    private void Fight(string level, double milliseconds)
    {
        _player.Must($"ride {level}");
        _player.Must("play good");
        _player.Must("until state round.phase == running");
        foreach (string weapon in Weapons)
            _player.Must($"ability {weapon} {WeaponLevel}");
        // Wait until the adaptive quality has settled and all code has been compiled.
        _player.Must("seconds 10");
        EnemyModule enemies = Application.Instance!.LocalContext.Get<EnemyModule>()!;
        WorldCamera camera = Scenes.Find<WorldCamera>()!;
        // With 0 as the next time, the first pass already fills the crowd.
        double nextCrowd = 0, last = Clock.Seconds;
        // The "or" belongs to the pattern, so the time limit applies in both phases.
        while (_pictures.Sum() < milliseconds && Ride.Phase is "running" or "paused")
        {
            int seen = enemies.Enemies.Count(enemy => !enemy.IsDead && IsSeen(camera, enemy));
            if (Clock.Seconds > nextCrowd && Ride.Phase == "running")
            {
                // Adds only what is missing from view: with 45 seen, 15 are spawned.
                if (seen < Crowd)
                    _player.Must($"spawn walker_desert 25 {Crowd - seen}");
                if (!(Ride.State()?["boss"] is { HasValues: true }))
                    _player.Must("spawn boss_buggy");
                nextCrowd = Clock.Seconds + BetweenCrowds;
                // Restarts the clock, so that the spawn commands don't count as part of the next
                // picture.
                last = Clock.Seconds;
            }
            _player.Must("frames 1");
            double now = Clock.Seconds;
            // Paused frames are stepped but not recorded. The time still moves on below, so a
            // pause doesn't lengthen the first picture after it.
            if (Ride.Phase == "running")
            {
                _pictures.Add((now - last) * 1000);
                _costs.Add(_player.LastFrame.Milliseconds);
                _seen.Add(seen);
                _sharpness.Add(camera.World.PresentQuality.Scale.X * 100);
            }
            last = now;
        }
        _player.Must("play off");
        _player.Must("lobby");
    }

    /// <summary>
    /// Tests the enemy's position alone: it must lie inside the picture and less than 120 in front
    /// of the camera. Enemies hidden behind something count as seen.
    /// </summary>
    private static bool IsSeen(WorldCamera camera, EnemyBehaviour enemy) =>
        camera.View.WorldToViewport(enemy.Transform.Position) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 and < 120 };

    /// <summary>
    /// Rounds the index down: of 11 values, a share of 0.95 gives index 9, the second largest. The
    /// list mustn't be empty.
    /// </summary>
    private static double Share(List<double> values, double share) => values.Order().ElementAt((int)(share * (values.Count - 1)));
}
