using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using Benchmarks.Rides;

// "ride LEVEL" drives the real game; everything else is for the benchmark runner.
if (args is ["ride", ..])
    RideReport.Print(args.ElementAtOrDefault(1) ?? "level_01");
else
    BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, DefaultConfig.Instance.AddJob(Job.ShortRun));
