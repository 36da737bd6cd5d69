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

Action? command = args switch
{
    ["start"] => StartReport.Print,
    ["ride", ..] => () => RideReport.Print(Text(1, "level_01")),
    ["hitches", var level, ..] => () => HitchReport.Print(level, Number(2, 100), [.. args.Skip(3)]),
    ["crowds", ..] => () => CrowdReport.Print(Text(1, "level_05"), Number(2, 60)),
    ["pictures", ..] => () => PictureReport.Print(Text(1, "level_08"), Number(2, 60)),
    ["campaign", .. var choice] => () => CampaignReport.Print(choice),
    ["road", .. var choice] => () => RoadReport.Print(choice),
    ["choices", .. var choice] => () => CampaignReport.PrintChoices(choice),
    ["bosses", "trouble", .. var choice] => () => DisturbedFightReport.Print(choice),
    ["bosses", .. var choice] => () => BossReport.Print(choice),
    ["weapons", .. var choice] => () => WeaponReport.Print(choice),
    ["interruptions", var seed, var tries] => () => InterruptedAbility.Play(int.Parse(seed), int.Parse(tries)),
    ["collection", ..] => () => CollectionReport.Print(Number(1, 1000)),
    ["days", .. var choice] => () => DaysReport.Print(choice),
    ["kills", ..] => () => KillReport.Print(Number(1, 60)),
    ["soak", .. var choice] => () => SoakReport.Print(choice),
    _ => GameProcess.FindCommand(args),
};
if (command != null)
    command();
else
{
    // Without these settings the C library returns memory and fetches it again with each call of a software renderer, which would
    // hide everything else.
    Job job = Job.ShortRun.WithEnvironmentVariables(
        new("MALLOC_TRIM_THRESHOLD_", "1000000000"), new("MALLOC_TOP_PAD_", "100000000"), new("MALLOC_MMAP_THRESHOLD_", "1000000000"));
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, DefaultConfig.Instance.AddJob(job));
}
return Environment.ExitCode;

string Text(int index, string usual) => args.ElementAtOrDefault(index) ?? usual;

int Number(int index, int usual) => int.Parse(Text(index, $"{usual}"));
