using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using Benchmarks;
using Benchmarks.Bosses;
using Benchmarks.Campaign;
using Benchmarks.Collection;
using Benchmarks.Days;
using Benchmarks.Rides;
using Benchmarks.Road;
using Benchmarks.Soak;
using Benchmarks.Weapons;
using Engine;

// These commands play the real game; all other arguments go to BenchmarkDotNet.
// start                                         how long a player waits for the lobby and the first ride
// ride LEVEL                                    what the start, the loading and each second of a ride cost
// hitches LEVEL [SECONDS [COMMAND…]]            frames that take too long, with their causes
// crowds [LEVEL [ENEMIES]]                      the cost of a crowd and of one twice as large
// pictures [LEVEL [SECONDS]]                    frames per second in the real window
// campaign [LEVEL…] [SKILL…] [rides=N]          how scripted players get through the levels
// road [LEVEL…] [SKILL…] [rides=N]              how much there is to see and to do on the road
// choices [LEVEL] [NAME…] [rides=N]             how far the same rides come with each first ability
// bosses [LEVEL…] [SKILL…] [rides=N]            how fights with bosses end
// bosses trouble [rides=N]                      whether disturbed fights with bosses break anything
// weapons [NAME…] [window]                      whether abilities do the damage that their data promises
// interruptions SEED TRIES                      whether interrupted abilities leave anything behind
// collection [PIECES]                           how fast the hangar is with a large collection
// days [SKILL] [days=N] [lives=N]               a new player's first days
// kills [N]                                     whether anything is lost or doubled when the program is killed or closed
// soak [rides=N | presses=N] [seed=N]           a long run of random presses: what breaks, what grows
if (args is ["start" or "ride" or "pictures", ..] && !Device.HasScreen)
    return VirtualScreen.Run(args);
if (args is ["ride", ..])
    RideReport.Print(args.ElementAtOrDefault(1) ?? "level_01");
else if (args is ["start"])
    StartReport.Print();
else if (args is ["start-once", var startFolder])
    StartReport.Play(startFolder);
else if (args is ["hitches", var road])
    HitchReport.Print(road, 100, []);
else if (args is ["hitches", var driven, var length, .. var meetings])
    HitchReport.Print(driven, int.Parse(length), meetings);
else if (args is ["crowds", .. var crowded])
    CrowdReport.Print(crowded.ElementAtOrDefault(0) ?? "level_05", int.Parse(crowded.ElementAtOrDefault(1) ?? "60"));
else if (args is ["pictures", .. var shown])
    PictureReport.Print(shown.ElementAtOrDefault(0) ?? "level_08", int.Parse(shown.ElementAtOrDefault(1) ?? "60"));
else if (args is ["campaign", .. var choice])
    CampaignReport.Print(choice);
else if (args is ["road", .. var roads])
    RoadReport.Print(roads);
else if (args is ["road-rides", var roadLevel, var driver, var dayOfDriver, var amountOfRides])
    RoadRide.Play(roadLevel, driver, dayOfDriver, int.Parse(amountOfRides));
else if (args is ["choices", .. var where])
    CampaignReport.PrintChoices(where);
else if (args is ["campaign-ride", var level, var skill, var day, var seed, var count, .. var ability])
    CampaignRide.Play(level, skill, float.Parse(day, System.Globalization.CultureInfo.InvariantCulture), int.Parse(seed), int.Parse(count), ability.FirstOrDefault() ?? "");
else if (args is ["weapons", .. var which])
    return WeaponReport.Print(which) ? 0 : 1;
else if (args is ["shooting-range", var rate, .. var chosen])
    ShootingRange.Play(int.Parse(rate), chosen);
else if (args is ["bosses", "trouble", .. var troubled])
    DisturbedFightReport.Print(troubled);
else if (args is ["boss-trouble", var firstTrouble, var troubles])
    DisturbedFight.Play(int.Parse(firstTrouble), int.Parse(troubles));
else if (args is ["bosses", .. var fought])
    BossReport.Print(fought);
else if (args is ["boss-duels", var place, var hand, var morning, var fights])
    BossDuel.Play(place, hand, morning, int.Parse(fights));
else if (args is ["interruptions", var from, var tries])
    return InterruptedAbility.Play(int.Parse(from), int.Parse(tries)) == 0 ? 0 : 1;
else if (args is ["collection", .. var pieces])
    CollectionReport.Print(pieces.Length > 0 ? int.Parse(pieces[0]) : 1000);
else if (args is ["kills", .. var amountOfKills])
    KillReport.Print(amountOfKills.Length > 0 ? int.Parse(amountOfKills[0]) : 60);
else if (args is ["days-visit", var visited])
    KillReport.Play(visited);
else if (args is ["days-visit", var closed, var pressesUntilEnd, var framesUntilEnd])
    KillReport.Play(closed, int.Parse(pressesUntilEnd), int.Parse(framesUntilEnd));
else if (args is ["days-look", var seen])
    KillReport.Look(seen);
else if (args is ["days", .. var lives])
    DaysReport.Print(lives);
else if (args is ["days-day", var profile, var seedOfLife, var dayOfLife, var habit])
    SimulatedDays.LiveDay(profile, int.Parse(seedOfLife), int.Parse(dayOfLife), habit);
else if (args is ["soak", .. var amount])
    SoakReport.Print(amount);
else if (args is ["soak-presses", var home, var start, var presses])
    SoakSession.Press(home, int.Parse(start), int.Parse(presses));
else if (args is ["soak-session", var folder, var first, var rides])
    SoakSession.Play(folder, int.Parse(first), int.Parse(rides));
else
{
    // Without these settings the C library returns memory and fetches it again with each call of a software renderer, which would
    // hide everything else.
    Job job = Job.ShortRun.WithEnvironmentVariables(
        new("MALLOC_TRIM_THRESHOLD_", "1000000000"), new("MALLOC_TOP_PAD_", "100000000"), new("MALLOC_MMAP_THRESHOLD_", "1000000000"));
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, DefaultConfig.Instance.AddJob(job));
}
return Environment.ExitCode;
